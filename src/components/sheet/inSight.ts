import type { ComponentInternalInstance } from 'vue'

/** Tells, now and later, whether a part of a widget is in sight. Gives the way to stop it. */
export function watchInSight(widget: ComponentInternalInstance, part: string, tell: (isInSight: boolean) => void) {
  const observer = uni.createIntersectionObserver(widget.proxy!)
  observer.relativeToViewport().observe(part, ({ intersectionRatio }) => tell(intersectionRatio > 0))
  return () => observer.disconnect()
}
