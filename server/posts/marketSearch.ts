import type { Call } from '../call'
import { day } from '../common/time'
import type { User } from '../people/people'
import type { World } from '../world'
import { average, type Content, type Language, type Part, type Post } from './posts'
import { filledProps } from './publishRecords'

export interface Found {
  post: Post
  part: Part
  content: Content
}

/** Letters alone: what an input method adds between them does not count. */
const plain = (text: string) =>
  text
    .replace(/[\p{Mn}\p{Cf}]/gu, '')
    .replace(/\s+/g, ' ')
    .trim()
    .toLowerCase()

/** A region holds those in it, and a post for a whole league is for each of its villages. */
const isSeenIn = ({ regions }: World, post: Post, regionId: number) =>
  post.regions.some((id) => regions.contains(regionId, id) || regions.contains(id, regionId))

function says({ categories }: World, { post, part, content }: Found, words: string[]): boolean {
  const category = categories.get(post.categoryId)!
  const shown = filledProps(category, content, part.language).filter(({ type }) => type !== 'picture' && type !== 'voice')
  const text = plain([category.nameCn, category.nameMn, ...shown.map(({ value }) => value)].join(' '))
  return words.every((word) => text.includes(word))
}

const orders: Record<string, (found: Found) => number> = {
  pageviews: ({ part }) => part.pageviews,
  score_count: ({ part }) => part.scores.length,
  score_avg: ({ part }) => average(part.scores),
  create_time: ({ part }) => part.createTime,
  id: ({ post }) => post.id,
}

/**
 * The newest first, where posts with a picture, with good ratings and from near by count as some days younger;
 * but nothing overtakes the posts of the last day.
 */
function comprehensive({ people }: World, asking: User | undefined) {
  const now = Date.now()
  const bannerOf = (user: User | undefined) => Math.floor((user?.city ?? 0) / 10000)
  const home = bannerOf(asking)
  return ({ post, part, content }: Found) => {
    const isNear = home !== 0 && bannerOf(people.get(post.userId)) === home
    const bonus = (content.images.length ? 1 : 0) + (average(part.scores) >= 4.5 ? 2 : 0) + (isNear ? 3 : 0)
    return part.createTime > now - day ? part.createTime : Math.min(part.createTime + bonus * day, now - day)
  }
}

interface Wish {
  language: Language
  regionId?: number
  categoryId?: number
  releaseType?: number
  keyword?: string
  order?: string
  /** Options that a post must have chosen */
  choices?: { propertyId: number; value: unknown }[]
}

const hasChosen = ({ props }: Content, { propertyId, value }: { propertyId: number; value: unknown }) => {
  const own = props.find((one) => one.propertyId === Number(propertyId))
  return own !== undefined && String(own.value).split(/\D+/).includes(String(value))
}

/** The posts on the shelf that answer a wish, in the wished order. */
export function search(call: Call, wish: Wish): Found[] {
  const { world } = call
  const words = plain(wish.keyword ?? '')
    .split(' ')
    .filter(Boolean)
  const rank = orders[wish.order ?? ''] ?? comprehensive(world, call.session?.user)
  return world.posts
    .onShelf(wish.language)
    .filter(({ post }) => !wish.categoryId || post.categoryId === wish.categoryId)
    .filter(({ post }) => post.releaseType === (wish.releaseType ?? 0))
    .filter(({ post }) => !wish.regionId || isSeenIn(world, post, wish.regionId))
    .filter(({ content }) => (wish.choices ?? []).every((choice) => hasChosen(content, choice)))
    .filter((found) => !words.length || says(world, found, words))
    .map((found) => ({ found, place: rank(found) }))
    .sort((a, b) => b.place - a.place || b.found.part.createTime - a.found.part.createTime || b.found.post.id - a.found.post.id)
    .map(({ found }) => found)
}
