import { callAndroid } from './native'

/** Whether the system lets the app show notifications. */
export function notificationsEnabled(): boolean {
  // #ifdef H5
  return true
  // #endif
  // #ifdef APP-PLUS
  return uni.getAppAuthorizeSetting().notificationAuthorized === 'authorized'
  // #endif
}

/** Opens the system's page where the user allows the app's notifications. */
export function openNotificationSettings() {
  // #ifdef APP-PLUS
  if (plus.os.name === 'iOS') return plus.runtime.openURL('app-settings:')
  const androidLevel = Number(plus.android.getAttribute('android.os.Build$VERSION', 'SDK_INT'))
  if (androidLevel < 21) return uni.openAppAuthorizeSetting({})

  const activity = plus.android.runtimeMainActivity()
  const app = callAndroid<string>(activity, 'getPackageName')
  const intent = plus.android.newObject('android.content.Intent')
  callAndroid(intent, 'setAction', 'android.settings.APP_NOTIFICATION_SETTINGS')
  if (androidLevel >= 26) callAndroid(intent, 'putExtra', 'android.provider.extra.APP_PACKAGE', app)
  else {
    const info = callAndroid<PlusAndroidInstanceObject>(activity, 'getApplicationInfo')
    callAndroid(intent, 'putExtra', 'app_package', app)
    callAndroid(intent, 'putExtra', 'app_uid', plus.android.getAttribute(info, 'uid'))
  }
  callAndroid(activity, 'startActivity', intent)
  // #endif
}
