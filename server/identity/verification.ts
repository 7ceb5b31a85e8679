import type { Area } from '../area'

/** Real-name verification. */
export const identity: Area = {
  main(routes) {
    routes.get('user/realauthentication/user', (call) => {
      if (!call.user.verification) throw call.refusal('未实名认证', 'ᠦᠨᠡᠨ ᠨᠡᠷ᠎ᠡ ᠶᠢᠨ ᠭᠡᠷᠡᠴᠢᠯᠡᠯᠲᠡ ᠦᠭᠡᠢ')
      return call.user.verification
    })
  },
}
