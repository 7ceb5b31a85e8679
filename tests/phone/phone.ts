import { readFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import { createContext, runInContext, type Context } from 'node:vm'
import { build } from 'vite'

export type Call<T = never> = (...values: T[]) => unknown
export type Parts = Record<string, object>

/** Stands for whatever of the phone does not matter here: each field is there, and each call goes well without a result. */
const silent: object = new Proxy(() => {}, {
  get: (_, name) => (name === Symbol.toPrimitive ? () => 0 : silent),
  apply: () => silent,
})
export const withRest = (known: object) => new Proxy(known, { get: (own, name) => (name in own ? Reflect.get(own, name) : silent) })

const edges = { top: 0, right: 0, bottom: 0, left: 0, deviceBottom: 0 }

/** What the framework has a web view do. It keeps fields of its own there too, so these have to be named. */
const viewCalls = ['hide', 'setStyle', 'getStyle', 'addEventListener', 'endPullToRefresh', 'setTitleNViewButtonStyle']
export const blankView = {
  ...Object.fromEntries(viewCalls.map((name) => [name, silent])),
  children: () => [],
  getSafeAreaInsets: () => edges,
}

/** Engines of 2019 still run the script of apps on Android phones. They lack these. */
const tooNew = `
  for (const name of ['at', 'findLast', 'findLastIndex', 'toSorted', 'toReversed', 'toSpliced', 'with']) delete Array.prototype[name]
  for (const name of ['at', 'matchAll', 'replaceAll']) delete String.prototype[name]
  for (const name of ['fromEntries', 'groupBy', 'hasOwn']) delete Object[name]
  for (const name of ['allSettled', 'any', 'withResolvers']) delete Promise[name]
  for (const name of ['Intl', 'WeakRef', 'structuredClone']) delete globalThis[name]
  String.prototype.normalize = String.prototype.toString`

async function buildFramework(): Promise<string> {
  const output = await build({
    configFile: false,
    logLevel: 'silent',
    define: { 'process.env.NODE_ENV': '"production"' },
    resolve: { alias: { vue: resolve('node_modules/@dcloudio/uni-app-vue/dist/vue.runtime.esm.prod.js') } },
    build: { write: false, minify: false, lib: { entry: 'tests/phone/framework.mjs', formats: ['iife'], name: 'phone' } },
  })
  return (output as { output: { code: string }[] }[])[0]!.output[0]!.code
}

let framework: Promise<string> | undefined

interface Asked {
  url: string
  method: string
  headers: Record<string, string>
  body?: string
}

export interface PhoneInUse {
  /** The folder of a phone build */
  build: string
  /** Answers the app */
  server: string
  kept: Record<string, string>
  /** Hears what goes wrong. */
  fault: (text: string) => void
}

const size = { resolutionWidth: 390, resolutionHeight: 780 }
const system = { osName: 'android', osVersion: '10' }

/**
 * A phone that runs the phone build as phones do: its script in an old engine, without a browser around it. Pages are made,
 * and never drawn; for a phone with a screen see `PhoneInHand`.
 */
export class Phone {
  protected build: string
  protected fault: (text: string) => void
  protected views = new Map<string, object>()
  /** Animations take no time here. */
  protected haste = 20
  /** Its storage takes nothing more, and says nothing about it. */
  isFull = false
  private server: string
  private kept: Map<string, string>
  private on = true
  private listeners: { name: string; hear: Call<object> }[] = []
  private context!: Context
  /** The first page has been handed to its view. */
  protected drawn = () => {}

  constructor({ build, server, kept, fault }: PhoneInUse) {
    this.build = resolve(build)
    this.server = server
    this.kept = new Map(Object.entries(kept))
    this.fault = fault
  }

  /** Starts the app. Gives the milliseconds of work from the first line of its script until its first page is handed to the view. */
  async start(): Promise<number> {
    const weex = { config: { env: { scale: 2, deviceWidth: 780 } }, requireModule: (name: string) => modules[name] ?? silent }
    const modules = this.modules()
    const plus = Object.entries(this.parts()).map(([name, part]) => [name, withRest(part)] as const)
    const tell = (...what: unknown[]) => this.fault(what.map((one) => (one as Error)?.stack ?? one).join(' '))
    const context: Context = (this.context = createContext({
      weex,
      exports: { platform: 'Android' },
      plus: withRest(Object.fromEntries(plus)),
      service: {
        register: (_name: string, { create }: { create(id: string, env: object): { instance: object } }) =>
          Object.assign(context, create('', { weex }).instance),
      },
      console: {
        log() {},
        warn: tell,
        error: tell,
      },
      setTimeout: this.soon,
      setInterval: (act: Call, time: number) => setInterval(this.whileOn(act), time),
      clearTimeout,
      clearInterval,
    }))
    this.run(tooNew)
    this.run(readFileSync(`${this.build}/app-config-service.js`, 'utf8'))
    this.run('global = globalThis')
    this.run(await (framework ??= buildFramework()))
    this.openView('1')
    const script = readFileSync(`${this.build}/app-service.js`, 'utf8')
    const before = process.cpuUsage()
    const work = new Promise<number>((there) => {
      this.drawn = () => {
        const { user, system } = process.cpuUsage(before)
        there((user + system) / 1000)
      }
    })
    this.run(script)
    return work
  }

  /** Opens a page over the others, and ends when the phone shows it. One that still prepares another page drops the call. */
  open(url: string) {
    return new Promise<void>((there) => {
      const call = () => this.run(`uni.navigateTo({ url: '${url}', complete: there })`)
      const calling = setInterval(call, 1000)
      Object.assign(this.context, { there: () => (clearInterval(calling), there()) })
      call()
    })
  }
  leave = () => this.run('uni.navigateBack({ fail() {} })')
  turnOff() {
    this.on = false
  }

  protected run = (code: string): unknown => runInContext(code, this.context, { displayErrors: false })
  /** Does it a moment later, unless the phone is off by then. */
  soon = (act: Call, time = 0, ...values: never[]) => setTimeout(this.whileOn(act), time < 1000 ? time / this.haste : time, ...values)
  private whileOn =
    (act: Call) =>
    (...values: never[]) =>
      void (this.on && act(...values))

  /** Where the app's servers are, under the addresses that it was built with */
  served = (url: string) => url.replace(/\/\/phone\.test/, this.server.replace(/^http:/, ''))

  /** Tells the app of a key, of a message or of whatever else it listens to. */
  protected tell(name: string, event: object = {}) {
    for (const { hear } of this.listeners.filter((one) => one.name === name)) this.soon(hear as Call, 0, event as never)
  }
  protected ears = { addEventListener: (name: string, hear: Call<object>) => void this.listeners.push({ name, hear }) }

  protected openView(id: string, _url?: string, _style?: object): object {
    const show = (_how: string, _time: number, shown: Call = () => {}) => this.soon(shown)
    const evalJS = (code: string) => void (code.includes('["VIEW"') && this.drawn())
    const view = { ...blankView, id, show, evalJS, close: () => this.views.delete(id) }
    this.views.set(id, view)
    this.soon(() => this.run(`UniServiceJSBridge.subscribeHandler('onWebviewReady', {}, '${id}')`))
    return view
  }

  /** What the app finds of the phone under `plus` */
  protected parts(): Parts {
    const { kept, views } = this
    return {
      os: { name: 'Android', version: '10', language: 'zh-CN' },
      screen: { scale: 2, getCurrentSize: () => size },
      navigator: { getSafeAreaInsets: () => edges, getStatusbarHeight: () => 24, getStatusBarStyle: () => 'light' },
      runtime: { arguments: '', versionCode: '100' },
      webview: {
        create: (url: string, id: string, style: object) => this.openView(id, url, style),
        getWebviewById: (id: string) => views.get(id),
        getLaunchWebview: () => views.get('1'),
      },
      storage: {
        getItem: (key: string) => kept.get(key) ?? null,
        getItemAsync: (key: string, found: Call, none: Call) =>
          this.soon(kept.has(key) ? found : none, 0, { data: kept.get(key) } as never),
        setItem: (key: string, value: string) => void (this.isFull || kept.set(key, value)),
        removeItem: (key: string) => void kept.delete(key),
      },
    }
  }

  /** … and what the framework finds beside it */
  protected modules(): Parts {
    return {
      plus: withRest({ getLanguage: () => 'zh-Hans', getRedirectInfo: () => ({}), getSystemInfoSync: () => ({ ...system }) }),
      stream: { fetch: (asked: Asked, done: Call<object>) => this.fetch(asked, done) },
    }
  }

  protected async fetch({ url, ...how }: Asked, done: Call<object>) {
    // What a request costs here is no work of the phone's script.
    await pause(10)
    const response = await fetch(this.served(url), how)
    done({ ok: response.ok, status: response.status, data: await response.text(), headers: {} })
  }
}
