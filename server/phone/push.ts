import type { User } from '../people/people'

/** A message of the push service, as the app reads it. */
export interface PushMessage {
  title: string
  payload: {
    isCreateNotice: 1
    type: string
    message: string
    extrasparam: { type: string }
    orderId?: number
  }
}

/** Called without a message when the connection ends. */
type Listener = (message?: PushMessage) => void

/** Stands in for the push service: a phone listens under its client id. */
export class Push {
  private readonly clients = new Map<number, string>()
  private readonly listeners = new Map<string, Listener>()

  /** One phone belongs to one user: the last one who signed in on it. */
  register(userId: number, clientId: string) {
    for (const [other, client] of this.clients) if (client === clientId) this.clients.delete(other)
    if (clientId) this.clients.set(userId, clientId)
  }

  forget(userId: number) {
    this.clients.delete(userId)
  }

  listen(clientId: string, listener: Listener): () => void {
    this.listeners.set(clientId, listener)
    return () => {
      if (this.listeners.get(clientId) === listener) this.listeners.delete(clientId)
    }
  }

  hangUp() {
    for (const listener of this.listeners.values()) listener()
  }

  send(user: User, notice: { type: string; title: string; message: string; orderId?: number }) {
    const { type, title, message, orderId } = notice
    const listener = this.listeners.get(this.clients.get(user.id) ?? '')
    if (user.openPush) listener?.({ title, payload: { isCreateNotice: 1, type, message, extrasparam: { type }, orderId } })
  }
}
