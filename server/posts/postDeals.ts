/*
 * Turns a category's row into a made-up post in two steps. makeDeal draws everything that doesn't
 * depend on language, such as kind, breed, amount, price, pictures and sentences, and valuesOf
 * then puts that one Deal into words and option ids for a language. Calling valuesOf twice with
 * the same Deal therefore gives two texts that agree on the facts. The indexes in a Deal point
 * into the row and into the category's options alike, so both must be in the same order.
 */
import type { Chance } from '../common/chance'
import { day, formatDay } from '../common/time'
import type { Category } from './categories'
import type { CategoryRow, Words } from './categoryRows'
import type { Language, Value } from './posts'
import { farewells, praises, titles, wishes } from './postWords'

/** What one post of the little world is about, before it is put into words. */
interface Deal {
  category: Category
  row: CategoryRow
  /** Whether something is wanted, not offered */
  wanted: boolean
  kind: number
  breed: number
  amount: number
  /**
   * Undefined when the post names no price.
   */
  price?: number
  /** File ids; the first is the cover */
  pictures: number[]
  sentences: readonly Words[]
  soon: number
  past: number
  hour: number
}

/**
 * Coarser steps for higher prices: 1234 becomes 1250, 437 becomes 440, and 200 or less is rounded
 * to whole numbers.
 */
const round = (price: number) => {
  const step = price > 1000 ? 50 : price > 200 ? 10 : 1
  return Math.round(price / step) * step
}

/** Three photos of each subject are in server/pictures. */
const TAKES = 3

/** `photo` gives the file id of a subject's photo by its number. */
export function makeDeal(chance: Chance, category: Category, row: CategoryRow, photo: (subject: string, take: number) => number): Deal {
  const { form, kinds, breeds = [], amounts } = row
  // Only a form with a second title can be wanted, because titleOf takes that title for wanted
  // posts.
  const wanted = form !== 'none' && titles[form].length > 1 && chance.percent(22)
  const kind = chance.between(0, Math.max(0, kinds.length - 1))
  const ownPicture = row.pictures.length >= kinds.length && row.pictures[kind]
  const first = chance.between(0, Math.max(0, row.pictures.length - 1))
  // Without a picture for the kind, all pictures of the row are used, turned so that the cover
  // varies: [a, b, c] with first 1 gives [b, c, a].
  const subjects = ownPicture ? [ownPicture] : [...row.pictures.slice(first), ...row.pictures.slice(0, first)]
  const [, , low, high] = kinds[kind] ?? ['', '', 0, 0]
  const praise = form === 'none' ? [] : chance.some(praises[form], 2)
  const farewell = form === 'lost' ? [] : [chance.pick(farewells)]
  // Breeding animals have one breed a kind.
  const breed = form === 'breeding' ? kind : chance.between(0, Math.max(0, breeds.length - 1))
  const amount = chance.pick(amounts)
  // The photos show the breed, or else the kind, that is written of.
  const take = form === 'breeding' ? 0 : ownPicture ? amount + first : breeds.length ? breed : kind
  // Take numbers run from 1 to TAKES: a take of 4 gives 4 % 3 + 1 = 2. The properties are
  // evaluated as written, so moving one changes which draw it gets.
  return {
    category,
    row,
    wanted,
    kind,
    breed,
    amount,
    price: chance.percent(wanted ? 60 : 94) ? round(chance.between(low, high)) : undefined,
    pictures: chance.percent(wanted ? 55 : 95) ? subjects.map((subject) => photo(subject, (take % TAKES) + 1)) : [],
    sentences: wanted ? chance.some(wishes, chance.between(1, 2)) : [...praise, ...farewell],
    soon: Date.now() + chance.between(3, 60) * day,
    past: Date.now() - chance.between(3, 2000) * day,
    hour: chance.between(10, 19),
  }
}

/**
 * Any form but 'none' needs at least one kind in its row, since the kind's name is read without a
 * check.
 */
function titleOf({ row, wanted, kind, breed, amount }: Deal, language: Language): string {
  if (row.form === 'none') return ''
  const breedName = row.breeds?.[breed]?.[language]
  const thing = [breedName, row.kinds[kind]![language]].filter(Boolean).join(language ? ' ' : '')
  const unit = row.unit[language]
  const counted = language ? [amount, unit, thing].filter(Boolean).join(' ') : `${thing}${amount}${unit}`
  // The amount appears only where the row offers several to choose from; a single amount says
  // nothing worth a title.
  return titles[row.form][wanted ? 1 : 0]![language].replace('X', row.amounts.length > 1 ? counted : thing)
}

/** The fields of the post in one language. */
export function valuesOf(deal: Deal, language: Language): Value[] {
  const { category, row, wanted, kind, breed, amount, price, pictures, sentences, soon, past, hour } = deal
  const seen = row.form === 'lost' ? Date.now() - 3 * day : soon
  const dayText = (time: number) => formatDay(new Date(time))

  // Keyed by property code. A code that is not listed here yields no value, and the property is
  // left out of the post.
  const values: Record<string, (options: number[]) => string | number | undefined> = {
    cover: () => pictures[0],
    price: () => price && String(price),
    title: () => titleOf(deal, language),
    details: () => sentences.map((words) => words[language]).join(language ? ' ' : ''),
    trade: (options) => options[wanted ? 1 : 0],
    kind: (options) => options[kind],
    breed: (options) => options[breed],
    amount: () => String(amount),
    // Takes the first few options: amount 5 with 3 options gives 1 + 5 % 3 = 3 of them.
    condition: (options) => (wanted ? undefined : JSON.stringify(options.slice(0, 1 + (amount % options.length)))),
    leaves: () => (wanted || amount % 2 ? undefined : dayText(soon)),
    visit: () => `${dayText(seen).replaceAll('-', '/')} ${hour}:00`,
    call: () => `${hour}:00`,
    month: () => (wanted ? undefined : dayText(Date.now() - 100 * day).slice(0, 7)),
    year: () => dayText(past).slice(0, 4),
    album: () => (pictures.length > 1 ? JSON.stringify(pictures.slice(1)) : undefined),
  }
  // Undefined and empty text both mean that the field was not filled in.
  return category.props.flatMap(({ id, code, options }) => {
    const value = values[code]?.(options.map((option) => option.id))
    return value === undefined || value === '' ? [] : [{ propertyId: id, value }]
  })
}
