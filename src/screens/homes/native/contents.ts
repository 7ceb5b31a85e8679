import type { Component } from 'vue'
import type { Bilingual } from '@/common/texts/dictionary'
import { contentsOf } from '../contents'

export type TabName = 'home' | 'post' | 'message' | 'mine'

interface NativeTab {
  content: Component
  /** The Mongolian bar shows its icons alone. */
  text: Bilingual
}

// Everybody begins at the home: what it shows is fetched along with its frame.
void import('../../posts/feed/HerdsmanHome.vue').catch(() => {})

const { home, post, message, mine } = contentsOf('herdsman') as Record<TabName, Component>

/** uni-app's four tabs in their order. */
export const nativeTabs: Record<TabName, NativeTab> = {
  home: { content: home, text: { cn: '主页', mn: '' } },
  post: { content: post, text: { cn: '发布', mn: '' } },
  message: { content: message, text: { cn: '消息', mn: '' } },
  mine: { content: mine, text: { cn: '我的', mn: '' } },
}
