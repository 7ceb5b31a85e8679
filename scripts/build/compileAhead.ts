import type { Plugin } from 'vite'

/**
 * Nearly all of the start runs before the first page shows. Web views that know this hint compile it whole while it
 * loads, beside the main thread, and not function by function when each is called.
 */
export function compileAhead(): Plugin {
  return {
    name: 'compile-ahead',
    apply: (_config, { command }) => command === 'build' && process.env.UNI_PLATFORM === 'h5',
    generateBundle: {
      order: 'post',
      handler(_options, bundle) {
        for (const chunk of Object.values(bundle)) {
          if (chunk.type === 'chunk' && chunk.isEntry) chunk.code = `//# allFunctionsCalledOnLoad\n${chunk.code}`
        }
      },
    },
  }
}
