import { resolve } from 'node:path'
import type { Plugin } from 'vite'
import { makeServer, type LocalServer } from './index'

/** A restart loads all modules anew, and only what stands here is left. */
const left = globalThis as { localServer?: LocalServer }

/** Mounts the local servers into the dev server. */
export function localServers(): Plugin {
  return {
    name: 'local-servers',
    apply: 'serve',
    async configureServer({ middlewares, httpServer, watcher, restart }) {
      // Whatever is saved there has them start anew, also what they could not load before.
      const folder = resolve('server')
      watcher.add(folder).on('all', (_, file) => void (file.startsWith(folder) && /(?<!\.test)\.ts$/.test(file) && restart()))
      // A failure here would leave a second dev server behind.
      const local = await makeServer().catch(console.error)
      if (!local) return
      if (left.localServer) local.world.sessions.goOn(left.localServer.world.sessions, local.world.people)
      left.localServer = local
      middlewares.use((request, response, next) => {
        void local.handle(request, response).then((taken) => taken || next(), next)
      })
      // Other addresses are the dev server's own sockets.
      httpServer?.on('upgrade', (request, socket, head) => void local.upgrade(request, socket, head))
    },
  }
}
