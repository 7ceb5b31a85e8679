/*
 * Maps the tabs of the helper and the village manager to screens loaded on first use.
 */
import type { Tabs } from '@/screens/homeTabs'

export const tabs: Tabs = {
  herdsmanHelp: { post: () => import('./help/HelpPosts.vue'), mine: () => import('./mine/HelpMine.vue') },
  villageAdmin: { mine: () => import('./mine/ManagerMine.vue') },
}
