import { defineAsyncComponent, type Component } from 'vue'
import type { UserType } from '@/store/userinfoStore'
import NotBuilt from '../NotBuilt.vue'

const messages = defineAsyncComponent(() => import('@/screens/chat/MessageList.vue'))

/**
 * What each role's home shows at the tabs of its bar. A content takes `lang` and `refresh`, loads when it is created
 * and again when `refresh` changes. Plug one in with `defineAsyncComponent(() => import('@/screens/…'))`.
 */
export const roleContents: Record<UserType, Component[]> = {
  /** Home, post, message, mine */
  herdsman: [
    defineAsyncComponent(() => import('@/screens/market/feed/HerdsmanHome.vue')),
    defineAsyncComponent(() => import('@/screens/publish/list/OwnPosts.vue')),
    messages,
    defineAsyncComponent(() => import('@/screens/market/mine/HerdsmanMine.vue')),
  ],
  /** Post, message, mine */
  herdsmanHelp: [NotBuilt, messages, NotBuilt],
  /** Business, message, mine */
  villageAdmin: [NotBuilt, messages, NotBuilt],
}
