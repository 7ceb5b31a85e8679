/*
 * Serves the endpoints by which tests and developers steer the server. A POST to a trigger's name
 * gathers the request's fields and runs that trigger on the world; GET routes list the triggers,
 * show the logged requests and hold open a stream of push messages. The log and the planned
 * failures live in the Control object, not in the world handed to `app`.
 */
import { Hono } from 'hono'
import { streamSSE } from 'hono/streaming'
import { Refusal } from './answer'
import type { ServerName } from './api'
import type { Trigger } from './area'
import { Failures, type Failure } from './fail'
import { fieldsOf } from './fields'
import type { World } from './world'

/** One received request, as `GET /local/requests` lists it. */
export interface Received {
  server: ServerName
  method: string
  /** Behind /api/ or /purchasing/ */
  path: string
  fields?: Record<string, unknown>
  /** The user whose token came with it */
  user?: { id: number; nickname: string }
  status?: number
  code?: number
}

/** What the tests and the developer steer: failures, other parties, the log of requests. */
export class Control {
  readonly requests: Received[] = []
  readonly failures = new Failures()

  /**
   * Keeps the very object that it returns, so a status or code set on it later shows in the log.
   */
  receive(received: Received): Received {
    this.requests.push(received)
    return received
  }

  app(triggers: Trigger[], world: World, reset: () => void): Hono {
    const own: Trigger[] = [
      {
        name: 'fail',
        does: 'makes the next matching requests fail',
        fields: {
          path: 'path behind /api/ or /purchasing/, or its beginning',
          method: 'GET, POST, PUT or DELETE; any unless told',
          times: 'how many requests; 1 unless told',
          status: 'an HTTP status',
          code: 'a refusal with this code',
          msg: 'the text of the refusal',
          body: 'this text in place of the answer',
          silent: 'true: the connection ends without an answer',
          after: 'true: the server does its work first, and only the answer is lost or odd',
          delay: 'milliseconds to wait first',
        },
        // An empty path matches every request, so `fail` without a path hits whichever comes next.
        // The fields come after it and override it.
        run: (fields) => this.failures.add({ path: '', ...fields } as Failure),
      },
      { name: 'reset', does: 'makes the little world anew: everybody has to sign in again', fields: {}, run: reset },
    ]
    // The first match by name wins, so `fail` and `reset` can't be replaced by a trigger from
    // outside.
    const all = [...own, ...triggers]
    const app = new Hono({ strict: false })

    app.get('/', (context) =>
      context.json({
        example: `curl -d to=13800000001 ${new URL(context.req.url).origin}/local/message`,
        triggers: all.map(({ name, does, fields }) => ({ name, does, fields })),
        textMessages: world.textMessages,
      }),
    )
    // Works as a JSON replacer at any depth: a field named `oldPassword` is listed as "…", while
    // the log itself keeps its value.
    const withoutPasswords = (name: string, value: unknown) => (/password$/i.test(name) ? '…' : value)
    app.get('/requests', (context) => context.json(JSON.parse(JSON.stringify(this.requests, withoutPasswords))))
    // The browser's push client listens here, under the id that it registers with the main server.
    app.get('/push', (context) =>
      streamSSE(context, async (stream) => {
        // The stream closes when this callback returns, so it waits on a promise until the client
        // leaves or an empty message arrives. Only then does `stop` end the listening.
        let stop = () => {}
        await new Promise<void>((ended) => {
          stream.onAbort(ended)
          stop = world.push.listen(context.req.query('client') ?? '', (message) => {
            if (message) void stream.writeSSE({ data: JSON.stringify(message) })
            else ended()
          })
        })
        stop()
      }),
    )
    app.post('/:trigger', async (context) => {
      const trigger = all.find(({ name }) => name === context.req.param('trigger'))
      if (!trigger) return context.json({ msg: 'no such trigger' }, 404)
      try {
        // fieldsOf merges in the path parameters, so the trigger's own name is taken out before
        // the rest reaches `run`.
        const { trigger: _, ...fields } = await fieldsOf(context)
        return context.json((await trigger.run(fields, world)) ?? {})
      } catch (error) {
        // A refusal, such as an unknown user, is the caller's mistake and becomes a 400; other
        // errors go on to Hono.
        if (error instanceof Refusal) return context.json({ msg: error.message }, 400)
        throw error
      }
    })
    return app
  }
}
