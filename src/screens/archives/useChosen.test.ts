/*
 * Checks that a selection changed during a request ends up with the latest ticks.
 */
import { expect, it, vi } from 'vitest'
import { animalStatus, type Animal } from '@/model/livestock/animal'
import { useChosen } from './useChosen'

/**
 * Answers held back, oldest first, so that the test decides when each arrives.
 */
const answers: (() => void)[] = []
vi.mock('@/model/livestock/many', () => ({
  readAnimalsWith: (ids: number[]) =>
    new Promise((answer) => {
      const result = ids.map((id): Animal => ({ id, code: String(id), status: animalStatus.inStock }))
      answers.push(() => answer({ code: 0, msg: '', result }))
    }),
}))

it('holds what is ticked by now, whatever was ticked when its records were asked for', async () => {
  const { items, ids, take } = useChosen()
  const first = take([1, 2, 3])
  const second = take([2, 3, 4])
  expect(ids.value).toEqual([2, 3, 4])
  answers.shift()!()
  // The first answer fills in 2 and 3 and drops 1; 4 is still waiting, so `load` asks once more.
  await vi.waitFor(() => expect(answers).toHaveLength(1))
  answers.shift()!()
  expect(await Promise.all([first, second])).toEqual([true, true])
  expect(items.value.map(({ id }) => id).sort()).toEqual([2, 3, 4])
  // Unticking shows in `ids` without waiting.
  void take([2])
  expect(ids.value).toEqual([2])
})
