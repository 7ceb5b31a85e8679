/*
 * Opens real sockets to the server in place of the phone's, and passes on what they do to the
 * handlers that the framework has set. There is one handler for each kind of event, so the `id` in
 * an event tells the sockets apart. Events go through `soon`: a phone that is off hears nothing.
 */
import WebSocket from 'ws'
import type { Call, Phone } from './phone'

interface Frame {
  id: string
  data: string
}

/** The phone's way to the chat server, as the framework finds it. */
export class Line {
  private sockets = new Map<string, WebSocket>()
  private hear: Record<string, Call<object>> = {}

  constructor(private phone: Pick<Phone, 'served' | 'soon'>) {}

  onopen = (act: Call<object>) => (this.hear.open = act)
  onmessage = (act: Call<object>) => (this.hear.message = act)
  onerror = (act: Call<object>) => (this.hear.error = act)
  onclose = (act: Call<object>) => (this.hear.close = act)

  WebSocket = ({ id, url }: { id: string; url: string }) => {
    const socket = new WebSocket(this.phone.served(url))
    const tell = (what: string, event: object = {}) => this.phone.soon(() => this.hear[what]?.({ id, ...event }))
    this.sockets.set(id, socket)
    socket.on('open', () => tell('open'))
    socket.on('message', (data) => tell('message', { data: String(data) }))
    socket.on('error', () => tell('error'))
    socket.on('close', (code) => (this.sockets.delete(id), tell('close', { code })))
  }
  send = ({ id, data }: Frame) => this.sockets.get(id)?.send(data)
  close = ({ id }: Frame) => this.sockets.get(id)?.close()

  cut() {
    for (const socket of this.sockets.values()) socket.terminate()
  }
  /** It has died, which shows only after it has swallowed the next word. */
  die() {
    // The word is lost without an error, and the close that follows after 150 ms is the app's only
    // hint.
    for (const socket of this.sockets.values()) socket.send = () => setTimeout(() => socket.terminate(), 150)
  }
}
