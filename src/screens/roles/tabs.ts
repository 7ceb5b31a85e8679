import type { Tabs } from '@/screens/homeTabs'

export const tabs: Tabs = {
  herdsmanHelp: { post: () => import('./help/HelpPosts.vue'), mine: () => import('./help/HelpMine.vue') },
}
