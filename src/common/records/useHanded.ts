import type { ApiResponse } from '@/common/client/request'
import { useQuery } from '@/common/page/routes'
import type { Loading } from './keepTrue'
import { useRecord } from './useRecord'

/** A record that the page below had at hand. When the app has started anew since, it is read by its id. */
export function useHanded<T>(name: string, read: (id: number) => Promise<ApiResponse<T>>, loading?: Loading) {
  const query = useQuery()
  const handed = query.handed<T>(name)
  const id = query.number('id')
  return useRecord(async () => (handed || !id ? { code: 0, msg: '', result: handed } : read(id)), loading)
}
