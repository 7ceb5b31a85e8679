import { makeOnce, type Making } from './makeOnce'
import { resultAs } from './readAs'
import type { ApiResponse } from './request'

interface Listed {
  id: number
}

interface Among<T, W> extends Omit<Making<T, W>, 'find'> {
  /** Reads the rows among which a new record comes to stand */
  rows(written: W): Promise<ApiResponse<{ list: Listed[] }>>
  /** Looks for the record among the rows that are new */
  find(sent: W, isNew: (row: Listed) => boolean): Promise<ApiResponse<T | undefined>>
}

/**
 * As `makeOnce`, for records that may look like earlier ones: whatever was there before the first try was not made by it. That is
 * noted for each text that is sent, as a corrected one may be looked for among other rows. What was made need not come with the
 * answer.
 */
export function makeAmong<T, W>({ rows, find, ...how }: Among<T, W>) {
  const before = new Map<string, Set<number>>()
  const rowsBefore = (written: W) => before.get(JSON.stringify(written))
  const create = makeOnce<T, W>({ ...how, find: (sent) => find(sent, ({ id }) => !rowsBefore(sent)?.has(id)) })

  return async (written: W): Promise<ApiResponse<T>> => {
    if (!rowsBefore(written)) {
      const { result, ...answer } = await rows(written)
      if (answer.code !== 0) return answer
      before.set(JSON.stringify(written), new Set(result?.list.map(({ id }) => id)))
    }
    const made = await create(written)
    if (made.code === 0) before.clear()
    return made
  }
}

interface New<T, W> extends Omit<Making<T, W>, 'find'> {
  rows(written: W): Promise<ApiResponse<{ list: T[] }>>
  isMadeFrom(row: T, written: W): boolean
}

/** The same where the rows are the records. */
export const makeNew = <T extends Listed, W>({ isMadeFrom, ...how }: New<T, W>) =>
  makeAmong<T, W>({
    ...how,
    find: (sent, isNew) => resultAs(how.rows(sent), ({ list }) => list.find((row) => isNew(row) && isMadeFrom(row, sent))),
  })
