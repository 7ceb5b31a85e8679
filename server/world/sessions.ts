import { randomUUID } from 'node:crypto'
import type { User } from './people'

/** Who is signed in. One sign-in has a token for each of the two servers. */
export class Sessions {
  private readonly main = new Map<string, User>()
  private readonly platform = new Map<string, User>()

  start(user: User): { token: string; odooToken: string } {
    const tokens = { token: randomUUID(), odooToken: randomUUID() }
    this.main.set(tokens.token, user)
    this.platform.set(tokens.odooToken, user)
    return tokens
  }

  /** A further token of the main server; the old one stays good. */
  renew(user: User): string {
    const token = randomUUID()
    this.main.set(token, user)
    return token
  }

  owner(server: 'main' | 'platform', token: string): User | undefined {
    return this[server].get(token)
  }

  end(user: User) {
    for (const tokens of [this.main, this.platform]) {
      for (const [token, owner] of tokens) if (owner === user) tokens.delete(token)
    }
  }
}
