import type { HttpBindings } from '@hono/node-server'
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response'
import type { Context } from 'hono'
import { setTimeout } from 'node:timers/promises'
import { refuse } from './answer'

/** How the next matching requests fail, as told to `POST /local/fail`. */
export interface Failure {
  /** The path behind /api/ or /purchasing/; longer paths that begin with it match as well. */
  path: string
  method?: string
  /** How many requests fail; 1 unless told */
  times?: number
  /** An HTTP status without a body */
  status?: number
  /** A refusal */
  code?: number
  msg?: string
  /** Milliseconds to wait first; alone it only makes the answer late */
  delay?: number
  /** A body in place of the answer, sent as it is */
  body?: string
  /** The connection ends without an answer */
  silent?: boolean
  /** The server does its work first: only the answer is lost or odd */
  after?: boolean
}

export class Failures {
  private list: Failure[] = []

  add(failure: Failure) {
    this.list.push({ times: 1, ...failure, path: failure.path.replace(/^\/|\/$/g, '') })
  }

  take(method: string, path: string): Failure | undefined {
    const found = this.list.find(
      (failure) =>
        (path === failure.path || path.startsWith(`${failure.path}/`) || failure.path === '') &&
        (!failure.method || failure.method.toUpperCase() === method),
    )
    if (found && --found.times! <= 0) this.list = this.list.filter((failure) => failure !== found)
    return found
  }
}

/** The answer of a request that was told to fail, or nothing when it was only to be late. */
export async function fail(failure: Failure, context: Context): Promise<Response | undefined> {
  if (failure.delay) await setTimeout(failure.delay)
  if (failure.silent) {
    const { incoming } = context.env as HttpBindings
    // A browser that got nothing at all would ask again by itself.
    incoming.socket.end('HTTP/1.1 200 OK\r\nContent-Length: 1\r\n\r\n')
    return RESPONSE_ALREADY_SENT
  }
  if (failure.body !== undefined) return context.body(failure.body, (failure.status ?? 200) as 200)
  if (failure.status) return context.body(null, failure.status as 500)
  if (failure.code !== undefined || failure.msg) refuse(failure.msg ?? '请求失败', failure.code)
}
