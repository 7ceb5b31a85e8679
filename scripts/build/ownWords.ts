/*
 * Cuts an import of a dictionary down to the entries that the importing module reads. The
 * transform walks the module's syntax tree for uses of the imported name and writes the sorted
 * list into a virtual address, which the load step turns into a module of just those entries. The
 * address alone carries the list, so modules that read the same entries share one. Where a use
 * cannot be told, the import stays as it is and brings the whole dictionary.
 */
import type { Plugin } from 'vite'
import type { Dictionary } from '../../src/common/texts/dictionary'
import { herdsman } from '../../src/common/texts/herdsman'
import { herdsmanHelp } from '../../src/common/texts/herdsmanHelp'
import { login } from '../../src/common/texts/login'
import { pasture } from '../../src/common/texts/pasture'
import { villageAdmin } from '../../src/common/texts/villageAdmin'
import { words } from '../../src/common/texts/words'

const dictionaries: Record<string, Dictionary> = { herdsman, herdsmanHelp, login, pasture, villageAdmin, words }

interface Node {
  type: string
  start: number
  end: number
  [field: string]: unknown
}

const isNode = (value: unknown): value is Node => typeof value === 'object' && value !== null && 'type' in value

/**
 * Parents come nearest first, so parents[0] is the direct one.
 */
function visit(node: unknown, see: (node: Node, parents: Node[]) => void, parents: Node[] = []) {
  if (Array.isArray(node)) return node.forEach((one) => visit(one, see, parents))
  if (!isNode(node)) return
  see(node, parents)
  for (const child of Object.values(node)) visit(child, see, [node, ...parents])
}

/** The entries that a module takes from its dictionary, such as "settings.avatar"; nothing when they cannot be told. */
function entriesOf(program: unknown, name: string): string[] | undefined {
  const entries = new Set<string>()
  let known = true
  const keyOf = (of: Node | undefined, object: Node) =>
    of?.type === 'MemberExpression' && !of.computed && of.object === object ? (of.property as { name: string }).name : undefined

  visit(program, (found, parents) => {
    // Scopes are not looked at: a local variable of the same name counts too, which can only keep
    // more entries, never fewer.
    if (found.type !== 'Identifier' || found.name !== name || parents[0]?.type === 'ImportSpecifier') return
    // A template names it as `unref(words).save`.
    const inTemplate = parents[0]?.type === 'CallExpression' && /^_?unref$/.test((parents[0].callee as { name?: string }).name ?? '')
    const [node, parent, grand] = inTemplate ? (parents as [Node, ...Node[]]) : [found, ...parents]
    if (parent?.type === 'MemberExpression' && parent.property === node && !parent.computed) return
    if (parent?.type === 'Property' && parent.key === node && parent.value !== node) return
    const key = keyOf(parent, node)
    if (key) {
      // `words.settings.avatar` gives "settings.avatar", and `words.save` gives "save". With
      // `words.settings[key]` the inner name is unknown, so all of "settings" is kept.
      const inner = keyOf(grand, parent!)
      entries.add(inner ? `${key}.${inner}` : key)
    } else if (parent?.type === 'VariableDeclarator' && parent.init === node && (parent.id as Node).type === 'ObjectPattern') {
      // `const { save } = words` takes "save"; a rest element or a computed key could take
      // anything, so the list counts as unknown.
      for (const { type, computed, key: taken } of (parent.id as unknown as { properties: Node[] }).properties) {
        if (type === 'Property' && !computed) entries.add((taken as { name: string }).name)
        else known = false
      }
    } else known = false
  })
  return known ? [...entries].sort() : undefined
}

/** A dictionary with these entries alone. */
function pick(dictionary: Dictionary, entries: string[]): object {
  const picked: Record<string, object | undefined> = {}
  for (const entry of entries.filter((one) => !one.includes('.'))) picked[entry] = dictionary[entry]
  for (const [group, name] of entries.map((one) => one.split('.')) as [string, string?][]) {
    // A group that is also asked for whole is there already, and picking single names would narrow
    // it. Otherwise names gather in a fresh object, and the dictionary itself stays unchanged.
    if (name && !entries.includes(group)) {
      picked[group] = { ...picked[group], [name]: (dictionary[group] as Dictionary | undefined)?.[name] }
    }
  }
  return picked
}

/**
 * By Rollup's convention the leading null character keeps other plugins away from the address.
 */
const mark = '\0own-words:'

/**
 * The dictionaries hold the words of hundreds of screens. In the web build each module comes with the entries that it
 * names, so that nobody waits for those of screens that he does not open.
 */
export function ownWords(): Plugin {
  return {
    name: 'own-words',
    apply: 'build',
    enforce: 'post',
    resolveId: (id) => (id.startsWith(mark) ? id : undefined),
    load(id) {
      if (!id.startsWith(mark)) return
      const [name, entries] = id.slice(mark.length).split('?') as [string, string]
      return `export const ${name} = ${JSON.stringify(pick(dictionaries[name]!, entries.split(',')))}`
    },
    async transform(code, id) {
      if (process.env.UNI_PLATFORM !== 'h5' || !code.includes('common/texts/') || id.includes('node_modules')) return
      // Running after the other plugins, this meets templates and types already compiled to
      // JavaScript, which the parser can read.
      const program = this.parse(code) as unknown as { body: Node[] }
      let result = code
      // From last to first: a replacement changes the length of the text, and the positions of
      // earlier imports still have to fit.
      for (const { type, source, specifiers } of [...program.body].reverse()) {
        if (type !== 'ImportDeclaration') continue
        const { value, start, end } = source as Node & { value: string }
        const name = /common\/texts\/(\w+)(\.ts)?$/.exec(value)?.[1] ?? ''
        const [only, ...others] = specifiers as { local: { name: string }; imported?: { name: string } }[]
        // Only a single named import is cut. An alias is fine, as uses are sought by the local
        // name.
        if (!dictionaries[name] || others.length || only?.imported?.name !== name) continue
        const entries = entriesOf(program, only.local.name)
        if (entries) result = `${result.slice(0, start)}${JSON.stringify(`${mark}${name}?${entries.join()}`)}${result.slice(end)}`
      }
      return result === code ? undefined : { code: result, map: null }
    },
  }
}
