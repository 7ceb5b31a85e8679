export const leaveUnsaved = {
  cn: '内容尚未提交，确定离开吗？',
  mn: 'ᠠᠭᠤᠯᠭ᠎ᠠ ᠪᠠᠨ ᠲᠤᠰᠢᠶᠠᠭ᠎ᠠ ᠦᠭᠡᠢ ᠪᠠᠢᠨ᠎ᠠ᠂ ᠯᠠᠪᠲᠠᠢ ᠭᠠᠷᠬᠤ ᠤᠤ？',
}

/** Asked before a second try, where nothing tells whether the first one arrived. */
export const mayHaveArrived = {
  cn: '上次提交没有收到答复，内容可能已经送达。仍要再次提交吗？',
  mn: 'ᠤᠷᠢᠳᠠ ᠲᠤᠰᠢᠶᠠᠭᠰᠠᠨ ᠳᠤ ᠬᠠᠷᠢᠭᠤ ᠢᠷᠡᠭᠰᠡᠨ ᠦᠭᠡᠢ᠂ ᠠᠭᠤᠯᠭ᠎ᠠ ᠨᠢ ᠬᠦᠷᠦᠭᠰᠡᠨ ᠪᠠᠢᠵᠤ ᠪᠣᠯᠤᠨ᠎ᠠ᠃ ᠳᠠᠬᠢᠨ ᠲᠤᠰᠢᠶᠠᠬᠤ ᠤᠤ？',
}
