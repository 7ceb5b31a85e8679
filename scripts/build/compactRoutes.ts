/*
 * Rewrites, while the web build runs, the route list that the framework generates into a compact
 * table and a small function that unfolds it in the browser. `buildStart` groups the pages of
 * pages.json into wings; `transform` then takes loaders and routes out of the generated code and
 * puts the table in their place. The `wing:` imports it writes there come back through `resolveId`
 * and `load`, which make up one module of page imports for each wing.
 */
import { readFileSync } from 'node:fs'
import { resolve } from 'node:path'
import type { PreRenderedChunk } from 'rollup'
import { normalizePath, type Plugin } from 'vite'

/**
 * Captures the loader's name without its ending, and the page's path without `.vue`. The
 * `defineAsyncComponent` line after it goes too, as `helper` makes that component itself.
 */
const loader =
  /const (\w+)Loader = \(\)=>import\('\.\/([^']+)\.vue'\)\.then\(com => setupPage\(com\.default \|\| com, '[^']+'\)\)\nconst \w+ = defineAsyncComponent\([^\n]+\n?/g
/**
 * Captures path, alias, loader name and meta. It counts on exact indentation and on meta standing
 * in one line.
 */
const route =
  /\{\n {2}path:'([^']*)',(?:\n {2}alias:'([^']*)',)?\n {2}component:[^\n]+\n {2}loader: (\w+)Loader,\n {2}meta: ([^\n]+)\n\},?/g

const wing = 'wing:'

const lateRouter = resolve('scripts/build/lateRouter.ts')

const sources = () => normalizePath(process.env.UNI_INPUT_DIR ?? resolve('src'))

/** Pages of one part of the house: its doors load together, the rooms behind them one by one. */
const wingOf = (path: string) => path.split('/').slice(0, -1).slice(0, 3).join('/')

/** The first page of whoever is new comes with the start, and with it the frame that all others stand in. */
const firstPage = 'pages/login/cn/login'

/**
 * The framework writes some ten lines of script for every route, and all of them load before the first page.
 * With hundreds of routes that is a third of the start. Here a route costs its name and its title until the first
 * page of its wing opens.
 */
export function compactRoutes(): Plugin {
  const wings = new Map<string, string[]>()
  return {
    name: 'compact-routes',
    apply: 'build',
    enforce: 'pre',
    configResolved({ build }) {
      if (process.env.UNI_PLATFORM !== 'h5') return
      const { output } = build.rollupOptions
      if (output && !Array.isArray(output)) output.chunkFileNames = nameChunk
    },
    buildStart() {
      const { pages } = JSON.parse(readFileSync(`${sources()}/pages.json`, 'utf8')) as { pages: { path: string }[] }
      // `pages/pasture/cn/Sell/sellnew` goes to the wing `pages/pasture/cn`, and
      // `pages/index/index` to `pages/index`.
      for (const { path } of pages) wings.set(wingOf(path), [...(wings.get(wingOf(path)) ?? []), path])
    },
    resolveId(id, importer) {
      // The leading null character is Rollup's custom for made-up modules, so that other plugins
      // leave the id alone.
      if (id.startsWith(wing)) return `\0${id}`
      // Only the framework's own import is turned aside; any other importer still gets the real
      // router.
      if (id === 'vue-router' && importer?.includes('/uni-h5/')) return lateRouter
    },
    load(id) {
      if (!id.startsWith(`\0${wing}`)) return
      // The one added to the length skips the null character: `\0wing:pages/index` gives
      // `pages/index`.
      const doors = wings.get(id.slice(wing.length + 1)) ?? []
      const rows = doors.map((path) => `'${path}': () => import('${sources()}/${path}.vue')`)
      return `export default { ${rows.join(',\n')} }`
    },
    transform(code, id) {
      if (process.env.UNI_PLATFORM !== 'h5') return
      if (id.endsWith('/src/main.ts')) {
        // A static import puts the first page into the start, and `window` hands it to the loader
        // in `helper`, which then need not fetch its wing.
        return { code: `${code}\nimport * as firstPage from './${firstPage}.vue'\nwindow.firstPage = firstPage`, map: null }
      }
      if (!id.endsWith('pages-json-js')) return
      const paths = new Map<string, string>()
      // Has to run before the routes are replaced, because they know their page only by the
      // loader's name and look its path up in `paths`.
      const withoutLoaders = code.replace(loader, (_all, name: string, path: string) => {
        paths.set(name, path)
        return ''
      })
      const windows: string[] = []
      const rows: Row[] = []
      const compact = withoutLoaders.replace(route, (_all, _path, _alias, name: string, meta: string) => {
        let title: string | undefined
        // Without title and `isNVue`, pages that look alike give the same text and share one entry
        // in `windows`. `helper` puts both back.
        const window = JSON.stringify(JSON.parse(meta), (key, value: unknown) => {
          if (key === 'titleText') title = value as string
          return key === 'titleText' || key === 'isNVue' ? undefined : value
        })
        if (!windows.includes(window)) windows.push(window)
        rows.push([paths.get(name)!, windows.indexOf(window), title])
        // The first route becomes the call that yields them all, and the others vanish.
        return rows.length === 1 ? '...routes()' : ''
      })
      // A leftover `Loader,` means that a route escaped the patterns; the build stops rather than
      // ship a broken list.
      if (!paths.size || compact.includes('Loader,')) this.error('the framework writes its routes in another way now')
      const loads = [...wings.keys()].map((name) => `'${name}': () => import('${wing}${name}')`)
      // The inner call makes the JSON, the outer one a string literal of it that can stand in the
      // script.
      const table = JSON.stringify(JSON.stringify({ windows, rows: inFolders(rows) }))
      return { code: `${compact}\nconst wings = { ${loads.join(',\n')} }\n${helper(table)}`, map: null }
    },
  }
}

type Row = [path: string, window: number, title?: string]

/** A line a folder, and behind it one a page: its name, its window and its title. */
function inFolders(rows: Row[]): string {
  let last = ''
  return rows
    .map(([path, ...look]) => {
      // `['pages/index/index', 0, '首页']` becomes the line `pages/index/` and, below it, `index 0
      // 首页`. The title comes last, so it may hold spaces; without one the trailing space is
      // trimmed.
      const cut = path.lastIndexOf('/') + 1
      const folder = path.slice(0, cut)
      const row = [path.slice(cut), ...look].join(' ').trimEnd()
      if (folder === last) return row
      last = folder
      return `${folder}\n${row}`
    })
    .join('\n')
}

/**
 * Text that runs in the generated module, so its backslashes are doubled and names such as
 * `setupPage` and `renderPage` must exist there. It cuts the path to its wing just as `wingOf`
 * does; the two must change together. Order matters: the row at place 0 gets the address `/`.
 */
const helper = (table: string) => `
function routes() {
  const { windows, rows } = JSON.parse(${table})
  let folder = ''
  const pages = rows.split('\\n').flatMap((row) => {
    if (row.endsWith('/')) folder = row
    const [, name, window, title] = row.match(/^(\\S+) (\\d+) ?(.*)/) || []
    return name ? [[folder + name, window, title]] : []
  })
  return pages.map(([path, window, titleText], place) => {
    const loader = async () => {
      const open = async () => (await wings[path.split('/').slice(0, -1).slice(0, 3).join('/')]()).default[path]()
      const page = path === '${firstPage}' ? globalThis.firstPage : await open()
      return setupPage(page.default || page, path + '.vue')
    }
    let page
    const meta = JSON.parse(windows[window])
    meta.isNVue = false
    if (titleText) meta.navigationBar.titleText = titleText
    return {
      ...(place ? { path: '/' + path } : { path: '/', alias: '/' + path }),
      component: {
        setup() {
          page = page || defineAsyncComponent(extend({ loader }, AsyncComponentOptions))
          const app = getApp()
          const query = (app && app.$route && app.$route.query) || {}
          return () => renderPage(page, query)
        },
      },
      loader,
      meta,
    }
  })
}
`

/**
 * A chunk that stands for a page or component keeps its path, as in
 * `assets/pages/index/index.[hash].js`; any other gets its name with runs of other signs turned
 * into a hyphen.
 */
function nameChunk({ facadeModuleId, name }: PreRenderedChunk) {
  const door = facadeModuleId?.match(/\/src\/((?:pages|components)\/[^?]+)\.vue/)?.[1]
  return `assets/${door ?? name.replace(/\W+/g, '-')}.[hash].js`
}
