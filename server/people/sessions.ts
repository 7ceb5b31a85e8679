import { randomUUID } from 'node:crypto'
import type { People, User } from './people'

/** One sign-in: a token for each of the two servers. */
export interface Session {
  user: User
  token: string
  /** Of the main server, before it was renewed; they stay good. */
  older: string[]
  odooToken: string
}

export class Sessions {
  private list: Session[] = []

  start(user: User): Session {
    const session = { user, token: randomUUID(), older: [], odooToken: randomUUID() }
    this.list.push(session)
    return session
  }

  renew(session: Session): Session {
    session.older.push(session.token)
    session.token = randomUUID()
    return session
  }

  find(server: 'main' | 'purchasing', token: string): Session | undefined {
    return this.list.find((session) => (server === 'main' ? [session.token, ...session.older] : [session.odooToken]).includes(token))
  }

  /** Keeps those of an earlier world signed in, as far as they are in this one. */
  goOn({ list }: Sessions, people: People) {
    for (const session of list) {
      const user = people.get(session.user.id)
      if (user) this.list.push({ ...session, user })
    }
  }

  end(user: User) {
    this.list = this.list.filter((session) => session.user !== user)
  }
}
