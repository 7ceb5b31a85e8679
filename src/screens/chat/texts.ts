/*
 * Holds the wording of the chat in Chinese and Mongolian, and the labels that stand for messages
 * without text. Much of the Mongolian is read from the shared dictionaries when the module loads,
 * so a change there shows here as well, and a shared entry that is removed breaks the loading.
 */
import type { Bilingual } from '@/common/texts/dictionary'
import { general } from '@/common/texts/general'
import { herdsmanHelp } from '@/common/texts/herdsmanHelp'
import { words } from '@/common/texts/words'

/**
 * An entry that names a shared one whole, as close does, takes both languages from it. One that
 * writes its own cn takes only the Mongolian, so the Chinese here may differ from that of the
 * dictionary.
 */
export const texts = {
  title: { cn: '消息', mn: herdsmanHelp.message.mn },
  ofManager: { cn: '信息', mn: herdsmanHelp.message.mn },
  ofPasture: { cn: '信息', mn: 'ᠮᠡᠳᠡᠭᠡ' },
  system: { cn: '系统通知', mn: words.systemNotification.mn },
  administrator: { cn: '管理员通知', mn: herdsmanHelp.noticeMessage.mn },
  askDelete: { cn: '是否删除', mn: words.askDelete.mn },
  confirm: { cn: '确定', mn: general.confirm.mn },
  /** Of a message of the system's own */
  systemLine: { cn: '系统消息', mn: 'ᠰᠢᠰᠲ᠋ᠧᠮ ᠦᠨ ᠴᠢᠮᠡᠭᠡ' },

  send: { cn: '发送', mn: 'ᠢᠯᠡᠭᠡᠬᠦ' },
  close: words.close,
  delete: { cn: '删除消息', mn: 'ᠴᠢᠮᠡᠭᠡ ᠶᠢ ᠬᠠᠰᠤᠬᠤ' },
  again: { cn: '重新发送', mn: 'ᠳᠠᠬᠢᠨ ᠢᠯᠡᠭᠡᠬᠦ' },
  allAgain: { cn: '全部重发', mn: 'ᠪᠦᠭᠦᠳᠡ ᠶᠢ ᠳᠠᠬᠢᠨ ᠢᠯᠡᠭᠡᠬᠦ' },
  deleteAll: { cn: '全部删除', mn: 'ᠪᠦᠭᠦᠳᠡ ᠶᠢ ᠬᠠᠰᠤᠬᠤ' },
  noConnection: { cn: '正在等待网络', mn: 'ᠰᠦᠯᠵᠢᠶ᠎ᠡ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠵᠦ ᠪᠠᠢᠨ᠎ᠠ' },
  notSent: { cn: '发送失败', mn: 'ᠢᠯᠡᠭᠡᠵᠦ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ' },
  earlier: general.loadMore,
  newMessage: { cn: '新消息', mn: 'ᠰᠢᠨ᠎ᠡ ᠴᠢᠮᠡᠭᠡ' },

  hold: { cn: '按住 说话', mn: 'ᠳᠠᠷᠤᠵᠤ ᠪᠠᠢᠭᠠᠳ ᠶᠠᠷᠢᠬᠤ' },
  letGo: { cn: '松开 结束', mn: 'ᠬᠤᠷᠤᠭᠤ ᠪᠠᠨ ᠠᠪᠤᠪᠠᠯ ᠳᠠᠭᠤᠰᠤᠨ᠎ᠠ' },
  slideToCancel: { cn: '手指上滑 取消发送', mn: 'ᠬᠤᠷᠤᠭᠤ ᠪᠠᠨ ᠳᠡᠭᠡᠭᠰᠢ ᠲᠠᠲᠠᠪᠠᠯ ᠢᠯᠡᠭᠡᠬᠦ ᠦᠭᠡᠢ' },
  letGoToCancel: { cn: '松开手指 取消发送', mn: 'ᠬᠤᠷᠤᠭᠤ ᠪᠠᠨ ᠠᠪᠤᠪᠠᠯ ᠢᠯᠡᠭᠡᠬᠦ ᠦᠭᠡᠢ' },

  sendProduct: { cn: '发送商品', mn: words.sendProduct1.mn },
  sendLivestock: { cn: '发送牲畜', mn: words.sendLivestock.mn },
  sendProductInformation: words.sendProductInformation,
  sendSellLivestock: words.sendSellLivestock,
  sendPurchase: words.postPurchaseInformation,
  sendOrder: { cn: '发送订单', mn: 'ᠵᠠᠬᠢᠶᠠᠯᠭ᠎ᠠ ᠢᠯᠡᠭᠡᠬᠦ' },
  sendEvaluationRequest: words.sendEvaluationRequest,
  requestSent: words.evaluationRequestSent,
  orderRequestSent: { cn: '已发送评价请求', mn: words.waitingForEvaluation.mn },
  evaluate: words.iWantToEvaluate,
  evaluateOrder: { cn: '评价', mn: words.evaluatePost.mn },
  report: { cn: '举报', mn: words.report.mn },
}

/**
 * Only the Mongolian of the second argument is used; its Chinese is ignored in favour of the
 * first. kind('图片', words.image) gives [图片] in Chinese, and in Mongolian the word with a space
 * inside each bracket. A type without a row in kinds, such as TEXT or RELEASE, finds undefined
 * there, which the reader has to handle.
 */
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
