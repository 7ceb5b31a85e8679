import { reactive } from 'vue'
import { fileOf } from '@/common/client/files'
import { readPublisher } from '@/model/posts/marketDetail'
import type { Conversation } from '@/store/chat/records'

/** The pictures of those the user talks with; nothing for who has none. All lists share them. */
const faces = reactive(new Map<string, number | undefined>())

/** Finds who the user talks with. The names go into the conversations. */
export function usePeers() {
  let run = 0

  /** One after the other, the first rows first: an old phone has other requests to make as well. */
  async function find(conversations: readonly Conversation[]) {
    const mine = ++run
    for (const conversation of [...conversations]) {
      const id = String(conversation.storeId)
      if (faces.has(id) && conversation.storeName) continue
      const answer = await readPublisher(Number(id)).catch(() => undefined)
      // Without a network the others would not come either.
      if (mine !== run || !answer) return
      if (answer.code !== 0 || !answer.result) continue
      conversation.storeName = answer.result.nickname ?? conversation.storeName
      faces.set(id, answer.result.headimage)
    }
  }

  return { find, faceOf: (id: string | number) => fileOf(faces.get(String(id)))?.url || '/static/myRole/touxiang.png' }
}
