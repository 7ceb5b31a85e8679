/**
 * On a wide screen the app stands in a frame (index.html). A frame's own history is lost when the window loads anew, so the
 * app writes its way into the window's, and reads it there.
 */
export function useWindowHistory() {
  const { parent, history: own } = window
  if (window.frameElement?.id !== 'phone') return
  const { history: outer } = parent
  const follow = () => own.replaceState(null, '', parent.location.hash)

  const shared = {
    get state() {
      return outer.state as unknown
    },
    /** The router counts by it how far a step leads back. */
    get length() {
      return outer.length
    },
    go: (delta: number) => outer.go(delta),
    back: () => outer.back(),
    pushState(...entry: Parameters<History['pushState']>) {
      outer.pushState(...entry)
      follow()
    },
    replaceState(...entry: Parameters<History['replaceState']>) {
      outer.replaceState(...entry)
      follow()
    },
  }
  Object.defineProperty(window, 'history', { value: shared })

  parent.onpopstate = ({ state }) => {
    follow()
    dispatchEvent(new PopStateEvent('popstate', { state }))
  }
  parent.onhashchange = () => dispatchEvent(new HashChangeEvent('hashchange'))
}
