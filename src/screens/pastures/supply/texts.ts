/*
 * Wording for the page on which a pasture sets its supply point, from choosing the region and
 * address to saving, and for a failed location.
 */
import { herdsman } from '@/common/texts/herdsman'
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

export const texts = {
  title: pasture.mySupplyAddress,
  region: { cn: '所在地区', mn: herdsman.settings.location.mn },
  setPoint: { cn: '设置供货点', mn: pasture.setSupplyAddress.mn },
  detail: { cn: '详细地址', mn: herdsman.settings.detailAddress.mn },
  save: { cn: '保存', mn: words.save.mn },
  saved: { cn: '修改成功!', mn: pasture.tips.editOk.mn },
  notLocated: { cn: '定位失败', mn: pasture.locationFail.mn },
}
