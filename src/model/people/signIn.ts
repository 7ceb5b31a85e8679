import { $api, postAs, type ApiResponse, type Reported } from '@/common/client/request'
import { plain } from '@/common/number'
import type { Identity, Provider } from '@/platform/externalLogin'
import type { Account } from './account'

/** How the main server knows this app. */
export const system = 'lanxi'

/** Its `type` for accounts of WeChat */
export const weixinType = 0

/** A code or a sign-in that got no answer is simply asked for again: nobody need know whether it has arrived. */
async function simply<T>(asked: Promise<ApiResponse<T>>) {
  const answer = await asked.catch((error: Reported) => Promise.reject(Object.assign(error, { unsure: false })))
  return { ...answer, unsure: false }
}

export const ask = <T>(path: string, data: Record<string, unknown>, type?: 'JSON') => simply($api.POST<T>(path, data, type))

/** Goes without the token of now: a login that has ended must not stand in the way of the next. */
const enter = <T>(path: string, data: Record<string, unknown>) => simply(postAs<T>('', path, { ...data, system }))

/** Roads in. Each answers with the user and his tokens. */
export const signIn = {
  sendCode: (mobile: string) => enter('user/auth/phone/login/code', { mobile: plain(mobile) }),
  withCode: (mobile: string, code: string) => enter<Account>('user/auth/code/login', { mobile: plain(mobile), code }),
  withPassword: (mobile: string, password: string) => enter<Account>('user/auth/mobile/login', { mobile: plain(mobile), password }),
  with: (provider: Provider, { openId, token, givenName }: Identity) =>
    provider === 'weixin'
      ? enter<Account>('user/auth/third/login', { type: weixinType, openId, accessToken: token })
      : enter<Account>('user/auth/apple/login', { nickname: givenName, token }),
}
