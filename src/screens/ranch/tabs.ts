/*
 * Gives the pasture and its members the same two tabs, loaded on first use.
 */
import type { Tabs } from '@/screens/homeTabs'

const trace = () => import('./TraceTab.vue')
const ranch = () => import('./RanchTab.vue')

export const tabs: Tabs = { pasture: { trace, ranch }, pastureMember: { trace, ranch } }
