/*
 * Runs the local servers and the built app behind one address on this machine. A request goes to
 * the local servers first and to the app's files if they don't take it.
 */
import { getRequestListener } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import { compress } from 'hono/compress'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import type { LoadArea } from './areas'
import { makeServer, type LocalServer } from './index'

export interface Running {
  url: string
  local: LocalServer
  close(): Promise<void>
}

/** Serves the built app together with the local servers; port 0 takes any free one. */
export async function serve(port = 0, root = 'dist/build/h5', load?: LoadArea): Promise<Running> {
  const local = await makeServer(load)
  const app = new Hono().use(compress()).use(serveStatic({ root }))
  // Keeps the adapter from replacing the global Request and Response of the whole process.
  const files = getRequestListener(app.fetch, { overrideGlobalObjects: false })
  const server = createServer(async (request, response) => {
    if (!(await local.handle(request, response))) await files(request, response)
  })
  server.on('upgrade', (request, socket, head) => {
    // Once there is an upgrade listener, Node leaves the socket to it, so one that nobody takes
    // has to be ended here.
    if (!local.upgrade(request, socket, head)) socket.destroy()
  })
  await new Promise<void>((ready, failed) => server.once('error', failed).listen(port, '127.0.0.1', ready))

  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    local,
    close: () =>
      new Promise((closed) => {
        // server.close waits for open connections, so these are ended too. closeAllConnections
        // doesn't reach upgraded sockets.
        local.hangUp()
        server.close(() => closed())
        server.closeAllConnections()
      }),
  }
}
