import type { Area } from '../area'
import { Chat } from './messages'

declare module '../world' {
  interface World {
    chat: Chat
  }
}

const records: Area['records'] = {
  chat: ({ nextId }) => new Chat(nextId),
}

export const areas: Area[] = [{ records }]
