/*
 * Takes makeOnce through lost answers with servers played by closures, whose switches say whether
 * the network works and whether a record arrives. Each case calls one create several times or ends
 * its login midway, since what an earlier try left behind decides whether the next one searches,
 * corrects or makes. The lists of what was made show that nothing was made twice.
 */
import { expect, it, vi } from 'vitest'
import { serverError } from '@/common/texts/failures'
import { makeOnce } from './makeOnce'
import { Reported, setToken } from './request'

const lost = { code: -1, msg: 'lost' }

it('makes a record once, whichever answers are lost', async () => {
  const made: string[] = []
  let [network, arrives] = [true, false]
  const create = makeOnce<string>({
    async make() {
      if (arrives) made.push(`record ${made.length}`)
      return lost
    },
    find: async () => (network ? { code: 0, msg: '', result: made[0] } : lost),
  })

  expect(await create()).toMatchObject(lost)
  ;[network, arrives] = [false, true]
  // The search for the first try is lost too, so create stops before it makes anything, though a
  // record would arrive now. Only a search that answers with nothing lets it make again.
  expect(await create()).toMatchObject({ code: -1, msg: '无法确认是否已提交，请稍后再试' })
  expect(await create()).toMatchObject({ code: -1 })
  network = true
  expect(await create()).toMatchObject({ code: 0, result: 'record 0' })
  expect(made).toEqual(['record 0'])
})

it('gives the reason when a server has failed before it made anything', async () => {
  const make = () => Promise.reject(new Reported())
  const create = makeOnce<string>({ make, find: async () => ({ code: 0, msg: '' }) })
  // The search did answer and found nothing, so the failure is certain and unsure turns false.
  expect(await create()).toMatchObject({ msg: serverError.cn, unsure: false })
})

it('finds what a slow server makes after its answer was given up, and corrects that', async () => {
  const made: string[] = []
  let network = true
  const create = makeOnce<number, string>({
    make: async (text) => (text === '开会' ? lost : expect.fail('it is there')),
    // Places count from 1, as a result of 0 would be read as nothing found.
    find: async (sent) => ({ code: 0, msg: '', result: made.includes(sent) ? made.indexOf(sent) + 1 : undefined }),
    correct: async (place, text) => {
      if (network) made[place - 1] = text
      return network ? { code: 0, msg: '' } : lost
    },
  })
  expect(await create('开会')).toMatchObject(lost)
  made.push('开会')
  network = false
  // The search finds place 1 with the earlier text, but its correction is lost. The place is
  // remembered, so the next call corrects it without searching or making.
  expect(await create('明天开会')).toMatchObject({ code: -1 })
  network = true
  expect(await create('后天开会')).toMatchObject({ code: 0 })
  expect(made).toEqual(['后天开会'])
})

it('does not take a corrected text for sent: it shows the earlier one', async () => {
  const made: string[] = []
  const shown: string[] = []
  let network = true
  const create = makeOnce<string, string>({
    async make(text) {
      made.push(text)
      network = false
      return lost
    },
    find: async (sent) => (network ? { code: 0, msg: '', result: made.find((one) => one === sent) } : lost),
    showEarlier: (text) => shown.push(text),
  })
  expect(await create('good')).toMatchObject({ code: -1 })
  network = true
  expect(await create('ill')).toMatchObject({ code: 1 })
  expect([made, shown]).toEqual([['good'], ['good']])
})

it('looks for nothing under the next login', async () => {
  const find = vi.fn()
  setToken('his')
  // The token is cleared only once the answer is there, after whileSignedIn has noted the count of
  // ended logins. The count then differs, and create throws before it searches.
  const make = () => Promise.resolve(lost).finally(() => setToken(''))
  await expect(makeOnce<string>({ make, find })()).rejects.toThrow('the login has ended')
  expect(find).not.toHaveBeenCalled()
})
