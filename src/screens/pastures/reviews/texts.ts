/*
 * Wording for the reviews of a pasture and the replies to them. reviewCard takes from here the
 * names that stand on a card and its thread.
 */
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

const { tips } = pasture

/**
 * In counted and total, %1 is the place of the number: 评论:%1 with 12 reads 评论:12. buyer ends in a
 * space because the name of the buying point follows directly.
 */
export const texts = {
  title: pasture.userReviews,
  detail: { cn: '评价详情', mn: words.replyList.mn },
  counted: { cn: '评论:%1', mn: 'ᠦᠨᠡᠯᠡᠯᠲᠡ ᠶᠢᠨ ᠲᠣᠭ᠎ᠠ᠄ %1' },
  total: { cn: '总评价:%1分', mn: `${pasture.totalRating.mn}${pasture.colon.mn} %1` },
  nothing: { cn: '这里空空如也~', mn: 'ᠣᠳᠣᠬᠠᠨ ᠳᠤ ᠦᠨᠡᠯᠡᠯᠲᠡ ᠦᠭᠡᠢ' },
  buyer: { cn: '松格: ', mn: `${pasture.seller.mn}${pasture.colon.mn} ` },
  fromPasture: { cn: '牧场', mn: `${pasture.pasture.mn} ${pasture.reply.mn}` },
  fromBuyer: { cn: '松格', mn: `${pasture.songges.mn} ${pasture.reply.mn}` },
  reply: pasture.reply,
  replyHolder: { cn: '回复', mn: pasture.defaultReply.mn },
  replyMissing: { cn: '请输入回复', mn: 'ᠬᠠᠷᠢᠭᠤ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ' },
  replied: { cn: '回复成功!', mn: tips.replyOk.mn },
  notReplied: { cn: '回复失败,', mn: `${tips.replyFail.mn} ` },
  notRead: { cn: '获取评价信息失败,', mn: `${tips.getDataFail.mn} ` },
}
