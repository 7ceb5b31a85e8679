/*
 * Wording for binding a mobile number to an account, where `useOwnAccount` puts the server's
 * message right behind `accountNotLoaded`.
 */
import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'

export const bindTexts = {
  bindMobile: { cn: '绑定手机', mn: 'ᠭᠠᠷ ᠤᠲᠠᠰᠤ ᠬᠣᠯᠪᠣᠬᠤ' },
  bind: { cn: '绑定手机', mn: words.submit.mn },
  bound: { cn: '绑定成功!', mn: herdsman.bindOk.mn },
  bindCodeRefused: { cn: '获取验证码失败!', mn: '' },
  mayBeBound: {
    cn: '该手机号可能已绑定，请重新登录',
    mn: 'ᠲᠤᠰ ᠭᠠᠷ ᠤᠲᠠᠰᠤᠨ ᠤ ᠨᠣᠮᠧᠷ ᠬᠣᠯᠪᠣᠭᠰᠠᠨ ᠪᠠᠢᠵᠤ ᠪᠣᠯᠤᠨ᠎ᠠ᠂ ᠳᠠᠬᠢᠨ ᠨᠡᠪᠲᠡᠷᠡᠭᠡᠷᠡᠢ',
  },
  accountNotLoaded: { cn: '获取用户信息失败! ', mn: '' },
}
