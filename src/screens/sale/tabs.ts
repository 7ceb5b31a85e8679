/*
 * Maps two raising tabs to components imported only when asked for.
 */
import type { Tabs } from '@/screens/homeTabs'

export const tabs: Tabs = { raising: { sale: () => import('./SaleTab.vue'), purchasePosts: () => import('./PurchaseTab.vue') } }
