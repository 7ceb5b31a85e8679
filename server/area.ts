import type { Call } from './call'
import type { World } from './world'

type Handler = (call: Call) => unknown
type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'

export interface Route {
  method: Method
  /** Without a leading slash, and taken only as it ends here; `:name` stands for one segment and arrives in the call's fields. */
  path: string
  handler: Handler
  /** Open routes answer people who are not signed in. */
  open: boolean
}

/** Collects one server's routes. What a handler returns becomes the answer's result. */
export class Routes {
  readonly list: Route[] = []

  private add(method: Method, path: string, handler: Handler, open: boolean) {
    this.list.push({ method, path, handler, open })
  }

  get = (path: string, handler: Handler) => this.add('GET', path, handler, false)
  post = (path: string, handler: Handler) => this.add('POST', path, handler, false)
  put = (path: string, handler: Handler) => this.add('PUT', path, handler, false)
  delete = (path: string, handler: Handler) => this.add('DELETE', path, handler, false)

  readonly open = {
    get: (path: string, handler: Handler) => this.add('GET', path, handler, true),
    post: (path: string, handler: Handler) => this.add('POST', path, handler, true),
  }
}

/** Something that another party does, triggered over `POST /local/<name>`. */
export interface Trigger {
  name: string
  /** What happens, for `GET /local`. */
  does: string
  fields: Record<string, string>
  run: (fields: Record<string, unknown>, world: World) => unknown
}

/**
 * A part of an area. `server/<area>/index.ts` exports a list of them as `areas`, and says of which type its records are:
 * `declare module '../world' { interface World { notes: Note[] } }`.
 */
export interface Area {
  /** What the area adds to the world; its makers may use what other areas add */
  records?: { [name in keyof World]?: (world: World) => World[name] }
  main?: (routes: Routes, world: World) => void
  purchasing?: (routes: Routes, world: World) => void
  triggers?: Trigger[]
}
