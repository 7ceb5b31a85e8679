/**
 * Builds a modal dialog in Chinese or Mongolian, to which callers add fields, buttons and lists,
 * and whose outcome they await in `result`. What they add goes in before the cancel button, in the
 * order of the calls. A tap on cancel, a closed dialog and a caller's answer all run through
 * `finish`, which takes the dialog off the page and settles the promise.
 */
interface Text {
  cn: string
  mn: string
}

const css = `
  margin: auto; padding: 16px; border: 0; border-radius: 12px; max-width: 80vw; max-height: 80vh; overflow: auto;
  font: 16px/1.5 'Noto Sans Mongolian', sans-serif; color: #1f2a33; display: grid; gap: 12px; animation: wait 0.4s;
`
const tapCss = `
  min-block-size: 44px; padding: 8px 12px; border: 0; border-radius: 10px; background: #e6f5ff; color: inherit;
  font: inherit; text-align: start;
`

const cancel = { cn: '取消', mn: 'ᠦᠭᠡᠢᠰᠬᠡᠬᠦ' }

const inMongolian = () => uni.getStorageSync('systemLanguage') === 'mn'

/** A small window in which the browser asks for what a phone shows a screen of its own for. */
export class Panel<T> {
  private readonly window = document.createElement('dialog')
  private readonly cancel: HTMLElement
  /**
   * Must stand before `result`: fields are set in order, and this placeholder would otherwise
   * overwrite the resolver that `result` puts here.
   */
  private close: (result?: T) => void = () => {}
  /** Nothing when the user puts the window away. */
  readonly result = new Promise<T | undefined>((resolve) => (this.close = resolve))

  constructor(title: Text) {
    this.window.style.cssText = css + (inMongolian() ? 'writing-mode: vertical-lr' : '')
    this.window.setAttribute('aria-label', this.say(title))
    const heading = document.createElement('b')
    heading.textContent = this.say(title)
    this.window.append(heading)
    // Goes straight into the window, since `button` otherwise places things before `this.cancel`,
    // which is not set yet.
    this.cancel = this.button(this.say(cancel), () => this.finish(), this.window)
    this.cancel.style.background = 'none'
    // The Escape key closes a dialog without a tap on cancel: the promise has to settle then too.
    this.window.onclose = () => this.finish()
    document.body.append(this.window)
    // Opens with all that it holds, so that the first field or button has the focus.
    queueMicrotask(() => this.window.showModal())
  }

  say = (text: Text) => (inMongolian() ? text.mn : text.cn)

  /**
   * A second call changes nothing: a promise keeps its first outcome, and a removed dialog stays
   * removed.
   */
  finish(result?: T) {
    this.window.remove()
    this.close(result)
  }

  field(label: Text, value = ''): HTMLInputElement {
    const field = document.createElement('input')
    field.value = value
    field.placeholder = this.say(label)
    field.setAttribute('aria-label', this.say(label))
    field.style.cssText = 'min-block-size: 44px; padding: 8px; border: 1px solid #e6ebef; border-radius: 10px; font: inherit'
    this.cancel.before(field)
    return field
  }

  button(label: string, tapped: () => void, into?: HTMLElement): HTMLElement {
    const button = document.createElement('button')
    button.textContent = label
    button.style.cssText = tapCss
    button.onclick = tapped
    if (into) into.append(button)
    else this.cancel.before(button)
    return button
  }

  list(): HTMLElement {
    const list = document.createElement('div')
    list.style.cssText = 'display: grid; gap: 8px'
    this.cancel.before(list)
    return list
  }
}
