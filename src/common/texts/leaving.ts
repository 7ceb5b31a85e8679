export const leaveUnsaved = {
  cn: '所写内容将会丢失，确定离开吗？',
  mn: 'ᠪᠢᠴᠢᠭᠰᠡᠨ ᠠᠭᠤᠯᠭ᠎ᠠ ᠠᠯᠳᠠᠭᠳᠠᠨ᠎ᠠ᠂ ᠯᠠᠪᠲᠠᠢ ᠭᠠᠷᠬᠤ ᠤᠤ？',
}

/** Asked who leaves while the request is under way. */
export const leaveSending = {
  cn: '正在提交，如果没有送达，所写内容将会丢失。确定离开吗？',
  mn: 'ᠲᠤᠰᠢᠶᠠᠵᠤ ᠪᠠᠢᠨ᠎ᠠ᠂ ᠬᠦᠷᠦᠭᠰᠡᠨ ᠦᠭᠡᠢ ᠪᠣᠯ ᠪᠢᠴᠢᠭᠰᠡᠨ ᠠᠭᠤᠯᠭ᠎ᠠ ᠠᠯᠳᠠᠭᠳᠠᠨ᠎ᠠ᠃ ᠯᠠᠪᠲᠠᠢ ᠭᠠᠷᠬᠤ ᠤᠤ？',
}

/** Asked who leaves while nothing tells whether it arrived. */
export const leaveUnclear = {
  cn: '上次提交没有收到答复，内容可能已经送达。确定离开吗？',
  mn: 'ᠤᠷᠢᠳᠠ ᠲᠤᠰᠢᠶᠠᠭᠰᠠᠨ ᠳᠤ ᠬᠠᠷᠢᠭᠤ ᠢᠷᠡᠭᠰᠡᠨ ᠦᠭᠡᠢ᠂ ᠠᠭᠤᠯᠭ᠎ᠠ ᠨᠢ ᠬᠦᠷᠦᠭᠰᠡᠨ ᠪᠠᠢᠵᠤ ᠪᠣᠯᠤᠨ᠎ᠠ᠃ ᠯᠠᠪᠲᠠᠢ ᠭᠠᠷᠬᠤ ᠤᠤ？',
}

/** Asked before a second try, where nothing tells whether the first one arrived. */
export const sendAgain = {
  cn: '上次提交没有收到答复，内容可能已经送达。仍要再次提交吗？',
  mn: 'ᠤᠷᠢᠳᠠ ᠲᠤᠰᠢᠶᠠᠭᠰᠠᠨ ᠳᠤ ᠬᠠᠷᠢᠭᠤ ᠢᠷᠡᠭᠰᠡᠨ ᠦᠭᠡᠢ᠂ ᠠᠭᠤᠯᠭ᠎ᠠ ᠨᠢ ᠬᠦᠷᠦᠭᠰᠡᠨ ᠪᠠᠢᠵᠤ ᠪᠣᠯᠤᠨ᠎ᠠ᠃ ᠳᠠᠬᠢᠨ ᠲᠤᠰᠢᠶᠠᠬᠤ ᠤᠤ？',
}

/** Told who leaves while the request is under way. */
export const stillSending = { cn: '正在提交，完成后会通知您', mn: 'ᠲᠤᠰᠢᠶᠠᠵᠤ ᠪᠠᠢᠨ᠎ᠠ᠂ ᠳᠠᠭᠤᠰᠤᠭᠰᠠᠨ ᠤ ᠳᠠᠷᠠᠭ᠎ᠠ ᠲᠠᠨ ᠳᠤ ᠮᠡᠳᠡᠭᠳᠡᠨ᠎ᠡ' }

/** After a lost answer and a corrected text: the server has the earlier one. */
export const earlierArrived = {
  cn: '上次提交的内容已经送达，这次的修改没有提交',
  mn: 'ᠤᠷᠢᠳᠠ ᠲᠤᠰᠢᠶᠠᠭᠰᠠᠨ ᠠᠭᠤᠯᠭ᠎ᠠ ᠨᠢᠭᠡᠨᠲᠡ ᠬᠦᠷᠦᠭᠰᠡᠨ᠂ ᠡᠨᠡ ᠤᠳᠠᠭᠠᠨ ᠤ ᠵᠠᠰᠠᠯᠲᠠ ᠶᠢ ᠲᠤᠰᠢᠶᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ',
}
