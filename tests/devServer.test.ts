/*
 * Starts a Vite development server with the project's two plugins and asks it for things over
 * plain HTTP. The first case tries many spellings of a path to a file outside the project, the
 * second poses as other sites through its headers, and the third reads a dependency that a plugin
 * changes. The server and the temporary file are shared by the cases and removed at the end.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { createServer as serve, request, type OutgoingHttpHeaders } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { createServer, type ViteDevServer } from 'vite'
import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import { endFading } from '../scripts/build/endFading'
import { ownPagesOnly } from '../scripts/build/ownPagesOnly'

const folder = mkdtempSync(join(tmpdir(), 'outside-'))
/**
 * Brings the path into the form of a URL with a single leading slash: `C:\t\a.html` becomes
 * `/C:/t/a.html`, while a path that already begins with a slash keeps just the one.
 */
const outside = `${folder}/a.html`.replace(/\\/g, '/').replace(/^\/?/, '/')
let vite: ViteDevServer
/**
 * `vite` is read at each request, not here, so the server can be created before `beforeAll` has
 * filled the variable.
 */
const server = serve((asked, answer) => vite.middlewares(asked, answer))

beforeAll(async () => {
  writeFileSync(outside, '{"sources":["secret"]}')
  // The framework has it serve everything.
  const how = { fs: { strict: false }, hmr: false, middlewareMode: true, watch: null }
  vite = await createServer({ configFile: false, logLevel: 'silent', plugins: [ownPagesOnly(), endFading()], server: how })
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready))
})
afterAll(async () => {
  server.close()
  await vite.close()
  rmSync(folder, { recursive: true })
})

/** Asks for a path as it is written: a browser would put it in order first. */
const ask = (path: string, headers: OutgoingHttpHeaders = {}) =>
  new Promise<string>((told, failed) =>
    request({ port: (server.address() as AddressInfo).port, host: '127.0.0.1', path, headers }, (answer) => {
      let text = ''
      answer.on('data', (part) => (text += part)).on('end', () => told(text))
    })
      .on('error', failed)
      .end(),
  )

it('gives no file from outside, in whatever way it is asked for, and watches nothing there', async () => {
  const watched = vi.spyOn(vite.watcher, 'add')
  // Twenty steps up are meant to reach the root from wherever the project lies; steps beyond the
  // root change nothing.
  const up = '/..'.repeat(20) + outside
  // The same file, reached by its full path, by climbing, with the dots or a letter
  // percent-encoded, and behind a #. Each form is combined with each query below.
  const paths = [`/@fs${outside}`, outside, up, up.replace(/\./g, '%2e'), `/@fs${outside.replace('a.html', '%61.html')}`, `/#${up}`]
  const queries = ['', '?raw', '?raw??', '?import&raw??', '?import&inline', '?.svg?.wasm?init']
  const all = [...paths.flatMap((path) => queries.map((query) => path + query)), `/@fs${process.cwd()}/?${up}?import&?raw`]
  all.push(`/node_modules/.vite/deps/a.map?${up}`)
  all.push(...['/', '/@fs/', `/@fs${dirname(outside)}`, dirname(outside)].map((folder) => `${folder}?import&raw`))
  // The path is passed as the message, so a failure names the request that leaked.
  for (const path of all) expect(await ask(path), path).not.toMatch(/secret|c2VjcmV0/)
  expect(watched.mock.calls.flat()).toEqual([])
})

it('answers its own pages alone', async () => {
  const { port } = server.address() as AddressInfo
  const told = (headers: OutgoingHttpHeaders) => ask('/package.json', headers)
  for (const own of [{}, { origin: `http://127.0.0.1:${port}` }]) expect(await told(own)).toContain('lanxi')
  // Another origin, another host name and a request marked as cross-site: one foreign sign is
  // enough to get an empty answer.
  for (const foreign of [{ origin: 'http://elsewhere' }, { host: `elsewhere:${port}` }, { 'sec-fetch-site': 'cross-site' }])
    expect(await told(foreign)).toBe('')
  // A link on another site may open the app, so a cross-site request for a document gets the start
  // page, with or without `open`. The same path asked for as an image, or with a query that asks
  // for raw source, gets nothing.
  const led = (path: string, as: string) => ask(path, { 'sec-fetch-site': 'cross-site', 'sec-fetch-dest': as })
  for (const page of ['/', '/?open=lanxi%3A%2F%2Fqrcode']) expect(await led(page, 'document')).toContain('<html')
  for (const [path, as] of [
    ['/', 'image'],
    ['/?import&raw', 'document'],
    ['/?open=?import&raw', 'document'],
  ] as const)
    expect(await led(path, as)).toBe('')
})

it('mends the fading of what is shown again, as a build does', async () => {
  expect(await ask('/node_modules/@dcloudio/uni-h5-vue/dist/vue.runtime.esm.js')).toContain('_isLeaving !== own')
})
