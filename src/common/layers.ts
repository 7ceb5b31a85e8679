import { onBackPress } from '@dcloudio/uni-app'
import { onUnmounted, watch } from 'vue'

interface Layer {
  page: unknown
  close(): void
}

/** What is open over the pages, the topmost last. */
const layers: Layer[] = []

const topPage = () => getCurrentPages().slice(-1)[0]

/** What lies topmost over the page one looks at. */
export const topLayer = () => layers.filter(({ page }) => page === topPage()).pop()

/** On this page the phone's back button puts away what lies topmost before it leads back. */
export function backClosesLayers() {
  onBackPress(({ from }) => {
    const layer = from === 'backbutton' ? topLayer() : undefined
    layer?.close()
    return Boolean(layer)
  })
}

/** Has the back button put away what lies over the page: a widget that is there while it is open, or says when it is. */
export function closeOnBack(close: () => void, isOpen = () => true) {
  let layer: Layer | undefined

  function drop() {
    if (layer) layers.splice(layers.indexOf(layer), 1)
    layer = undefined
  }

  watch(
    isOpen,
    (open) => {
      drop()
      if (open) layers.push((layer = { page: topPage(), close }))
    },
    // Until what was put away is gone, it answers for the press that did so.
    { immediate: true, flush: 'post' },
  )
  onUnmounted(drop)
}
