import { computed, watchEffect } from 'vue'
import { personOf } from '@/model/people/persons'
import type { Conversation } from '@/store/chat/records'

/** Who the user talks with. The name goes into the conversation: there it stands also without a network. */
export function usePeer(conversation: () => Conversation) {
  const peer = computed(() => personOf(conversation().storeId))
  watchEffect(() => {
    if (peer.value?.nickname) conversation().storeName = peer.value.nickname
  })
  return peer
}
