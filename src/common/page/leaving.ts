import { onLoad } from '@dcloudio/uni-app'
import { onUnmounted, watch } from 'vue'
import { leaveSending, leaveUnclear, leaveUnsaved, stillSending } from '@/common/texts/leaving'
import { onUnload } from './hooks'
import { guardPage } from './layers'
import { say } from './messages'
import { goBack, isGoingBack, resultTaker } from './pages'
import type { Route } from './route'
import { usePage } from './usePage'

/** How the last try to send something stands: the server may be doing it, or nobody knows what came of it. */
export type LastTry = 'out' | 'unclear' | undefined

/**
 * Asks before the user goes back, by so many pages, from one that holds something unsaved, or is sending it. Whoever leaves
 * while it is sent hears how it ended.
 */
export function askBeforeLeaving(unsaved: () => boolean, lastTry: () => LastTry = () => undefined, pages?: number) {
  const page = usePage()
  let sure = false
  let answered = () => {}
  watch(lastTry, () => answered())
  guardPage(() => !sure && unsaved(), askAndLeave)
  onUnmounted(() => lastTry() === 'out' && say(stillSending))

  async function askAndLeave() {
    const before = lastTry()
    // Once the server has answered, the page does what follows from that, also when the question still stands.
    const until = new Promise<void>((end) => (answered = end))
    const yes = await page.ask(before ? { out: leaveSending, unclear: leaveUnclear }[before] : leaveUnsaved, undefined, { until })
    sure = yes && before === lastTry()
    if (sure) await goBack(pages)
  }
}

/** Has back, whichever way it is asked for, put another page in the place of this one; none for the usual way. */
export function leadBackTo(route: () => Route | undefined) {
  guardPage(
    () => Boolean(route()),
    () => new Promise((there) => void uni.redirectTo({ url: route()!, complete: () => there() })),
    true,
  )
}

/** Has the phone's own way back lead over as many pages as the arrow on the page. */
export const leadBackBy = (pages: number) =>
  guardPage(
    () => !isGoingBack(),
    () => goBack(pages),
    true,
  )

/** Gives a function that hands results to the page that opened this one, while this one goes on. */
export function useGiving<T>() {
  let take: ReturnType<typeof resultTaker>
  onLoad(() => (take = resultTaker()))
  return (result: T) => take?.(result)
}

/** Hands a result to the page that opened this one, whichever way this one is left; nothing without a result. */
export function giveOnLeaving(result: () => unknown) {
  const give = useGiving()
  onUnload(() => {
    const value = result()
    if (value !== undefined) give(value)
  })
}
