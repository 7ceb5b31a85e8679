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
 */
export function lookup<T extends object>(read: (id: number) => Promise<ApiResponse<T>>) {
  const known = shallowReactive(new Map<number, T>())
  const asked = new Map<number, number>()

  async function ask(id: number) {
    const answer = await read(id).catch(reported)
    if (answer?.code === 0 && answer.result) return void known.set(id, answer.result)
    // Who is refused would be so again.
    if (answer && answer.code !== noAnswer) return
    asked.delete(id)
    if (answer && !known.has(id)) askLater(() => recordOf(id))
  }

  function recordOf(given: unknown): T | undefined {
    const id = Number(given)
    if (id > 0 && since(asked.get(id) ?? 0) > fresh) {
      asked.set(id, Date.now())
      void ask(id)
    }
    return known.get(id)
  }
  return recordOf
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
