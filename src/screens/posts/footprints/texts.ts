/*
 * Wording for the footprints of a post: reading them, managing one's own and adding new ones.
 */
import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'

const { chinarelease, detail, tips, torelease } = herdsman

/**
 * `chineseHolder` and `mongolianHolder` are plain strings and not pairs: each belongs to the field
 * for one language, whichever language the page is in. They cannot be passed where a pair is
 * expected.
 */
export const texts = {
  title: detail.footprint,
  counted: { cn: '共%1条', mn: `%1${detail.strip.mn}` },
  none: { cn: '暂无足迹', mn: 'ᠣᠳᠣᠬᠠᠨ ᠳᠤ ᠮᠥᠷ ᠦᠭᠡᠢ' },
  others: { cn: '蒙文足迹', mn: words.cnFootprint.mn },

  own: chinarelease.footManagement,
  othersOwn: { cn: '蒙文足迹', mn: words.cnFootprintManager.mn },
  askDelete: { cn: '确定要删除这条足迹吗', mn: 'ᠡᠨᠡ ᠮᠥᠷ ᠢ ᠯᠠᠪᠲᠠᠢ ᠬᠠᠰᠤᠬᠤ ᠤᠤ？' },
  del: torelease.del,
  deleted: { cn: '删除成功!', mn: tips.deleteOk.mn },
  notDeleted: { cn: '删除失败,', mn: tips.deleteFail.mn },

  add: { cn: '添加足迹', mn: 'ᠮᠥᠷ ᠨᠡᠮᠡᠬᠦ' },
  chinese: words.cnContent,
  mongolian: words.mnContent,
  chineseHolder: '请填写详细内容',
  mongolianHolder: words.plsEnterContent.mn,
  pictures: words.image,
  submit: words.submit,
  saved: { cn: '保存成功!', mn: words.submitSuccess.mn },
  notSaved: { cn: '保存失败! ', mn: '' },
}
