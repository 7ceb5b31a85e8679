/*
 * Maps two roles to loaders, so each screen is imported on demand.
 */
import type { Tabs } from '@/screens/homeTabs'

export const tabs: Tabs = {
  herdsman: { mine: () => import('./mine/HerdsmanMine.vue') },
  villageAdmin: { message: () => import('./roles/ManagerMessages.vue') },
}
