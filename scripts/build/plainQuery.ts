import type { Plugin } from 'vite'

/**
 * The framework hands a page its query as attributes, which reach the widget at its root: a link with `?title=…` or `?lang=…`
 * would change what the page itself says there.
 */
export function plainQuery(): Plugin {
  return {
    name: 'plain-query',
    enforce: 'pre',
    transform(code, id) {
      if (!/\/src\/pages\/.+\.vue$/.test(id)) return
      return { code: code.replace('<script setup lang="ts">', '$& defineOptions({ inheritAttrs: false });'), map: null }
    },
  }
}
