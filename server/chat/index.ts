/*
 * Adds the chat to the world, with message ids drawn from the world's own `nextId`.
 */
import type { Area } from '../area'
import { Chat } from './messages'
import { others } from './triggers'

declare module '../world' {
  interface World {
    chat: Chat
  }
}

const records: Area['records'] = {
  chat: ({ nextId }) => new Chat(nextId),
}

export const areas: Area[] = [{ records }, others]
