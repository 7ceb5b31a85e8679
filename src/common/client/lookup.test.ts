/*
 * Draws records through lookup and notes which ids it asks for, with timers and clock faked. One
 * case draws the same three ids again as time passes, the other holds answers back and gives them
 * out of order. Advancing by zero milliseconds lets promises settle while the clock stands still.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { lookup } from './lookup'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('asks anew for what may have changed or was lost, and not at once for what is refused', async () => {
  const answers: Record<number, object> = { 1: { code: 0, result: { name: '巴特尔' } }, 2: { code: -1 }, 3: { code: 404 } }
  const asked: number[] = []
  const recordOf = lookup<{ name: string }>(async (id) => (asked.push(id), { msg: '', code: 0, ...answers[id] }))
  const draw = async () => {
    asked.length = 0
    const drawn = [1, 2, 3].map((id) => recordOf(id)?.name)
    await vi.advanceTimersByTimeAsync(0)
    return [drawn, [...asked]]
  }
  expect(await draw()).toEqual([
    [undefined, undefined, undefined],
    [1, 2, 3],
  ])
  // Id 1 is fresh and 3 was refused, so both stay noted as asked; the lost 2 was struck off and
  // goes out again.
  expect(await draw()).toEqual([['巴特尔', undefined, undefined], [2]])
  await vi.advanceTimersByTimeAsync(3600000)
  expect(await draw()).toEqual([
    ['巴特尔', undefined, undefined],
    [1, 2, 3],
  ])
})

it('follows a change that was made here, though an earlier answer comes later', async () => {
  const answers: ((name: string) => void)[] = []
  const read = () => new Promise<string>((answer) => answers.push(answer))
  const recordOf = lookup(async () => ({ code: 0, msg: '', result: { name: await read() } }))
  recordOf.readAgain(1)
  expect(answers).toHaveLength(0)
  recordOf(1)
  recordOf.readAgain(1)
  // Two requests are under way, and the later one is answered first. The earlier answer then finds
  // a newer note for id 1 and is dropped.
  answers[1]!('新名')
  await vi.advanceTimersByTimeAsync(0)
  answers[0]!('旧名')
  await vi.advanceTimersByTimeAsync(0)
  expect(recordOf(1)).toEqual({ name: '新名' })
})
