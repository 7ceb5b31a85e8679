import { reactive } from 'vue'
import { filesOf } from '@/common/files'
import { readPublisher } from '@/model/posts/marketDetail'
import type { Conversation } from '@/store/chat/records'

/** The pictures of those the user talks with, by their id. Their names go into the conversations. */
export function usePeers() {
  const faces = reactive<Record<string, string>>({})

  async function find(conversations: readonly Conversation[]) {
    const people = await Promise.all(
      conversations.map(async (conversation) => {
        const answer = await readPublisher(Number(conversation.storeId)).catch(() => undefined)
        if (answer?.code !== 0 || !answer.result) return undefined
        conversation.storeName = answer.result.nickname ?? conversation.storeName
        return answer.result
      }),
    )
    const pictures = await filesOf(people.map((person) => person?.headimage))
    for (const { id, headimage } of people.flatMap((person) => person ?? [])) {
      const picture = pictures.get(Number(headimage))
      if (picture) faces[id] = picture.url
    }
  }

  return { faces, find }
}
