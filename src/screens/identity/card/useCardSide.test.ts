/*
 * Checks in which order `useCardSide` asks the server to read photographs, and when it lets the
 * user go on. `uni.request` is replaced by a list of pending requests, which the tests answer or
 * fail by hand. The readings and the marks for lost answers live in the tested module and outlive
 * `beforeEach`, so a request left pending would hold up the first reading of the next test.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { setToken } from '@/common/client/request'
import { createApp, storage } from '../../../../tests/uni'
import { useCardSide } from './useCardSide'

vi.mock('@dcloudio/uni-app', () => ({ onShow() {}, onHide() {}, onLoad() {}, onUnload() {}, onBackPress() {} }))

interface Reading {
  data: { file_id: number }
  header: { token: string }
  success(answer: object): void
  fail(error: object): void
}

/** What was asked of the server, and is answered when a test says so */
const asked: Reading[] = []
/**
 * The ids in the order they were asked for, as a new array, so the `pop` in `answer` takes nothing
 * from `asked`.
 */
const files = () => asked.map(({ data }) => data.file_id)
/**
 * A timer fires after the promise callbacks already queued, so a waiting reading has sent its
 * request by then.
 */
const settled = () => new Promise((passed) => setTimeout(passed))

/**
 * Answers the latest request. Without a body, or with undefined as from `tap()`, it succeeds with
 * the name "on" and the file's id.
 */
function answer(body: object = { code: 0, msg: '', result: { name: `on ${files().pop()}` } }) {
  asked[asked.length - 1]!.success({ statusCode: 200, data: body, header: {} })
  return settled()
}

let side: ReturnType<typeof useCardSide>
let page: ReturnType<typeof createApp>

function openPage() {
  page = createApp({
    setup() {
      side = useCardSide(0)
      return () => null
    },
  })
  page.mount({})
}

/**
 * The watcher on `fileId` runs by the next tick, and the request goes out only after the wait for
 * the reading before.
 */
async function photograph(file: number) {
  side.fileId.value = file
  await nextTick()
  await settled()
}

beforeEach(() => {
  asked.length = 0
  storage.clear()
  Object.assign(uni, { request: (options: Reading) => void asked.push(options) })
  setToken('')
  setToken('his')
  openPage()
})

it('has one photograph read after the other, and passes over those that were exchanged', async () => {
  for (const file of [1, 2, 3]) await photograph(file)
  expect(files()).toEqual([1])
  // Also one that a page before has begun.
  page.unmount()
  openPage()
  await photograph(4)
  expect(files()).toEqual([1])
  // Once 1 is answered, 2 is dropped because 3 replaced it, and 3 because its page is gone, so 4
  // is next.
  await answer()
  expect(files()).toEqual([1, 4])
  await answer()
  expect(await side.ready()).toBe(true)
  expect([side.read.value, files()]).toEqual([{ name: 'on 4' }, [1, 4]])
})

it('has a card read again after one whose answer was lost, as that one may reach the server late', async () => {
  await photograph(1)
  asked[0]!.fail({})
  await photograph(2)
  await answer()
  // Photograph 2 has been read, but the lost answer to 1 left its side marked, so `ready` discards
  // that result and asks for 2 again.
  const ready = side.ready()
  await settled()
  await answer()
  expect([await ready, files()]).toEqual([true, [1, 2, 2]])
})

it('reads what was refused again at each tap, and lets its user go on after the second refusal', async () => {
  const busy = { code: 500, msg: '服务繁忙' }
  async function tap(told?: object) {
    const ready = side.ready()
    await settled()
    await answer(told)
    return [await ready, Boolean(side.read.value)]
  }
  await photograph(1)
  await answer(busy)
  expect(await tap(busy)).toEqual([true, false])
  expect(await tap()).toEqual([true, true])
  expect(files()).toEqual([1, 1, 1])
  // The server would take the one before for the next one.
  await photograph(2)
  // This is the first refusal of 2 and the taps add two more, yet file 1 was read before for the
  // same side and user, which blocks going on.
  await answer(busy)
  for (const _ of ['second', 'third']) expect(await tap(busy)).toEqual([false, false])
})

it('reads nothing more once its login has ended or its page is gone, but what was submitted', async () => {
  await photograph(1)
  await photograph(2)
  // Caught at once, so that the rejection at the end of the login becomes a message to compare.
  const ready = side.ready().catch((error: Error) => error.message)
  setToken('')
  setToken('hers')
  await answer()
  expect([await ready, files()]).toEqual(['the login has ended', [1]])

  await photograph(3)
  await photograph(4)
  page.unmount()
  await answer()
  expect(files()).toEqual([1, 3])
  // No other photograph was begun since, so the page being gone does not stop a submitted card.
  const submitted = side.ready()
  await settled()
  await answer()
  expect([await submitted, files()]).toEqual([true, [1, 3, 4]])
})

it('reads no submitted card again once its page is gone and another one was photographed, but that one, as the line was lost', async () => {
  await photograph(1)
  // Called before the page goes, so it remembers the reading of 1 and notices that 2 has taken its
  // place.
  const submitted = side.ready()
  page.unmount()
  openPage()
  await photograph(2)
  asked[0]!.fail({})
  await settled()
  await answer()
  expect([await submitted, files()]).toEqual([false, [1, 2]])
  const ready = side.ready()
  await settled()
  await answer()
  expect([await ready, files()]).toEqual([true, [1, 2, 2]])
})
