import { thumbnailOf } from '@/common/client/files'
import { sameId } from '@/common/client/sameId'
import type { Lang } from '@/common/language'
import { cut } from '@/common/texts/cut'
import { dateOf, format, type Time } from '@/common/util'
import type { Review } from '@/components/card/review'
import type { Evaluation, EvaluationEntry } from '@/model/posts/evaluations'
import { texts } from './texts'

const second = (time: Time) => format(dateOf(time), 'yyyy-MM-dd hh:mm:ss')

/** What was written at one time, with its pictures and the talk about it. Who wrote it is known where it is shown. */
export function entryReview({ score, userId }: Evaluation, entry: EvaluationEntry, lang: Lang): Review {
  const { context, createdTime, releaseEvaluateImageEntityList: files, releaseEvaluateReplyEntityList: replies } = entry
  return {
    hearts: score,
    text: context ?? '',
    files,
    when: second(createdTime),
    thread: (replies ?? []).map((reply) => ({
      name: texts[sameId(reply.createUid, userId) ? 'buyer' : 'seller'][lang],
      text: reply.context ?? '',
      when: second(reply.createdTime),
    })),
  }
}

/** A whole evaluation as its readers see it: its first entry stands for it. */
export function reviewOf(evaluation: Evaluation, lang: Lang): Review {
  const { score, nickname, headimage, createdTime, releaseEvaluateEntityList } = evaluation
  const [first] = releaseEvaluateEntityList ?? []
  return {
    ...(first ? entryReview(evaluation, first, lang) : { hearts: score, text: '', thread: [] }),
    face: thumbnailOf(headimage) || '/static/myRole/touxiang.png',
    name: cut(nickname ?? ''),
    points: `${score}${texts.points[lang]}`,
    when: second(createdTime),
  }
}
