/**
 * Holds two labels, each in Chinese (`cn`) and in Mongolian script (`mn`).
 */
export const texts = {
  unreadable: { cn: '图片无法打开', mn: 'ᠵᠢᠷᠤᠭ ᠢ ᠨᠡᠭᠡᠭᠡᠵᠦ ᠴᠢᠳᠠᠬᠤ ᠦᠭᠡᠢ' },
  turn: { cn: '旋转', mn: 'ᠡᠷᠭᠢᠭᠦᠯᠬᠦ' },
}
