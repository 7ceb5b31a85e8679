/** A finger that rests for so long, or goes so far, does not tap. */
const [long, far] = [500, 10]

interface Press {
  target: EventTarget
  x: number
  y: number
  begin: number
  taps: boolean
}

/** Tells the pressed element what a finger would. False when it wants nothing else to come of it. */
function touch(type: 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel', { target }: Press, mouse: MouseEvent) {
  const { clientX, clientY, pageX, pageY } = mouse
  const finger = { identifier: 0, target, clientX, clientY, pageX, pageY }
  const touches = type === 'touchstart' || type === 'touchmove' ? [finger] : []
  const event = new Event(type, { bubbles: true, cancelable: true })
  return target.dispatchEvent(Object.assign(event, { touches, targetTouches: touches, changedTouches: [finger] }))
}

/** In a browser without touch a pressed mouse is a finger. */
function pressWithMouse() {
  let press: Press | undefined
  let taps = true

  addEventListener(
    'mousedown',
    (event) => {
      if (event.button || !event.target) return
      press = { target: event.target, x: event.clientX, y: event.clientY, begin: event.timeStamp, taps: true }
      press.taps = touch('touchstart', press, event)
      if (!press.taps) event.preventDefault()
    },
    true,
  )
  addEventListener(
    'mousemove',
    (event) => {
      if (!press) return
      if (Math.hypot(event.clientX - press.x, event.clientY - press.y) > far) press.taps = false
      touch('touchmove', press, event)
    },
    true,
  )
  addEventListener(
    'mouseup',
    (event) => {
      if (!press) return
      taps = touch('touchend', press, event) && press.taps && event.timeStamp - press.begin < long
      press = undefined
    },
    true,
  )
  addEventListener(
    'click',
    (event) => {
      if (!taps && event.isTrusted) event.stopImmediatePropagation()
      taps = true
    },
    true,
  )
  // Pictures and links would be carried away.
  addEventListener('dragstart', (event) => event.preventDefault())
}

const rolls = (way: string) => way === 'auto' || way === 'scroll'

/** Mongolian runs sideways, and so does the wheel over it until its end. Then what lies around it moves. */
function rollSideways() {
  const roll = (event: WheelEvent) => {
    if (event.deltaX || event.ctrlKey) return
    for (let box = event.target as Element | null; box; box = box.parentElement) {
      const { overflowX, overflowY } = getComputedStyle(box)
      if (box.scrollHeight > box.clientHeight && (rolls(overflowY) || box === document.documentElement)) return
      if (!rolls(overflowX)) continue
      const { scrollLeft } = box
      box.scrollBy({ left: event.deltaY, behavior: 'instant' })
      if (box.scrollLeft !== scrollLeft) return event.preventDefault()
    }
  }
  addEventListener('wheel', roll, { passive: false })
}

export function useMouse() {
  pressWithMouse()
  rollSideways()
}
