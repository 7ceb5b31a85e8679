import { expect, it } from 'vitest'
import { makeOnce } from './makeOnce'

const lost = { code: -1, msg: 'lost' }

it('makes a record once, whichever answers are lost', async () => {
  const made: string[] = []
  let network = true
  const create = makeOnce(async () => (network ? { code: 0, msg: '', result: made[0] } : lost))
  const make = (arrives: boolean) => async () => {
    if (arrives) made.push(`record ${made.length}`)
    return lost
  }

  expect(await create(make(false))).toEqual(lost)
  network = false
  expect(await create(make(true))).toMatchObject({ code: -1, msg: '无法确认是否已提交，请稍后再试' })
  expect(await create(make(true))).toMatchObject({ code: -1 })
  network = true
  expect(await create(make(true))).toMatchObject({ code: 0, result: 'record 0' })
  expect(made).toEqual(['record 0'])
})
