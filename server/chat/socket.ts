import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { WebSocketServer, type WebSocket } from 'ws'
import type { Session } from '../people/sessions'
import type { World } from '../world'
import type { Frame, Phone } from './messages'
import { releaseCard } from './releaseCard'

/** What phones send. Any other type is the server's own, and its word to the phone. */
const sentByPhones = ['TEXT', 'PICTURE', 'AUDIO', 'RELEASE', 'PURCHASE', 'LIVESTOCK', 'ORDER', 'SCORE']

/** The chat endpoint; the token in the address alone tells who sends. */
export class ChatSocket {
  private readonly server = new WebSocketServer({ noServer: true })

  constructor(private readonly world: () => World) {}

  /** Takes a connection to /chat; false for any other address. */
  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): boolean {
    const [path, query] = (request.url ?? '').split('?')
    if (path !== '/chat') return false
    const world = this.world()
    const session = world.sessions.find('main', new URLSearchParams(query).get('token') ?? '')
    if (session) this.server.handleUpgrade(request, socket, head, (phone) => this.open(world, session, phone))
    else socket.on('error', () => {}).end('HTTP/1.1 401 Unauthorized\r\nConnection: close\r\n\r\n')
    return true
  }

  hangUp() {
    for (const phone of this.server.clients) phone.terminate()
  }

  private open(world: World, session: Session, socket: WebSocket) {
    const { user } = session
    const phone: Phone = {
      session,
      send: (frame) => socket.send(JSON.stringify(frame)),
      close: () => socket.close(),
    }
    world.chat.connect(user.id, phone)
    socket.on('close', () => world.chat.disconnect(user.id, phone))
    socket.on('error', (error) => console.warn('server: chat connection failed', error.message))
    socket.on('message', (data) => {
      const frame = parse(String(data))
      if (!frame) return phone.send({ type: 'ERROR' })
      if (frame.type === 'HEART_BEAT') return
      if (!sentByPhones.includes(frame.type) || !world.people.get(Number(frame.toUserId))) return phone.send({ type: 'ERROR' })
      // Who has left a pasture writes in his own name, whatever his phone still believes.
      const pasture = world.pastures.get(Number(frame.fromRanchId))
      if (!pasture || !world.pastures.worksIn(pasture, user)) delete frame.fromRanchId
      if (frame.type !== 'RELEASE') return world.chat.relay(user.id, frame)
      const card = releaseCard(world, Number(frame.message))
      if (card) world.chat.share(user.id, frame, card)
      else phone.send({ type: 'ERROR' })
    })
  }
}

function parse(text: string): Frame | undefined {
  try {
    const frame = JSON.parse(text) as Frame
    return typeof frame?.type === 'string' ? frame : undefined
  } catch {
    return undefined
  }
}
