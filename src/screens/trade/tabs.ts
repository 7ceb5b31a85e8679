import type { Tabs } from '../homes/contents'

export const tabs: Tabs = { pasture: { trade: () => import('./TradeTab.vue') } }
