/** A finger that rests for so long, or goes so far, does not tap. */
const [long, far] = [500, 10]

interface Press {
  target: EventTarget
  x: number
  y: number
  begin: number
  taps: boolean
  /** A wheel of choices, and where it stood */
  wheel?: Element
  top: number
}

/** What rests on whole rows */
function wheelAround(target: EventTarget | null) {
  let box = target as Element | null
  while (box && !(box.scrollHeight > box.clientHeight && getComputedStyle(box).scrollSnapType.startsWith('y'))) box = box.parentElement
  return box ?? undefined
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
      const wheel = wheelAround(event.target)
      const { target, clientX: x, clientY: y, timeStamp: begin } = event
      press = { target, x, y, begin, taps: true, wheel, top: wheel?.scrollTop ?? 0 }
      press.taps = touch('touchstart', press, event)
      // Nor does it select the rows that it drags along.
      if (!press.taps || wheel) event.preventDefault()
    },
    true,
  )
  addEventListener(
    'mousemove',
    (event) => {
      if (!press) return
      if (Math.hypot(event.clientX - press.x, event.clientY - press.y) > far) press.taps = false
      touch('touchmove', press, event)
      press.wheel?.scrollTo(0, press.top + press.y - event.clientY)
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

/** A wheel of choices turns by a row with each notch of the mouse's own, and once the small steps of a touchpad make one. */
function turnByRows() {
  let rolled = 0
  const roll = (event: WheelEvent) => {
    const wheel = wheelAround(event.target)
    if (!wheel || event.ctrlKey) return
    event.preventDefault()
    event.stopImmediatePropagation()
    const row = wheel.querySelector('.row')!.clientHeight
    if (rolled * event.deltaY < 0) rolled = 0
    rolled += Math.max(-row, Math.min(row, event.deltaY))
    if (Math.abs(rolled) < row) return
    wheel.scrollBy(0, Math.sign(rolled) * row)
    rolled %= row
  }
  addEventListener('wheel', roll, { passive: false })
}

/**
 * Mongolian runs sideways, and so does the wheel over it until its end. Then what lies around it moves, but nothing beneath a
 * box over the page.
 */
function rollSideways() {
  const roll = (event: WheelEvent) => {
    if (event.deltaX || event.ctrlKey) return
    for (let box = event.target as Element | null; box; box = box.parentElement) {
      if (box.matches('.veil')) return event.preventDefault()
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
  turnByRows()
  rollSideways()
}
