import { $api, reported, silently, type Page } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import type { UserId } from './records'

const read = (path: string) => $api.GET<Partial<Page<{ id: number; createUid: number }>>>(path, { limit: 999 })

/**
 * The pastures that the user owns, also those in his recycle bin; nothing when the server has not told all of them. Those that
 * he only works in have no list of their messages for him.
 */
export async function readOwnPastureIds(user: UserId): Promise<number[] | undefined> {
  const answers = await silently(() => Promise.all([read('ranch/ranch/user'), read('ranch/ranch/user/deleted')])).catch(reported)
  if (!answers?.every(({ code }) => code === 0)) return undefined
  const [own, deleted] = answers
  const list = own.result?.list || []
  if (list.length < (own.result?.totalCount ?? Infinity)) return undefined
  const owned = list.filter(({ createUid }) => sameId(createUid, user))
  return owned.concat(deleted.result?.list || []).map(({ id }) => id)
}
