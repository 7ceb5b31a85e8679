/*
 * Checks that work begun under one login is not sent under the next. Each screen is mounted
 * without drawing anything, its `send` is caught through the mocked form, and the position is held
 * back until the login has changed.
 */
import { createPinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { ssrContextKey, type Component } from 'vue'
import { setToken } from '@/common/client/request'
import { useReport } from '@/screens/notes/reports/useReport'
import TraceEditor from '@/screens/ranch/TraceEditor.vue'
import { createApp } from './uni'

/**
 * Hoisted, because the mocks below are moved above the imports and need these objects by then.
 */
const form = vi.hoisted(() => ({ send: async (): Promise<unknown> => undefined }))
const phone = vi.hoisted(() => ({ found: (_here: object) => {} }))
vi.mock('@dcloudio/uni-app', () => ({ onShow() {}, onHide() {}, onLoad() {}, onUnload() {}, onBackPress() {} }))
vi.mock('@/common/forms/useForm', () => ({ useForm: ({ send }: typeof form) => Object.assign(form, { send, begin() {} }) }))
// The promise stays open until the test calls `found`, which decides when the place is known.
vi.mock('@/platform/position', () => ({ currentPosition: () => new Promise((found) => (phone.found = found)) }))

it.each<[string, Component]>([
  ['trace', TraceEditor],
  ['report', { setup: () => useReport(true).locate() }],
])('sends no %s under the next login, when its place was found too late', async (_what, screen) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const sent: unknown[] = []
  // One answer carries the fields for both the address service and the app's own server, so no
  // request fails for another reason.
  vi.spyOn(uni, 'request').mockImplementation((({ method, success }: { method?: string; success(answer: object): void }) => {
    sent.push(method)
    success({ statusCode: 200, data: { status: '1', regeocode: { addressComponent: {} }, code: 0 } })
  }) as never)
  const app = createApp({ ...screen, render: () => null }, { lang: 'cn' })
  app.provide(ssrContextKey, {}).use(createPinia()).mount({})
  setToken('his')
  // Must start under the first token and be awaited only at the end; awaiting it here would wait
  // forever for the place.
  const sending = form.send()
  setToken('')
  setToken('hers')
  phone.found({ longitude: 117, latitude: 44 })
  await expect(sending).rejects.toThrow('the login has ended')
  expect(sent).not.toContain('POST')
  app.unmount()
})
