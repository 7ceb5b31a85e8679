import type { ApiResponse } from '@/common/client/request'
import { useQuery } from '@/common/page/routes'
import type { Loading } from '@/common/records/keepTrue'
import { useRecord } from '@/common/records/useRecord'

/** A record that the page below had at hand. When the app has started anew since, it is read by its id. */
export function useHanded<T>(name: string, read: (id: number) => Promise<ApiResponse<T>>, loading?: Loading) {
  const query = useQuery()
  const handed = query.handed<T>(name)
  return useRecord(async () => (handed ? { code: 0, msg: '', result: handed } : read(query.number('id') ?? 0)), loading)
}
