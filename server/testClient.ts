/*
 * Sends HTTP requests to a locally started server and returns the status merged with the fields of
 * the JSON reply. A client starts without a token; signIn stores the one that later calls send as
 * a header. testServers starts one server for the tests, resets its world before each of them and
 * hands out clients that are signed in.
 */
import { afterAll, beforeAll, beforeEach } from 'vitest'
import { serve, type Running } from './serve'

/** Speaks to a running main server as the app does, for tests. */
export class TestClient {
  token = ''

  constructor(readonly url: string) {}

  async call<T = unknown>(method: string, path: string, body?: object | FormData): Promise<Answer<T>> {
    // A form goes out untouched, so that fetch can write the matching content type itself; another
    // body becomes JSON.
    const isForm = body instanceof FormData || body instanceof URLSearchParams
    const response = await fetch(`${this.url}/api/${path}`, {
      method,
      headers: { token: this.token },
      body: body && !isForm ? JSON.stringify(body) : (body as BodyInit),
    })
    const text = await response.text()
    // Only a body that starts with a brace is parsed; after any other reply just the status is
    // there and result is undefined, whatever the type says.
    return { status: response.status, ...(text.startsWith('{') && (JSON.parse(text) as object)) } as Answer<T>
  }

  get = <T>(path: string) => this.call<T>('GET', path)
  post = <T>(path: string, body?: object | FormData) => this.call<T>('POST', path, body)
  put = <T>(path: string, body?: object) => this.call<T>('PUT', path, body)

  async signIn(mobile: string) {
    const { result } = await this.post<{ id: number; token: string; odooToken: string }>('user/auth/code/login', {
      mobile,
      code: '123456',
      system: 'lanxi',
    })
    this.token = result.token
    return result
  }
}

export interface Answer<T> {
  status: number
  code?: number
  msg?: string
  result: T
}

/** The local servers for the tests of a file, with a world made anew before each of them. */
export function testServers() {
  let running: Running
  beforeAll(async () => void (running = await serve()))
  beforeEach(() => fetch(`${running.url}/local/reset`, { method: 'POST' }))
  afterAll(() => running.close())
  return {
    url: () => running.url,
    world: () => running.local.world,
    async as(mobile: string) {
      const client = new TestClient(running.url)
      await client.signIn(mobile)
      return client
    },
  }
}
