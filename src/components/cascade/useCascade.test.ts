/*
 * Drives `useCascade` with plain calls on a small tree and reads its levels back as short texts.
 * The table checks which levels are on view right after a run of scrolls, and the last test runs
 * the 300 ms settling on fake timers. A table case ends with `stop`, which clears the timer that
 * its last scroll has left.
 */
import { describe, expect, it, vi } from 'vitest'
import { useCascade } from './useCascade'

interface Place {
  name: string
  children?: Place[]
}

/** "a/b c" names a place with two places in it. */
const places = (...names: string[]): Place[] =>
  names.map((name) => {
    // 'a/a1 a2' gives `own` 'a' and `inside` 'a1 a2'; 'c' has no slash, so `inside` is undefined
    // and the place gets no children.
    const [own = '', inside] = name.split('/')
    return inside ? { name: own, children: inside.split(' ').map((child) => ({ name: child })) } : { name: own }
  })

const tree = places('a/a1 a2', 'b/b1 b2 b3', 'c')
/**
 * Options are 50 px long: offset 149 gives floor(150 / 50) = 3, which is held to 2, the last of
 * three.
 */
const open = () => useCascade(tree, ({ children = [] }) => children, 50)
/**
 * The option at the start is in capitals: 'a B c' means that `at` is 1.
 */
const shown = ({ levels }: ReturnType<typeof open>) =>
  levels.map(({ options, at }) => options.map(({ name }, i) => (i === at ? name.toUpperCase() : name)).join(' '))

describe('the levels of a tree', () => {
  it.each<[string, [level: number, offset: number][], string[]]>([
    ['at first only the highest', [], ['A b c']],
    ['what stands at the start shows its children', [[0, 50]], ['a B c', 'B1 b2 b3']],
    ['a nudge shows the children of the first', [[0, 9]], ['A b c', 'A1 a2']],
    [
      'back at the first',
      [
        [0, 50],
        [0, 20],
      ],
      ['A b c', 'A1 a2'],
    ],
    [
      'nothing under a place without children',
      [
        [0, 50],
        [0, 149],
      ],
      ['a b C'],
    ],
    [
      'a lower level keeps its place in another list',
      [
        [0, 50],
        [1, 100],
        [0, 0],
      ],
      ['A b c', 'a1 A2'],
    ],
    ['an offset that the phone has rounded', [[0, 49.7]], ['a B c', 'B1 b2 b3']],
  ])('%s', (_, scrolls, levels) => {
    const cascade = open()
    for (const [level, offset] of scrolls) cascade.scroll(level, offset)
    expect(shown(cascade)).toEqual(levels)
    cascade.stop()
  })

  it('settles on a whole option once it rests', async () => {
    vi.useFakeTimers()
    const cascade = open()
    // This scroll's timer is cleared by the next one, so the 300 ms count from the scroll to 70.
    cascade.scroll(0, 30)
    cascade.scroll(0, 70)
    await vi.advanceTimersByTimeAsync(299)
    expect(cascade.levels[0]!.offset).toBe(0)
    await vi.advanceTimersByTimeAsync(1)
    // 70 lies on option 1, as floor(71 / 50) = 1, so the strip is sent to 50. `settle` first sets
    // 70 and waits for `nextTick`, hence the asynchronous advance of the timers.
    expect(cascade.levels[0]!.offset).toBe(50)
    vi.useRealTimers()
  })
})
