/*
 * Plays servers that lose answers, with rows held in memory, to see which row makeNew takes for
 * the one just made. It reads the rows before it first sends a text, and after a lost answer
 * counts only those that were not there then.
 */
import { expect, it } from 'vitest'
import { earlierArrived } from '@/common/texts/leaving'
import { makeNew } from './makeNew'

const lost = { code: -1, msg: 'lost' }

const correct = async () => lost

it('does not take for new who stood there already, when his name was corrected between two tries', async () => {
  const known = { id: 1, name: '乌日图', number: 7 }
  const create = makeNew({
    make: async () => lost,
    rows: async ({ name }: { name: string; number: number }) => ({
      code: 0,
      msg: '',
      result: { list: name === known.name ? [known] : [] },
    }),
    isMadeFrom: (row, { number }) => row.number === number,
    correct,
  })
  expect(await create({ name: '乌图', number: 7 })).toMatchObject(lost)
  // The corrected name lists the row with id 1, which also has number 7 and would pass for the new
  // one. It is ruled out because the rows are noted afresh for each text, here as the set of 1.
  expect(await create({ name: '乌日图', number: 7 })).toMatchObject(lost)
})

it('makes no second one of what cannot be corrected: it tells once that the first has arrived', async () => {
  const rows: { id: number; name: string; species: number }[] = []
  const create = makeNew({
    async make(written: { name: string; species: number }) {
      rows.push({ id: rows.length + 1, ...written })
      return rows.length === 1 ? { ...lost, unsure: true } : { code: 0, msg: '' }
    },
    // The list fails only while the first record is there and the network is not back, so the
    // first try ends without anyone knowing.
    rows: async () => (rows.length === 1 && !isBack ? lost : { code: 0, msg: '', result: { list: [...rows] } }),
    isMadeFrom: (row, { name }) => row.name === name,
    correct: () => undefined,
  })
  let isBack = false
  expect(await create({ name: '驼群', species: 1 })).toMatchObject({ code: -1 })
  isBack = true
  expect(await create({ name: '驼群', species: 5 })).toEqual({ code: 1, msg: earlierArrived.cn })
  expect(rows).toHaveLength(1)
  // Telling of the earlier record has settled it, so the same text now makes a second one on
  // purpose.
  expect(await create({ name: '驼群', species: 5 })).toMatchObject({ code: 0 })
})

it.each([
  ['arrived', true, 0],
  ['was lost as well', false, -1],
])('tells a record from an earlier one that says the same, when the request %s', async (_what, arrives, code) => {
  const rows = [{ id: 1, text: '开会' }]
  const create = makeNew({
    async make() {
      if (arrives) rows.unshift({ id: 2, text: '开会' })
      return lost
    },
    rows: async () => ({ code: 0, msg: '', result: { list: [...rows] } }),
    isMadeFrom: (row, text: string) => row.text === text,
    correct,
  })
  const made = await create('开会')
  expect(made.code).toBe(code)
  // Row 2 was put in front, so it is the first row; had the request been lost, only the old row 1
  // would match, and it does not count.
  expect(made.result).toEqual(arrives ? rows[0] : undefined)
})
