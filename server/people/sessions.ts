import { randomUUID } from 'node:crypto'
import type { User } from './people'

/** One sign-in: a token for each of the two servers. */
export interface Session {
  user: User
  token: string
  odooToken: string
}

export class Sessions {
  private list: Session[] = []

  start(user: User): Session {
    const session = { user, token: randomUUID(), odooToken: randomUUID() }
    this.list.push(session)
    return session
  }

  /** A new token of the main server; the old one stays good. */
  renew(session: Session): Session {
    const renewed = { ...session, token: randomUUID() }
    this.list.push(renewed)
    return renewed
  }

  find(server: 'main' | 'purchasing', token: string): Session | undefined {
    return this.list.find((session) => token === (server === 'main' ? session.token : session.odooToken))
  }

  end(user: User) {
    this.list = this.list.filter((session) => session.user !== user)
  }
}
