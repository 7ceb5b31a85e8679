import { $api, type Reported } from '@/common/client/request'
import { plain } from '@/common/number'
import type { Identity, Provider } from '@/platform/externalLogin'
import type { Account } from './account'

/** How the main server knows this app. */
export const system = 'lanxi'

/** Its `type` for accounts of WeChat */
export const weixinType = 0

/** A code or a sign-in that got no answer is simply asked for again: nobody need know whether it has arrived. */
export async function ask<T>(path: string, data: Record<string, unknown>, type?: 'JSON') {
  const asked = $api.POST<T>(path, data, type).catch((error: Reported) => Promise.reject(Object.assign(error, { unsure: false })))
  return { ...(await asked), unsure: false }
}

/** Roads in. Each answers with the user and his tokens. */
export const signIn = {
  sendCode: (mobile: string) => ask('user/auth/phone/login/code', { mobile: plain(mobile), system }, 'JSON'),
  withCode: (mobile: string, code: string) => ask<Account>('user/auth/code/login', { mobile: plain(mobile), code, system }, 'JSON'),
  withPassword: (mobile: string, password: string) =>
    ask<Account>('user/auth/mobile/login', { mobile: plain(mobile), password, system }, 'JSON'),
  with: (provider: Provider, { openId, token, givenName }: Identity) =>
    provider === 'weixin'
      ? ask<Account>('user/auth/third/login', { type: weixinType, openId, accessToken: token, system }, 'JSON')
      : ask<Account>('user/auth/apple/login', { nickname: givenName, token, system }, 'JSON'),
}
