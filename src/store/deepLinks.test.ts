import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { ask } from '@/common/page/messages'
import { opened, storage, toasts } from '../../tests/uni'
import { openLaunchLink, openWaitingLink } from './deepLinks'

let link = ''
vi.mock('@/platform/system', () => ({ launchArguments: () => link }))

const asked: unknown[] = []
const detail = '/pages/herdsman/mn/home/detail'

beforeEach(() => {
  setActivePinia(createPinia())
  storage.clear()
  storage.set('userInfo', '{"id":1}')
  storage.set('token', 'token')
  opened.length = toasts.length = asked.length = 0
  Object.assign(uni, {
    request({ url, data, success }: { url: string; data: { code: string }; success(answer: object): void }) {
      asked.push([url.split('/api/')[1], data.code])
      const known = data.code === 'good'
      success({ statusCode: 200, data: known ? { code: 0, result: { id: 5 } } : { code: 500, msg: '二维码无效' } })
    },
  })
})

it.each([
  { path: 'release/123/mn', opens: [`${detail}?id=123`] },
  { path: 'release/1&a=2#x?/mn', opens: [] },
  { path: 'release/1/mn/../../login', opens: [] },
  { path: 'release/1/..', opens: [] },
  { path: 'release/1', opens: [] },
  { path: 'release//cn', opens: [] },
  { path: 'order/1/cn', opens: [] },
  { path: 'herdsman/good/cn', opens: ['/pages/herdsman/cn/home/businessInformation?userId=5'], asks: 'good' },
  { path: 'herdsman/good&id=1/cn', opens: [], asks: 'good&id=1', says: ['二维码无效'] },
])('follows the link $path', async ({ path, opens, asks, says = [] }) => {
  link = `lanxi://qrcode/${path}`
  openLaunchLink()
  await vi.waitFor(() => expect([opened, toasts]).toEqual([opens, says]))
  expect(asked).toEqual(asks ? [['user/qrcode/user/code', asks]] : [])
})

it('opens no person over a question that came while he was looked up', async () => {
  const { request } = uni
  let answer = (_: { confirm: boolean }) => {}
  const showModal = ({ success }: { success: typeof answer }) => (answer = success)
  const late = (how: UniApp.RequestOptions) => (void ask('?'), request(how))
  Object.assign(uni, { showModal, request: late })
  link = 'lanxi://qrcode/herdsman/good/cn'
  openLaunchLink()
  await vi.waitFor(() => expect(asked).toHaveLength(1))
  await new Promise((passed) => setTimeout(passed))
  expect(opened).toEqual([])
  answer({ confirm: true })
  await vi.waitFor(() => expect(opened).toHaveLength(1))
})

it('follows a link once, and after the login when it came before it', async () => {
  link = 'lanxi://qrcode/release/123/mn'
  storage.delete('token')
  openLaunchLink()
  openLaunchLink()
  expect(opened).toEqual([])
  openWaitingLink()
  openWaitingLink()
  openLaunchLink()
  await vi.waitFor(() => expect(opened).toEqual([`${detail}?id=123`]))
})
