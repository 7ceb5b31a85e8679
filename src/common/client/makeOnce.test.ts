import { expect, it } from 'vitest'
import { makeOnce } from './makeOnce'

const lost = { code: -1, msg: 'lost' }

it('makes a record once, whichever answers are lost', async () => {
  const made: string[] = []
  let network = true
  const create = makeOnce<string>({ find: async () => (network ? { code: 0, msg: '', result: made[0] } : lost) })
  const make = (arrives: boolean) => async () => {
    if (arrives) made.push(`record ${made.length}`)
    return lost
  }

  expect(await create(make(false))).toMatchObject(lost)
  network = false
  expect(await create(make(true))).toMatchObject({ code: -1, msg: '无法确认是否已提交，请稍后再试' })
  expect(await create(make(true))).toMatchObject({ code: -1 })
  network = true
  expect(await create(make(true))).toMatchObject({ code: 0, result: 'record 0' })
  expect(made).toEqual(['record 0'])
})

it('finds what a slow server makes after its answer was given up, and corrects that', async () => {
  const made: string[] = []
  let network = true
  const create = makeOnce<number, string>({
    find: async (sent) => ({ code: 0, msg: '', result: made.includes(sent) ? made.indexOf(sent) + 1 : undefined }),
    correct: async (place, text) => {
      if (network) made[place - 1] = text
      return network ? { code: 0, msg: '' } : lost
    },
  })
  const never = async () => expect.fail('it is there')
  expect(await create(async () => lost, '开会')).toMatchObject(lost)
  made.push('开会')
  network = false
  expect(await create(never, '明天开会')).toMatchObject({ code: -1 })
  network = true
  expect(await create(never, '后天开会')).toMatchObject({ code: 0 })
  expect(made).toEqual(['后天开会'])
})

it('does not take a corrected text for sent: it shows the earlier one', async () => {
  const made: string[] = []
  const shown: string[] = []
  let network = true
  const create = makeOnce<string, string>({
    find: async (sent) => (network ? { code: 0, msg: '', result: made.find((one) => one === sent) } : lost),
    showEarlier: (text) => shown.push(text),
  })
  const write = (text: string) => async () => {
    made.push(text)
    network = false
    return lost
  }
  expect(await create(write('good'), 'good')).toMatchObject({ code: -1 })
  network = true
  expect(await create(write('ill'), 'ill')).toMatchObject({ code: 1 })
  expect([made, shown]).toEqual([['good'], ['good']])
})
