// Lists what is not built yet: routes by folder, and the tabs of the homes.
import { readFileSync } from 'node:fs'

const { pages } = JSON.parse(readFileSync('src/pages.json', 'utf8'))
const folders = new Map()
for (const { path } of pages) {
  if (!readFileSync(`src/${path}.vue`, 'utf8').includes('NotBuilt')) continue
  const cut = path.lastIndexOf('/')
  const folder = path.slice(0, cut)
  folders.set(folder, [...(folders.get(folder) ?? []), path.slice(cut + 1)])
}

const tabs = new Map()
for (const homes of ['tabs', 'roles']) {
  const contents = readFileSync(`src/screens/homes/${homes}/contents.ts`, 'utf8')
  for (const [, home, inside] of contents.matchAll(/^ {2}(\w+): \{([^}]*)\}/gm)) {
    const waiting = [...inside.matchAll(/(\w+): NotBuilt/g)].map(([, name]) => name)
    if (waiting.length) tabs.set(`${homes}/${home}`, waiting)
  }
}

for (const [place, names] of [...[...folders].sort(), ...tabs]) console.log(`${place} (${names.length}): ${names.join(' ')}`)
const count = (places) => [...places.values()].flat().length
console.log(`${count(folders)} of ${pages.length} routes and ${count(tabs)} tabs of homes wait for their screen`)
