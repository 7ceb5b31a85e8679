import { ref } from 'vue'
import { unlessGivenUp } from './givenUp'
import { systemName } from './system'
// #ifdef H5
import { askLocal, browserId, findLocalServers } from './browser/local'
// #endif

export type Provider = 'weixin' | 'apple'

/** Somebody else's word for who the user is. */
export interface Identity {
  openId: string
  /** Shown to the main server, which asks the provider whether it holds */
  token: string
  /** Apple tells it with the first sign-in only */
  givenName: string
}

interface PhoneLogin {
  authResult: { openid?: string; access_token?: string }
}

interface AppleUser {
  userInfo: { openId?: string; identityToken?: string; fullName?: { givenName?: string } }
}

/** Whether others can say who the user is: in a browser only where the local servers play them. */
export const offersOthers = ref(systemName() !== 'browser')
// #ifdef H5
async function findOthers() {
  const there = await findLocalServers()
  if (there === undefined) setTimeout(findOthers, 5000)
  else offersOthers.value = there
}
void findOthers()
// #endif

/** Apple's sign-in needs iOS 13. */
export const offersApple =
  systemName() === 'browser' || (systemName() === 'ios' && parseFloat(uni.getSystemInfoSync().osVersion ?? '') >= 13)

async function askPhone(provider: Provider): Promise<Identity> {
  const { authResult } = (await uni.login({ provider })) as unknown as PhoneLogin
  if (provider === 'weixin') {
    const { openid = '', access_token = '' } = authResult
    return { openId: openid, token: access_token, givenName: '' }
  }
  const { userInfo } = (await uni.getUserInfo({ provider })) as unknown as AppleUser
  return {
    openId: userInfo.openId ?? '',
    token: userInfo.identityToken ?? '',
    givenName: userInfo.fullName?.givenName ?? '',
  }
}

/** Has the user sign in with the provider. Rejects when he does not, or when the build lacks the provider's keys. */
export async function signInWith(provider: Provider): Promise<Identity> {
  // #ifdef H5
  return askLocal('identity', { provider, phone: browserId() })
  // #endif
  // #ifdef APP-PLUS
  return unlessGivenUp(askPhone(provider))
  // #endif
}
