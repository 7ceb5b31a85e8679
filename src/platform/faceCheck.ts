// #ifdef H5
import { askLocal } from './browser/local'
// #endif

interface FacePlugin {
  getMetaInfo(): string
  verify(how: { certifyId: string }, ended: () => void): void
}

/** None when the build was made without the verification service's plugin. */
const facePlugin = () => uni.requireNativePlugin('AP-FaceDetectModule') as FacePlugin | undefined

/** What the verification service wants to know about this phone before a check. */
export function getMetaInfo(): string {
  // #ifdef H5
  return 'browser'
  // #endif
  // #ifdef APP-PLUS
  return facePlugin()?.getMetaInfo() ?? ''
  // #endif
}

/** Has the user hold his face before the camera. It ends however the check ends: the main server knows the outcome. */
export async function verifyFace(certifyId: string): Promise<void> {
  // #ifdef H5
  await askLocal('faceCheck', { certifyId })
  // #endif
  // #ifdef APP-PLUS
  const plugin = facePlugin()
  if (!plugin) throw new Error('face check: the plugin is not in this build')
  await new Promise<void>((ended) => plugin.verify({ certifyId }, ended))
  // #endif
}
