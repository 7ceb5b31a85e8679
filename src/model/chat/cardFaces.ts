import { fileOf } from '@/common/client/files'
import { isOwnPicture } from '@/common/client/ownFiles'
import type { Lang } from '@/common/language'
import { times } from '@/common/money'
import type { Route } from '@/common/page/route'
import type { Query } from '@/common/page/values'
import { nameOf } from '@/common/records/names'
import { animalFacts as texts } from '@/common/texts/animalFacts'
import { cut } from '@/common/texts/cut'
import { dateOf, format, type Time } from '@/common/util'
import { speciesNameOf } from '@/model/livestock/species'
import { getListValue, titleProp } from '@/model/posts/marketCards'
import { cardOf, isPart, type LivestockInfo, type ReleaseCard, type ReleaseCardPart } from '@/store/chat/cards'
import { isOwn, type MsgItem } from '@/store/chat/records'

/** Where a tap on a card leads. */
interface Way {
  route: Route
  query: Query
  /** The only language that the thing is written in */
  lang?: Lang
}

/** How a card is drawn: most as a small one, an animal with its facts. */
export type CardFace = { picture?: string; way: Way } & (
  { title: string; lines?: string[]; price?: string | number } | { facts: { name: string; value: string | number; strong?: boolean }[] }
)

const noPicture = '/static/post/dont_have_image.png'

/** A card comes from a stranger: its picture is shown only when it lies with the app's own files. */
const own = (address: unknown, instead = noPicture) => (typeof address === 'string' && isOwnPicture(address) ? address : instead)

/** The version of a post in the reader's language, or the only one there is. */
export function versionOf({ releaseInfoCn, releaseInfoMn }: ReleaseCard, lang: Lang): { part: ReleaseCardPart; lang: Lang } {
  const other = lang === 'cn' ? 'mn' : 'cn'
  const whole = (part?: ReleaseCardPart) => (isPart(part) ? part : undefined)
  const parts = { cn: whole(releaseInfoCn), mn: whole(releaseInfoMn) }
  const written = (one: Lang) => Boolean(parts[one]?.props?.length)
  const shown = written(lang) || !written(other) ? lang : other
  return { part: (parts[shown] ?? parts[other])!, lang: parts[shown] ? shown : other }
}

/** What a stranger's card says at one place */
const word = (value: unknown, length?: number) => (typeof value === 'string' || typeof value === 'number' ? cut(String(value), length) : '')

/** A date by its pattern; nothing for what is none. */
function day(time: unknown, pattern: string): string {
  const date = typeof time === 'number' || typeof time === 'string' ? dateOf(time as Time) : undefined
  return date && time && !isNaN(date.getTime()) ? format(date, pattern) : ''
}

/** The animal's facts by one name each, whoever sent the card. */
function animalOf(card: LivestockInfo, lang: Lang) {
  const found = card as Record<string, number | string | undefined>
  const { livestockEntity: animal = {} as Partial<LivestockInfo['livestockEntity']> } = card
  const unitPrice = Number(card.unitPrice ?? found.child_unit_price) || 0
  const weight = Number(animal.weight ?? found.child_livestock_weight) || 0
  return {
    code: animal.code ?? found.child_livestock_code ?? '',
    species: speciesNameOf(animal, lang) ?? '',
    variety: nameOf({ name: animal.livestockVarietyName, nameMn: animal.livestockVarietyNameMn }, lang),
    birthday: animal.birthday ?? found.child_livestock_birthday,
    dataRate: animal.dataRate ?? found.child_livestock_data_rate ?? '',
    deposit: card.unitDeposit ?? found.child_unit_deposit ?? '',
    sale: card.columnTime ?? found.child_column_time,
    unitPrice,
    weight,
  }
}

function animalFacts(card: LivestockInfo, lang: Lang, isOwn: boolean) {
  const { code, species, variety, birthday, dataRate, deposit, sale, unitPrice, weight } = animalOf(card, lang)
  const cn = lang === 'cn'
  const born = Number(day(birthday, 'yyyy'))
  const years = born ? `${new Date().getFullYear() - born}${cn ? '岁' : ''}` : cn ? '无' : '0'
  const gender = word(card.gender ?? card.sex)
  const facts: [keyof typeof texts, string | number][] = [
    ['code', code],
    ['weight', `${weight}KG`],
    ['species', species],
    ['unitPrice', `￥${unitPrice}/KG`],
    ['variety', variety || (isOwn && cn ? '未录入' : '')],
    ['price', `￥${times(unitPrice, weight)}`],
    ['age', `${years}  ${isOwn && gender === '未知' ? '无' : gender}`.trim()],
    ['deposit', `￥${word(deposit)}`],
    ['rate', dataRate === '' ? '' : `${word(dataRate)}${texts.aDay[lang]}`],
    ['sale', day(sale, 'yyyy.M.d')],
  ]
  return facts.map(([name, value]) => ({ name: texts[name][lang], value: word(value), strong: name === 'price' }))
}

/** The animal's page reads the picture and the sex out of the animal itself. */
const animalToOpen = (card: LivestockInfo) => ({
  ...card,
  ...(card.livestockEntity && { livestockEntity: { ...card.livestockEntity, fileUrl: card.coverUrl, sex: card.gender } }),
})

/** The card in a message as it is drawn and opened; nothing for a message without a whole card. */
export function faceOf(message: MsgItem, lang: Lang): CardFace | undefined {
  const found = cardOf(message)
  switch (found?.kind) {
    case 'post': {
      const version = versionOf(found.card, lang)
      const { id, props, coverImg } = version.part
      const text = (place: number) => cut(getListValue(props ?? [], place, version.lang))
      const way: Way = { route: '/pages/herdsman/cn/home/detail', query: { id }, lang: version.lang }
      const cover = Number(titleProp(props ?? [], 0)?.value)
      return { picture: own(coverImg, fileOf(cover)?.url), title: text(1), price: text(4), way }
    }
    case 'flat': {
      const { id, imageUrl, title, price } = found.card
      const isPurchase = message.type === 'PURCHASE'
      const route = isPurchase ? '/pages/pasture/cn/Hase/Dieles' : '/pages/herdsman/cn/home/detail'
      const picture = own(imageUrl, isPurchase ? '/static/pasture/My/noPic.png' : noPicture)
      return { picture, title: cut(title), price: word(price), way: { route, query: { id } } }
    }
    case 'order': {
      const { id, imageUrl, songgeName, type, createTime } = found.card
      const lines = [word(type, 100), day(createTime, 'yyyy-MM-dd')].filter(Boolean)
      const way: Way = { route: '/pages/pasture/cn/Sell/sellnew', query: { id, type: 'chat' } }
      return { picture: own(imageUrl, '/static/pasture/Mydd.png'), title: cut(songgeName, 50), lines, way }
    }
    case 'animal': {
      const way: Way = { route: '/pages/pasture/cn/Sell/detail', query: { item: animalToOpen(found.card) } }
      const picture = own(found.card.coverUrl, '/static/pasture/My/noPic.png')
      return { picture, facts: animalFacts(found.card, lang, isOwn(message)), way }
    }
  }
}
