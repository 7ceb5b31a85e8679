/*
 * Fills a new Posts with a made-up market. Each category row gives as many cards as it wants
 * posts; the shuffled cards become deals, get a publisher, regions and one or two languages, and
 * are then rated. Stories and the first account's translation payments come last, because they
 * work on posts that already exist. All draws share one Chance, so an added or removed draw shifts
 * those after it.
 */
import { Chance } from '../common/chance'
import { day } from '../common/time'
import type { Files } from '../files/files'
import type { People, User } from '../people/people'
import type { Categories, Category } from './categories'
import type { Payments } from './payments'
import { makeDeal, valuesOf } from './postDeals'
import { Posts, type Content, type Language, type Post } from './posts'
import { tellStories } from './stories'

const AGE = 45 * day
/** Production help, village managers and herdsmen */
const SELLERS = [7, 8, 9]

interface Surroundings {
  nextId: () => number
  people: People
  files: Files
  categories: Categories
  payments: Payments
}

/** A market of some weeks, the newer days fuller than the older ones. */
export function makePosts({ nextId, people, files, categories, payments }: Surroundings): Posts {
  const posts = new Posts(nextId)
  const chance = new Chance(186)
  const now = Date.now()
  const settled = people.list.filter((user) => user.city && user.roles.some((role) => SELLERS.includes(role)))
  // Presumes that at least one user has both a city and a seller's role; first.id is read below
  // without a check.
  const [first] = settled as [User]

  // A category with a profession is published only by its holders. Elsewhere the first account
  // gets an extra 5 percent, beyond its even share.
  const publisherOf = (category: Category): User => {
    const profession = categories.professions.find(({ categoryId }) => categoryId === category.id)
    if (profession) return people.get(chance.pick([...profession.holders]))!
    return chance.percent(5) ? first : chance.pick(settled)
  }

  /** Where many buy from afar. Nobody publishes for 乌海市 or for the whole autonomous region: one place has an empty market. */
  const outlets = [1501, 1502, 1508, 1522, 1525]
  // Region ids nest by their digits: city 1525260202 gives banner 152526 and league 1525.
  const regionsOf = ({ city }: User): number[] => {
    const banner = Math.floor(city / 10000)
    const league = Math.floor(banner / 100)
    const own = chance.percent(20) ? league : banner
    const outlet = chance.pick(outlets)
    // An outlet equal to the publisher's own league is not added, as it would repeat or contain
    // the first region.
    return chance.percent(35) && outlet !== league ? [own, outlet] : [own]
  }

  const rate = (post: Post) => {
    for (const part of post.parts.filter((one) => one.content)) {
      // Squaring favours small numbers: a draw of 0.5 gives 225 views, not 450.
      part.pageviews = Math.floor(chance.next() ** 2 * 900)
      const others = settled.filter((user) => user.id !== post.userId)
      for (const user of chance.some(others, chance.percent(45) ? chance.between(1, 7) : 0)) {
        const createdTime = part.createTime + Math.floor(chance.next() * (now - part.createTime))
        // Draws of 5, 6 and 7 all end as 5, so good scores prevail.
        part.scores.push({ id: nextId(), userId: user.id, score: Math.min(5, chance.between(3, 7)), createdTime, entries: [] })
      }
    }
  }

  const deck = [...categories.rows].flatMap(([category, row]) => Array.from({ length: row.posts }, () => ({ category, row })))
  // Each card draws its place once, before sorting; drawing inside the comparison would make it
  // inconsistent.
  const shuffled = deck.map((card) => ({ card, place: chance.next() })).sort((a, b) => a.place - b.place)
  // Cards are added from oldest to newest. The power of 1.4 crowds them towards today: the middle
  // card is 45 * 0.5 ** 1.4, about 17 days old.
  shuffled.forEach(({ card: { category, row } }, i) => {
    const deal = makeDeal(chance, category, row, (subject, take) => files.picture(`photos/${subject}-${take}.webp`))
    const publisher = publisherOf(category)
    // Leaves out the cover; an end of 1 gives no images, 3 gives up to two.
    const images = deal.pictures.slice(1, chance.between(1, 3))
    const content = (language: Language): Content => ({ props: valuesOf(deal, language), phone: publisher.mobile, images })
    // Up to 7 is Mongolian only, 8 to 18 Chinese only, and above 18 both.
    const share = chance.between(1, 100)
    const post = posts.add({
      userId: publisher.id,
      categoryId: category.id,
      regions: regionsOf(publisher),
      isRelease: chance.percent(97) ? 1 : 0,
      contents: [share > 7 ? content(0) : undefined, share <= 7 || share > 18 ? content(1) : undefined],
      time: Math.round(now - AGE * (1 - (i + 0.5) / deck.length) ** 1.4),
    })
    rate(post)
  })

  tellStories(posts, { nextId, files, categories })

  // The first account has a translation under way and another one that waits to be paid.
  const half = posts.of(first.id).filter((post) => post.parts.some((part) => !part.content))
  // Takes at most two posts that lack a language. Both get a waiting payment, and only the first
  // is settled below, which marks its part as translating.
  const [running] = half.slice(0, 2).map((post) =>
    payments.ask(
      post,
      post.parts.find((part) => !part.content)!,
    ),
  )
  if (running) payments.settle(running)
  return posts
}
