import { Refused, refusesCamera } from './permissions'
// #ifdef H5
import { scanInBrowser } from './browser/scanner'
// #endif

/**
 * Reads a code with the camera, or from a picture in the album. Gives its text, an empty one when the code cannot be
 * read, and nothing when the user went back. Rejects when it may not use the camera.
 */
export async function scanCode(kinds: ('qrCode' | 'barCode')[] = ['qrCode']): Promise<string | undefined> {
  // #ifdef H5
  return scanInBrowser()
  // #endif
  // #ifdef APP-PLUS
  return uni.scanCode({ scanType: kinds }).then(
    ({ result }) => result ?? '',
    () => {
      if (refusesCamera()) throw new Refused('camera')
      return undefined
    },
  )
  // #endif
}
