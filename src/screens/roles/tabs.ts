import type { Tabs } from '../homes/contents'

export const tabs: Tabs = {
  herdsmanHelp: { post: () => import('./help/HelpPosts.vue'), mine: () => import('./help/HelpMine.vue') },
}
