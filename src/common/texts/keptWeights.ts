import { words } from './words'

/** Told when a weight was typed without a network. */
export const weightKept = {
  cn: '已存手机待发送',
  mn: 'ᠰᠦᠯᠵᠢᠶ᠎ᠡ ᠦᠭᠡᠢ ᠲᠤᠯᠠ ᠬᠦᠨᠳᠦ ᠶᠢ ᠭᠠᠷ ᠤᠲᠠᠰᠤᠨ ᠳᠤ ᠬᠠᠳᠠᠭᠠᠯᠠᠪᠠ᠂ ᠰᠦᠯᠵᠢᠶ᠎ᠡ ᠬᠣᠯᠪᠣᠭᠳᠠᠭᠰᠠᠨ ᠤ ᠳᠠᠷᠠᠭ᠎ᠠ ᠥᠪᠡᠷ ᠢᠶᠡᠨ ᠢᠯᠡᠭᠡᠨ᠎ᠡ',
}

/** The animal's code, its weight, and why the server has refused it */
export const weightRefused = {
  cn: '编号%1的体重%2kg未能保存：%3',
  mn: '%1 ᠳ᠋ᠤᠭᠠᠷ ᠲᠠᠢ ᠮᠠᠯ ᠤᠨ %2 kg ᠬᠦᠨᠳᠦ ᠶᠢ ᠬᠠᠳᠠᠭᠠᠯᠠᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ᠄ %3',
}

/** The animal's code, its weight, and the one that counts */
export const weightOutdated = {
  cn: '编号%1的体重%2kg没有保存：后来有人称得%3kg',
  mn: '%1 ᠳ᠋ᠤᠭᠠᠷ ᠲᠠᠢ ᠮᠠᠯ ᠤᠨ %2 kg ᠬᠦᠨᠳᠦ ᠶᠢ ᠬᠠᠳᠠᠭᠠᠯᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ᠄ ᠬᠣᠢᠨ᠎ᠠ ᠥᠭᠡᠷ᠎ᠡ ᠬᠥᠮᠦᠨ ᠵᠢᠩᠨᠡᠵᠦ %3 kg ᠪᠣᠯᠪᠠ',
}

const tryLater = words.plsCheckTheNetworkOrTryAgainLater
/** Told when animals are to be sold whose weights the server does not have yet. */
export const weightsWait = {
  cn: `体重还没有发送，${tryLater.cn}`,
  mn: `ᠬᠦᠨᠳᠦ ᠶᠢ ᠢᠯᠡᠭᠡᠭᠡ ᠦᠭᠡᠢ᠂ ${tryLater.mn}`,
}
