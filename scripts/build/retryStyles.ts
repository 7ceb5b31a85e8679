import type { Plugin } from 'vite'

const onError = /link\.addEventListener\((['"])error\1, \(\) => (rej\(.+?\))\);/

/**
 * Vite's helper remembers each stylesheet that it asked for, also one that did not arrive: the page would come back
 * without it. Here a failure is forgotten, and the next try fetches the stylesheet anew.
 */
export function retryStyles(): Plugin {
  return {
    name: 'retry-styles',
    apply: 'build',
    transform(code, id) {
      if (!id.includes('vite/preload-helper')) return
      if (!onError.test(code)) this.error('vite writes its preload helper in another way now')
      const forget = (_all: string, _quote: string, reject: string) =>
        `link.addEventListener('error', () => { link.remove(); delete seen[dep]; ${reject} });`
      return { code: code.replace(onError, forget), map: null }
    },
  }
}
