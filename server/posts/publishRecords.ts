/*
 * Turns stored posts and parts into the records that the app receives. postRecord builds both
 * languages of a post through partRecord, which in turn has filledProps join the category's fields
 * with the stored values. ownPart holds what is private to the publisher and is added separately,
 * so whoever calls partRecord alone does not give it out.
 */
import type { Call } from '../call'
import type { Category } from './categories'
import type { Option, Property } from './categoryForms'
import { average, translationServiceStatus, type Content, type Language, type Part, type Post } from './posts'

const bySort = (a: Property, b: Property) => a.sort - b.sort

/** What an option list's value says in words; anything else says itself. */
function inWords(value: string | number, options: Option[], language: Language): string | number {
  if (!options.length) return value
  // Wrapping and flattening treats one choice and several alike: "3" gives 3, and "[1,2]" gives 1
  // and 2. The value must be valid JSON, or parsing throws.
  const chosen = [JSON.parse(String(value)) as number | number[]].flat().map(String)
  // The words follow the order of the options, not of the choosing, and an id that is no longer an
  // option vanishes.
  const texts = options.filter(({ id }) => chosen.includes(String(id))).map((option) => (language ? option.valueMn : option.value))
  return texts.join(language ? '᠂ ' : '、')
}

/** The fields as lists and details show them. `native` keeps choices as the ids that editors work with. */
export function filledProps(category: Category, content: Content, language: Language, native = false) {
  // Sorts a copy, since sorting in place would reorder the category itself.
  return [...category.props].sort(bySort).flatMap((property) => {
    const value = content.props.find(({ propertyId }) => propertyId === property.id)?.value
    // Only a missing value drops the field; a 0 is shown.
    if (value === undefined) return []
    const { id: propertyId, type, nameCn, nameMn, isTitle, titleSort, options } = property
    const { titlePrefixCn, titlePostfixCn, titlePrefixMn, titlePostfixMn } = property
    const around = { titlePrefixCn, titlePostfixCn, titlePrefixMn, titlePostfixMn }
    const shown = { propertyId, type, nameCn, nameMn, isTitle, titleSort, ...around }
    return [{ ...shown, value: native ? value : inWords(value, options, language) }]
  })
}

/** One written language of a post. */
export function partRecord(call: Call, post: Post, part: Part, content: Content, native = false) {
  const { categories } = call.world
  const language = part.language ? 'mn' : 'cn'
  // Stays falsy without a session or a bookmark, and the record then has no collectId at all.
  const collectId = call.session && post.collectors.get(call.session.user.id)
  return {
    id: part.id,
    releaseId: post.id,
    userId: post.userId,
    categoryId: post.categoryId,
    category: { id: post.categoryId },
    isRelease: post.isRelease,
    props: filledProps(categories.get(post.categoryId)!, content, part.language, native),
    images: content.images.map((fileId) => ({ fileId })),
    pageviews: part.pageviews,
    score: average(part.scores),
    createTime: part.createTime,
    updateTime: part.updateTime,
    ...(collectId && { collectId }),
    shareUrl: `${call.origin}/#/pages/herdsman/cn/home/download?app=lanxi&biz=release&val=${part.id}&extra=${language}`,
  }
}

/** What only the publisher sees of a part. */
export function ownPart(part: Part) {
  // An unwritten part has no phone, but may already have a payment for its translation.
  const { payment, content } = part
  return {
    phone: content?.phone,
    translationServiceStatus: translationServiceStatus(part),
    ...(payment && { payment: { id: payment.id, status: payment.status } }),
  }
}

/** A whole post with both its parts, also the one that was never written. */
export function postRecord(call: Call, post: Post) {
  const [cn, mn] = post.parts
  const isOwn = post.userId === call.user.id
  // An unwritten part still yields its id and isRelease, so that the app can name it when writing
  // or translating it. The private fields are added for the owner alone.
  const asPart = (part: Part) => ({
    id: part.id,
    isRelease: post.isRelease,
    ...(part.content && partRecord(call, post, part, part.content)),
    ...(isOwn && ownPart(part)),
  })
  return {
    id: post.id,
    userId: post.userId,
    categoryId: post.categoryId,
    regions: post.regions.map((regionId) => ({ regionId, regionName: call.world.regions.fullName(regionId, call.language) })),
    releaseType: post.releaseType,
    releaseInfoCnId: cn.id,
    releaseInfoMnId: mn.id,
    releaseInfoCn: asPart(cn),
    releaseInfoMn: asPart(mn),
  }
}
