import type { ComponentInternalInstance } from 'vue'

type Box = Record<'top' | 'left' | 'width' | 'height', number>

/** Where a part of a widget stands in the window; without any size while another page lies over it in a browser. */
export const placeOf = (widget: ComponentInternalInstance, part: string) =>
  new Promise<Box>((found) => {
    const tell = (box: unknown) => found({ top: 0, left: 0, width: 0, height: 0, ...(box as Partial<Box> | null) })
    uni.createSelectorQuery().in(widget.proxy).select(part).boundingClientRect(tell).exec()
  })
