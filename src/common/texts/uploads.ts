/** What becomes of files on their way to the server. */
export const fileTooLarge = {
  cn: '文件大小超出允许范围',
  mn: 'ᠹᠠᠢᠯ ᠤᠨ ᠬᠡᠮᠵᠢᠶ᠎ᠡ ᠵᠥᠪᠰᠢᠶᠡᠷᠡᠭᠰᠡᠨ ᠬᠢᠵᠠᠭᠠᠷ ᠠᠴᠠ ᠬᠡᠲᠦᠷᠡᠪᠡ',
}
export const notUploaded = { cn: '%1个文件上传失败', mn: '%1 ᠹᠠᠢᠯ ᠳᠠᠮᠵᠢᠭᠤᠯᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ' }
export const partlyUploaded = {
  cn: '%1个文件上传成功，%2个上传失败',
  mn: '%1 ᠹᠠᠢᠯ ᠠᠮᠵᠢᠯᠲᠠ ᠲᠠᠢ ᠳᠠᠮᠵᠢᠭᠤᠯᠪᠠ᠂ %2 ᠹᠠᠢᠯ ᠳᠠᠮᠵᠢᠭᠤᠯᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ',
}
/** Followed by the reason */
export const uploadRefused = { cn: '上传失败! %1', mn: 'ᠳᠠᠮᠵᠢᠭᠤᠯᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ %1' }
export const clipNotUploaded = { cn: '语音上传失败! %1', mn: 'ᠳᠠᠭᠤᠨ ᠴᠢᠮᠡᠭᠡ ᠳᠠᠮᠵᠢᠭᠤᠯᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ！ %1' }
export const alreadyUploaded = { cn: '上传失败!该文件已上传', mn: 'ᠳᠠᠮᠵᠢᠭᠤᠯᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ！ ᠡᠨᠡ ᠹᠠᠢᠯ ᠢ ᠨᠢᠭᠡᠨᠲᠡ ᠳᠠᠮᠵᠢᠭᠤᠯᠤᠭᠰᠠᠨ' }
export const photoAdded = { cn: '上传成功!', mn: 'ᠠᠮᠵᠢᠯᠲᠠ ᠲᠠᠢ ᠳᠠᠮᠵᠢᠭᠤᠯᠪᠠ' }
/** Followed by the reason */
export const photoNotAdded = { cn: '上传失败,', mn: 'ᠳᠠᠮᠵᠢᠭᠤᠯᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ！ ' }
