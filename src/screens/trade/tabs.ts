/*
 * Offers the pasture's trade tab, importing its component only when called.
 */
import type { Tabs } from '@/screens/homeTabs'

export const tabs: Tabs = { pasture: { trade: () => import('./TradeTab.vue') } }
