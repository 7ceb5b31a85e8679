import { shallowReactive } from 'vue'
import type { Lang } from '@/common/language'
import { cut } from '@/common/texts/cut'
import { dateStr } from '@/common/times'

/** One field of a post as its author filled it, with how it is shown. */
export interface FilledProp {
  propertyId?: number
  type?: string
  nameCn?: string
  nameMn?: string
  value?: string | number
  /** 1: has a place on cards */
  isTitle?: number
  /** Which place: 0 the cover, 1 the title, 2 the description, 4 the price */
  titleSort?: number
  titlePrefixCn?: string
  titlePostfixCn?: string
  titlePrefixMn?: string
  titlePostfixMn?: string
}

/** A post in a list, in one language. */
export interface PostCard {
  /** The language part that it opens */
  id: number
  lang: Lang
  title: string
  /** A line under the title, in the lists that show one */
  about?: string
  price: string
  /** What stands in the price's place where none is named */
  fact: string
  /** In the lists that show one */
  score?: number
  views: number
  date: string
  /** The cover's file id, and its address once that is known */
  cover?: number
  picture: string
  /** Its post no longer exists; only collections show such cards */
  gone?: boolean
  /** It is off the shelf: only its publisher sees it */
  hidden?: boolean
}

/** The field at a place of the card. The last one wins. */
export function titleProp(props: readonly FilledProp[], titleSort: number): FilledProp | undefined {
  return props.filter((prop) => Number(prop.isTitle) === 1 && prop.titleSort === titleSort).pop()
}

/** What a card says at one of its places. */
export function getListValue(props: readonly FilledProp[], titleSort: number, lang: Lang): string {
  const prop = titleProp(props, titleSort)
  if (!prop) return ''
  const { value, titlePrefixCn, titlePostfixCn, titlePrefixMn, titlePostfixMn } = prop
  const parts = lang === 'cn' ? [titlePrefixCn, value, titlePostfixCn] : [titlePrefixMn, value, titlePostfixMn]
  return parts.map((part) => part ?? '').join('')
}

/** Choices may come as ids, which say nothing on a card. */
const isReadable = ({ type = '', value }: FilledProp) => !/^(select|radio|checkbox)$/.test(type) || /[^\d\s",[\]]/.test(String(value))

/** The first field that neither has a place on the card nor is a picture or a clip, with its name */
function firstFact(props: readonly FilledProp[], lang: Lang): string {
  const nameOf = ({ nameCn, nameMn }: FilledProp) => (lang === 'cn' ? nameCn : nameMn)
  const fact = props.find((prop) => Number(prop.isTitle) !== 1 && !/^(picture|voice)/.test(prop.type ?? '') && prop.value && nameOf(prop))
  return fact ? cut(`${nameOf(fact)}${lang === 'cn' ? '：' : '᠄ '}${fact.value}`) : ''
}

/** How old a post is: in Mongolian since its last change */
const ageOf = ({ createTime, updateTime }: { createTime: number; updateTime: number }, lang: Lang) =>
  dateStr(lang === 'cn' ? createTime : updateTime, lang)

/** A post's card; none for a post without content. */
export function cardsOf(
  id: number,
  { props: filled, pageviews }: { props?: FilledProp[]; pageviews?: number },
  date: string,
  lang: Lang,
): PostCard[] {
  if (!filled?.length) return []
  const props = filled.filter(isReadable)
  return [
    shallowReactive({
      id,
      lang,
      title: cut(getListValue(props, 1, lang)),
      price: cut(getListValue(props, 4, lang)),
      fact: firstFact(props, lang),
      views: pageviews ?? 0,
      date,
      cover: Number(titleProp(props, 0)?.value) || undefined,
      picture: '',
    }),
  ]
}

/** A post's card in a list of what one person published, with its age. In Chinese one without content has its card too. */
export function publishedCards(
  part: { id: number; props?: FilledProp[]; pageviews?: number; createTime: number; updateTime: number },
  lang: Lang,
): PostCard[] {
  const props = lang === 'cn' && !part.props?.length ? [{}] : part.props
  return cardsOf(part.id, { ...part, props }, ageOf(part, lang), lang)
}
