/** The user does not let the app use the camera. */
export class CameraRefused extends Error {}

/** Whether he has refused it. Android also says so before it has ever asked him. */
export function refusesCamera(): boolean {
  // #ifdef H5
  return false
  // #endif
  // #ifdef APP-PLUS
  return uni.getAppAuthorizeSetting().cameraAuthorized === 'denied'
  // #endif
}
