/*
 * Checks which answer useRecord keeps and when it asks again, with answers the tests release by
 * hand and a clock they advance. Outside a component nothing loads by itself, so the tests call
 * load.
 */
import { expect, it, vi } from 'vitest'
import { watch } from 'vue'
import { hasFailed, showFailure, useRecord } from './useRecord'

it('shows what was asked for last, though an earlier answer comes after it', async () => {
  const answers: ((result: string) => void)[] = []
  const { record, load } = useRecord<string>(() => new Promise((there) => answers.push((result) => there({ code: 0, msg: '', result }))))
  const loads = [load(), load()]
  answers[1]!('newer')
  await loads[1]
  answers[0]!('older')
  await loads[0]
  expect(record.value).toBe('newer')
})

it('asks by itself for what the network has lost, unless its failure is shown, with which another try is offered', async () => {
  vi.useFakeTimers()
  let isThere = false
  const read = async () => (isThere ? { code: 0, msg: '', result: 'there' } : { code: -1, msg: 'no network' })
  const [shown, other] = [useRecord<string>(read), useRecord<string>(read)]
  // The watcher runs within the tick that useRecord waits after failing, so the count of shown
  // failures rises in time and only the other record is asked for again.
  watch(shown.state, (state) => void (hasFailed(state) && showFailure()))
  await Promise.all([other.load(), shown.load()])
  await vi.advanceTimersByTimeAsync(5000)
  isThere = true
  await vi.advanceTimersByTimeAsync(5000)
  expect([shown.record.value, other.record.value]).toEqual([undefined, 'there'])
  vi.useRealTimers()
})
