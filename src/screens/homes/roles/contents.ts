import type { Component } from 'vue'
import type { UserType } from '@/store/userinfoStore'
import { late } from '@/screens/late'
import NotBuilt from '@/screens/NotBuilt.vue'

const messages = late(() => import('@/screens/chat/MessageList.vue'))

/**
 * What each role's home shows at the tabs of its bar, in their order. A content takes `lang` and `refresh`, loads when
 * it is created and again when `refresh` changes. Plug one in with `late(() => import('@/screens/…'))`.
 */
export const roleContents: Record<UserType, Record<string, Component>> = {
  herdsman: {
    home: late(() => import('@/screens/posts/feed/HerdsmanHome.vue')),
    post: late(() => import('@/screens/posts/publish/list/OwnPosts.vue')),
    message: messages,
    mine: late(() => import('@/screens/homes/mine/HerdsmanMine.vue')),
  },
  herdsmanHelp: { post: NotBuilt, message: messages, mine: NotBuilt },
  villageAdmin: { business: NotBuilt, message: messages, mine: NotBuilt },
}
