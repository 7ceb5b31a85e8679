import { $api, reported, silently, type Page } from '@/common/client/request'

/** The pastures that the user owns or works in; nothing when the server has not told all of them. */
export async function readOwnPastureIds(): Promise<number[] | undefined> {
  const answer = await silently(() => $api.GET<Page<{ id: number }>>('ranch/ranch/user', { limit: 999 })).catch(reported)
  if (answer?.code !== 0 || !answer.result) return undefined
  const { list, totalCount } = answer.result
  return list.length >= totalCount ? list.map(({ id }) => id) : undefined
}
