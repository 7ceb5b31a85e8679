import { announce, type RecordName } from '@/common/client/changes'
import { existing, noSuchRecord, type ApiResponse } from '@/common/client/request'
import { systemLanguage } from '@/common/language'
import { changedMeanwhile } from '@/common/texts/failures'

/**
 * Reads a record anew right before its user decides about it. When it cannot be read, or what `counts` in it is other than he
 * has seen, this is the answer in place of his request's, and whatever shows such records loads them again. Else there is none.
 */
export async function otherThanSeen<T>(
  name: RecordName,
  seen: T,
  read: () => Promise<ApiResponse<T>>,
  counts: (record: T) => unknown,
): Promise<ApiResponse<never> | undefined> {
  const { result: now, code, msg } = await existing(read())
  if (now && JSON.stringify(counts(now)) === JSON.stringify(counts(seen))) return undefined
  announce(name)
  return now ? { code: noSuchRecord, msg: changedMeanwhile[systemLanguage.value] } : { code, msg, unsure: false }
}

/** For a page that cannot show what has changed since: it leaves for the one below, which does. */
export async function orLeave(other: ReturnType<typeof otherThanSeen>, leave: () => unknown) {
  const answer = await other
  if (answer?.code === noSuchRecord) leave()
  return answer
}

/** As `useActing` does with `other`, for a form that asks before it sends. */
export const askAsSeen = async <T>(
  other: () => ReturnType<typeof otherThanSeen>,
  ask: () => Promise<boolean>,
  send: () => Promise<ApiResponse<T>>,
) => (await other()) ?? ((await ask()) ? ((await other()) ?? send()) : undefined)
