import { shallowReactive } from 'vue'
import { since } from '@/common/util'
import { resultAs } from './readAs'
import { noAnswer, reported, type ApiResponse } from './request'

/** People rename themselves and their things: what was asked for longer ago than this is asked for again. */
const fresh = 60000

const pause = 5000
const lost: (() => void)[] = []

/** Has what a bad network lost asked for again after a while, all of it together. */
export function askLater(again: () => void) {
  if (lost.push(again) === 1) setTimeout(() => lost.splice(0).forEach((ask) => ask()), pause)
}

/**
 * Records that templates look up by their ids: `const personOf = lookup((id) => $api.GET(…))`, then
 * `{{ personOf(row.userid)?.nickname }}`. Nothing until the server has told; then what shows it is drawn anew.
 * `personOf.readAgain(id)` follows a change that was made here.
 */
export function lookup<T extends object>(read: (id: number) => Promise<ApiResponse<T>>) {
  const known = shallowReactive(new Map<number, T>())
  const asked = new Map<number, { at: number }>()

  async function ask(id: number) {
    const mine = { at: Date.now() }
    asked.set(id, mine)
    const answer = await read(id).catch(reported)
    // It was asked for again since: that answer is newer.
    if (asked.get(id) !== mine) return
    if (answer?.code === 0 && answer.result) return void known.set(id, answer.result)
    // Who is refused would be so again.
    if (answer && answer.code !== noAnswer) return
    asked.delete(id)
    if (answer && !known.has(id)) askLater(() => recordOf(id))
  }

  function recordOf(given: unknown): T | undefined {
    const id = Number(given)
    if (id > 0 && since(asked.get(id)?.at ?? 0) > fresh) void ask(id)
    return known.get(id)
  }

  function readAgain(given: unknown) {
    const id = Number(given)
    if (known.has(id) || asked.has(id)) void ask(id)
  }
  return Object.assign(recordOf, { readAgain })
}

/** For `lookup`: one request for all ids that templates ask for at the same moment. */
export function together<T extends { id: number }>(readAll: (ids: number[]) => Promise<ApiResponse<T[]>>) {
  const next: number[] = []
  let answer: ReturnType<typeof readAll>
  return (id: number) => {
    if (next.push(id) === 1) answer = Promise.resolve().then(() => readAll(next.splice(0)))
    return resultAs(answer, (all) => all.find((one) => Number(one.id) === id))
  }
}
