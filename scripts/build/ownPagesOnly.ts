import { existsSync, realpathSync } from 'node:fs'
import type { IncomingMessage } from 'node:http'
import { isAbsolute, join, relative, resolve } from 'node:path'
import type { Plugin } from 'vite'

/** Names that no other website can give to its own server: this machine's, and numbers */
const ownHost = /^(localhost|[\d.]+|\[[\da-f:.]+\])(:\d+)?$/i

/** The app itself, and what its links have it open: with other queries the framework reads files. */
const appPage = /^\/(\?open=[^&?]*)?$/

/** A picture or a script in another website's page names no origin. From there only a link leads to the app. */
const isForeign = ({ url = '', headers: { host = '', origin, 'sec-fetch-site': from, 'sec-fetch-dest': as } }: IncomingMessage) =>
  !ownHost.test(host) ||
  (origin !== undefined && origin !== `http://${host}`) ||
  ((from === 'cross-site' || from === 'same-site') && !(as === 'document' && appPage.test(url)))

const root = process.cwd()
/** `node_modules` may be a link. */
const homes = [root, realpathSync(root), realpathSync('node_modules')]
const isIn = (home: string, file: string) => !relative(home, file).startsWith('..') && !isAbsolute(relative(home, file))
const isThere = (path: string) => !path.includes('\0') && existsSync(path)
/** A file, or a folder: the framework would watch all that lies in it. */
const isOutside = (path: string) => isThere(path) && !homes.some((home) => isIn(home, path))

/** Whether a path leaves the checkout. The dev server looks for it there first, then on the whole machine. */
function leadsOut(path: string) {
  const inside = join(root, path)
  return !isIn(root, inside) || (!isThere(inside) && isOutside(resolve(path)))
}

/** `/@fs/etc/x` and `/@fs/C:/x` name files of the whole machine. In the address of a source map the query is part of the path. */
const pathsIn = (url: string) =>
  [url.replace(/\?.*/s, ''), url].map((path) =>
    decodeURIComponent(path)
      .replace(/^\/@(fs|id)(?=\/)/, '')
      .replace(/^\/(?=\w:)/, ''),
  )

/** While the dev server runs, any website that its developer visits can send it requests, and the framework has it serve all files. */
export function ownPagesOnly(): Plugin {
  return {
    name: 'own-pages-only',
    apply: 'serve',
    enforce: 'pre',
    configureServer({ middlewares, httpServer }) {
      httpServer?.prependListener('upgrade', (request, socket) => void (isForeign(request) && socket.destroy()))
      middlewares.use((request, response, next) => {
        const { url = '' } = request
        if (!isForeign(request) && url.startsWith('/') && !pathsIn(url).some(leadsOut)) return next()
        response.statusCode = 403
        response.end()
      })
    },
    // Whatever an address looked like, here it has become the file that is read.
    load(id) {
      if (isOutside(resolve(id.replace(/[?#].*/s, '')))) this.error('outside of the checkout')
    },
  }
}
