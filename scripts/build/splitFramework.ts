import { readFileSync } from 'node:fs'
import type { OutputChunk } from 'rollup'
import type { Plugin } from 'vite'

/** What the app needs until its first page shows; the rest of the framework loads with the pages that use it. */
const early = `AsyncErrorComponent AsyncLoadingComponent LayoutComponent PageComponent UniServiceJSBridge UniViewJSBridge
  getApp getCurrentPages plugin setupPage setupApp upx2px rpx2px useI18n useTabBar View Text Image Input Textarea ScrollView
  request connectSocket getStorage getStorageSync setStorage setStorageSync removeStorage removeStorageSync
  getSystemInfoSync getWindowInfo getAppBaseInfo getDeviceInfo getLocale showToast hideToast showLoading hideLoading showModal
  navigateTo navigateBack redirectTo reLaunch switchTab setTabBarItem setTabBarBadge removeTabBarBadge
  setNavigationBarTitle stopPullDownRefresh onNetworkStatusChange $emit $on $off $once`.split(/\s+/)

/** What the framework puts on the window for others, and then uses itself. */
const globals = ['UniViewJSBridge', 'UniServiceJSBridge', 'getApp', 'getCurrentPages']

const framework = /@dcloudio\/uni-h5\/dist\/uni-h5\.es\.js$/
/** Beside the framework's own file, so that the other plugins treat a part as they treat the whole. */
const partName = /^framework:(.+)$/

/** The manifest has the framework speak Chinese: what it would say in other languages is never shown. */
const unspoken = Object.fromEntries(['EN', 'ES', 'FR', 'ZH_HANT'].map((language) => [`__UNI_FEATURE_I18N_${language}__`, false]))

interface Node {
  type: string
  start: number
  end: number
  [field: string]: unknown
}

const isNode = (value: unknown): value is Node => typeof value === 'object' && value !== null

/** The names that a declaration's left side binds. */
function bound(pattern: unknown): string[] {
  if (!isNode(pattern)) return []
  if (pattern.type === 'Identifier') return [pattern.name as string]
  const parts = [pattern.left, pattern.value, pattern.argument, pattern.properties, pattern.elements].flat()
  return parts.flatMap(bound)
}

/** What a statement only adds to: `name.field = …`, or a static field of a class as compilers write it. */
function addsTo({ expression }: Node): string | undefined {
  const { left, callee, arguments: given } = (expression ?? {}) as { left?: Node; callee?: Node; arguments?: Node[] }
  let value = callee?.name === '__publicField' ? given?.[0] : left
  while (value?.type === 'MemberExpression') value = value.object as Node
  return value?.name as string | undefined
}

/** One statement of the module's top level: what it binds, and the top-level names that it reads and writes. */
class Statement {
  readonly reads = new Set<string>()
  readonly writes = new Set<string>()
  readonly names: string[]
  readonly addsTo: string | undefined
  /** Where it reaches for itself through a global, and what of its own is meant. */
  private readonly calls: { start: number; end: number; name: string }[] = []

  constructor(readonly node: Node) {
    const declarations = node.declarations as { id: Node }[] | undefined
    this.names = declarations ? declarations.flatMap(({ id }) => bound(id)) : bound(node.id)
    this.addsTo = addsTo(node)
  }

  /** Names count wherever they stand, shadowed ones too: that keeps a little too much together and never too little. */
  scan(value: unknown, top: ReadonlyMap<string, Statement>, exported: ReadonlyMap<string, string>): void {
    if (Array.isArray(value)) return value.forEach((child) => this.scan(child, top, exported))
    if (!isNode(value)) return
    if (isNode(value.test) && value.test.value === false) return this.scan(value.alternate, top, exported)
    const { object, property } = value as { object?: Node; property?: Node }
    const asked = object?.name === 'uni' && !value.computed ? property?.name : globals.includes(value.name as string) && value.name
    const called = exported.get(asked as string)
    if (called && !top.has(value.name as string)) {
      this.reads.add(called)
      this.calls.push({ start: value.start, end: value.end, name: called })
      return
    }
    if (value.type === 'Identifier' && top.has(value.name as string)) this.reads.add(value.name as string)
    const written = value.type === 'AssignmentExpression' ? value.left : value.type === 'UpdateExpression' && value.argument
    for (const name of bound(written)) if (top.has(name)) this.writes.add(name)
    for (const [field, child] of Object.entries(value)) {
      const isName = (field === 'property' || field === 'key') && !value.computed
      if (!isName) this.scan(child, top, exported)
    }
  }

  text(code: string) {
    let [text, from] = ['', this.node.start]
    for (const { start, end, name } of this.calls) {
      text += code.slice(from, start) + name
      from = end
    }
    return text + code.slice(from, this.node.end)
  }
}

/** Sorts the statements into parts: one for the start, one a late export, and one for what late exports share. */
function sortOut(body: Node[], exported: Map<string, string>) {
  const statements = body.map((node) => new Statement(node))
  const top = new Map(statements.flatMap((statement) => statement.names.map((name) => [name, statement] as const)))
  for (const statement of statements) statement.scan(statement.node, top, exported)
  // Whatever writes a variable, or adds to it as the module loads, has to live beside it.
  const companions = new Map<string, Statement[]>()
  for (const statement of statements) {
    for (const name of statement.addsTo ? [statement.addsTo] : statement.writes) {
      companions.set(name, [...(companions.get(name) ?? []), statement])
    }
  }

  const reach = (roots: string[]) => {
    const found = new Set<Statement>()
    const todo = roots.flatMap((name) => top.get(name) ?? [])
    for (let next = todo.pop(); next; next = todo.pop()) {
      if (found.has(next)) continue
      found.add(next)
      todo.push(...[...next.reads].flatMap((name) => top.get(name) ?? []))
      todo.push(...next.names.flatMap((name) => companions.get(name) ?? []))
    }
    return found
  }

  const parts = new Map<Statement, string>()
  // What declares nothing, and adds to nothing that is declared, is nobody's: it belongs to the start, or it would be lost.
  const acts = statements.filter((statement) => !statement.names.length && !top.has(statement.addsTo!))
  const needed = acts.flatMap(({ reads }) => [...reads])
  for (const statement of [...acts, ...reach([...early.map((name) => exported.get(name) ?? name), ...needed])]) {
    parts.set(statement, 'start')
  }
  for (const [name, local] of exported) {
    for (const statement of reach([local])) {
      const other = parts.get(statement)
      if (other !== 'start') parts.set(statement, other && other !== name ? 'shared' : name)
    }
  }
  return { statements, top, parts }
}

/**
 * The framework is one module, so all of it that any page uses would load before the first page. This cuts it into
 * parts along what its exports reach; nothing in it changes.
 */
export function splitFramework(): Plugin {
  const codes = new Map<string, string>()
  /** The framework's exports that are not there from the start */
  const late = new Set<string>()
  let folder = ''
  let features: Record<string, unknown> = {}
  return {
    name: 'split-framework',
    apply: 'build',
    enforce: 'pre',
    configResolved({ define }) {
      features = { ...define, ...unspoken }
    },
    resolveId(id, importer) {
      // This one is loaded by the framework's start and asks it back.
      if (id === '@dcloudio/uni-h5' && importer?.includes('/uni-i18n/')) id = 'framework:start'
      const name = partName.exec(id)?.[1]
      return name && { id: `${folder}${name}.part.js`, moduleSideEffects: name === 'start' }
    },
    load(id) {
      if (codes.has(id)) return codes.get(id)
      if (!framework.test(id) || process.env.UNI_PLATFORM !== 'h5') return
      folder = id.replace(/[^/]+$/, '')
      // What belongs to a feature that the app does not use stands behind `if (false)` then, and is needed by nobody.
      const code = readFileSync(id, 'utf8').replace(/__UNI_FEATURE_\w+__/g, (name) => JSON.stringify(features[name]) ?? name)
      const body = (this.parse(code) as unknown as { body: Node[] }).body
      const text = ({ start, end }: Node) => code.slice(start, end)
      const imports = body.filter(({ type }) => type === 'ImportDeclaration').map(text)
      const specifiers = body.flatMap((node) =>
        node.type === 'ExportNamedDeclaration' ? (node.specifiers as { exported: Node; local: Node }[]) : [],
      )
      const exported = new Map(specifiers.map(({ exported, local }) => [exported.name as string, local.name as string]))
      const { statements, top, parts } = sortOut(
        body.filter(({ type }) => !/^(Import|Export)/.test(type)),
        exported,
      )

      for (const name of new Set(parts.values())) {
        const own = statements.filter((statement) => parts.get(statement) === name)
        const needed = new Map<string, string[]>()
        for (const local of new Set(own.flatMap(({ reads }) => [...reads]))) {
          const home = parts.get(top.get(local)!)!
          if (home !== name) needed.set(home, [...(needed.get(home) ?? []), local])
        }
        const lines = [
          ...imports,
          ...[...needed].map(([home, names]) => `import { ${names.join(', ')} } from 'framework:${home}'`),
          ...own.map((statement) => statement.text(code)),
          `export { ${own.flatMap(({ names }) => names).join(', ')} }`,
          ...(name === 'start' ? [`export { ${globals.map((known) => `${exported.get(known)} as ${known}`)} }`] : []),
        ]
        codes.set(`${folder}${name}.part.js`, lines.join('\n'))
      }
      const face = [...exported].map(([name, local]) => {
        const statement = top.get(local)
        if (statement && parts.get(statement) !== 'start') late.add(name)
        return statement && `export { ${local} as ${name} } from 'framework:${parts.get(statement)}'`
      })
      const passedOn = [...exported].filter(([, local]) => !top.has(local))
      const again = passedOn.length ? [...imports, `export { ${passedOn.map(([name, local]) => `${local} as ${name}`)} }`] : []
      return { code: [...face.filter(Boolean), ...again].join('\n'), moduleSideEffects: false }
    },
    generateBundle(_options, bundle) {
      const { modules } = Object.values(bundle).find((chunk) => chunk.type === 'chunk' && chunk.isEntry) as OutputChunk
      if (!Object.keys(modules).some((id) => id.endsWith('.part.js') && !id.endsWith('/start.part.js'))) return
      const calls = Object.keys(modules).flatMap((id) => {
        const called = this.getModuleInfo(id)?.code?.match(/(?<=import \{)[^}]+(?=\} from ["']@dcloudio\/uni-h5["'])/g) ?? []
        const names =
          called
            .join()
            .match(/\w+/g)
            ?.filter((name) => late.has(name)) ?? []
        return names.length ? `${names.join(', ')} in ${id.replace(`${process.cwd()}/`, '')}` : []
      })
      this.error(`the start calls what is not among the framework’s early names. Load the caller late, or name it: ${calls.join('; ')}`)
    },
  }
}
