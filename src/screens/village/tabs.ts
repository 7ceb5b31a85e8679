/*
 * Offers the village manager's business tab, importing its component when called.
 */
import type { Tabs } from '@/screens/homeTabs'

export const tabs: Tabs = { villageAdmin: { business: () => import('./Business.vue') } }
