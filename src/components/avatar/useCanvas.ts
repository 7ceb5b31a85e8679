import { getCurrentInstance, ref } from 'vue'
import type { Size } from './placing'

let canvases = 0

/** A canvas has so many pixels for each of the page's. */
const density = uni.getWindowInfo().pixelRatio || 1

/** Draws pictures on a canvas out of sight and gives each as a file. A new canvas each time: it has its size from the start. */
export function useCanvas() {
  const self = getCurrentInstance()
  const component = self?.proxy
  const canvas = ref<Size & { id: string }>()

  async function draw(size: Size, quality: number, paint: (context: UniApp.CanvasContext) => void): Promise<string> {
    const id = `avatar${++canvases}`
    const inPage = { width: size.width / density, height: size.height / density }
    canvas.value = { id, ...inPage }
    // On phones the page builds it a moment later.
    await new Promise((built) => setTimeout(built, 50))
    if (self?.isUnmounted) throw new Error('its page has gone')
    const context = uni.createCanvasContext(id, component)
    context.scale(1 / density, 1 / density)
    paint(context)
    try {
      await new Promise<void>((drawn) => context.draw(false, () => drawn()))
      return await new Promise((success, fail) =>
        uni.canvasToTempFilePath(
          {
            canvasId: id,
            ...inPage,
            destWidth: size.width,
            destHeight: size.height,
            fileType: 'jpg',
            quality,
            success: ({ tempFilePath }) => success(tempFilePath),
            fail,
          },
          component,
        ),
      )
    } finally {
      canvas.value = undefined
    }
  }

  return { canvas, draw }
}
