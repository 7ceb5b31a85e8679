import type { ApiResponse } from '@/common/client/request'
import { useQuery } from '@/common/page/routes'
import type { ValueName } from '@/common/page/values'
import type { Loading } from './keepTrue'
import { useRecord } from './useRecord'

/** A record that the page below had at hand. After a change, or when the app has started anew, it is read by its id. */
export function useHanded<T>(name: ValueName, read: (id: number) => Promise<ApiResponse<T>>, loading?: Loading) {
  const query = useQuery()
  const handed = query.handed<T>(name)
  const id = query.number('id')
  let isRead = !handed
  return useRecord(async () => {
    if (isRead && id) return read(id)
    isRead = true
    return { code: 0, msg: '', result: handed }
  }, loading)
}
