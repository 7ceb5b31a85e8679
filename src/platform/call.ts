import { androidPermission } from './native'
import { systemName } from './system'

/** Opens the phone's dialler. False when the user does not let the app place calls. */
export async function callPhone(phoneNumber: string): Promise<boolean> {
  if (systemName() === 'android' && !(await androidPermission('android.permission.CALL_PHONE'))) return false
  uni.makePhoneCall({ phoneNumber, fail: (error: unknown) => console.warn('call: not placed', error) })
  return true
}
