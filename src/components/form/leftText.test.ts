/*
 * Freezes the clock and reads the delay handed to setTimeout: 150 ms at most, none for a time an
 * hour ahead of the clock.
 */
import { expect, it, vi } from 'vitest'
import { handedOn } from './leftText'

it.each([
  ['long ago', 0, 0],
  ['just now', 1_798_000_000_000, 150],
  ['before the clock was put back', 1_798_003_600_000, 0],
])('waits no longer than meant for what was typed %s', (_when, changed, pause) => {
  vi.useFakeTimers({ now: 1_798_000_000_000 })
  // Spied on after the fake clock is in, since that replaces setTimeout.
  const wait = vi.spyOn(globalThis, 'setTimeout')
  void handedOn(changed)
  expect(wait.mock.calls[0]![1]).toBe(pause)
  vi.useRealTimers()
})
