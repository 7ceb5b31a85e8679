import type { Context } from 'hono'
import { noSuchRecord, Refusal, refuse } from './answer'
import type { User } from './people/people'
import type { Session } from './people/sessions'
import type { World } from './world'

/** One request as a handler sees it: who asks, and the fields wherever they travelled. */
export class Call {
  constructor(
    readonly context: Context,
    readonly world: World,
    readonly fields: Record<string, unknown>,
    readonly session: Session | undefined,
  ) {}

  /** The signed-in user. Only open routes can be called without one. */
  get user(): User {
    return this.session?.user ?? refuse('请先登录', 401)
  }

  /** A refusal in the user's language, to be thrown. */
  refusal(cn: string, mn: string, code?: number, result?: unknown): Refusal {
    return new Refusal(this.language ? mn : cn, code, result)
  }

  /** Says that what was asked for is not there, or no longer. */
  missing(cn: string, mn: string): Refusal {
    return this.refusal(cn, mn, noSuchRecord)
  }

  /** Where the servers are reached, without a path. */
  get origin(): string {
    return new URL(this.context.req.url).origin
  }

  has(name: string): boolean {
    const value = this.fields[name]
    return value !== undefined && value !== null && value !== ''
  }

  text(name: string): string {
    return this.has(name) ? String(this.fields[name]) : ''
  }

  number(name: string): number | undefined {
    const value = Number(this.text(name))
    return this.has(name) && Number.isFinite(value) ? value : undefined
  }

  /** A field that the request may not lack. */
  need(name: string): string {
    return this.text(name) || refuse(`缺少参数 ${name}`)
  }

  needNumber(name: string): number {
    return this.number(name) ?? refuse(`缺少参数 ${name}`)
  }

  /** A field that holds a list, sent as JSON or as the JSON text of one. */
  list<T = number>(name: string): T[] {
    const value = this.fields[name]
    if (Array.isArray(value)) return value as T[]
    try {
      const parsed: unknown = JSON.parse(this.text(name) || '[]')
      return Array.isArray(parsed) ? (parsed as T[]) : []
    } catch {
      return refuse(`参数 ${name} 格式错误`)
    }
  }

  /** 0 Chinese, 1 Mongolian: the record's own language, else that of the screen. */
  get language(): 0 | 1 {
    const own = this.number('language')
    if (own === 0 || own === 1) return own
    return this.text('sys_lang') === 'mn' ? 1 : 0
  }
}
