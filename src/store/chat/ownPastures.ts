import { $api, reported, silently, type Page } from '@/common/client/request'

const read = (path: string) => $api.GET<Partial<Page<{ id: number }>>>(path, { limit: 999 })

/** The pastures that the user owns or works in, and those in his recycle bin; nothing when the server has not told all of them. */
export async function readOwnPastureIds(): Promise<number[] | undefined> {
  const answers = await silently(() => Promise.all([read('ranch/ranch/user'), read('ranch/ranch/user/deleted')])).catch(reported)
  if (!answers?.every(({ code }) => code === 0)) return undefined
  const [own, deleted] = answers
  const list = own.result?.list || []
  if (list.length < (own.result?.totalCount ?? Infinity)) return undefined
  return list.concat(deleted.result?.list || []).map(({ id }) => id)
}
