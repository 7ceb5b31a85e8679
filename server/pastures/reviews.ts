/*
 * Stores the reviews that buying points give to pastures, with the replies under them, and keeps
 * each reviewed pasture's average and count in step. New reviews, seeded or triggered, have to go
 * through add, because that is where the totals are recalculated. The routes list, read and answer
 * reviews for the pasture's side, while the triggers act for the buying point. Replies are pushed
 * onto the stored review and leave the score alone.
 */
import { missing, pageOf, refuse } from '../answer'
import type { Area } from '../area'
import { day } from '../common/time'
import type { Files } from '../files/files'
import type { Pastures } from './pastures'
import { pastureAtWork, pastureOf } from './rights'

/**
 * Which id is set tells who speaks: ranchId for the pasture, songgeId for the buying point.
 */
interface Reply {
  ranchId?: number
  songgeId?: number
  comment: string
  createTime: number
}

/** What a buying point thinks of a pasture after an order, and the talk that follows. */
export interface PastureReview {
  id: number
  ranchId: number
  livestockOrderId: number
  songgeId: number
  /** 1 to 5 */
  score: number
  comment: string
  createTime: number
  orderCommentPictureEntityList: { fileId: number }[]
  orderCommentReplyEntityList: Reply[]
}

export class PastureReviews {
  readonly list: PastureReview[] = []

  constructor(
    private readonly nextId: () => number,
    private readonly pastures: Pastures,
  ) {}

  /** Adds a review, which changes the pasture's average. */
  add(given: Omit<PastureReview, 'id' | 'createTime' | 'orderCommentReplyEntityList'> & Partial<PastureReview>): PastureReview {
    // given is spread last, so the seed data can replace the default time and the empty replies
    // with its own.
    const review = { id: this.nextId(), createTime: Date.now(), orderCommentReplyEntityList: [], ...given }
    // Goes to the front, so the list runs from newest to oldest as long as reviews are added in
    // order of time.
    this.list.unshift(review)
    // The new review is already in the list, so there is at least one and the division below is
    // never by zero.
    const all = this.list.filter(({ ranchId }) => ranchId === review.ranchId)
    const totalScore = all.reduce((sum, { score }) => sum + score, 0) / all.length
    const pasture = this.pastures.get(review.ranchId)
    // Rounds to two decimals: the six seeded scores add up to 23, and 23 / 6 is stored as 3.83. A
    // deleted pasture is not found by get, so its review is kept but its totals stay as they were.
    if (pasture) Object.assign(pasture, { totalScore: Math.round(totalScore * 100) / 100, totalComment: all.length })
    return review
  }
}

/**
 * Must stand oldest first, because the dates are counted from the position and add puts each one
 * in front of the last.
 */
const rows: [songgeId: number, score: number, comment: string, photos: string[], reply?: string][] = [
  [21, 2, '约定的时间晚了一天才出栏，车在门口等了很久。', [], '路上下大雪，实在对不起，下次一定提前。'],
  [20, 3, '羊的膘情一般，称重还算顺利。', []],
  [19, 4, '三十只羯羊都符合要求，耳标齐全。', ['flock-1']],
  [19, 5, 'ᠬᠣᠨᠢ ᠲᠠᠷᠭᠤᠨ᠂ ᠡᠵᠡᠨ ᠨᠢ ᠨᠠᠢᠷᠰᠠᠭ᠂ ᠳᠠᠷᠠᠭ᠎ᠠ ᠵᠢᠯ ᠳᠠᠬᠢᠨ ᠢᠷᠡᠨ᠎ᠡ', ['flock-2', 'sheep-1'], 'ᠪᠠᠶᠠᠷᠯᠠᠯ᠎ᠠ'],
  [20, 5, '牛犊健康，档案记得很清楚，棚圈干净，装车也很快。明年还会再来收购。', ['cattle-1', 'pen-1', 'truck-1']],
  [19, 4, '价格公道。', []],
]

export function makeReviews(nextId: () => number, pastures: Pastures, files: Files): PastureReviews {
  const reviews = new PastureReviews(nextId, pastures)
  rows.forEach(([songgeId, score, comment, photos, reply], at) => {
    // Spaces the reviews 17 days apart: of six rows the first is 102 days old and the last 17.
    const createTime = Date.now() - (rows.length - at) * 17 * day
    reviews.add({
      ranchId: 1,
      livestockOrderId: 0,
      songgeId,
      score,
      comment,
      createTime,
      orderCommentPictureEntityList: photos.map((name) => ({ fileId: files.picture(`photos/${name}.webp`) })),
      orderCommentReplyEntityList: reply ? [{ ranchId: 1, comment: reply, createTime: createTime + 7200000 }] : [],
    })
  })
  return reviews
}

/** 1 bad, 2 middling, 3 good */
const kindOf = (score: number) => (score > 3 ? 3 : score === 3 ? 2 : 1)

export const reviews: Area = {
  // list is taken once, at set-up. This works because add changes the same array and never
  // replaces it.
  main(routes, { pastureReviews: { list } }) {
    const reviewOf = (id?: number) => list.find((review) => review.id === id) ?? missing('评价不存在')

    routes.get('purchase/ordercomment/ranch/', (call) => {
      const pasture = pastureOf(call, call.needNumber('ranchId'))
      // 0 stands for no choice of kind, and pictures are asked for only by exactly 1. With
      // scoreType 3 and havePicture 1, the seeded reviews of pasture 1 come down to the three with
      // scores 4, 5 and 5.
      const [kind, withPictures] = [call.number('scoreType') ?? 0, call.number('havePicture') === 1]
      const found = list.filter(
        ({ ranchId, score, orderCommentPictureEntityList: pictures }) =>
          ranchId === pasture.id && (!kind || kindOf(score) === kind) && (!withPictures || pictures.length > 0),
      )
      return pageOf(found, call)
    })
    routes.get('purchase/ordercomment/:id', (call) => reviewOf(call.number('id')))
    routes.post('purchase/ordercommentreply/ranch', (call) => {
      const review = reviewOf(call.number('commentId'))
      // The pasture is taken from the review and not from the request, so people can reply only
      // for a pasture they work in.
      const { id: ranchId } = pastureAtWork(call, review.ranchId)
      if (!call.text('comment').trim()) throw call.refusal('请输入回复', 'ᠬᠠᠷᠢᠭᠤ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ')
      review.orderCommentReplyEntityList.push({ ranchId, comment: call.text('comment'), createTime: Date.now() })
    })
  },
  triggers: [
    {
      name: 'reviewPasture',
      does: 'has a buying point review a pasture',
      fields: {
        ranchId: 'the pasture',
        score: '1 to 5; 5 unless told',
        comment: 'what it says',
        songgeId: 'the buying point; 19 unless told',
      },
      // The defaults apply only to fields left out. Without a ranchId, Number gives NaN, which
      // equals no id, so the trigger is refused.
      run: ({ ranchId, score = 5, comment = '合作愉快', songgeId = 19 }, { pastureReviews, pastures }) => {
        const pasture = pastures.get(Number(ranchId)) ?? refuse('no such pasture')
        const written = { score: Number(score), comment: String(comment), songgeId: Number(songgeId) }
        return pastureReviews.add({ ranchId: pasture.id, livestockOrderId: 0, orderCommentPictureEntityList: [], ...written })
      },
    },
    {
      name: 'answerPasture',
      does: 'has the buying point go on with the talk under its review',
      fields: { id: 'the review', comment: 'what it says' },
      run: ({ id, comment = '收到，谢谢' }, { pastureReviews }) => {
        const review = pastureReviews.list.find((one) => one.id === Number(id)) ?? refuse('no such review')
        // Takes the buying point from the review, so the reply belongs to the one that wrote it.
        review.orderCommentReplyEntityList.push({ songgeId: review.songgeId, comment: String(comment), createTime: Date.now() })
      },
    },
  ],
}
