import { resolve } from 'node:path'
import type { Plugin } from 'vite'
import { makeServer } from './index'

/** Mounts the local servers into the dev server. */
export function localServers(): Plugin {
  return {
    name: 'local-servers',
    apply: 'serve',
    async configureServer({ middlewares, httpServer, watcher, restart }) {
      const local = await makeServer()
      middlewares.use((request, response, next) => {
        void local.handle(request, response).then((taken) => taken || next(), next)
      })
      // The folders are looked for at the start.
      watcher.add(resolve('server')).on('add', (file) => void (/server[\\/][^\\/]+[\\/]index\.ts$/.test(file) && restart()))
      // Other addresses are the dev server's own sockets.
      httpServer?.on('upgrade', (request, socket, head) => void local.upgrade(request, socket, head))
    },
  }
}
