/** The code for a record that is not there, or no longer. */
export const noSuchRecord = 404

/** Thrown by a handler to answer with a reason for the user. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code = 500,
    readonly result?: unknown,
    /** For those who read Mongolian, where the handler does not know who asks */
    readonly mongolian?: string,
  ) {
    super(message)
  }
}

export function refuse(message: string, code?: number): never {
  throw new Refusal(message, code)
}

/** Answers that what was asked for is not there, or no longer. */
export function missing(message: string): never {
  refuse(message, noSuchRecord)
}

interface Paging {
  number(name: string): number | undefined
}

/** One page of a list, as the purchasing platform answers it. */
export function itemsOf<T>(items: T[], call: Paging) {
  const limit = call.number('page_size')
  const { list, totalCount } = pageOf(items, { number: (name) => (name === 'limit' ? limit : call.number(name)) })
  return { items: list, total_count: totalCount }
}

/** One page of a list, as every paged request of the main server answers it. `shown` makes of a record what the app gets. */
export function pageOf<T, Shown = T>(items: T[], call: Paging, shown = (item: T) => item as unknown as Shown) {
  const page = Math.max(1, call.number('page') ?? 1)
  const limit = Math.max(1, call.number('limit') ?? 20)
  return {
    list: items.slice((page - 1) * limit, page * limit).map((item) => shown(item)),
    totalCount: items.length,
    totalPage: Math.ceil(items.length / limit),
  }
}
