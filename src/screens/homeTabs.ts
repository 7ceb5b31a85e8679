import type { Component } from 'vue'

/**
 * The homes with the names of their tabs, in the order of their bars. `pasture` is what its people enter, `raising` the
 * home of its animals, which opens from there.
 */
export const homes = {
  herdsman: ['home', 'post', 'message', 'mine'],
  herdsmanHelp: ['post', 'message', 'mine'],
  villageAdmin: ['business', 'message', 'mine'],
  pasture: ['trade', 'trace', 'message', 'ranch'],
  pastureMember: ['trace', 'ranch'],
  raising: ['raise', 'sale', 'purchasePosts', 'message', 'mine'],
  raisingMember: ['raise', 'mine'],
} as const

export type Home = keyof typeof homes

/**
 * What an area shows at the tabs of the homes, in a `tabs.ts` of its own folder. A content takes `lang`,
 * and loads by itself.
 */
export type Tabs = { [home in Home]?: { [tab in (typeof homes)[home][number]]?: () => Promise<Component> } }
