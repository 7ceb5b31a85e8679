import { words } from './words'

/** Told when the server has not taken a weight yet. */
export const weightKept = {
  cn: '已存手机待发送',
  mn: 'ᠬᠦᠨᠳᠦ ᠶᠢ ᠭᠠᠷ ᠤᠲᠠᠰᠤᠨ ᠳᠤ ᠬᠠᠳᠠᠭᠠᠯᠠᠪᠠ᠂ ᠳᠠᠷᠠᠭ᠎ᠠ ᠥᠪᠡᠷ ᠢᠶᠡᠨ ᠢᠯᠡᠭᠡᠨ᠎ᠡ',
}

/** The animal's code, its weight, and why the server has refused it */
export const weightRefused = {
  cn: '编号%1的体重%2kg未能保存：%3',
  mn: '%1 ᠳ᠋ᠤᠭᠠᠷ ᠲᠠᠢ ᠮᠠᠯ ᠤᠨ %2 kg ᠬᠦᠨᠳᠦ ᠶᠢ ᠬᠠᠳᠠᠭᠠᠯᠠᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ᠄ %3',
}

/** The animal's code, the weight that was kept, and the one that counts */
export const weightOutdated = {
  cn: '编号%1以后来称得的%3kg为准，不是%2kg',
  mn: '%1 ᠳ᠋ᠤᠭᠠᠷ ᠲᠠᠢ ᠮᠠᠯ ᠢ %2 kg ᠪᠢᠰᠢ᠂ ᠳᠠᠷᠠᠭ᠎ᠠ ᠵᠢᠩᠨᠡᠭᠰᠡᠨ %3 kg ᠬᠦᠨᠳᠦ ᠪᠡᠷ ᠲᠣᠭᠠᠴᠠᠨ᠎ᠠ',
}

const tryLater = words.plsCheckTheNetworkOrTryAgainLater
/** Told when animals are to be sold whose weights the server does not have yet. */
export const weightsWait = {
  cn: `体重还没有发送，${tryLater.cn}`,
  mn: `ᠬᠦᠨᠳᠦ ᠶᠢ ᠢᠯᠡᠭᠡᠭᠡ ᠦᠭᠡᠢ᠂ ${tryLater.mn}`,
}
