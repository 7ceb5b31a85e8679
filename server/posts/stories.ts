/*
 * Fills the finished posts with evaluations, replies, footprints and voice clips, changing them in
 * place. The main loop visits each written part once, and entryOf and tell supply the texts and
 * photos that suit its category and language. Afterwards one post of the first account is filled
 * up further, which has to come last because it builds on what the loop left. Times are derived
 * from those of the part or the score and do not run past the present.
 */
import { Chance } from '../common/chance'
import type { Files } from '../files/files'
import type { Categories } from './categories'
import type { Entry, Part, Post, Posts, Score } from './posts'
import { answers, news, opinions, talks } from './storyWords'

const HOUR = 3600000
/**
 * Category forms whose footprints tell of herds; the others draw on the general news.
 */
const herds: readonly string[] = ['animals', 'breeding']

interface Surroundings {
  nextId: () => number
  files: Files
  categories: Categories
}

/** How the server classes an evaluation, and what its `scoreType` is called by. */
export const opinionOf = (score: number) => (score > 3 ? 'good' : score === 3 ? 'middling' : 'bad')

/** What became of the posts: buyers write, sellers answer, some tell on and some speak on a clip. */
export function tellStories(posts: Posts, { nextId, files, categories }: Surroundings) {
  const chance = new Chance(6103)
  const now = Date.now()
  // One to 60 hours after the given time, but not in the future.
  const later = (time: number) => Math.min(now, time + chance.between(1, 60) * HOUR)

  /** Photos of the same thing, taken another time. */
  const photos = ({ categoryId }: Post, part: Part, count: number) => {
    const { pictures } = categories.rows.get(categories.get(categoryId)!)!
    // Takes the subject out of a picture's file name: "photos/horse-2.webp" gives "horse". Values
    // that are no such file give undefined.
    const covers = part.content!.props.map(({ value }) => /photos\/(\w+)-/.exec(files.get(Number(value))?.name ?? '')?.[1])
    const shown = covers.find((subject) => subject)
    // Each subject has three takes. With a known subject there are thus three photos to choose
    // from, otherwise three for each picture of the category.
    const all = (shown ? [shown] : pictures).flatMap((subject) => [1, 2, 3].map((take) => files.picture(`photos/${subject}-${take}.webp`)))
    return chance.some(all, Math.min(count, all.length))
  }

  function entryOf(post: Post, part: Part, { userId, score, createdTime }: Score): Entry {
    const { language } = part
    const opinion = opinionOf(score)
    const images = chance.percent(40) ? photos(post, part, chance.between(1, 6)) : []
    const entry: Entry = { id: nextId(), context: chance.pick(opinions[opinion])[language], createdTime, images, replies: [] }
    // Each reply is timed from the one before it, the first from the evaluation, so a conversation
    // stays in order.
    const reply = (createUid: number, context: string) =>
      entry.replies.push({ createUid, context, createdTime: later(entry.replies[entry.replies.length - 1]?.createdTime ?? createdTime) })
    if (chance.percent(60)) reply(post.userId, answers[opinion][language])
    if (chance.percent(25)) {
      const [question, answer] = chance.pick(talks)
      reply(userId, question[language])
      reply(post.userId, answer[language])
    }
    return entry
  }

  function tell(post: Post, part: Part, count: number) {
    const { form } = categories.rows.get(categories.get(post.categoryId)!)!
    const told = news[herds.includes(form) ? 'herds' : 'others']
    for (let i = 0; i < count; i++) {
      // Puts each footprint in the middle of one of count equal spans, newest first. For a part
      // eight days old and a count of 4, they lie 1, 3, 5 and 7 days back.
      const createTime = Math.round(now - ((now - part.createTime) * (i + 0.5)) / count)
      // The index falls while the times go back, so the news reads forwards in time; the remainder
      // wraps it when there are more footprints than texts.
      const [contentCn, contentMn] = told[(count - i) % told.length]!
      part.footprints.push({ id: nextId(), contentCn, contentMn, createTime, images: photos(post, part, chance.between(0, 6)) })
    }
  }

  for (const post of posts.list) {
    const voice = categories.get(post.categoryId)!.props.find(({ type }) => type === 'voice')
    // Decided once for the post, so its written parts either all get the clip or none does.
    const speaks = voice && chance.percent(40)
    for (const part of post.parts) {
      if (!part.content) continue
      if (speaks) part.content.props.push({ propertyId: voice.id, value: files.picture('clips/greeting.wav', 'audio') })
      for (const score of part.scores) {
        // Has to precede entryOf, which picks its words by the score: a score lowered afterwards
        // would stand beside praise.
        if (chance.percent(12)) score.score = chance.between(1, 2)
        if (chance.percent(90)) score.entries.push(entryOf(post, part, score))
      }
      if (chance.percent(45)) tell(post, part, chance.between(1, 4))
    }
  }

  // One post of the first account has more of everything than a page holds.
  const full = posts.of(1).find(({ isRelease, parts }) => isRelease && parts.every(({ content }) => content))!
  for (const part of full.parts) {
    tell(full, part, 12)
    // The loop may have told of this part already, so two runs of footprints have to be merged,
    // newest first.
    part.footprints.sort((a, b) => b.createTime - a.createTime)
    for (const { userId } of posts.list.filter((post) => post.userId !== full.userId)) {
      if (part.scores.length === 12) break
      // The list has one element for each post, so a user with several posts comes up again; he
      // evaluates a part only once.
      if (part.scores.some((score) => score.userId === userId)) continue
      const score: Score = { id: nextId(), userId, score: chance.between(2, 5), createdTime: later(part.createTime), entries: [] }
      score.entries.push(entryOf(full, part, score))
      part.scores.push(score)
    }
  }
}
