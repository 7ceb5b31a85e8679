import type { ComponentInternalInstance } from 'vue'

/** Tells, now and later, whether a part of a widget is in sight. Gives the way to stop it. */
export function watchInSight(widget: ComponentInternalInstance, part: string, tell: (isInSight: boolean) => void) {
  const observer = uni.createIntersectionObserver(widget.proxy!)
  observer.relativeToViewport().observe(part, ({ intersectionRatio }) => tell(intersectionRatio > 0))
  return () => observer.disconnect()
}

/** Where a part of a widget begins in the window. */
export const leftOf = (widget: ComponentInternalInstance, part: string) =>
  new Promise<number>((found) => {
    const tell = (place: unknown) => found((place as UniApp.NodeInfo | null)?.left ?? 0)
    uni.createSelectorQuery().in(widget.proxy).select(part).boundingClientRect(tell).exec()
  })
