import { readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

interface Package {
  name: string
  version: string
  license: string
  homepage?: string
  dependencies: Record<string, string>
}

const read = (folder: string) => JSON.parse(readFileSync(`${folder}package.json`, 'utf8')) as Package

/** The folder of the package that a module is from */
const folderOf = (id: string) => /node_modules\/(.*\/node_modules\/)?(@[^/]+\/)?[^/]+\//.exec(id)?.[0] ?? []

/** Writes beside the app which packages are in it, and under which licences. */
export function licences(): Plugin {
  return {
    name: 'licences',
    apply: 'build',
    generateBundle() {
      // Some of our own dependencies come as finished files, which are no modules. Phones write MP3 themselves.
      const isShipped = (name: string) => process.env.UNI_PLATFORM !== 'app' || !name.endsWith('/lamejs')
      const own = Object.keys(read('').dependencies).flatMap((name) => (isShipped(name) ? `node_modules/${name}/` : []))
      const built = [...this.getModuleIds()].filter((id) => this.getModuleInfo(id)!.isIncluded).flatMap(folderOf)
      /** The packages that stand under the same text */
      const packages = new Map<string, string[]>()
      for (const folder of new Set([...own, ...built])) {
        const { name, version, license, homepage } = read(folder)
        const text = readFileSync(`${folder}LICENSE`, 'utf8')
        const title = [name, version, license, homepage].filter(Boolean).join(', ')
        packages.set(text, [...(packages.get(text) ?? []), title])
      }
      const source = [...packages].map(([text, titles]) => `${titles.join('\n')}\n\n${text.trim()}\n`).join(`\n${'-'.repeat(80)}\n\n`)
      this.emitFile({ type: 'asset', fileName: 'licences.txt', source })
    },
  }
}
