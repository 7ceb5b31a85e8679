/*
 * Checks that work on many ids is split into portions and its outcome added up, and that animals
 * are made once although an answer is lost. The tests of `inPortions` hand it a `send` with
 * prepared answers, and `findGone` and `findDone` where what really happened must be looked up.
 * The last test replaces the methods of `$api` and lets an array play the server's herd.
 */
import { expect, it, vi } from 'vitest'
import { $api, Reported } from '@/common/client/request'
import { serverError } from '@/common/texts/failures'
import { animalMaker, inPortions } from './many'

/**
 * Portions of 300 make four sendings of these: 300, 300, 300 and 100.
 */
const ids = Array.from({ length: 1000 }, (_, i) => i + 1)
const done = { code: 0, msg: '' }
const refused = { code: 1, msg: '该牲畜已上架' }
/**
 * With `unsure: false` its own message stays the reason. A -1 without that flag gets the text for
 * an unknown outcome.
 */
const lost = { code: -1, msg: '没有网络', unsure: false }

// Each row gives the answers by portion, then the code, the number done and the reason. A refused
// second portion costs its 300 and leaves 700 done; a missing answer there ends the loop at 300.
it.each([
  ['all are taken', [done, done, done, done], 0, 1000, ''],
  ['a refused portion does not stop the others', [done, refused, done, done], 0, 700, '该牲畜已上架'],
  ['without an answer the rest waits', [done, lost, done, done], 0, 300, '没有网络'],
  ['nor does anybody know what a failing server has done', [done, { code: -1, msg: '' }], 0, 300, '无法确认是否已提交，请稍后再试'],
  ['nothing was done', [refused, refused, refused, refused], 1, 0, '该牲畜已上架'],
])('tells what was done and what not: %s', async (_name, answers, code, count, why) => {
  const waiting = [...answers]
  const answer = await inPortions(ids, async () => waiting.shift()!)
  expect([answer.code, answer.result!.done.length, answer.result!.left.length, answer.result!.why]).toEqual([
    code,
    count,
    1000 - count,
    why,
  ])
})

it('has not done it when there was nobody to do it to', async () => {
  expect(await inPortions([], async () => done)).toEqual({ code: 1, msg: '请选择牲畜' })
})

it('leaves out what a colleague has deleted, which would keep the server from all others', async () => {
  const gone = { code: 404, msg: '牲畜不存在' }
  const sent: number[] = []
  const send = async (list: string) => {
    const some = JSON.parse(list) as number[]
    if (some.includes(7)) return gone
    sent.push(...some)
    return done
  }
  // The first portion is refused for 7 and sent again with 299, so 999 are done. 7 is neither done
  // nor left.
  const { code, result } = await inPortions(ids, send, { findGone: async () => [7] })
  expect([code, sent.length, result!.done.length, result!.left]).toEqual([0, 999, 999, []])
  // With nobody left to send again, the refusal stands.
  const none = await inPortions([7], send, { findGone: async () => [7] })
  expect([none.code, none.msg]).toEqual([404, gone.msg])
})

it('finds out what a lost answer was about', async () => {
  const answers = [done, lost]
  // 300 of the first portion and 301 to 310 of the lost one are done.
  const { result } = await inPortions(ids, async () => answers.shift()!, { findDone: async (some) => some.slice(0, 10) })
  expect([result!.done.length, result!.left[0]]).toEqual([310, 311])
  // `undefined` means that nothing could be read, so the outcome stays unsure; an empty list, as
  // below, settles that nothing was done.
  const unread = await inPortions([7], async () => ({ ...lost, unsure: true }), { findDone: async () => undefined })
  expect([unread.code, unread.unsure]).toEqual([-1, true])
  const failed = await inPortions([7], () => Promise.reject(new Reported()), { findDone: async () => [] })
  expect(failed).toMatchObject({ msg: serverError.cn, unsure: false, result: { why: serverError.cn } })
  // `again` has `findDone` asked despite a refusal, and what it finds counts as done even if
  // `findGone` names it too.
  const again = await inPortions([7], async () => ({ code: 404, msg: '牲畜不存在', again: true }), {
    findDone: async (some) => some,
    findGone: async (some) => some,
  })
  expect([again.code, again.result!.done]).toEqual([0, [7]])
  const refusedAgain = { code: 1, msg: '不在该畜群', again: true }
  expect(await inPortions([7], async () => refusedAgain, { findGone: async () => [] })).toMatchObject(refusedAgain)
})

it.each([
  ['none has come: it makes them at the next try', 0, [], [], 2],
  ['as many have come, and he says that they are his', 2, [2], [1, 2], 1],
  ['more have come, of which nobody can tell him his own', 5, [], undefined, 1],
])('makes two animals, once, though the answer is lost: %s', async (_, came, asked, made, tries) => {
  const herd: { id: number }[] = []
  vi.spyOn($api, 'GET').mockImplementation(async () => ({ code: 0, msg: '', result: { list: [...herd] } as never }))
  const sent = vi.spyOn($api, 'POST').mockImplementation(async () => {
    // The current call is counted already, so this is the second try.
    if (sent.mock.calls.length > 1) return { code: 0, msg: '', result: [] as never }
    for (let id = 1; id <= came; id += 1) herd.push({ id })
    return { ...lost, unsure: true }
  })
  const isOwn = vi.fn(async () => true)
  const make = animalMaker(() => 1, 2, { isOwn })
  const first = await make(2)
  // The same `make` must be used, as it remembers which animals were there before.
  const { result, unsure } = first.result ? first : await make(2)
  expect([isOwn.mock.calls.flat(), result, sent.mock.calls.length, Boolean(unsure)]).toEqual([asked, made, tries, !made])
  vi.restoreAllMocks()
})
