/*
 * Gives both raising roles the same page, loaded on demand through a dynamic import.
 */
import type { Tabs } from '@/screens/homeTabs'

const mine = () => import('./mine/PastureMine.vue')

export const tabs: Tabs = { raising: { mine }, raisingMember: { mine } }
