/*
 * Wording for choosing the regions where a post may be browsed.
 */
import { words } from '@/common/texts/words'

export const texts = {
  title: { cn: '请选择浏览地区', mn: words.browseRegion.mn },
  addRegion: words.addRegion,
  remove: words.delete,
  listed: { cn: '您已经添加过该地区了', mn: '' },
  chooseRegions: words.plsChooseTheLocation,
  saved: { cn: '修改成功!', mn: words.publishSuccess.mn },
}
