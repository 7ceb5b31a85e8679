import type { Tabs } from './contents'

export const tabs: Tabs = { herdsman: { mine: () => import('./mine/HerdsmanMine.vue') } }
