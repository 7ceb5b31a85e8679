/*
 * Lets users in by SMS code, password, WeChat or Apple; each of these ends in `signIn`, which
 * starts a new session. An unknown number or outside account gets a new user through `join`,
 * except with a password, where the user must exist. Binding a number may merge two accounts into
 * the one that owns the number. Refreshing renews the token of the session there is, and a
 * password reset changes only the user.
 */
import type { Area } from '../area'
import type { Call } from '../call'
import { newUser, ownRecord, SMS_CODE, type User } from './people'

/**
 * Eleven digits that start with 1: 13800000001 passes, the same with a country code or spaces
 * inside does not.
 */
const MOBILE = /^1\d{10}$/

/** The field that holds a mobile number, checked. */
export function mobileOf(call: Call): string {
  const mobile = call.text('mobile').trim()
  if (!MOBILE.test(mobile)) throw call.refusal('手机号格式不正确', 'ᠭᠠᠷ ᠤᠲᠠᠰᠤᠨ ᠤ ᠨᠣᠮᠧᠷ ᠤᠨ ᠬᠡᠯᠪᠡᠷᠢ ᠵᠥᠪ ᠪᠤᠰᠤ')
  return mobile
}

/** Every SMS code is the same one here. */
export function checkCode(call: Call) {
  if (call.text('code') !== SMS_CODE) throw call.refusal('验证码错误', 'ᠪᠠᠲᠤᠯᠠᠬᠤ ᠺᠣᠳ᠋ ᠪᠤᠷᠤᠭᠤ ᠪᠠᠢᠨ᠎ᠠ')
}

export function signIn(call: Call, user: User) {
  return ownRecord(call.world.sessions.start(user))
}

/**
 * The user must be in `people.list` before the next sign-in, or the search there would miss it and
 * make a second account.
 */
function join(call: Call, given: Partial<User>): User {
  const user = newUser(call.world.nextId(), given)
  call.world.people.list.push(user)
  return user
}

export const signInRoads: Area = {
  main(routes, world) {
    const { people } = world

    // Only checks the form of the number; `void` drops it, so the answer carries nothing. An
    // unregistered number passes, since the login makes an account for it.
    routes.open.post('user/auth/phone/login/code', (call) => void mobileOf(call))
    routes.open.post('user/auth/code/login', (call) => {
      const mobile = mobileOf(call)
      checkCode(call)
      // `join` runs only if nobody has the number, so a second login finds the account that the
      // first one made.
      return signIn(call, people.withMobile(mobile) ?? join(call, { mobile }))
    })
    routes.open.post('user/auth/mobile/login', (call) => {
      const user = people.withMobile(call.text('mobile').trim())
      // An unknown number, an account without a password and a wrong password get the same
      // refusal. The missing password is caught before the comparison, so it cannot count as equal
      // to what was sent.
      if (!user?.password || user.password !== call.text('password')) {
        throw call.refusal('手机号或密码错误', 'ᠭᠠᠷ ᠤᠲᠠᠰᠤᠨ ᠤ ᠨᠣᠮᠧᠷ ᠡᠰᠡᠪᠡᠯ ᠨᠢᠭᠤᠴᠠ ᠺᠣᠳ᠋ ᠪᠤᠷᠤᠭᠤ ᠪᠠᠢᠨ᠎ᠠ')
      }
      return signIn(call, user)
    })

    // An account that is made here has no number yet: the app goes on to bind one.
    routes.open.post('user/auth/third/login', (call) => {
      const openId = call.need('openId')
      call.need('accessToken')
      const known = people.list.find((user) => user.thirdWeixin?.openId === openId)
      const nickname = '微信用户'
      const thirdWeixin = { id: world.nextId(), nickname, openId }
      return signIn(call, known ?? join(call, { nickname, thirdWeixin }))
    })
    routes.open.post('user/auth/apple/login', (call) => {
      const appleId = call.need('token')
      const known = people.list.find((user) => user.appleId === appleId)
      // The nickname sent counts only when the account is made; a known user keeps the present
      // one.
      return signIn(call, known ?? join(call, { nickname: call.text('nickname') || 'Apple', appleId }))
    })
    routes.post('user/user/phone/bind', (call) => {
      const mobile = mobileOf(call)
      checkCode(call)
      const owner = people.withMobile(mobile)
      // The number is free or the user's own already: the account stays and gets a fresh session.
      if (!owner || owner === call.user) return signIn(call, Object.assign(call.user, { mobile }))
      // The number has an account already: that one gets the new way in.
      const { thirdWeixin, appleId } = call.user
      // Refused only if both accounts have a login of the same kind, as one would overwrite the
      // other. A WeChat account can join an owner who has just Apple.
      if ((thirdWeixin && owner.thirdWeixin) || (appleId && owner.appleId)) {
        throw call.refusal('该手机号已绑定其他账号', 'ᠲᠤᠰ ᠭᠠᠷ ᠤᠲᠠᠰᠤᠨ ᠤ ᠨᠣᠮᠧᠷ ᠢ ᠥᠭᠡᠷ᠎ᠡ ᠳᠠᠩᠰᠠ ᠲᠠᠢ ᠬᠣᠯᠪᠣᠭᠰᠠᠨ')
      }
      // `Object.assign` skips undefined, so a login that the caller lacks leaves the owner's own
      // untouched.
      Object.assign(owner, thirdWeixin && { thirdWeixin }, appleId && { appleId })
      // Comes after the logins are handed over. If both accounts stayed in the list, a later
      // search by `openId` or `appleId` would take whichever stands first.
      people.remove(call.user)
      return signIn(call, owner)
    })

    // Only a refusal with a result sends the app to the login page.
    routes.open.post('user/auth/refresh/token', (call) => {
      if (!call.session) throw call.refusal('登录已失效，请重新登录', 'ᠨᠡᠪᠲᠡᠷᠡᠯᠲᠡ ᠬᠦᠴᠦᠨ ᠦᠭᠡᠢ ᠪᠣᠯᠤᠭᠰᠠᠨ᠂ ᠳᠠᠬᠢᠨ ᠨᠡᠪᠲᠡᠷᠡᠭᠡᠷᠡᠢ', 401, {})
      // The former token moves to `older` and is still found, so requests under way with it do not
      // fail. The token of the purchasing server stays as it is.
      return { token: world.sessions.renew(call.session).token }
    })

    routes.open.post('user/password/phone/reset/code', (call) => {
      if (!people.withMobile(mobileOf(call))) throw unknownNumber(call)
    })
    routes.open.post('user/password/phone/reset', (call) => {
      const user = people.withMobile(mobileOf(call))
      if (!user) throw unknownNumber(call)
      checkCode(call)
      // Reached only once the number is known and the code is right, so a refusal before leaves
      // the old password.
      user.password = call.need('newPassword')
    })
  },
}

/**
 * Returns the refusal and leaves the `throw` to the caller, which lets TypeScript see that `user`
 * exists afterwards. It may stand below its uses because the routes run only after the module has
 * loaded.
 */
const unknownNumber = (call: Call) => call.refusal('该手机号未注册', 'ᠲᠤᠰ ᠭᠠᠷ ᠤᠲᠠᠰᠤᠨ ᠤ ᠨᠣᠮᠧᠷ ᠢ ᠳᠠᠩᠰᠠᠯᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ')
