/*
 * Plays quick taps against a `save` with scripted answer codes, and compares what was saved, what
 * was told and where the switch ends.
 */
import { expect, it } from 'vitest'
import { ref } from 'vue'
import { useSwitch } from './useSwitch'

it.each([
  { taps: [true], codes: [0], saves: [true], told: [true], ends: true },
  { taps: [true], codes: [7], saves: [true], told: [], ends: false },
  { taps: [true, false, true], codes: [0], saves: [true], told: [true], ends: true },
  { taps: [true, false], codes: [0, 0], saves: [true, false], told: [false], ends: false },
  { taps: [true, false], codes: [0, 7], saves: [true, false], told: [], ends: true },
])('shows taps $taps at once and ends on what was confirmed: $ends', async ({ taps, codes, saves, told, ends }) => {
  const [saved, says]: boolean[][] = [[], []]
  const confirmed = ref(false)
  // `push` gives the new length, so the first save takes `codes[0]`, the second `codes[1]`.
  const save = async (on: boolean) => ({ code: codes[saved!.push(on) - 1]!, msg: '' })
  const { on, turn } = useSwitch(confirmed, save, { done: (now) => says!.push(now) })
  // No tap waits for the one before. With true, false, true the last wish equals what the first
  // save sent, so nothing more is saved.
  const turned = taps.map((to) => {
    const ended = turn(to)
    expect(on.value).toBe(to)
    return ended
  })
  await Promise.all(turned)
  expect([saved, says, on.value, confirmed.value]).toEqual([saves, told, ends, ends])
})
