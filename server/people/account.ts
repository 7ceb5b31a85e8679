/*
 * Lets users read and edit their own record, see the public part of others, cancel the account,
 * and change the phone number or the WeChat binding. A new number takes two steps: the verify
 * route checks a code for the current number and remembers the user in proved, and the update
 * route then demands that entry. proved lives in memory beside the routes, so it is lost when they
 * are set up anew.
 */
import type { Area } from '../area'
import { ownRecord, publicRecord, type User } from './people'
import { checkCode, mobileOf } from './signIn'

/** What people may change about themselves. */
const EDITABLE = [
  'nickname',
  'headimage',
  'city',
  'regionName',
  'regionNameMn',
  'address',
  'addressMn',
  'coordinate',
  'profile',
  'profileMn',
] as const

export const account: Area = {
  main(routes, world) {
    const { people } = world
    /** Who has proved the current number and may give a new one. */
    const proved = new Set<User>()

    // Needs the whole session and not just the user, because the record includes the tokens.
    routes.get('user/user/', (call) => ownRecord(call.session!))
    routes.get('user/user/:id', (call) => {
      const user = people.get(call.needNumber('id'))
      if (!user) throw call.missing('用户不存在', 'ᠲᠤᠰ ᠬᠡᠷᠡᠭᠯᠡᠭᠴᠢ ᠦᠭᠡᠢ')
      return publicRecord(user)
    })
    routes.put('user/user', (call) => {
      // Walks through EDITABLE and not the sent fields, so a mobile or roles in the body has no
      // effect, and names that were not sent keep their values.
      const changes = EDITABLE.filter((name) => name in call.fields).map((name) => {
        const isNumber = name === 'city' || name === 'headimage'
        return [name, isNumber ? (call.number(name) ?? 0) : call.text(name)]
      })
      Object.assign(call.user, Object.fromEntries(changes))
    })
    routes.post('user/user/cancel', (call) => people.cancel(call.user))

    routes.open.post('user/user/phone/update/code', (call) => void mobileOf(call))
    routes.post('user/user/phone/update/verify', (call) => {
      if (mobileOf(call) !== call.user.mobile) throw call.refusal('手机号有误', 'ᠭᠠᠷ ᠤᠲᠠᠰᠤᠨ ᠤ ᠨᠣᠮᠧᠷ ᠪᠤᠷᠤᠭᠤ ᠪᠠᠢᠨ᠎ᠠ')
      checkCode(call)
      proved.add(call.user)
    })
    routes.post('user/user/phone/update', (call) => {
      const mobile = mobileOf(call)
      checkCode(call)
      if (!proved.has(call.user)) throw call.refusal('请先验证当前手机号', 'ᠤᠷᠢᠳᠠ ᠣᠳᠣᠬᠠᠨ ᠤ ᠭᠠᠷ ᠤᠲᠠᠰᠤᠨ ᠤ ᠨᠣᠮᠧᠷ ᠢᠶᠠᠨ ᠪᠠᠲᠤᠯᠠᠭᠠᠷᠠᠢ')
      // The search covers the caller as well, so his present number is refused too.
      if (people.withMobile(mobile)) throw call.refusal('该手机号已注册', 'ᠲᠤᠰ ᠭᠠᠷ ᠤᠲᠠᠰᠤᠨ ᠤ ᠨᠣᠮᠧᠷ ᠢ ᠳᠠᠩᠰᠠᠯᠠᠭᠰᠠᠨ')
      // Used up only after all checks have passed, so a refused new number can be corrected
      // without proving the old one again.
      proved.delete(call.user)
      call.user.mobile = mobile
      // A villager record holds its own copy of the number, which has to follow the account's.
      const villager = world.villagers.withAccount(call.user)
      if (villager) villager.mobile = mobile
    })

    routes.post('user/user/third/bind', (call) => {
      const openId = call.need('openId')
      call.need('accessToken')
      const owner = people.list.find((user) => user.thirdWeixin?.openId === openId)
      // Binding the same WeChat to the same account again is allowed and replaces the stored
      // binding.
      if (owner && owner !== call.user) {
        throw call.refusal('该微信已绑定其他账号', 'ᠲᠤᠰ ᠸᠢᠴᠠᠲ ᠢ ᠥᠭᠡᠷ᠎ᠡ ᠳᠠᠩᠰᠠ ᠲᠠᠢ ᠬᠣᠯᠪᠣᠭᠰᠠᠨ')
      }
      call.user.thirdWeixin = { id: world.nextId(), nickname: '微信用户', openId }
      return call.user.thirdWeixin
    })
    routes.post('user/user/third/unbinding', (call) => {
      delete call.user.thirdWeixin
    })
  },
}
