import { $api, reported, silently, type Page } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import type { UserId } from './records'

const read = (path: string) => $api.GET<Partial<Page<{ id: number; createUid: number }>>>(path, { limit: 999 })

/** The pastures that the user owns or works in; nothing when the server has not told all of them. */
export async function readWorkplaces() {
  const answer = await silently(() => read('ranch/ranch/user')).catch(reported)
  const list = answer?.result?.list || []
  return answer?.code === 0 && list.length >= (answer.result?.totalCount ?? Infinity) ? list : undefined
}

/**
 * The pastures that the user owns, also those in his recycle bin; nothing when the server has not told all of them. Those that
 * he only works in have no list of their messages for him.
 */
export async function readOwnPastureIds(user: UserId): Promise<number[] | undefined> {
  const deleted = silently(() => read('ranch/ranch/user/deleted')).catch(reported)
  const [workplaces, bin] = await Promise.all([readWorkplaces(), deleted])
  if (!workplaces || bin?.code !== 0) return undefined
  const owned = workplaces.filter(({ createUid }) => sameId(createUid, user))
  return owned.concat(bin.result?.list || []).map(({ id }) => id)
}
