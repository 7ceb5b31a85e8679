import type { BrowserContext, Locator, Page } from '@playwright/test'
import { readFileSync, statSync } from 'node:fs'
import { basename, resolve } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import { expect as hasty } from '../journey'
import { Line } from './line'
import { Microphone } from './microphone'
import { blankView, Phone, withRest, type Call, type Parts, type PhoneInUse } from './phone'
import { openWebView } from './webView'

/** A busy machine plays a phone slowly. */
export const expect = hasty.configure({ timeout: 15_000 })

interface WebView {
  id: string
  /** None in a page of the system's own, such as the scanner */
  page?: Promise<Page>
  style: { titleNView?: { buttons?: { onclick(event: object): void }[] } }
  /** Set by the framework */
  __uniapp_route?: string
  close(): void
  /** Told when the page is pulled down */
  pulled: Call
}

interface Question {
  buttons: string[]
  answer(at: number): void
}

type Uploaded = (task: object, status: number) => void

/** Sooner the next tap would be the second one of a double. */
const aMoment = () => pause(450)

const file = (path: string) => `file://${resolve(path)}`
const local = (path: string) => path.replace(/^file:\/\//, '')

/** A phone with a screen: each web view is a page of Chromium. Its user looks at it, taps, speaks, and takes it elsewhere. */
export class PhoneInHand extends Phone {
  /** All that the phone itself has told: toasts, waiting signs and questions */
  readonly told: string[] = []
  /** Lies over the page. */
  sign?: string
  /** What its user does not let the app do */
  readonly refused = new Set<'album' | 'camera' | 'calls'>()
  /** Under which the push service knows it */
  clientId = 'phone'
  readonly microphone = new Microphone(this)
  readonly line = new Line(this)
  protected override haste = 1
  private shown: WebView[] = []
  private question?: Question
  private openTab: Call<object> = () => {}

  constructor(
    private browser: BrowserContext,
    /** What the notification holds that has started the app */
    private tapped: object | undefined,
    use: PhoneInUse,
  ) {
    super(use)
  }

  // --- what its user does

  private get view() {
    return this.shown[this.shown.length - 1]
  }
  /** What he looks at */
  get page() {
    return this.view!.page!
  }
  async at(route: string) {
    await expect.poll(() => this.view?.__uniapp_route).toContain(route)
    return this.page
  }
  async tap(what: string | Locator) {
    const page = await this.page
    const found = typeof what === 'string' ? page.getByText(what, { exact: true }).or(page.getByLabel(what, { exact: true })) : what
    await found.filter({ visible: true }).last().click()
    await aMoment()
  }
  /** Rests a finger on something, and gives what lifts it. */
  async touch(label: string) {
    const page = await this.page
    const { x, y, width, height } = (await page.getByLabel(label).boundingBox())!
    const finger = await this.browser.newCDPSession(page)
    const touch = (type: 'touchStart' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
      finger.send('Input.dispatchTouchEvent', { type, touchPoints })
    await touch('touchStart', { x: x + width / 2, y: y + height / 2 })
    return () => touch('touchEnd')
  }
  /** Answers the question that the phone itself asks. */
  async answer(text: string) {
    await expect.poll(() => this.question?.buttons.join()).toContain(text)
    const { buttons, answer } = this.question!
    this.question = undefined
    answer(buttons.findIndex((button) => button.includes(text)))
  }
  /** The button of the phone's own title bar */
  async tapBar() {
    this.view!.style.titleNView!.buttons![0]!.onclick({ index: 0 })
    await aMoment()
  }
  /** Pulls the page down. The phone itself hears that, whatever lies over the page. */
  pull = () => this.view!.pulled()
  tab = (index: number) => this.openTab({ index })
  /** The phone's key */
  async back() {
    this.tell('backbutton')
    await aMoment()
  }
  away = () => this.tell('pause')
  backAgain = () => this.tell('resume')
  /** Holds a code before the scanner. */
  scan(result: string) {
    this.tell('plusMessage', { data: { __message: { __page: this.view!.id, data: { event: 'marked', detail: { result } } } } })
  }
  /** Takes it out of one network and into another. */
  changeNetwork() {
    this.line.cut()
    this.tell('netchange')
  }
  override turnOff() {
    super.turnOff()
    this.line.cut()
  }

  // --- what the phone has

  private ask(text: string, buttons: string[], answer: (index: number) => void) {
    this.told.push(text)
    this.question = { buttons, answer: (at) => this.soon(() => answer(at)) }
  }

  protected override openView(id: string, url = '__uniappview.html', style: WebView['style'] = {}) {
    const hear = (data: object) => this.tell('plusMessage', { data })
    const page = url ? openWebView(this.browser, id, { build: this.build, served: this.served, hear, fault: this.fault }) : undefined
    // The framework has the next one ready, and the phone may be turned off by then.
    page?.catch(() => {})
    let drawing: Promise<unknown> = Promise.resolve()
    let closed: Call = () => {}
    const view = {
      ...blankView,
      id,
      page,
      style,
      evalJS: (code: string) => {
        this.drawn()
        drawing = drawing
          .then(async () => (await page)?.evaluate(code))
          .catch(({ message }: Error) => {
            if (!/closed|destroyed/.test(message)) this.fault(`web view: ${message}`)
          })
      },
      show: (_how: string, _time: number, shown: Call = () => {}) => {
        view.hide()
        this.shown.push(view)
        this.soon(shown)
      },
      hide: () => void (this.shown = this.shown.filter((one) => one !== view)),
      close: () => {
        view.hide()
        this.views.delete(id)
        this.soon(closed)
        void page?.then((one) => one.close())
      },
      getStyle: () => style,
      // A title bar keeps its buttons when it gets another title.
      setStyle: ({ titleNView, ...more }: WebView['style']) =>
        void Object.assign(style, more, { titleNView: { ...style.titleNView, ...titleNView } }),
      pulled: () => {},
      addEventListener(event: string, hear: Call) {
        if (event === 'close') closed = hear
        if (event === 'pullToRefresh') view.pulled = hear
      },
    }
    this.views.set(id, view)
    return view
  }

  protected override parts(): Parts {
    const parts = super.parts()
    const photo = file('src/static/logo.png')
    const sign = (title = '') => {
      this.told.push(title)
      this.sign = title
      return { close: () => (this.sign = undefined), setTitle: (text: string) => (this.sign = text) }
    }
    return {
      ...parts,
      globalEvent: this.ears,
      // Before that the framework does not hear the key.
      navigator: {
        ...parts.navigator,
        closeSplashscreen: () => this.tell('splashclosed'),
        checkPermission: () => (this.refused.has('album') ? 'denied' : 'authorized'),
      },
      key: this.ears,
      networkinfo: { getCurrentType: () => 3 },
      nativeUI: {
        toast: (text: string) => void this.told.push(text),
        showWaiting: sign,
        closeWaiting: () => (this.sign = undefined),
        confirm: (text: string, told: Call<object>, _title: string, buttons: string[]) =>
          this.ask(text, buttons, (index) => told({ index })),
        // Its first button is number 1: 0 is what cancels.
        actionSheet: ({ buttons }: { buttons: { title: string }[] }, told: Call<object>) =>
          this.ask(
            '',
            buttons.map(({ title }) => title),
            (index) => told({ index: index + 1 }),
          ),
      },
      io: {
        convertLocalFileSystemURL: local,
        resolveLocalFileSystemURL: (path: string, found: Call<object>) =>
          this.soon(() => found(withRest({ getMetadata: (told: Call<object>) => told({ size: statSync(local(path)).size }) }))),
      },
      camera: {
        getCamera: () => ({
          captureImage: (taken: Call<string>, failed: Call<object>) =>
            this.soon(() => (this.refused.has('camera') ? failed({ code: 8, message: 'no permission' }) : taken(photo))),
        }),
      },
      gallery: { pick: (_picked: Call, failed: Call<object>) => this.soon(() => failed({ code: 8, message: 'no permission' })) },
      audio: { getRecorder: () => this.microphone.recorder(), createPlayer: () => withRest({}) },
      uploader: { createUpload: (url: string, _how: object, done: Uploaded) => this.upload(url, done) },
      android: {
        requestPermissions: (names: string[], told: Call<object>) =>
          this.soon(() => told({ granted: this.refused.has('calls') ? [] : names })),
        invoke: (_object: unknown, method: string) => !method.startsWith('is') && withRest({}),
      },
      payment: {
        getChannels: (told: Call<object>) => told([{ id: 'alipay' }, { id: 'wxpay' }]),
        request: (_channel: object, orderInfo: unknown, done: Call<object>) => {
          const how = { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify({ orderInfo }) }
          void fetch(this.served('http://phone.test/local/pay'), how).then(() => this.soon(() => done({})))
        },
      },
      oauth: {
        getServices: (told: Call<object>) => told([{ id: 'weixin', logout: (out: Call) => out(), login: () => {} }]),
      },
      push: {
        getClientInfo: () => ({ clientid: this.clientId }),
        addEventListener: (name: string, hear: Call<object>) => name === 'click' && this.tapped && this.soon(() => hear(this.tapped!)),
      },
    }
  }

  protected override modules(): Parts {
    const camera = () => (this.refused.has('camera') ? 'denied' : 'authorized')
    const { plus, ...modules } = super.modules()
    return {
      ...modules,
      plus: withRest({ ...plus, getAppAuthorizeSetting: () => ({ cameraAuthorized: camera() }) }),
      globalEvent: this.ears,
      'uni-tabview': withRest({
        onClick: (open: Call<object>) => (this.openTab = open),
        append: (_view: object, told: Call<object>) => told({ code: 0 }),
      }),
      'uni-webSocket': this.line,
    }
  }

  private upload(url: string, done: Uploaded) {
    const [headers, body]: [Record<string, string>, FormData] = [{}, new FormData()]
    return withRest({
      setRequestHeader: (name: string, value: string) => (headers[name] = value),
      addData: (name: string, value: string) => body.append(name, value),
      addFile: (path: string, { key }: { key: string }) => body.append(key, new Blob([readFileSync(local(path))]), basename(path)),
      start: async () => {
        const response = await fetch(this.served(url), { method: 'POST', headers, body })
        const task = { responseText: await response.text() }
        this.soon(() => done(task, response.status))
      },
    })
  }
}
