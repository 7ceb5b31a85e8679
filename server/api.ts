/*
 * Makes a Hono app that plays one of two servers over a shared world. Areas register their routes,
 * which are sorted and given to Hono; each request then passes through `answer`. There it is noted
 * with `control`, may meet a failure that was ordered, and is checked for a user before the
 * handler runs. What the handler returns or throws is put into the envelope of that server.
 */
import { Hono, type Context } from 'hono'
import { Refusal } from './answer'
import { Routes, type Area, type Route } from './area'
import { Call } from './call'
import type { Control } from './control'
import { fail } from './fail'
import { fieldsOf } from './fields'
import type { World } from './world'

export type ServerName = 'main' | 'purchasing'

interface Outcome {
  code: number
  msg: string
  result?: unknown
}

/** How each server words an outcome. */
const envelopes: Record<ServerName, (outcome: Outcome, method: string) => object> = {
  main: (outcome) => outcome,
  purchasing: ({ code, msg, result }, method) => {
    // Success is 0 inside and 200 outside. Requests other than GET and DELETE get this body as
    // `result` of a JSON-RPC answer, where a 401 stands at the top as well as within.
    const body = code === 0 ? { code: 200, data: result, error: '' } : { code, error: msg, msg }
    if (method === 'GET' || method === 'DELETE') return body
    return { jsonrpc: '2.0', id: null, ...(code === 401 && { code }), result: body }
  },
}

const endSlash = /\/$/

const isTwin = (one: Route, other: Route) =>
  one.method === other.method && one.path.replace(endSlash, '') === other.path.replace(endSlash, '')

/** Of two routes that fit a path, the one that names more of it comes first. */
const rank = (route: Route) => route.path.replace(/:\w+/g, '\uffff')

function routesOf(name: ServerName, areas: Area[], world: World): Route[] {
  const routes = new Routes()
  for (const area of areas) area[name]?.(routes, world)
  // Hono tries routes in the order they were added. A parameter ranks as the highest character, so
  // `posts/list` comes before `posts/:id`, which would otherwise catch it.
  const sorted = routes.list.sort((a, b) => (rank(a) < rank(b) ? -1 : 1))
  // Through `rank`, `posts/:id` and `posts/:post` count as the same route. A double is only warned
  // about and stays in the list.
  const keys = sorted.map((route) => `${route.method} ${rank(route)}`)
  const twice = sorted.filter((_, i) => keys.indexOf(keys[i]!) !== i)
  for (const route of twice) console.warn(`server: ${route.method} ${route.path} is registered twice`)
  return sorted
}

/** One of the two servers, with the routes of all areas. */
export function makeApi(name: ServerName, areas: Area[], world: World, control: Control): Hono {
  // Lets an address arrive with or without its last slash; `answer` then decides whether a route
  // is written that way.
  const app = new Hono({ strict: false })
  const routes = routesOf(name, areas, world)

  async function answer(context: Context, found?: Route): Promise<Response> {
    const { method, url } = context.req
    const whole = new URL(url).pathname
    // Drops the first part of the address: `/api/posts/list/` gives `posts/list`.
    const path = whole.split('/').slice(2).join('/').replace(endSlash, '')
    // A real server may know an address only with the slash at its end, or only without.
    const route = routes.find((one) => found && isTwin(one, found) && endSlash.test(one.path) === endSlash.test(whole))
    const token = context.req.header('token') ?? ''
    const session = world.sessions.find(name, token)
    const user = session?.user
    // Noted before any work, then filled in as `fields`, `code` and `status` become known, so
    // crashed requests are on record too.
    const received = control.receive({ server: name, method, path, user: user && { id: user.id, nickname: user.nickname } })
    const reply = (outcome: Outcome) => {
      received.code = outcome.code
      return context.json(envelopes[name](outcome, method))
    }
    const work = async () => {
      const fields = await fieldsOf(context)
      received.fields = fields
      if (user && fields.sys_lang) user.language = fields.sys_lang === 'mn' ? 1 : 0
      // A failure without `after` strikes before the handler and changes nothing; one with `after`
      // lets the handler do its work and then replaces its answer.
      const failure = control.failures.take(method, path)
      const failed = failure && !failure.after && (await fail(failure, context))
      if (failed) return failed
      if (!route) {
        console.warn(`server: nobody answers ${method} ${whole}`)
        return context.text('not found', 404)
      }
      const call = new Call(context, world, fields, session)
      if (!route.open && !user) {
        // An unknown token on the main server gets plain text with HTTP status 401; other missing
        // logins become a refusal in the envelope.
        if (name === 'main' && token) return context.text('unknown token', 401)
        throw call.refusal('请先登录', 'ᠤᠷᠢᠳᠠ ᠨᠡᠪᠲᠡᠷᠡᠭᠡᠷᠡᠢ', 401)
      }
      const result = await route.handler(call)
      const lost = failure?.after && (await fail(failure, context))
      if (lost) return lost
      return result instanceof Response ? result : reply({ code: 0, msg: 'ok', result })
    }
    // A `Refusal` is an answer: its code goes into the body, while the HTTP status stays 200.
    // Anything else thrown is logged and gives a 500.
    const response = await work().catch((error: unknown) => {
      if (error instanceof Refusal) {
        const msg = (received.fields?.sys_lang === 'mn' && error.mongolian) || error.message
        return reply({ code: error.code, msg, result: error.result })
      }
      console.error(`server: ${method} ${whole} crashed`, error)
      return context.text('crashed', 500)
    })
    received.status = response.status
    return response
  }

  for (const route of routes) {
    app.on(route.method, `/${route.path.replace(endSlash, '')}`, (context) => answer(context, route))
  }
  // Comes last, so it gets just what no route took.
  app.all('*', (context) => answer(context))
  return app
}
