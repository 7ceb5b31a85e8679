// #ifdef H5
import { toGcj02 } from './browser/gcj02'
// #endif

/** A position in the coordinate system of Chinese maps, GCJ-02. */
export interface Position {
  longitude: number
  latitude: number
  type?: string
  altitude?: number
  speed?: number
  accuracy?: number | string
}

/** Without a signal a phone would look for ever. */
const giveUpAfter = 20000

/** Where the phone is. Rejects when the user does not let the app know, or the phone cannot tell. */
export async function currentPosition(): Promise<Position> {
  // #ifdef H5
  const { coords } = await new Promise<GeolocationPosition>((found, failed) =>
    navigator.geolocation.getCurrentPosition(found, failed, { enableHighAccuracy: true, timeout: giveUpAfter }),
  )
  const { altitude, speed, accuracy } = coords
  return { ...toGcj02(coords), type: 'gcj02', altitude: altitude ?? 0, speed: speed ?? 0, accuracy }
  // #endif
  // #ifdef APP-PLUS
  return uni.getLocation({ type: 'gcj02', geocode: true, highAccuracyExpireTime: giveUpAfter })
  // #endif
}
