/** The user does not let the app use the camera, or the album. */
export class Refused extends Error {
  constructor(readonly what: 'camera' | 'album') {
    super(what)
  }
}

/** Whether he has refused the camera. Android also says so before it has ever asked him. */
export function refusesCamera(): boolean {
  // #ifdef H5
  return false
  // #endif
  // #ifdef APP-PLUS
  return uni.getAppAuthorizeSetting().cameraAuthorized === 'denied'
  // #endif
}

/** Whether that is why the album has failed */
export function refusesAlbum(): boolean {
  // #ifdef H5
  return false
  // #endif
  // #ifdef APP-PLUS
  return plus.navigator.checkPermission('GALLERY') !== 'authorized'
  // #endif
}
