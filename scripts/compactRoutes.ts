import type { PreRenderedChunk } from 'rollup'
import type { Plugin } from 'vite'

const loader =
  /const (\w+)Loader = \(\)=>import\('\.\/([^']+)'\)\.then\(com => setupPage\(com\.default \|\| com, '[^']+'\)\)\nconst \w+ = defineAsyncComponent\([^\n]+\n?/g
const route = /\{\n {2}path:'([^']*)',(?:\n {2}alias:'([^']*)',)?\n {2}component:[^\n]+\n {2}loader: (\w+)Loader,\n {2}meta: ([^\n]+)\n\}/g

/**
 * The framework writes some ten lines of script for every route, and all of them load before the first page.
 * With hundreds of routes that is a third of the start; a function and a row a route do the same.
 */
export function compactRoutes(): Plugin {
  return {
    name: 'compact-routes',
    apply: 'build',
    enforce: 'pre',
    // A chunk named like its route costs nothing more once both are compressed.
    configResolved({ build }) {
      if (process.env.UNI_PLATFORM !== 'h5') return
      const { output } = build.rollupOptions
      if (output && !Array.isArray(output)) output.chunkFileNames = nameChunk
    },
    transform(code, id) {
      if (process.env.UNI_PLATFORM !== 'h5' || !id.endsWith('pages-json-js')) return
      const files = new Map<string, string>()
      let compact = code.replace(loader, (_all, name: string, file: string) => {
        files.set(name, file)
        return ''
      })
      compact = compact.replace(route, (_all, path: string, alias: string | undefined, name: string, meta: string) => {
        const file = files.get(name) ?? this.error(`no loader for the route ${path}`)
        const window = JSON.parse(meta, (key, value: unknown) => (key === 'isNVue' ? undefined : value)) as object
        return `row(()=>import('./${file}'),'${file.replace(/\.vue$/, '')}',${JSON.stringify(window)}${alias ? ',1' : ''})`
      })
      if (!files.size || compact.includes('Loader,')) this.error('the framework writes its routes in another way now')
      return { code: compact + helper, map: null }
    },
  }
}

const helper = `
function row(load, path, meta, entry) {
  const loader = () => load().then((page) => setupPage(page.default || page, path + '.vue'))
  const page = defineAsyncComponent(extend({ loader }, AsyncComponentOptions))
  meta.isNVue = false
  return {
    ...(entry ? { path: '/', alias: '/' + path } : { path: '/' + path }),
    component: {
      setup() {
        const app = getApp()
        const query = (app && app.$route && app.$route.query) || {}
        return () => renderPage(page, query)
      },
    },
    loader,
    meta,
  }
}
`

function nameChunk({ facadeModuleId, name }: PreRenderedChunk) {
  const door = facadeModuleId?.match(/\/src\/((?:pages|components)\/[^?]+)\.vue/)?.[1]
  return `assets/${door ?? name}.[hash].js`
}
