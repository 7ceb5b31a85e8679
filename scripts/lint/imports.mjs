/*
 * Builds the ESLint entries that keep imports within the order of layers and the borders between
 * areas. The tables at the top say who may use whom; they become patterns of forbidden places, and
 * one rule of our own tests where each import leads against them. All paths start at the working
 * folder, so ESLint has to run from the root of the project.
 */
import { readdirSync } from 'node:fs'
import { dirname, relative, resolve } from 'node:path'

/** Imports go one way: each folder of src may use those behind it. */
const layers = ['pages', 'screens', 'components', 'model', 'store', 'odoo', 'common', 'platform']

/** Whose records an area may use, besides its own. */
const uses = {
  people: ['regions'],
  regions: [],
  posts: ['people', 'regions'],
  chat: ['posts', 'people', 'livestock'],
  identity: ['people', 'regions'],
  roles: ['people', 'regions', 'identity'],
  pastures: ['people', 'regions', 'identity'],
  livestock: ['pastures'],
  archives: ['livestock', 'pastures'],
  ranch: ['pastures', 'livestock', 'identity', 'people', 'regions'],
  trade: ['pastures', 'livestock', 'ranch'],
  sale: ['livestock', 'pastures'],
  orders: ['livestock', 'pastures', 'sale'],
  village: ['people', 'regions'],
  notices: ['people', 'regions'],
  notes: ['people', 'regions'],
}
const areas = Object.keys(uses)

/** Screens that are made from those of other areas, and pages for work on the app. */
const noAreas = ['homes', 'samples', 'widgets']

// Runs while the configuration loads: a folder without an entry in `uses` or `noAreas` stops
// linting, as it would otherwise have no borders.
for (const place of ['src/screens', 'src/model']) {
  const folders = readdirSync(place, { withFileTypes: true }).filter((one) => one.isDirectory())
  const unknown = folders.find(({ name }) => ![...areas, ...noAreas].includes(name))
  if (unknown) throw new Error(`${place}/${unknown.name} is a new area: name it in \`uses\` in scripts/lint/imports.mjs.`)
}

/**
 * For `pages` and `screens` the pattern is `^@/(pages|screens)(/|$)`: it meets `@/pages/home`, but
 * not `@/pagesOld`. Without names there is no pattern at all, as for the topmost layer.
 */
const refuse = (names, message) => (names.length ? [{ regex: `^@/(${names.join('|')})(/|$)`, message }] : [])

/** On a page, what follows an answer must not act on the page that the user has gone to meanwhile. */
const ownPage = ['page/pages', 'page/messages', 'forms/useSending'].map((file) => ({
  name: `@/common/${file}`,
  importNames: ['open', 'openIn', 'goBack', 'giveBack', 'say', 'sayDone', 'ask', 'choose', 'sayRefusal'],
  message: 'Take it from usePage(): it waits until the user is back on this page.',
}))

/** What a part of a page hears of it. */
const ownHooks = {
  name: '@dcloudio/uni-app',
  importNames: [
    'onShow',
    'onHide',
    'onUnload',
    'onResize',
    'onReachBottom',
    'onPullDownRefresh',
    'onNavigationBarButtonTap',
    'onPageScroll',
    'onBackPress',
  ],
  message: 'Take it from @/common/page/hooks: uni-app would keep this part as long as the page lives.',
}

/** Looks at where an import leads, whether it is written from `@` or from the file's own place. */
const restricted = {
  meta: { type: 'problem', schema: [{ type: 'object' }] },
  create(context) {
    const [{ patterns, paths }] = context.options
    // In `src/model/posts/a.ts`, `../people/b` becomes `@/model/people/b`, so the same patterns
    // fit both ways of writing.
    const placeOf = (source) =>
      source.startsWith('.') ? `@/${relative(resolve('src'), resolve(dirname(context.filename), source))}` : source

    function check(node) {
      // Leaves out exports that have no source, and late imports whose address is not a plain
      // string.
      if (typeof node.source?.value !== 'string') return
      const place = placeOf(node.source.value)
      const imported = (node.specifiers ?? []).map((specifier) => specifier.imported?.name)
      // A pattern forbids the whole place, a path only certain names from it. The pattern is tried
      // first, and one import gets one message at most.
      const found =
        patterns.find(({ regex }) => new RegExp(regex).test(place)) ??
        paths.find(({ name, importNames }) => name === place && importNames.some((one) => imported.includes(one)))
      if (found) context.report({ node: node.source, message: found.message })
    }
    return { ImportDeclaration: check, ImportExpression: check, ExportNamedDeclaration: check, ExportAllDeclaration: check }
  },
}

const plugins = { imports: { rules: { restricted } } }

/**
 * `ownHooks` comes with each entry here, since the options of an entry stand alone.
 */
const rule = (files, patterns, paths = []) => ({
  files: [`src/${files}/**/*.{ts,vue}`],
  plugins,
  rules: { 'imports/restricted': ['error', { patterns, paths: [ownHooks, ...paths] }] },
})

/**
 * `model` gets `pages`, `screens` and `components` as forbidden; `pages`, being first, gets
 * nothing.
 */
const above = (layer) =>
  refuse(layers.slice(0, layers.indexOf(layer)), `Imports go one way: ${layers.join(' → ')}. Move what both need down.`)

/**
 * Where several entries fit a file, ESLint takes the rule's options from the last one and does not
 * merge them. That is why the entries of areas follow those of layers and repeat `above(…)` and
 * `ownPage`: without this, a screen of an area would lose the limits of its layer.
 */
export const imports = [
  ...layers.map((layer) => rule(layer, above(layer), layer === 'screens' || layer === 'components' ? ownPage : [])),
  ...areas.map((area) =>
    rule(
      `screens/${area}`,
      [
        ...above('screens'),
        ...refuse(
          [...areas, 'homes'].filter((other) => other !== area).map((other) => `screens/${other}`),
          'A screen never imports another area’s. What two areas share belongs into components or model.',
        ),
      ],
      ownPage,
    ),
  ),
  ...areas.map((area) =>
    rule(`model/${area}`, [
      ...above('model'),
      ...refuse(
        areas.filter((other) => other !== area && !uses[area].includes(other)).map((other) => `model/${other}`),
        `The records of ${area} know only those of ${uses[area].join(', ') || 'no other area'}, see scripts/lint/imports.mjs.`,
      ),
    ]),
  ),
]
