import { say } from '@/common/page/messages'
import { general } from '@/common/texts/general'
import { Refused } from '@/platform/permissions'

/** What the user has to allow, if that is why something failed. */
export const refusalIn = (error: unknown) =>
  error instanceof Refused ? { camera: general.cameraRefused, album: general.albumRefused }[error.what] : undefined

/** What the user takes, picks or scans; null when he does not. It is told when the app may not use the camera or the album. */
export async function taken<T>(taking: Promise<T>): Promise<T | null> {
  try {
    return await taking
  } catch (error) {
    const refusal = refusalIn(error)
    if (refusal) say(refusal, 2000)
    return null
  }
}
