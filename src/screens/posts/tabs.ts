/*
 * Maps the herdsman's tabs to screens that load on first use.
 */
import type { Tabs } from '@/screens/homeTabs'

export const tabs: Tabs = {
  herdsman: { home: () => import('./feed/HerdsmanHome.vue'), post: () => import('./publish/list/OwnPosts.vue') },
}
