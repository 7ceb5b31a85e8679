// #ifdef H5
import { pickInBrowser } from './browser/mapPick'
// #endif

export interface Point {
  longitude: number
  latitude: number
}

export interface Place extends Point {
  name: string
  address: string
}

/** Tells which places lie at and around a point, the nearest first. */
export type PlacesNear = (point: Point) => Promise<Place[]>

/** Has the user pick a place on the map, which opens at the given point. Gives none when he goes back without one. */
export async function pickPlace(start: Partial<Point> & { keyword?: string }, placesNear: PlacesNear): Promise<Place | undefined> {
  // #ifdef H5
  return pickInBrowser(start, placesNear)
  // #endif
  // #ifdef APP-PLUS
  return uni.chooseLocation(start).catch(() => undefined)
  // #endif
}
