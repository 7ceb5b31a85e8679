import { becoming } from '@/common/client/becoming'
import { changes, onChange } from '@/common/client/changes'
import { $api, expected, postAs, reported } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { plain } from '@/common/number'
import type { Identity } from '@/platform/externalLogin'
import { useUserinfoStore, type LoginRecord } from '@/store/userinfoStore'
import { personOf } from './persons'
import { ask, system, weixinType } from './signIn'

/** The WeChat account that lets a user in. */
export interface Weixin {
  id: number
  nickname: string
  openId: string
}

/** What a user gets of himself. */
export interface Account extends LoginRecord {
  thirdWeixin?: Weixin
}

export const password = {
  sendCode: (mobile: string) => ask('user/password/phone/reset/code', { mobile: plain(mobile), system }, 'JSON'),
  reset: (mobile: string, code: string, newPassword: string) =>
    $api.POST('user/password/phone/reset', { mobile: plain(mobile), newPassword, code, system }, 'JSON'),
}

/** The number of an account: its first one, or another in place of the old. */
export const mobileNumber = {
  sendCode: (mobile: string) => ask('user/user/phone/update/code', { mobile: plain(mobile) }),
  /** For an account that WeChat or Apple let in, with the token of that answer. */
  bindFirst: (token: string, mobile: string, code: string) =>
    postAs<Account>(token, 'user/user/phone/bind', { mobile: plain(mobile), code, type: 0 }),
  verify: (mobile: string, code: string) => ask('user/user/phone/update/verify', { mobile: plain(mobile), code }),
  /** A code holds once: when the answer is lost, the account tells whether the number was changed. */
  change: (mobile: string, code: string) =>
    changes(
      'account',
      becoming($api.POST('user/user/phone/update', { mobile: plain(mobile), code }), account.read, (now) => now.mobile === plain(mobile)),
    ),
}

export const weixin = {
  bind: ({ openId, token }: Identity) =>
    changes(
      'account',
      expected($api.POST<Weixin>('user/user/third/bind', { type: weixinType, system, openId, accessToken: token }, 'JSON')),
    ),
  unbind: () => changes('account', $api.POST(`user/user/third/unbinding?type=${weixinType}`)),
}

export type Profile = Pick<Account, 'nickname' | 'mobile' | 'headimage'>

export const account = {
  /** Whoever is signed in has an account: an answer without it has failed. */
  read: () => expected($api.GET<Account>('user/user/')),
  /** Only what is named: another phone may have changed the rest. */
  save: (changed: Partial<Profile>) => changes('account', $api.PUT('user/user', { ...changed }, 'JSON')),
  cancel: () => $api.POST('user/user/cancel'),
}

/** Takes what the server accepted into the login record, unless somebody else has signed in since. */
export function useRemember() {
  const users = useUserinfoStore()
  const { id } = users.userInfo
  return (changes: Partial<Account>) => {
    if (users.userInfo.id === id) users.updateUserInfo({ ...users.userInfo, ...changes })
  }
}

/** What the phone keeps of the user, and what others see of him, follow each change, also one whose answer was lost. */
onChange(async (name) => {
  if (name !== 'account') return
  const users = useUserinfoStore()
  personOf.readAgain(users.userInfo.id)
  const answer = await account.read().catch(reported)
  if (answer?.code === 0 && sameId(users.userInfo.id, answer.result!.id)) users.updateUserInfo(answer.result!)
})

const pushPath = 'user/usersetting/user'

/** Whether the server may send the user notifications. */
export const pushSetting = {
  get: () => $api.GET<{ openPush: number }>(pushPath),
  save: (on: boolean) => $api.PUT(pushPath, { openPush: on ? 1 : 0 }, 'JSON'),
}

export interface Feedback {
  title?: string
  content: string
  score?: number
  language: 0 | 1
}

export const sendFeedback = (feedback: Feedback) => $api.POST('complaint/feedback', { ...feedback })
