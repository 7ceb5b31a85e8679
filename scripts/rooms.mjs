// Lists the routes whose screen is not built yet, by folder.
import { readFileSync } from 'node:fs'

const { pages } = JSON.parse(readFileSync('src/pages.json', 'utf8'))
const folders = new Map()
for (const { path } of pages) {
  if (!readFileSync(`src/${path}.vue`, 'utf8').includes('NotBuilt')) continue
  const cut = path.lastIndexOf('/')
  const folder = path.slice(0, cut)
  folders.set(folder, [...(folders.get(folder) ?? []), path.slice(cut + 1)])
}
for (const [folder, names] of [...folders].sort()) console.log(`${folder} (${names.length}): ${names.join(' ')}`)
const waiting = [...folders.values()].flat().length
console.log(`${waiting} of ${pages.length} routes wait for their screen`)
