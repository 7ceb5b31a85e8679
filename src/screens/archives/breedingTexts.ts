import { words } from '@/common/texts/words'

/** An animal's breeding archive, and the form that adds to it. */
export const texts = {
  title: { cn: '牲畜养殖档案', mn: 'ᠮᠠᠯ ᠤᠨ ᠲᠡᠵᠢᠭᠡᠯᠲᠡ ᠶᠢᠨ ᠡᠪᠬᠡᠮᠡᠯ' },
  diary: { cn: '成长日记', mn: 'ᠥᠰᠥᠯᠲᠡ ᠶᠢᠨ ᠡᠳᠦᠷ ᠦᠨ ᠲᠡᠮᠳᠡᠭᠯᠡᠯ' },
  archive: { cn: '养殖档案', mn: 'ᠲᠡᠵᠢᠭᠡᠯᠲᠡ ᠶᠢᠨ ᠡᠪᠬᠡᠮᠡᠯ' },
  weights: { cn: '体重走势', mn: 'ᠬᠦᠨᠳᠦ ᠶᠢᠨ ᠬᠤᠪᠢᠷᠠᠯᠲᠠ' },

  update: { cn: '更新养殖档案', mn: 'ᠲᠡᠵᠢᠭᠡᠯᠲᠡ ᠶᠢᠨ ᠡᠪᠬᠡᠮᠡᠯ' },
  type: { cn: '档案类型', mn: 'ᠡᠪᠬᠡᠮᠡᠯ ᠦᠨ ᠲᠥᠷᠥᠯ' },
  typeHolder: { cn: '请选择档案类型', mn: 'ᠡᠪᠬᠡᠮᠡᠯ ᠦᠨ ᠲᠥᠷᠥᠯ ᠰᠣᠩᠭᠣᠭᠠᠷᠠᠢ' },
  pictures: { cn: '图片', mn: 'ᠵᠢᠷᠤᠭ' },
  about: { cn: '说明', mn: 'ᠲᠠᠢᠯᠪᠤᠷᠢ' },
  aboutHolder: { cn: '请填写内容...', mn: words.plsEnterContent.mn },
  send: { cn: '更新', mn: 'ᠰᠢᠨᠡᠳᠬᠡᠬᠦ' },
  notYet: { cn: '养殖档案暂时还不能保存', mn: 'ᠲᠡᠵᠢᠭᠡᠯᠲᠡ ᠶᠢᠨ ᠡᠪᠬᠡᠮᠡᠯ ᠢ ᠣᠳᠣᠬᠠᠨ ᠳᠤ ᠬᠠᠳᠠᠭᠠᠯᠠᠵᠤ ᠴᠢᠳᠠᠬᠤ ᠦᠭᠡᠢ' },
}
