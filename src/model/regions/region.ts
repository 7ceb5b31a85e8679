import { onScopeDispose } from 'vue'
import { $api } from '@/common/client/request'
import type { Point } from '@/platform/mapPick'
import type { Region } from '@/store/userinfoStore'

/** The `level` of a county */
export const countyLevel = 3

/** The land that the app works in. Here a user is at home until he chooses a region. */
export const rootRegion: Region = {
  id: 15,
  level: 1,
  name: '内蒙古自治区',
  nameMn: 'ᠥᠪᠥᠷ ᠮᠣᠩᠭᠣᠯ ᠤᠨ ᠥᠪᠡᠷᠲᠡᠭᠡᠨ ᠵᠠᠰᠠᠬᠤ ᠣᠷᠣᠨ',
  path: '-15-',
  status: 'ENABLED',
  createTime: 1640966400000,
  updateTime: 1640966400000,
}

export const readRegionsUnder = (id: number) => $api.GET<Region[]>(`config/region/${id}/down`)

/** The region and all that it lies in. */
export const readRegionsAbove = (id: number) => $api.GET<Region[]>(`config/region/${id}/parents`)

export const readRegionsAt = ({ longitude, latitude }: Point) =>
  $api.GET<Region[]>('config/region/parse/location', { lon: longitude, lat: latitude })

/** What the choosers tell of a region. */
export interface RegionChoice {
  regionId: number
  regionName: string
  /** "(<longitude>,<latitude>)" of a place picked on the map, or empty */
  coordinate: string
}

/** Tells the pages that wait for a region. Without a choice: that the home region is another one. */
export const tellRegion = (choice?: RegionChoice) => uni.$emit('regionChoose', choice && JSON.stringify(choice))

/** Hears which regions are chosen, as long as the screen is there. */
export function hearRegion(heard: (choice: RegionChoice) => void) {
  const hear = (text?: string) => {
    if (text) heard(JSON.parse(text) as RegionChoice)
  }
  uni.$on('regionChoose', hear)
  onScopeDispose(() => uni.$off('regionChoose', hear))
}

export interface RegionNames {
  regionName: string
  regionNameMn: string
}

/** The names of a region and of all that it lies in, from the province down. */
export const namesOf = (chain: readonly Region[]): RegionNames => {
  const down = [...chain].reverse().filter(({ level }) => level >= 1 && level <= 5)
  return { regionName: down.map(({ name }) => name).join(''), regionNameMn: down.map(({ nameMn }) => `${nameMn} `).join('') }
}
