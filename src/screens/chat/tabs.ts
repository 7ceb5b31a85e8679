/*
 * Gives four home screens one message list, imported when first asked for.
 */
import type { Tabs } from '@/screens/homeTabs'

const message = () => import('./MessageList.vue')

export const tabs: Tabs = {
  herdsman: { message },
  herdsmanHelp: { message },
  pasture: { message },
  raising: { message },
}
