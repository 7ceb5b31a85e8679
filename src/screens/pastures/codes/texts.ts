/*
 * Wording for the two QR code screens, the pasture's and the user's own, and for saving a code to
 * the album.
 */
import { herdsman } from '@/common/texts/herdsman'
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

const { editrelease: date } = herdsman

/**
 * In day, %1, %2 and %3 stand for year, month and day: with 2024, 5 and 1 the Chinese reads
 * 2024年5月1日. Both languages must keep the same three marks.
 */
export const texts = {
  pasture: pasture.pastureQrcode,
  noPasture: { cn: '获取牧场信息失败,请重试!', mn: pasture['failedToGetPastureInformation,PleaseTryAgain!'].mn },
  builder: { cn: '创建人: ', mn: `${pasture.builder.mn}${pasture.colon.mn} ` },
  day: { cn: '%1年%2月%3日', mn: `%1${date.yearLabel.mn} %2${date.monthLabel.mn} %3${date.dayLabel.mn}` },
  scanPasture: { cn: '扫一扫上面的二维码图案,加入牧场', mn: 'ᠳᠡᠭᠡᠷᠡᠬᠢ ᠺᠣᠳ᠋ ᠢ ᠰᠢᠷᠪᠢᠵᠦ ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠳᠤ ᠣᠷᠣᠭᠠᠷᠠᠢ' },

  own: { cn: '我的二维码', mn: pasture.userQrcode.mn },
  noUser: { cn: '获取用户信息失败! ', mn: `${pasture['failedToGetUserInformation!'].mn} ` },
  scanUser: words.userQRCodeOfLanxiAnimalHusbandryPervicePlatform,
  save: { cn: '保存相册', mn: words.savePhoto.mn },
  saved: { cn: '二维码保存成功', mn: herdsman.tips.saveOk.mn },
  notSaved: herdsman.tips.saveFail,
}
