// Lists what is not built yet: routes by folder, and the tabs of the homes.
import { existsSync, readdirSync, readFileSync } from 'node:fs'

const { pages } = JSON.parse(readFileSync('src/pages.json', 'utf8'))
const folders = new Map()
// `pages/posts/list` is kept as `list` under `pages/posts`, if its file mentions `NotBuilt`.
for (const { path } of pages) {
  if (!readFileSync(`src/${path}.vue`, 'utf8').includes('NotBuilt')) continue
  const cut = path.lastIndexOf('/')
  const folder = path.slice(0, cut)
  folders.set(folder, [...(folders.get(folder) ?? []), path.slice(cut + 1)])
}

const tabs = new Map()
const contents = readFileSync('src/screens/homeTabs.ts', 'utf8')
const offers = readdirSync('src/screens')
  .filter((area) => existsSync(`src/screens/${area}/tabs.ts`))
  .map((area) => readFileSync(`src/screens/${area}/tabs.ts`, 'utf8'))
// Reads the source as text, so it depends on its layout: a home is a line with two spaces, a name
// and a list in brackets.
for (const [, home, names] of contents.matchAll(/^ {2}(\w+): \[([^\]]*)\]/gm)) {
  // An area that offers nothing for this home adds an empty string.
  const offered = offers.map((offer) => offer.match(new RegExp(`\\b${home}: \\{([^}]*)`))?.[1] ?? '').join()
  // Whole words are compared, so `post` is not taken as offered because of `posts`.
  const waiting = names.match(/\w+/g).filter((name) => !new RegExp(`\\b${name}\\b`).test(offered))
  if (waiting.length) tabs.set(`tabs of ${home}`, waiting)
}

// Folders are sorted by name; homes keep their order in `homeTabs.ts`.
for (const [place, names] of [...[...folders].sort(), ...tabs]) console.log(`${place} (${names.length}): ${names.join(' ')}`)
const count = (places) => [...places.values()].flat().length
console.log(`${count(folders)} of ${pages.length} routes and ${count(tabs)} tabs of homes wait for their screen`)
