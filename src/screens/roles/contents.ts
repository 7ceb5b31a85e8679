import { defineAsyncComponent, type Component } from 'vue'
import type { UserType } from '@/store/userinfoStore'
import NotBuilt from '../NotBuilt.vue'

const messages = defineAsyncComponent(() => import('@/screens/chat/MessageList.vue'))

/**
 * What each role's home shows at the tabs of its bar, in their order. A content takes `lang` and `refresh`, loads when
 * it is created and again when `refresh` changes. Plug one in with `defineAsyncComponent(() => import('@/screens/…'))`.
 */
export const roleContents: Record<UserType, Record<string, Component>> = {
  herdsman: {
    home: defineAsyncComponent(() => import('@/screens/market/feed/HerdsmanHome.vue')),
    post: defineAsyncComponent(() => import('@/screens/publish/list/OwnPosts.vue')),
    message: messages,
    mine: defineAsyncComponent(() => import('@/screens/market/mine/HerdsmanMine.vue')),
  },
  herdsmanHelp: { post: NotBuilt, message: messages, mine: NotBuilt },
  villageAdmin: { business: NotBuilt, message: messages, mine: NotBuilt },
}
