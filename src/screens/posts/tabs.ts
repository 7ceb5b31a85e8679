import type { Tabs } from '../homes/contents'

export const tabs: Tabs = {
  herdsman: { home: () => import('./feed/HerdsmanHome.vue'), post: () => import('./publish/list/OwnPosts.vue') },
}
