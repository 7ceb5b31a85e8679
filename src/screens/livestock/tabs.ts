import type { Tabs } from '../homes/contents'

const raise = () => import('./raising/RaiseTab.vue')

export const tabs: Tabs = { raising: { raise }, raisingMember: { raise } }
