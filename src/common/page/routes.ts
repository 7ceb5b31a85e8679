import { onLoad } from '@dcloudio/uni-app'
import type { Lang } from '@/common/language'
import { onUnload } from './hooks'
import { twinOf } from './mongolianTwins'
import type { Route } from './route'
import { otherNames, type PageValues, type ValueName, type Values } from './values'

declare const __uniRoutes: { path: string }[]

/** A page in this language: routes name the Chinese page, and most have a Mongolian twin. */
export function inLanguage(route: Route, lang: Lang): Route {
  if (lang === 'cn') return route
  const twin = twinOf(route)
  return __uniRoutes.some(({ path }) => path === twin) ? (twin as Route) : route
}

/**
 * uni-app decodes a query once or twice, on a phone and in a browser. A value is therefore written without any "%":
 * its escapes begin with "~", which no decoding touches.
 */
function encode(value: string): string {
  return encodeURIComponent(value).replace(/~/g, '%7E').replace(/%/g, '~')
}

function decode(value: string): string {
  try {
    return decodeURIComponent(value.replace(/%/g, '%25').replace(/~(?=[0-9A-F]{2})/g, '%'))
  } catch {
    return value
  }
}

/** A page's address with its values; records travel whole. */
export function routeTo(path: Route, values: Values = {}): string {
  const parts = Object.entries(values).flatMap(([name, value]) => {
    const [, called = name] = otherNames.find(([one, , ...pages]) => one === name && pages.includes(path)) ?? []
    return value === undefined ? [] : [`${called}=${encode(typeof value === 'object' ? JSON.stringify(value) : String(value))}`]
  })
  return parts.length ? `${path}?${parts.join('&')}` : path
}

/** Records that pages hand over in memory, by the key that stands in the address for them. */
const inHand = new Map<string, unknown>()
let handed = 0

/**
 * A value for the query of `open` that never stands in the address: for secrets and long lists. The next page reads it
 * with `handed`; it is gone when that page closes or the app starts anew.
 */
export function inMemory(record: unknown): string | undefined {
  if (record === undefined) return undefined
  const key = `${Date.now().toString(36)}-${++handed}`
  inHand.set(key, record)
  return key
}

export class PageQuery<N extends ValueName = ValueName> {
  constructor(private readonly values: Record<string, string | undefined>) {}

  text(name: N): string {
    const names = otherNames.flatMap(([one, called]) => (one === name ? called : []))
    return decode([name, ...names].map((one) => this.values[one]).find(Boolean) ?? '')
  }

  number(name: N): number | undefined {
    const text = this.text(name)
    return text !== '' && Number.isFinite(Number(text)) ? Number(text) : undefined
  }

  /** What the page below handed over with `inMemory`. After a reload there is none: read it anew, or lead back. */
  handed<T>(name: N): T | undefined {
    return inHand.get(this.text(name)) as T | undefined
  }

  /** Whether something was handed over that is gone since: the app has started anew. */
  lost(name: N): boolean {
    const key = this.text(name)
    return key !== '' && !inHand.has(key)
  }

  /** A record that came in the address; none when it is missing or cut. */
  record<T extends object>(name: N): T | undefined {
    try {
      const value: unknown = JSON.parse(this.text(name))
      return typeof value === 'object' && value ? (value as T) : undefined
    } catch {
      return undefined
    }
  }
}

/**
 * What this page was opened with: name its route, which has a row in `values.ts`, and only its own values can be read. A screen
 * reads them at once; in a page file they are there when its template is drawn.
 */
export function useQuery<R extends keyof PageValues>(): PageQuery<PageValues[R]> {
  const values: Record<string, string | undefined> = {}
  onLoad((query) => void Object.assign(values, query))
  onUnload(() => Object.values(values).forEach((value) => inHand.delete(value ?? '')))
  return new PageQuery(values)
}

/** The language that outside text may choose for a page. */
export function langOf(text: string | undefined): Lang | undefined {
  return text === 'cn' || text === 'mn' ? text : undefined
}
