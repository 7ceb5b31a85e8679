/*
 * Chinese and Mongolian wording for the shortcuts and for scanning. The Mongolian comes from the
 * shared texts, so a change there shows here too.
 */
import { herdsman } from '@/common/texts/herdsman'
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

export const texts = {
  title: { cn: '快捷功能', mn: pasture.shortcuts.mn },
  scan: { cn: '扫一扫', mn: words.scanQRCode.mn },
  pasture: { cn: '我的牧场', mn: herdsman.herdsmanMineMn.mypasture.mn },
  askedToJoin: { cn: '已发送加入牧场申请!', mn: pasture.tips.applyOk.mn },
  unreadable: { cn: '二维码解析失败!', mn: pasture.tips.qrIllegal.mn },
}
