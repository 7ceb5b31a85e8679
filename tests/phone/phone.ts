import { readFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import { createContext, runInContext } from 'node:vm'
import { build } from 'vite'

type Call = (...values: never[]) => unknown

/** Stands for whatever of the phone does not matter here: each field is there, and each call goes well without a result. */
const silent: object = new Proxy(() => {}, {
  get: (_, name) => (name === Symbol.toPrimitive ? () => 0 : silent),
  apply: () => silent,
})
const withRest = (known: object) => new Proxy(known, { get: (own, name) => (name in own ? Reflect.get(own, name) : silent) })

/** What the framework has a web view do. It keeps fields of its own there too, so these have to be named. */
const viewCalls = ['hide', 'setStyle', 'getStyle', 'addEventListener', 'endPullToRefresh', 'setTitleNViewButtonStyle']

/** Engines of 2019 still run the script of apps on Android phones. They lack these. */
const tooNew = `
  for (const name of ['at', 'findLast', 'findLastIndex', 'toSorted', 'toReversed', 'toSpliced', 'with']) delete Array.prototype[name]
  for (const name of ['at', 'matchAll', 'replaceAll']) delete String.prototype[name]
  for (const name of ['fromEntries', 'groupBy', 'hasOwn']) delete Object[name]
  for (const name of ['allSettled', 'any', 'withResolvers']) delete Promise[name]
  for (const name of ['Intl', 'WeakRef', 'structuredClone']) delete globalThis[name]`

async function framework(): Promise<string> {
  const output = await build({
    configFile: false,
    logLevel: 'silent',
    define: { 'process.env.NODE_ENV': '"production"' },
    resolve: { alias: { vue: resolve('node_modules/@dcloudio/uni-app-vue/dist/vue.runtime.esm.prod.js') } },
    build: { write: false, minify: false, lib: { entry: 'tests/phone/framework.mjs', formats: ['iife'], name: 'phone' } },
  })
  return (output as { output: { code: string }[] }[])[0]!.output[0]!.code
}

interface Asked {
  url: string
  method: string
  headers: Record<string, string>
  body?: string
}

/**
 * Starts the phone build as a phone does: its script runs in an old engine, without a browser around it. Pages are made,
 * and never drawn. `server` answers the app, and `fault` hears what goes wrong.
 */
export async function startPhone(build: string, server: string, storage: Record<string, string>, fault: (text: string) => void) {
  const kept = new Map(Object.entries(storage))
  const views = new Map<string, object>()
  const run = (code: string): unknown => runInContext(code, context, { displayErrors: false })

  let drawn = () => {}
  let on = true
  const whileOn =
    (act: Call) =>
    (...values: never[]) =>
      void (on && act(...values))
  /** Animations take no time here. */
  const soon = (act: Call, time = 0, ...values: never[]) => setTimeout(whileOn(act), time < 1000 ? time / 20 : time, ...values)

  const edges = { top: 0, right: 0, bottom: 0, left: 0, deviceBottom: 0 }
  function openView(id: string) {
    const show = (_how: string, _time: number, shown: Call = () => {}) => soon(shown)
    const evalJS = (code: string) => void (code.includes('["VIEW"') && drawn())
    const answers = { show, evalJS, close: () => views.delete(id), children: () => [], getSafeAreaInsets: () => edges }
    views.set(id, { id, ...Object.fromEntries(viewCalls.map((name) => [name, silent])), ...answers })
    soon(() => run(`UniServiceJSBridge.subscribeHandler('onWebviewReady', {}, '${id}')`))
    return views.get(id)
  }

  async function answer({ url, ...how }: Asked, done: (answer: object) => void) {
    await pause(10)
    const response = await fetch(url.replace('http://phone.test', server), how)
    done({ ok: response.ok, status: response.status, data: await response.text(), headers: {} })
  }

  const size = { resolutionWidth: 390, resolutionHeight: 780 }
  const system = { osName: 'android', osVersion: '10' }
  const modules: Record<string, object> = {
    plus: withRest({ getLanguage: () => 'zh-Hans', getRedirectInfo: () => ({}), getSystemInfoSync: () => ({ ...system }) }),
    stream: { fetch: answer },
  }
  const weex = { config: { env: { scale: 2, deviceWidth: 780 } }, requireModule: (name: string) => modules[name] ?? silent }
  const context = createContext({
    weex,
    exports: { platform: 'Android' },
    plus: withRest({
      os: { name: 'Android', version: '10', language: 'zh-CN' },
      screen: withRest({ scale: 2, getCurrentSize: () => size }),
      navigator: withRest({ getSafeAreaInsets: () => edges, getStatusbarHeight: () => 24, getStatusBarStyle: () => 'light' }),
      runtime: withRest({ arguments: '', versionCode: '100' }),
      webview: withRest({
        create: (_url: string, id: string) => openView(id),
        getWebviewById: (id: string) => views.get(id),
        getLaunchWebview: () => views.get('1'),
      }),
      storage: withRest({
        getItem: (key: string) => kept.get(key) ?? null,
        getItemAsync: (key: string, found: Call, none: Call) => soon(kept.has(key) ? found : none, 0, { data: kept.get(key) } as never),
        setItem: (key: string, value: string) => void kept.set(key, value),
        removeItem: (key: string) => void kept.delete(key),
      }),
    }),
    service: {
      register: (_name: string, { create }: { create(id: string, env: object): { instance: object } }) =>
        Object.assign(context, create('', { weex }).instance),
    },
    console: { log() {}, warn() {}, error: (...what: unknown[]) => fault(what.map((one) => (one as Error)?.stack ?? one).join(' ')) },
    setTimeout: soon,
    setInterval: (act: Call, time: number) => setInterval(whileOn(act), time),
    clearTimeout,
    clearInterval,
  })

  run(tooNew)
  run(readFileSync(`${build}/app-config-service.js`, 'utf8'))
  run('global = globalThis')
  run(await framework())
  openView('1')
  const script = readFileSync(`${build}/app-service.js`, 'utf8')
  const before = process.cpuUsage()
  const start = new Promise<number>((there) => {
    drawn = () => {
      const { user, system } = process.cpuUsage(before)
      there((user + system) / 1000)
    }
  })
  run(script)
  return {
    /** Milliseconds of work from the first line of the app's script until its first page is handed to the view */
    start: await start,
    /** Opens a page over the others, and ends when the phone shows it. */
    open: (url: string) =>
      new Promise<void>((there) => {
        Object.assign(context, { there })
        run(`uni.navigateTo({ url: '${url}', complete: there })`)
      }),
    back: () => run('uni.navigateBack({ fail() {} })'),
    turnOff: () => void (on = false),
  }
}
