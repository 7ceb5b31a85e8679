/*
 * Turns late imports into early ones when the app platform is built. It parses the module, walks
 * the tree for `import('…')` calls, puts a static import of each found address at the head and
 * leaves a resolved promise where the call stood. Callers still get a promise of the module.
 */
import type { Plugin } from 'vite'

type Node = { type: string; start: number; end: number; source?: Node; value?: unknown }

function* importsIn(node: unknown): Generator<Node> {
  if (!node || typeof node !== 'object') return
  if ((node as Node).type === 'ImportExpression') yield node as Node
  for (const child of Object.values(node)) yield* importsIn(child)
}

/** A phone build is one script and knows no loading on demand: what is imported late there comes along at once. */
export function staticImports(): Plugin {
  return {
    name: 'static-imports',
    enforce: 'post',
    transform(code, id) {
      if (process.env.UNI_PLATFORM !== 'app' || !/\bimport\(/.test(code) || id.includes('node_modules')) return
      let result = code
      const heads: string[] = []
      // Works from the last import to the first, since `start` and `end` count in the unchanged
      // code and a replacement further up would shift them.
      for (const { start, end, source } of [...importsIn(this.parse(code))].reverse()) {
        // An address that is computed at run time cannot become a static import, so that call
        // stays.
        if (typeof source?.value !== 'string') continue
        const name = `__late${heads.length}`
        heads.push(`import * as ${name} from ${JSON.stringify(source.value)};`)
        result = `${result.slice(0, start)}Promise.resolve(${name})${result.slice(end)}`
      }
      return { code: heads.join('') + result, map: null }
    },
  }
}
