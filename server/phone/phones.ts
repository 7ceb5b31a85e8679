import { refuse } from '../answer'
import type { User } from '../people/people'

export type PhoneService = 'identity' | 'share'

/** What phones have and browsers lack: apps of others that know the user, or share. */
export class Phones {
  /** Whose WeChat and Apple accounts the phones hold; nobody's that is known here unless told. */
  owner?: User
  private readonly refusals = new Map<string, string>()

  refuseNext(service: string, reason: string) {
    this.refusals.set(service, reason)
  }

  /** Must stand before anything that a service does. */
  use(service: PhoneService) {
    const reason = this.refusals.get(service)
    this.refusals.delete(service)
    if (reason !== undefined) refuse(reason)
  }
}
