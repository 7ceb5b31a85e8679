/*
 * Both raising roles share one loader, which imports the tab on demand.
 */
import type { Tabs } from '@/screens/homeTabs'

const raise = () => import('./raising/RaiseTab.vue')

export const tabs: Tabs = { raising: { raise }, raisingMember: { raise } }
