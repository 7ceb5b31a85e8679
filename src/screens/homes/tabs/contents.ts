import type { Component } from 'vue'
import type { Bilingual } from '@/common/texts/dictionary'
import { late } from '@/screens/late'

export type TabName = 'home' | 'post' | 'message' | 'mine'

interface NativeTab {
  /** Takes `lang` and `refresh`, loads when it is created and again when `refresh` changes. */
  content: Component
  /** The Mongolian bar shows its icons alone. */
  text: Bilingual
}

// Everybody begins at the home: what it shows is fetched along with its frame.
void import('@/screens/posts/feed/HerdsmanHome.vue').catch(() => {})

/**
 * The platform's four tabs in their order. Plug a content in with
 * `late(() => import('@/screens/market/HerdsmanHome.vue'))`.
 */
export const nativeTabs: Record<TabName, NativeTab> = {
  home: { content: late(() => import('@/screens/posts/feed/HerdsmanHome.vue')), text: { cn: '主页', mn: '' } },
  post: { content: late(() => import('@/screens/posts/publish/list/OwnPosts.vue')), text: { cn: '发布', mn: '' } },
  message: { content: late(() => import('@/screens/chat/MessageList.vue')), text: { cn: '消息', mn: '' } },
  mine: { content: late(() => import('@/screens/homes/mine/HerdsmanMine.vue')), text: { cn: '我的', mn: '' } },
}
