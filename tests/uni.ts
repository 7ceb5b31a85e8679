/*
 * Importing this module puts `uni`, `getCurrentPages` and `__uniRoutes` in place as globals, so it
 * has to be loaded before code that reads them. Calls with callbacks report through `settle`, and
 * what a user would notice is written down instead of shown: messages in `toasts`, addresses in
 * `opened`. These lists, the storage and the event handlers live as long as the module and are not
 * emptied here, so a test that counts on an empty start clears them itself.
 */
import { vi } from 'vitest'
import { createRenderer } from 'vue'
import { pages } from '../src/pages.json'

/** Stands in for uni-app in unit tests: storage in a map, requests over the network of this machine. */
export const storage = new Map<string, unknown>()
export const toasts: string[] = []
/**
 * Addresses in the order they were asked for, with 'back' for a step back. Navigating leaves
 * `stack` as it is; a test that needs open pages fills it itself.
 */
export const opened: string[] = []

type Callbacks = { success?: (result: never) => void; fail?: (error: never) => void; complete?: () => void }

/**
 * Any truthy error chooses `fail`, and `complete` follows either way. Callbacks that were not
 * given are passed over.
 */
function settle(options: Callbacks, error: unknown, result?: unknown) {
  if (error) options.fail?.(error as never)
  else options.success?.(result as never)
  options.complete?.()
}

interface RequestOptions extends Callbacks {
  url: string
  method?: string
  data?: Record<string, unknown>
  header?: Record<string, string>
}

/**
 * With GET the data joins the address: `{ a: 1, b: null }` for `/x?y=2` asks for `/x?y=2&a=1&b=`.
 * Otherwise it is the body, as JSON if the header says exactly that, else as form fields.
 */
async function request({ url, method = 'GET', data = {}, header = {}, ...callbacks }: RequestOptions) {
  const fields = new URLSearchParams(Object.entries(data).map(([k, v]) => [k, String(v ?? '')]))
  const inQuery = method === 'GET'
  const json = header['Content-Type'] === 'application/json'
  try {
    const response = await fetch(inQuery ? `${url}${url.includes('?') ? '&' : '?'}${fields}` : url, {
      method,
      headers: header,
      body: inQuery ? undefined : json ? JSON.stringify(data) : fields.toString(),
    })
    // A body can be read only once, so it is taken as text and parsed from there.
    const text = await response.text()
    let body: unknown = text
    try {
      body = JSON.parse(text)
    } catch {
      // Stays text, as on the phone.
    }
    // An error status counts as success too: a 500 arrives here with its `statusCode`, because
    // `fetch` rejects only when no answer comes.
    settle(callbacks, undefined, { statusCode: response.status, data: body, header: Object.fromEntries(response.headers) })
  } catch (error) {
    settle(callbacks, { errMsg: `request:fail ${String(error)}` })
  }
}

const navigate = (options: Callbacks & { url: string }) => {
  opened.push(options.url)
  settle(options, undefined, {})
}

const events = new Map<string, Set<(value: unknown) => void>>()

/** The open pages, the one on top last. */
export const stack: { $: unknown }[] = []

// A copy, so that a caller who changes the array does not change the stack.
vi.stubGlobal('getCurrentPages', () => [...stack])
// The paths in pages.json have no leading slash; the routes need one.
vi.stubGlobal(
  '__uniRoutes',
  pages.map(({ path }) => ({ path: `/${path}` })),
)
vi.stubGlobal('uni', {
  request,
  // A missing key gives an empty string, while a stored 0 or false is returned as it is.
  getStorageSync: (key: string) => storage.get(key) ?? '',
  setStorageSync: (key: string, value: unknown) => void storage.set(key, value),
  removeStorageSync: (key: string) => void storage.delete(key),
  // Answers only after the running code has finished, and looks the key up then, so a value set in
  // the same turn is found.
  getStorage: ({ key, ...rest }: Callbacks & { key: string }) =>
    queueMicrotask(() => (storage.has(key) ? settle(rest, undefined, { data: storage.get(key) }) : settle(rest, { errMsg: 'not found' }))),
  setStorage: ({ key, data, ...rest }: Callbacks & { key: string; data: unknown }) => {
    storage.set(key, data)
    settle(rest, undefined, {})
  },
  removeStorage: ({ key, ...rest }: Callbacks & { key: string }) => {
    storage.delete(key)
    settle(rest, undefined, {})
  },
  showToast: ({ title }: { title: string }) => void toasts.push(title),
  hideToast: () => {},
  showLoading: () => {},
  hideLoading: () => {},
  // Says yes at once to whatever is asked and keeps the question among the toasts.
  showModal: ({ content, ...options }: Callbacks & { content: string }) => {
    toasts.push(content)
    settle(options, undefined, { confirm: true, cancel: false })
  },
  navigateTo: navigate,
  redirectTo: navigate,
  reLaunch: navigate,
  switchTab: navigate,
  navigateBack: () => void opened.push('back'),
  getWindowInfo: () => ({ windowWidth: 390, windowHeight: 780, statusBarHeight: 0 }),
  getSystemInfoSync: () => ({ platform: 'test', windowWidth: 390, statusBarHeight: 0 }),
  onNetworkStatusChange: () => {},
  getNetworkType: ({ success }: Callbacks) => success?.({ networkType: 'wifi' } as never),
  setTabBarItem: () => {},
  setTabBarBadge: () => {},
  removeTabBarBadge: () => {},
  hideTabBarRedDot: () => {},
  $on: (name: string, handler: (value: unknown) => void) => {
    // A set, so a handler that is added twice runs once.
    events.set(name, (events.get(name) ?? new Set()).add(handler))
  },
  $off: (name: string, handler: (value: unknown) => void) => void events.get(name)?.delete(handler),
  $emit: (name: string, value: unknown) => events.get(name)?.forEach((handler) => handler(value)),
})

const nothing = () => ({})
/** Mounts components without drawing anything. */
export const { createApp } = createRenderer<object, object>({
  createElement: nothing,
  createText: nothing,
  createComment: nothing,
  insert() {},
  remove() {},
  setText() {},
  setElementText() {},
  patchProp() {},
  parentNode: () => null,
  nextSibling: () => null,
})
