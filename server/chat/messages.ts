import { formatTime } from '../common/time'
import type { Session } from '../people/sessions'

/** A frame as it travels over the chat socket, in either direction. */
export interface Frame {
  type: string
  message?: string | number
  toUserId?: number | string
  fromRanchId?: number
  toRanchId?: number
  [member: string]: unknown
}

/** A post as it is shown in a chat. */
export interface ReleaseCard {
  /** Both language parts with their properties, and who published them, as JSON text */
  message: string
  releaseId: number
  /** 1: its owner may ask for an evaluation */
  status: number
}

/** The phone at the other end of a connection. */
export interface Phone {
  session: Session
  send(frame: Frame): void
  close(): void
}

/** Carries messages between people; who is away gets them at the next connection. */
export class Chat {
  private readonly phones = new Map<number, Phone[]>()
  private readonly waiting = new Map<number, Frame[]>()

  constructor(private readonly nextId: () => number) {}

  connect(userId: number, phone: Phone) {
    // The same sign-in may have several tabs; another one takes its place.
    if (this.phones.get(userId)?.some(({ session }) => session !== phone.session)) this.signedInElsewhere(userId)
    this.phones.set(userId, [...(this.phones.get(userId) ?? []), phone])
    for (const frame of this.waiting.get(userId) ?? []) phone.send(frame)
    this.waiting.delete(userId)
  }

  disconnect(userId: number, phone: Phone) {
    this.phones.set(
      userId,
      (this.phones.get(userId) ?? []).filter((one) => one !== phone),
    )
  }

  deliver(userId: number, frame: Frame) {
    const phones = this.phones.get(userId)
    if (phones?.length) for (const phone of phones) phone.send(frame)
    else this.waiting.set(userId, [...(this.waiting.get(userId) ?? []), frame])
  }

  /** What every message carries; what the sender claims to be does not count. */
  private stamp(fromUserId: number, { clientMessageId, fromRanchId = 0, toRanchId = 0 }: Frame) {
    return { clientMessageId, id: this.nextId(), createTime: formatTime(new Date()), fromUserId, fromRanchId, toRanchId }
  }

  /** The phone of now learns that another one has taken its place. */
  signedInElsewhere(userId: number) {
    const phones = this.phones.get(userId) ?? []
    this.phones.delete(userId)
    for (const phone of phones) {
      phone.send({ type: 'DISCONNECT' })
      phone.close()
    }
  }

  relay(fromUserId: number, frame: Frame) {
    const { type, message, fileId, url, duration, releaseId, status } = frame
    const shown = { type, message, fileId, url, duration, releaseId, status }
    this.deliver(Number(frame.toUserId), { ...this.stamp(fromUserId, frame), ...shown })
  }

  /** A post is sent by its id alone; both sides get its card. */
  share(fromUserId: number, frame: Frame, card: ReleaseCard) {
    const toUserId = Number(frame.toUserId)
    const post = { ...this.stamp(fromUserId, frame), ...card, toUserId, receiveUserId: toUserId }
    this.deliver(toUserId, { ...post, type: 'RELEASE' })
    this.deliver(fromUserId, { ...post, type: 'RELEASE_BACK' })
  }
}
