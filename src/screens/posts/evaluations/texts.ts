/*
 * Gives the wording of evaluations for those who read them, the publisher who receives them and
 * the buyer who writes them. `%1` marks the place of a value, so `counted` with 3 reads 共3条 in
 * Chinese. `entryReview` picks `buyer` or `seller` by comparing a reply's author with the
 * evaluation's, and `reviewOf` puts `points` right behind the score, so 5 becomes 5分. The limits 9
 * and 8 in the picture labels are plain text and must be kept in step with the forms.
 */
import { herdsman } from '@/common/texts/herdsman'
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

/**
 * Some Mongolian texts are assembled from these parts: `detail.strip` ends both `heading` and
 * `counted`, so changing it alters both.
 */
const { chinarelease, herdsmanMineMn, tips } = herdsman

/** Evaluations, by whom they are read. */
export const texts = {
  ofPost: { cn: '用户评价', mn: '' },
  heading: { cn: '', mn: `${words.commentsManage.mn} %1${herdsman.detail.strip.mn}` },
  total: { cn: '总评分:', mn: `${pasture.totalRating.mn}${pasture.colon.mn}` },
  points: { cn: '分', mn: '' },
  none: { cn: '暂无评价', mn: 'ᠣᠳᠣᠬᠠᠨ ᠳᠤ ᠦᠨᠡᠯᠡᠯᠲᠡ ᠦᠭᠡᠢ' },
  counted: { cn: '共%1条', mn: `%1${herdsman.detail.strip.mn}` },
  /** Leads to those in the other language */
  others: { cn: '蒙文评价', mn: words.cnEvaluate.mn },

  /** By whom an answer in the thread is */
  buyer: { cn: '追问', mn: words.followUpComments.mn },
  seller: { cn: '回复', mn: words.businessReply.mn },

  received: chinarelease.commentManagement,
  othersReceived: { cn: '蒙文评价', mn: words.cnEvaluateManager.mn },
  rated: { cn: '评分：%1分', mn: `${pasture.score.mn}\u00a0\u00a0%1` },
  byBuyer: words.userComments,
  by: { cn: '用户评价(%1)', mn: `${words.userComments.mn} (%1)` },

  own: herdsmanMineMn.myevaluate,
  othersOwn: { cn: '蒙文评价', mn: words.cnMyEvaluate.mn },
  toShow: { cn: '评价晒单', mn: '' },
  ownScore: { cn: '我的评分', mn: 'ᠮᠢᠨᠦ ᠥᠭᠭᠦᠭᠰᠡᠨ ᠣᠨᠣᠭ᠎ᠠ' },

  answer: words.reply,
  askOn: { cn: '追问', mn: words.reply.mn },
  answered: { cn: '评价成功!', mn: words.submitSuccess.mn },
  notAnswered: { cn: '评价失败,', mn: 'ᠦᠨᠡᠯᠡᠵᠦ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ' },

  evaluate: { cn: '评价', mn: words.evaluatePost.mn },
  score: words.chooseScore1,
  scoreMissing: words.chooseScore,
  text: words.evaluate,
  textHolder: { cn: '请输入您的评价...', mn: words.plsEnterYourComments.mn },
  textMissing: { cn: '请输入评价', mn: words.plsEnterYourComments.mn },
  moreMissing: { cn: '请输入您的评价', mn: words.plsEnterYourComments.mn },
  pictures: { cn: '图片(选填) %1/9', mn: words.image.mn },
  shownPictures: { cn: '晒图(选填) %1/8', mn: words.image.mn },
  submit: words.submit,
  confirmSubmit: words.confirmSubmit,
  submitted: words.submitSuccess,
  added: { cn: '提交成功!', mn: words.submitSuccess.mn },
  notSubmitted: { cn: '提交失败! ', mn: `${tips.submitFail.mn} ` },
}
