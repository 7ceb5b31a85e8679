/*
 * Builds the local servers and lets a host http server pass them its requests and chat
 * connections. start() makes a new world and a new app around it and puts both into shared
 * variables, which the returned object reads at each use. The control app is given start itself,
 * so everything can begin anew behind the same LocalServer.
 */
import { getRequestListener } from '@hono/node-server'
import { Hono } from 'hono'
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Duplex } from 'node:stream'
import { makeApi } from './api'
import { findAreas, type LoadArea } from './areas'
import { ChatSocket } from './chat/socket'
import { Control } from './control'
import { storedFiles } from './files/stored'
import { grassPages } from './grassPages'
import { legalTexts } from './legalTexts'
import { mapProvider } from './mapProvider'
import { makeWorld, type World } from './world'

/** The local servers, to be mounted on any http server. */
export interface LocalServer {
  /** Answers a request of the servers; false when the address is not theirs. */
  handle(request: IncomingMessage, response: ServerResponse): Promise<boolean>
  /** Takes the chat connection; false when the address is not the chat's. */
  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): boolean
  /** Ends all connections that would otherwise stay. */
  hangUp(): void
  /**
   * Another object after each start, so read it again instead of keeping it.
   */
  readonly world: World
}

/**
 * The prefix must end there: /api?x and /files/3 match, /apis does not.
 */
const OWN = /^\/(api|purchasing|files|amap|web|local)(\/|\?|$)/

export async function makeServer(load?: LoadArea): Promise<LocalServer> {
  const areas = await findAreas(load)
  // A function, since the world is not made yet and will be replaced later.
  const chat = new ChatSocket(() => world)
  let world: World
  let listener: ReturnType<typeof getRequestListener>

  function hangUp() {
    chat.hangUp()
    // On the first start there is no world yet.
    world?.push.hangUp()
  }

  function start() {
    // Must come before the new world, or the old one's push connections would be out of reach.
    hangUp()
    world = makeWorld(areas)
    const control = new Control()
    const app = new Hono({ strict: false })
    app.route('/api', makeApi('main', areas, world, control))
    app.route('/purchasing', makeApi('purchasing', areas, world, control))
    app.route('/files', storedFiles(world))
    app.route('/amap', mapProvider(world))
    app.route('/web', legalTexts)
    app.route('/web', grassPages)
    app.route(
      '/local',
      control.app(
        areas.flatMap((area) => area.triggers ?? []),
        world,
        start,
      ),
    )
    // Leaves the host process its own global Request and Response.
    listener = getRequestListener(app.fetch, { overrideGlobalObjects: false })
  }
  start()

  return {
    get world() {
      return world
    },
    async handle(request, response) {
      if (!OWN.test(request.url ?? '')) return false
      await listener(request, response)
      return true
    },
    upgrade: (request, socket, head) => chat.upgrade(request, socket, head),
    hangUp,
  }
}
