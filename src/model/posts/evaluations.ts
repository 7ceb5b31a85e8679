import { changes } from '@/common/client/changes'
import { $api, type Page } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { sameText } from '@/common/client/sameText'
import { languageNumber, type Lang } from '@/common/language'
import { reviewFilters } from '../reviewFilters'
import type { PostPart } from './marketDetail'
import { releaseType } from './marketPosts'

interface Reply {
  createUid: number
  context: string
  createdTime: number
}

/** What the evaluator wrote at one time. */
export interface EvaluationEntry {
  id: number
  context: string
  createdTime: number
  releaseEvaluateImageEntityList?: { fileId: number }[]
  releaseEvaluateReplyEntityList?: Reply[]
}

/** What a buyer thinks of one language of a post. Without an entry he gave hearts alone. */
export interface Evaluation {
  id: number
  releaseInfoId: number
  /** 1 to 5 */
  score: number
  userId: number
  nickname?: string
  headimage?: number
  createdTime: number
  releaseEvaluateEntityList?: EvaluationEntry[]
  /** The post, where its evaluator reads it */
  releaseEntity?: Pick<PostPart, 'id' | 'props' | 'images'>
}

export interface EvaluationSummary {
  count: number
  havePicturesCount: number
  goodCount: number
  middleCount: number
  badCount: number
  /** 0 when there is none */
  scoreAvg: number
}

export const readSummary = (partId: number) => $api.GET<EvaluationSummary>('release/releasescore/count/info', { releaseInfoId: partId })

/** How many evaluations a reader gets at once. */
export const readersPage = 100

export const readEvaluations = (partId: number, filter: number, page: number) =>
  $api.GET<Page<Evaluation>>('release/releasescore/list/info', {
    releaseInfoId: partId,
    ...reviewFilters[filter],
    page,
    limit: readersPage,
  })

/** How many the publisher gets at once. */
export const publishersPage = 10

export const readReceived = (partId: number, page: number) =>
  $api.GET<Page<Evaluation>>('release/releasescore/list/info', { page, limit: publishersPage, releaseInfoId: partId })

/** How many of his own a user gets at once. */
export const ownPage: Record<Lang, number> = { cn: 20, mn: 10 }

export const readOwnEvaluations = (lang: Lang, page: number) =>
  $api.GET<Page<Evaluation>>('release/releasescore/list/user', {
    page,
    language: languageNumber(lang),
    ...(lang === 'cn' ? { pageSize: ownPage.cn } : { limit: ownPage.mn, releaseType }),
  })

/** One evaluation with all that was written, the talk of its first entry from the oldest on. */
export async function readEvaluation(id: number) {
  const answer = await $api.GET<Evaluation>(`release/releasescore/${id}`)
  const [first] = answer.result?.releaseEvaluateEntityList ?? []
  first?.releaseEvaluateReplyEntityList?.sort((a, b) => a.createdTime - b.createdTime)
  return answer
}

/** The user's own evaluation of a post; nothing while he has given none. */
export async function readOwnEvaluation(partId: number) {
  const answer = await $api.GET<Evaluation | undefined>('release/releasescore/release', { release_info_id: partId })
  return answer.result?.id ? answer : { ...answer, result: undefined }
}

export interface Opinion {
  score: number
  text: string
  /** File ids */
  pictures: number[]
}

/** Whether an evaluation gives this opinion. */
export const says = ({ score, releaseEvaluateEntityList: entries }: Evaluation, opinion: Opinion) =>
  Number(score) === opinion.score &&
  (entries ?? []).some(
    ({ context, releaseEvaluateImageEntityList: files }) =>
      sameText(context, opinion.text) &&
      (files ?? []).length === opinion.pictures.length &&
      (files ?? []).every(({ fileId }) => opinion.pictures.some((id) => sameId(id, fileId))),
  )

const asFiles = (ids: number[]) => ids.map((fileId) => ({ fileId }))

export const evaluatePost = (partId: number, { score, text, pictures }: Opinion) => {
  const entry = { context: text, releaseEvaluateImageEntityList: asFiles(pictures) }
  const form = { releaseInfoId: partId, score, isAnonymous: 0, releaseEvaluateEntityList: [entry] }
  return changes('evaluations', $api.POST<Evaluation | undefined>('release/releasescore/save/evaluate', form, 'JSON'))
}

/** Adds a text with pictures to an evaluation that is there. */
export const addToEvaluation = (scoreId: number, text: string, pictures: number[]) => {
  const form = { context: text, scoreId, evaluateId: -1, ids: JSON.stringify(pictures) }
  return changes('evaluations', $api.POST('release/releaseevaluate/save', form))
}

/** Answers an evaluation, or asks on under one's own. */
export const replyTo = (entryId: number, text: string) =>
  $api.POST('release/releaseevaluatereply/', { evaluateId: entryId, context: text, isAnonymous: 1 }, 'JSON')

/** What the next page shows of an evaluation before it has read it. */
export const atAGlance = ({ id, score, releaseInfoId, releaseEntity }: Evaluation) => ({
  id,
  score,
  releaseInfoId,
  releaseEntity: releaseEntity && {
    id: releaseEntity.id,
    props: (releaseEntity.props ?? []).filter(({ isTitle, titleSort }) => Number(isTitle) === 1 && titleSort !== 2),
  },
})
