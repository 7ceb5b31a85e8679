import type { Plugin } from 'vite'
import { makeServer } from './index'

/** Mounts the local servers into the dev server. */
export function localServers(): Plugin {
  return {
    name: 'local-servers',
    apply: 'serve',
    async configureServer({ middlewares, httpServer }) {
      const local = await makeServer()
      middlewares.use((request, response, next) => {
        void local.handle(request, response).then((taken) => taken || next(), next)
      })
      // Other addresses are the dev server's own sockets.
      httpServer?.on('upgrade', (request, socket, head) => void local.upgrade(request, socket, head))
    },
  }
}
