import type { Tabs } from '../homes/contents'

const message = () => import('./MessageList.vue')

export const tabs: Tabs = {
  herdsman: { message },
  herdsmanHelp: { message },
  villageAdmin: { message },
  pasture: { message },
  raising: { message },
}
