import { resolve } from 'node:path'
import type { Plugin } from 'vite'
import { onlyPhones } from './phone'

/** Holds the parts of the script, as rollup writes them for AMD. A part runs when it is first asked for. */
const loader = `
const waiting = {}
const ready = { require: part, vue: Vue, '@vue/shared': uni.VueShared }
const define = (name, needs, run) => (waiting['./' + name] = [needs, run])
function part(name) {
  if (!(name in ready)) {
    const [needs, run] = waiting[name]
    const exports = (ready[name] = {})
    run(...needs.map((need) => (need === 'exports' ? exports : part(need))))
  }
  return ready[name]
}`

/** The framework takes a page from `then`, and does not wait if it is there at once. */
const pages = `for (const path of __uniConfig.pages) {
  __definePage(path, () => ({ then: (take) => take(part('./' + path.replace(/\\//g, '.'))) }))
}`

const entry = 'app-service.js'

/**
 * A phone build is one script, and all of it would run before the first page shows. Here each page, and what pages share,
 * is a function in that script, called when it is first needed.
 */
export function runWhenNeeded(): Plugin {
  return {
    name: 'run-when-needed',
    apply: onlyPhones,
    configResolved({ build }) {
      const output = build.rollupOptions.output as { banner: string }
      const { banner } = output
      const own = { format: 'amd', exports: 'named', minifyInternalExports: true, chunkFileNames: '[hash].js' }
      Object.assign(output, own, { banner: ({ fileName }: { fileName: string }) => (fileName === entry ? banner : '') })
    },
    transform(code, id) {
      // Vite would fetch the styles of what is imported late. On phones they come with the page.
      if (id.includes('vite/preload-helper')) return { code: 'export const __vitePreload = (load) => load()', map: null }
      if (!id.endsWith('pages-json-js')) return
      const doors = /^import \w+ from '\.\/(.+)\.vue.*|^__definePage.*/gm
      for (const [, path] of code.matchAll(doors)) {
        if (!path) continue
        this.emitFile({
          type: 'chunk',
          id: resolve('src', `${path}.vue`),
          fileName: `${path.replace(/\//g, '.')}.js`,
          preserveSignature: 'allow-extension',
          implicitlyLoadedAfterOneOf: [resolve('src/main.ts')],
        })
      }
      return { code: code.replace(doors, '') + pages, map: null }
    },
    // Not at once: what begins while the start script still runs would find nothing of it yet.
    renderDynamicImport: () => ({ left: 'Promise.resolve().then(() => part(', right: '))' }),
    renderChunk: {
      order: 'pre',
      handler(_code, chunk) {
        // The framework would put a page's own styles before those of its widgets if the page had a file of its own.
        chunk.facadeModuleId = null
        return null
      },
    },
    generateBundle: {
      order: 'pre',
      handler(_options, bundle) {
        // The framework gathers a page's styles along its imports, and misses the late ones.
        for (const id of this.getModuleIds()) {
          const module = this.getModuleInfo(id)!
          Object.defineProperty(module, 'importedIds', { value: [...module.importedIds, ...module.dynamicallyImportedIds] })
        }
        const parts = Object.values(bundle).filter((file) => file.type === 'chunk')
        for (const { fileName } of parts) if (fileName !== entry) delete bundle[fileName]
        const start = parts.find(({ fileName }) => fileName === entry)!
        start.code = `(() => {${loader}\n${parts.map(({ code }) => code).join('')}part('./app-service')\n})()`
      },
    },
  }
}
