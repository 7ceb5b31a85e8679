/*
 * Serves the ratings that users give to one language of a post, with the texts, pictures and
 * replies below them. Scores have no store of their own: they sit in the parts of posts, and most
 * lookups flatten the posts through `all` and pick from the result. Reading goes from there
 * through `record` or `withPost` to the answer, while writing checks the caller first and then
 * changes the found part, score or entry in place. Ratings of deleted posts drop out of whatever
 * goes through `all`.
 */
import { pageOf, refuse } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import type { World } from '../world'
import { average, type Entry, type Part, type Post, type Score } from './posts'
import { notFound } from './publishChecks'
import { partRecord } from './publishRecords'
import { opinionOf } from './stories'

/**
 * A score doesn't know where it belongs, so it travels with its part and post. The reply route
 * needs the post to learn who published it.
 */
interface Found {
  post: Post
  part: Part
  score: Score
}

/**
 * The numbers by which a client asks for one opinion in the list, keyed by the words that
 * opinionOf gives.
 */
const scoreTypes = { good: 3, middling: 2, bad: 1 }
/**
 * One picture in one entry is enough, also in an entry that was added later. The length serves as
 * the condition: 0 is falsy.
 */
const hasPictures = ({ entries }: Score) => entries.some(({ images }) => images.length)

/** Every evaluation of a post that is still there, the newest first. */
const all = ({ posts }: World): Found[] =>
  posts.list
    .filter(({ deleteTime }) => !deleteTime)
    .flatMap((post) => post.parts.flatMap((part) => part.scores.map((score) => ({ post, part, score }))))
    .sort((a, b) => b.score.createdTime - a.score.createdTime)

/**
 * Throws when there is no such part, so callers may use the result unchecked. The name of the
 * field is a parameter because the routes don't agree on it: releaseInfoId in some,
 * release_info_id in another.
 */
function partOf(call: Call, name: string): { post: Post; part: Part } {
  const found = call.world.posts.withPart(call.needNumber(name))
  if (!found) throw notFound(call)
  return found
}

/**
 * Pictures are stored as bare file ids and wrapped for the client: [7, 8] becomes [{ fileId: 7 },
 * { fileId: 8 }]. The other fields are spread, so a field added to Entry is sent out as well.
 */
const entryRecord = ({ images, replies, ...entry }: Entry) => ({
  ...entry,
  releaseEvaluateImageEntityList: images.map((fileId) => ({ fileId })),
  releaseEvaluateReplyEntityList: replies,
})

/**
 * Whoever wrote a score must still be among the people, or taking the nickname apart throws. The
 * `id` in the record is that of the score; the part's id goes out as releaseInfoId.
 */
function record({ people }: World, { part, score: { entries, ...score } }: Found) {
  const { nickname, headimage } = people.get(score.userId)!
  const written = { releaseInfoId: part.id, isAnonymous: 0, releaseEvaluateEntityList: entries.map(entryRecord) }
  return { ...score, nickname, headimage, ...written }
}

/** With the post that it is about. */
function withPost(call: Call, found: Found) {
  // The part must have content here; the `!` tells only the type checker so, and callers have to
  // see to it.
  const { id, props, images } = partRecord(call, found.post, found.part, found.part.content!)
  return { ...record(call.world, found), releaseEntity: { id, props, images } }
}

/**
 * Up to nine pictures pass, a tenth is refused. An unknown id, or one that isn't a number, finds
 * no file, so its kind is undefined and it is refused like a file of another kind.
 */
function entryFrom(call: Call, context: string, images: number[]): Entry {
  if (images.length > 9 || images.some((id) => call.world.files.get(id)?.kind !== 'image')) {
    throw call.refusal('图片有误', 'ᠵᠢᠷᠤᠭ ᠪᠤᠷᠤᠭᠤ ᠪᠠᠢᠨ᠎ᠠ')
  }
  return { id: call.world.nextId(), context, createdTime: Date.now(), images, replies: [] }
}

interface EntryForm {
  context?: string
  releaseEvaluateImageEntityList?: { fileId: number }[]
}

/** What buyers think of posts, and the talk about it. */
export const evaluations: Area = {
  main(routes, world) {
    routes.open.get('release/releasescore/count/info', (call) => {
      const { scores } = partOf(call, 'releaseInfoId').part
      // The bounds between good, middling and bad lie in opinionOf alone. The list below filters
      // through it too, so both put a score in the same group.
      const count = (opinion: string) => scores.filter(({ score }) => opinionOf(score) === opinion).length
      return {
        count: scores.length,
        havePicturesCount: scores.filter(hasPictures).length,
        goodCount: count('good'),
        middleCount: count('middling'),
        badCount: count('bad'),
        scoreAvg: average(scores),
      }
    })
    routes.open.get('release/releasescore/list/info', (call) => {
      const { part } = partOf(call, 'releaseInfoId')
      // A missing or zero value switches its filter off. With scoreType 2, for example, just the
      // middling scores remain.
      const [pictured, type] = [call.number('havePicture'), call.number('scoreType')]
      // Parts are compared as objects, not by id, which works because `all` and `partOf` hand out
      // the stored parts themselves.
      const found = all(world).filter(
        ({ part: own, score }) =>
          own === part && (!pictured || hasPictures(score)) && (!type || scoreTypes[opinionOf(score.score)] === type),
      )
      return pageOf(
        found.map((one) => record(world, one)),
        call,
      )
    })

    routes.get('release/releasescore/list/user', (call) => {
      const own = all(world).filter(({ part, score }) => part.language === call.language && part.content && score.userId === call.user.id)
      const limit = call.number('pageSize')
      // This list gets its page size as pageSize. It is written into the call's fields as limit
      // before pageOf receives the call.
      if (limit) call.fields.limit = limit
      return pageOf(
        own.map((one) => withPost(call, one)),
        call,
      )
    })
    routes.get('release/releasescore/release', (call) => {
      const { part } = partOf(call, 'release_info_id')
      const own = all(world).find((one) => one.part === part && one.score.userId === call.user.id)
      // Somebody who hasn't evaluated the part yet gets an empty answer, not an error.
      return own && withPost(call, own)
    })
    routes.get('release/releasescore/:id', (call) => {
      const found = all(world).find(({ score }) => score.id === call.needNumber('id'))
      // One check for two cases: no such score, and a score whose part has no content for withPost
      // to show.
      if (!found?.part.content) throw notFound(call)
      return withPost(call, found)
    })

    routes.post('release/releasescore/save/evaluate', (call) => {
      const { post, part } = partOf(call, 'releaseInfoId')
      const score = call.needNumber('score')
      if (![1, 2, 3, 4, 5].includes(score)) refuse('评分须为1至5')
      if (post.userId === call.user.id) throw call.refusal('不能评价自己的发布', 'ᠥᠪᠡᠷ ᠦᠨ ᠨᠡᠢᠲᠡᠯᠡᠯᠲᠡ ᠪᠡᠨ ᠦᠨᠡᠯᠡᠵᠦ ᠪᠣᠯᠬᠤ ᠦᠭᠡᠢ')
      // One evaluation for each user and part. The two languages of a post are separate parts, so
      // having rated one doesn't block the other.
      if (part.scores.some(({ userId }) => userId === call.user.id)) throw call.refusal('您已评价过', 'ᠲᠠ ᠨᠢᠭᠡᠨᠲᠡ ᠦᠨᠡᠯᠡᠭᠰᠡᠨ')
      // The entries are built before anything is stored. If one has a bad picture, entryFrom
      // throws and the part keeps its scores as they were.
      const entries = call
        .list<EntryForm>('releaseEvaluateEntityList')
        .map(({ context = '', releaseEvaluateImageEntityList: pictures = [] }) =>
          entryFrom(
            call,
            context,
            pictures.map(({ fileId }) => Number(fileId)),
          ),
        )
      part.scores.push({ id: world.nextId(), userId: call.user.id, score, createdTime: Date.now(), entries })
    })
    routes.post('release/releaseevaluate/save', (call) => {
      // Adds a further entry to an existing score. The number of stars given at first stays as it
      // is.
      const own = all(world).find(({ score }) => score.id === call.needNumber('scoreId'))?.score
      if (!own) throw notFound(call)
      if (own.userId !== call.user.id) throw call.refusal('没有权限', 'ᠡᠷᠬᠡ ᠦᠭᠡᠢ')
      own.entries.push(entryFrom(call, call.need('context'), call.list<number | string>('ids').map(Number)))
    })
    routes.post('release/releaseevaluatereply/', (call) => {
      const id = call.needNumber('evaluateId')
      const found = all(world).find(({ score }) => score.entries.some((entry) => entry.id === id))
      if (!found) throw notFound(call)
      // Talk below an evaluation is between two people: the publisher of the post and the one who
      // rated it.
      if (![found.post.userId, found.score.userId].includes(call.user.id)) throw call.refusal('没有权限', 'ᠡᠷᠬᠡ ᠦᠭᠡᠢ')
      const reply = { createUid: call.user.id, context: call.text('context'), createdTime: Date.now() }
      // The `!` holds because `found` was chosen for having an entry with this very id.
      found.score.entries.find((entry) => entry.id === id)!.replies.push(reply)
    })
  },
  triggers: [
    {
      name: 'evaluate',
      does: 'has somebody evaluate a post',
      fields: { mobile: 'the buyer', releaseInfoId: 'one language of the post', score: '1 to 5', text: 'what he writes' },
      run: (fields, { posts, people, nextId }) => {
        // `refuse` never returns, so after these two lines both the part and the user are known to
        // exist. Fields left out give a score of 5 and no text.
        const part = posts.withPart(Number(fields.releaseInfoId))?.part ?? refuse('no such post')
        const user = people.withMobile(String(fields.mobile)) ?? refuse('no such user')
        const entry = { id: nextId(), context: String(fields.text ?? ''), createdTime: Date.now(), images: [], replies: [] }
        part.scores.push({ id: nextId(), userId: user.id, score: Number(fields.score ?? 5), createdTime: Date.now(), entries: [entry] })
      },
    },
  ],
}
