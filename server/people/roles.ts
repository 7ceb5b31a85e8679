import type { Area } from '../area'

const codes: Record<number, string> = { 3: 'information_manager', 7: 'herdsman_help', 8: 'village_manager', 9: 'herdsman' }
const herdsman = 9

/** What a user may be besides a person. Who is verified becomes a herdsman by asking for it. */
export const roles: Area = {
  main(routes) {
    routes.get('permission/role/mine', ({ user }) => user.roles.map((roleId) => ({ roleId, code: codes[roleId] })))
    routes.post('user/realauthentication/herdsman/apply', (call) => {
      const { verification, roles } = call.user
      if (verification?.type !== 0 || verification.status !== 1)
        throw call.refusal('请先实名认证', 'ᠤᠷᠢᠳᠠ ᠦᠨᠡᠨ ᠨᠡᠷ᠎ᠡ ᠶᠢᠨ ᠭᠡᠷᠡᠴᠢᠯᠡᠯᠲᠡ ᠬᠢᠭᠡᠷᠡᠢ')
      if (!roles.includes(herdsman)) roles.push(herdsman)
    })
  },
}
