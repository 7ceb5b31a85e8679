import { say } from '@/common/page/messages'
import { general } from '@/common/texts/general'
import { CameraRefused } from '@/platform/camera'

/** What the user takes, picks or scans; null when he does not. It is told when the app may not use the camera. */
export async function taken<T>(taking: Promise<T>): Promise<T | null> {
  try {
    return await taking
  } catch (error) {
    if (error instanceof CameraRefused) say(general.cameraRefused, 2000)
    return null
  }
}
