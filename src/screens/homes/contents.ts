/*
 * Gathers what the tabs.ts of the neighbouring folders offer and turns it into one home's tab
 * contents.
 */
import type { Component } from 'vue'
import { homes, type Home, type Tabs } from '@/screens/homeTabs'
import { late } from '@/screens/late'

const offers = Object.values(import.meta.glob<Tabs>('../*/tabs.ts', { eager: true, import: 'tabs' }))

/** The contents of a home's tabs, in their order. */
export function contentsOf(home: Home): Record<string, Component> {
  // Where two areas offer the same tab, the later one wins.
  const offered: Record<string, () => Promise<Component>> = Object.assign({}, ...offers.map((tabs) => tabs[home]))
  return Object.fromEntries(homes[home].map((tab) => [tab, late(offered[tab]!)]))
}
