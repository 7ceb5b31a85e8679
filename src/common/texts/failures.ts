/** What goes wrong on any screen. */
export const noNetwork = {
  cn: '请求失败, 请检查网络连接',
  mn: 'ᠬᠦᠰᠡᠯᠲᠡ ᠢᠯᠡᠭᠡᠵᠦ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ᠂ ᠰᠦᠯᠵᠢᠶ᠎ᠡ ᠪᠡᠨ ᠪᠠᠢᠴᠠᠭᠠᠭᠠᠷᠠᠢ',
}
export const serverError = {
  cn: '服务器错误, 请稍后再试',
  mn: 'ᠦᠢᠯᠡᠴᠢᠯᠡᠭᠦᠷ ᠦᠨ ᠠᠯᠳᠠᠭ᠎ᠠ ᠭᠠᠷᠪᠠ᠂ ᠲᠦᠷ ᠬᠦᠯᠢᠶᠡᠭᠡᠳ ᠳᠠᠬᠢᠨ ᠲᠤᠷᠰᠢᠭᠠᠷᠠᠢ',
}
export const pleaseSignIn = { cn: '请登录', mn: 'ᠨᠡᠪᠲᠡᠷᠡᠭᠡᠷᠡᠢ' }
export const loginEnded = {
  cn: '登录已失效，请重新登录',
  mn: 'ᠨᠡᠪᠲᠡᠷᠡᠯᠲᠡ ᠬᠦᠴᠦᠨ ᠦᠭᠡᠢ ᠪᠣᠯᠤᠭᠰᠠᠨ᠂ ᠳᠠᠬᠢᠨ ᠨᠡᠪᠲᠡᠷᠡᠭᠡᠷᠡᠢ',
}
/** After a success that the app could not follow up. */
export const notGoneOn = { cn: '已完成，但页面无法继续', mn: 'ᠨᠢᠭᠡᠨᠲᠡ ᠳᠠᠭᠤᠰᠪᠠ᠂ ᠭᠡᠪᠡᠴᠦ ᠨᠢᠭᠤᠷ ᠦᠷᠭᠦᠯᠵᠢᠯᠡᠵᠦ ᠴᠢᠳᠠᠬᠤ ᠦᠭᠡᠢ' }
/** After a lost answer, when nobody can tell what the server did. */
export const mayHaveArrived = {
  cn: '无法确认是否已提交，请稍后再试',
  mn: 'ᠲᠤᠰᠢᠶᠠᠭᠰᠠᠨ ᠡᠰᠡᠬᠦ ᠶᠢ ᠮᠡᠳᠡᠵᠦ ᠴᠢᠳᠠᠬᠤ ᠦᠭᠡᠢ᠂ ᠲᠦᠷ ᠬᠦᠯᠢᠶᠡᠭᠡᠳ ᠳᠠᠬᠢᠨ ᠲᠤᠷᠰᠢᠭᠠᠷᠠᠢ',
}
/** Before a decision about what a colleague has changed: nothing was sent. */
export const changedMeanwhile = {
  cn: '内容已变更，请确认后再提交',
  mn: 'ᠠᠭᠤᠯᠭ᠎ᠠ ᠨᠢ ᠬᠤᠪᠢᠷᠠᠭᠰᠠᠨ᠂ ᠪᠠᠲᠤᠯᠠᠭᠠᠳ ᠳᠠᠬᠢᠨ ᠲᠤᠰᠢᠶᠠᠭᠠᠷᠠᠢ',
}
/** After "all" was tapped, of so many */
export const someChosen = { cn: '部分内容加载失败，已选择%1/%2', mn: 'ᠠᠴᠢᠶᠠᠯᠠᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ᠂ %1 / %2 ᠰᠣᠩᠭᠣᠭᠰᠠᠨ' }
