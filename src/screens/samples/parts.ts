import type { Route } from '@/common/page/route'

/** An animal, or a herd with four of its animals, as a picture page shows it. */
interface Tile {
  caption: string
  /** What a herd is for */
  purpose?: string
}

interface Row {
  label: string
  value?: string
  picture?: string
  /** What it could turn on or off; nothing where the label says so */
  switches?: string[]
  /** It could be written in. */
  writes?: true
  button?: Button
}

export interface Card {
  title?: string
  picture?: string
  facts: [name: string, value?: string | number, strong?: boolean][]
}

export interface Button {
  text: string
  leads?: Route
  /** Is asked, and nothing follows */
  ask?: string
  danger?: true
}

/** One after the other they make a page. What leads nowhere does nothing. */
export type Part =
  | { search: true }
  | { tiles: Tile[]; badge?: string; ticks?: true; leads?: Route }
  | { rows: Row[]; leads?: Route }
  | { cards: Card[]; leads?: Route }
  | { text: string; strong?: true }
  | { buttons: Button[] }
  | { pictures: string[] }
  | { shares: { label: string; value: number }[] }

export interface Sample {
  /** For a page whose bar has none of its own */
  title?: string
  /** A word in that bar, which does nothing */
  action?: string
  /** Where the button of the page's own bar leads */
  leads?: Route
  parts: Part[]
}

export type Samples = Partial<Record<Route, Sample>>

export const many = <T>(count: number, one: T): T[] => Array.from({ length: count }, () => one)

export const search: Part = { search: true }
export const photo = '/static/pasture/animal-photo.png'
export const noPicture = '/static/pasture/My/noPic.png'

export const herds = (leads?: Route, badge?: string): Part => ({ tiles: many(4, { caption: 'SU001', purpose: '育肥' }), badge, leads })
export const animals = (count: number, leads?: Route, badge?: string): Part => ({ tiles: many(count, { caption: 'SU001' }), badge, leads })
export const choice = (...captions: string[]): Part => ({ tiles: captions.map((caption) => ({ caption })), ticks: true })

const species = [
  ['牛', 'n'],
  ['山羊', 'sy'],
  ['绵羊', 'my'],
  ['马', 'm'],
  ['骆驼', 'lt'],
] as const

/** The five species with a number of animals of each. */
export const speciesRows = (leads?: Route, counts = many(5, 18)): Part => ({
  rows: species.map(([label, picture], at) => ({ label, value: String(counts[at]), picture: `/static/pasture/pasture-${picture}.png` })),
  leads,
})
