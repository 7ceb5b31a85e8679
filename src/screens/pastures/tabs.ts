import type { Tabs } from '../homes/contents'

const mine = () => import('./mine/PastureMine.vue')

export const tabs: Tabs = { raising: { mine }, raisingMember: { mine } }
