/*
 * Wording for the user's address form, which useAddress fills, locates and saves. regionMissing is
 * a plain Chinese string, unlike the pairs around it.
 */
import { herdsman } from '@/common/texts/herdsman'
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

const { common, herdsmanMineMn, settings, tips } = herdsman

export const texts = {
  title: herdsmanMineMn.newadd,
  region: settings.location,
  chooseRegion: { cn: '省、市、区旗县、苏木乡镇、嘎查村', mn: common.selectHolder.mn },
  detail: settings.detailAddress,
  enterDetail: { cn: '详细地址', mn: common.inputHolder.mn },
  notLocated: pasture.locationFail,
  save: words.save,
  regionMissing: '请选择地区',
  otherRegions: words.otherRegions,
  savedToPublish: { cn: '地址已保存，请继续发布', mn: 'ᠬᠠᠶᠢᠭ ᠢ ᠬᠠᠳᠠᠭᠠᠯᠠᠪᠠ᠂ ᠦᠷᠭᠦᠯᠵᠢᠯᠡᠨ ᠨᠡᠢᠲᠡᠯᠡᠭᠡᠷᠡᠢ' },
  saved: { cn: '提交成功!', mn: tips.saveOk.mn },
}

/**
 * In Chinese the reason stands alone, while Mongolian puts the words for a failed save before it.
 */
export const notSaved = (reason: string) => ({ cn: reason, mn: `${tips.saveFail.mn} ${reason}` })
