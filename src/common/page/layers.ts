import { getCurrentInstance, onUnmounted, ref, shallowReactive, watch, type ComponentInternalInstance } from 'vue'
import { since } from '@/common/util'
import { allowSwipeBack } from '@/platform/backButton'
import { onBackPress, onShow } from './hooks'

type Owner = ComponentInternalInstance | null

interface Layer {
  owner: Owner
  close(): void
}

interface Guard {
  owner: Owner
  unsaved(): boolean
  ask(): Promise<void>
  /** Ends with the question that is open. */
  asked?: Promise<void>
  /** It loses nothing, but leads back another way. */
  detour: boolean
}

/** What is open over the pages, the topmost last. */
const layers: Layer[] = []

/** Pages that ask before they are left. */
const guards: Guard[] = []

const openPages = () => (getCurrentPages() as unknown as { $?: ComponentInternalInstance }[]).map(({ $ }) => $)

/** The page that a component belongs to. */
export function pageOf(self: Owner) {
  const pages = openPages()
  let one = self
  while (one && !pages.includes(one)) one = one.parent
  return one
}

/** Whether a component belongs to the page that the user looks at. */
export function isOnTop(self: Owner) {
  const top = openPages().pop()
  return !top || pageOf(self) === top
}

/** Pages that leave as soon as their user has read the last message, by the widgets that lead away. */
const ending = shallowReactive(new Map<Owner, Owner>())

/** What is unsaved on a page that leaves is no loss any more, and it loads and sends nothing more. */
export function endPage(self: Owner) {
  const page = pageOf(self)
  if (page) ending.set(self, page)
}

/** For when the page has gone, or the widget that was to lead away. */
export const stayOnPage = (self: Owner) => void ending.delete(self)

export const isEnding = (self: Owner) => [...ending.values()].some((page) => page === pageOf(self))

const topLayer = () => layers.filter(({ owner }) => isOnTop(owner)).pop()

/** Whether a box lies open in a component, such as over its page. A choice that goes on there is none. */
export function isCovered(self: Owner) {
  const holds = (one: Owner): boolean => one === self || Boolean(one && holds(one.parent))
  return layers.some(({ owner }) => holds(owner))
}

const asks = ({ owner, unsaved, detour }: Guard) => (detour || !isEnding(owner)) && unsaved()
const guardHere = () => guards.find((guard) => isOnTop(guard.owner) && asks(guard))

/** The second tap of a double tap comes within this time. */
export const doubleTap = 400

/** True for a moment after something opened, closed or came to the top: what lies there now takes no tap yet. */
export const settling = ref(false)
let settled: ReturnType<typeof setTimeout> | undefined

export function settle() {
  settling.value = true
  clearTimeout(settled)
  // Counted from when the new page has been built: on a slow phone that alone takes as long.
  settled = setTimeout(() => (settled = setTimeout(() => (settling.value = false), doubleTap)))
  allowSwipeBack(!topLayer() && !guardHere())
}

let closedAt = 0

/** Puts away what lies topmost over the page, if anything does. */
export function closeTopLayer() {
  const layer = topLayer()
  if (layer) closedAt = Date.now()
  layer?.close()
  return Boolean(layer)
}

/**
 * Whether the page stays when the user wants to go back: something over it was put away, or it asks about what is
 * unsaved. Code that leaves a page (`navigateBack`) leaves what lies over it as well.
 */
export function staysOnBack(from: 'backbutton' | 'navigateBack' = 'backbutton') {
  if (from === 'backbutton' && (since(closedAt) < doubleTap || closeTopLayer())) return true
  const guard = guardHere()
  if (guard) guard.asked ??= guard.ask().finally(() => (guard.asked = undefined))
  return Boolean(guard)
}

/** Ends when the user has said whether he leaves the page that he looks at; at once when nothing asks him. */
export const leavingAnswered = () => guards.find(({ owner, asked }) => asked && isOnTop(owner))?.asked

/** What is being written in boxes over the pages. They ask themselves before they are put away. */
const writings = new Set<() => boolean>()

export function countUnsaved(unsaved: () => boolean) {
  writings.add(unsaved)
  onUnmounted(() => writings.delete(unsaved))
}

/** Whether something on any open page would be lost with the app. */
export const holdsUnsaved = () => guards.some((guard) => !guard.detour && asks(guard)) || [...writings].some((isUnsaved) => isUnsaved())

/** For `Sheet`: back puts away what lies over it, and what comes to the top takes no second tap. */
export function keepLayers() {
  onBackPress(({ from }) => staysOnBack(from))
  onShow(settle)
  settle()
}

/** Has back put away what lies over the page: a widget that is there while it is open, or says when it is. */
export function closeOnBack(close: () => void, isOpen = () => true) {
  const owner = getCurrentInstance()
  let layer: Layer | undefined

  function drop() {
    if (!layer) return
    layers.splice(layers.indexOf(layer), 1)
    layer = undefined
    settle()
  }

  watch(
    isOpen,
    (open) => {
      drop()
      if (!open) return
      layers.push((layer = { owner, close }))
      settle()
    },
    // Until what was put away is gone, it answers for the press that did so.
    { immediate: true, flush: 'post' },
  )
  onUnmounted(drop)
}

/** Calls `ask` when the user wants to leave a page that holds something unsaved, or one from which a `detour` leads back. */
export function guardPage(unsaved: () => boolean, ask: () => Promise<void>, detour = false) {
  const guard: Guard = { owner: getCurrentInstance(), unsaved, ask, detour }
  guards.push(guard)
  watch(unsaved, () => allowSwipeBack(!topLayer() && !guardHere()))
  onUnmounted(() => guards.splice(guards.indexOf(guard), 1))
}
