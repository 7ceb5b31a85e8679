import { getCurrentInstance, onUnmounted, watch } from 'vue'
import { onChange, type RecordName } from '@/common/client/changes'
import { isLoginRefused, silently } from '@/common/client/request'
import { onHide, onShow } from '@/common/page/hooks'
import { holdsUnsaved, isEnding, isOnTop } from '@/common/page/layers'

/** When something that a screen shows loads, and when it loads again. */
export interface Loading {
  /** What it asks with, such as the pasture's id. It loads once this is there, and anew when it has become another. */
  of?: () => unknown
  /** Loads again after a change of such records on this phone: see `changes` */
  shows?: RecordName[]
  /** Others change it too: loads again whenever the user comes back */
  shared?: boolean
}

/** Something that was done, and to which records, when it was done to some alone: see `changes`. */
interface Deed {
  done: boolean
  ids?: number[]
}

/** Loads for the first time, because its user asks for it, or `after` something was done. False when it did not come. */
type Load = (after?: Deed) => unknown

/**
 * Loads what a screen shows as soon as it can, and keeps it true: in silence after a deed, as nothing is to be told over how
 * that has ended. When what is shown belongs to something else by now, `loadOther` takes it away first.
 */
export function keepTrue(load: Load, { of = () => true, shows = [], shared = false }: Loading, loadOther: () => unknown = load) {
  const self = getCurrentInstance()
  if (!self) return
  let away = false
  let stale = false
  /** Something was done since the user went elsewhere, to what is shown or to anything else */
  let deed: Deed | undefined

  const again = (after?: Deed) => (!of() ? undefined : after ? silently(() => load(after)) : load())
  /** Where the line is down after a deed, the next way back loads what it has changed. */
  async function follow(after?: Deed) {
    if ((await again(after)) !== false) return
    // What did not come at first comes by a tap or by itself, unless its user had to sign in again.
    if (!after && !isLoginRefused()) return
    stale = true
    deed = after
  }
  // Not before the whole screen is set up, which may name later what it asks with.
  void Promise.resolve().then(() => follow())
  watch(
    () => JSON.stringify(of()),
    () => void (of() && loadOther()),
  )

  const forget = onChange(async (name, done, ids) => {
    const isShown = shows.includes(name)
    if (!isShown && !away) return
    // Waits for what follows from the answer: a page that it ends loads nothing more.
    if (isOnTop(self)) await new Promise((passed) => setTimeout(passed))
    if (isOnTop(self) && !isEnding(self)) return isShown && follow({ done, ids })
    stale ||= isShown
    deed = { done: Boolean(deed?.done || (isShown && done)), ids: deed ? deed.ids && ids && [...deed.ids, ...ids] : ids }
  })
  onUnmounted(forget)
  onHide(() => (away = true))
  onShow(() => {
    stale ||= away && shared
    away = false
    // It would lead whoever goes back to what he writes to the sign-in again.
    if (isLoginRefused() && holdsUnsaved()) return
    if (stale) void follow(deed)
    stale = false
    deed = undefined
  })
}
