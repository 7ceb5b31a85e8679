import type { Bilingual } from '@/common/texts/dictionary'
import { herdsmanHelp } from '@/common/texts/herdsmanHelp'
import { words } from '@/common/texts/words'

export const texts = {
  title: { cn: '消息', mn: herdsmanHelp.message.mn },
  system: { cn: '系统通知', mn: words.systemNotification.mn },
  administrator: { cn: '管理员通知', mn: herdsmanHelp.noticeMessage.mn },
}

const kind = (cn: string, { mn }: Bilingual): Bilingual => ({ cn: `[${cn}]`, mn: `[ ${mn} ]` })

/** What stands for a message that is no text. */
export const kinds: Record<string, Bilingual | undefined> = {
  AUDIO: kind('语音', words.audio),
  PICTURE: kind('图片', words.image),
  PRODUCT: kind('商品', words.product),
  PURCHASE: kind('采购信息', words.purchaseInformation),
  LIVESTOCK: kind('牲畜', words.livestock),
  ORDER: kind('订单', words.order),
  SCORE: kind('评价', words.score),
  SYSTEM: kind('系统消息', words.system),
}
