/*
 * Checks what a publisher sends before it reaches a post: who he is, where he may post, and
 * whether his fields fit the category's form. Each check either returns the cleaned value or
 * throws a refusal in both languages, so callers can use the result without testing it. contentOf
 * does the main work and asks fits about each filled field that has changed.
 */
import type { Call } from '../call'
import type { FileKind } from '../files/files'
import type { Category } from './categories'
import type { Property } from './categoryForms'
import type { Content, Post, Value } from './posts'

/** One language as the app sends it. */
export interface PartForm {
  props?: { propertyId: number | string; value?: unknown }[]
  phone?: string
  images?: (number | string)[]
  /**
   * 1 makes this part the source for the other language; 2, when editing, ends the part's
   * translation service.
   */
  translationStatus?: number
}

/**
 * Eleven digits: a 1, then 3 to 9, then nine more.
 */
const MOBILE = /^1[3-9]\d{9}$/

export const notFound = (call: Call) => call.missing('信息不存在或已删除', 'ᠮᠡᠳᠡᠭᠡ ᠦᠭᠡᠢ ᠡᠰᠡᠪᠡᠯ ᠬᠠᠰᠤᠭᠰᠠᠨ')

/** A post of the caller, for changing it. */
export function ownPost(call: Call, post: Post | undefined): Post {
  if (!post) throw notFound(call)
  if (post.userId !== call.user.id) throw call.refusal('没有权限', 'ᠡᠷᠬᠡ ᠦᠭᠡᠢ')
  return post
}

/** The category, when the caller may post there. */
export function openCategory(call: Call, id: number): Category {
  const category = call.world.categories.get(id)
  if (!category) throw call.refusal('请选择分类', 'ᠠᠩᠭᠢᠯᠠᠯ ᠰᠣᠩᠭᠣᠭᠠᠷᠠᠢ')
  const { verification } = call.user
  // A user without any verification fails the first comparison, so status is read only where there
  // is one.
  if (verification?.type !== 0 || verification.status !== 1) {
    throw call.refusal('请先完成实名认证', 'ᠤᠷᠢᠳᠠ ᠦᠨᠡᠨ ᠨᠡᠷ᠎ᠡ ᠪᠡᠷ ᠭᠡᠷᠡᠴᠢᠯᠡᠭᠡᠷᠡᠢ')
  }
  if (!call.world.categories.isOpenTo(call.user, category)) {
    throw call.refusal('您没有该分类的资质', 'ᠲᠠᠨ ᠳᠤ ᠲᠤᠰ ᠠᠩᠭᠢᠯᠠᠯ ᠤᠨ ᠡᠷᠬᠡ ᠪᠣᠯᠤᠮᠵᠢ ᠦᠭᠡᠢ')
  }
  return category
}

export function browseRegions(call: Call): number[] {
  const ids = call.list<number | string>('regions').map(Number)
  if (!ids.length || ids.some((id) => !call.world.regions.get(id))) {
    throw call.refusal('请选择浏览地区', 'ᠦᠵᠡᠬᠦ ᠣᠷᠣᠨ ᠨᠤᠲᠤᠭ ᠰᠣᠩᠭᠣᠭᠠᠷᠠᠢ')
  }
  // Ids may come as strings and repeated: "3", 3 and 5 become 3 and 5.
  return [...new Set(ids)]
}

/** Whether a value is of the form that its field's type wants. */
function fits(call: Call, { type, options }: Property, value: string | number): boolean {
  const isOption = (id: unknown) => options.some((option) => String(option.id) === String(id))
  const isFile = (kind: FileKind) => (id: unknown) => call.world.files.get(Number(id))?.kind === kind
  // Several choices come as the text of a JSON array, such as "[1,2]". Text that does not parse,
  // or is no array, does not fit; an empty array does.
  const each = (test: (id: unknown) => boolean) => {
    try {
      const ids: unknown = JSON.parse(String(value))
      return Array.isArray(ids) && ids.every(test)
    } catch {
      return false
    }
  }
  if (type === 'number') return Number.isFinite(Number(value))
  if (type === 'select' || type === 'radio') return isOption(value)
  if (type === 'checkbox') return each(isOption)
  if (type === 'voice') return isFile('audio')(value)
  if (type === 'picture') return isFile('image')(value)
  if (type === 'picture_multiple') return each(isFile('image'))
  return true
}

/** What the publisher wrote in one language, checked against the category's form. What he had `before` may stay, though the form has changed. */
export function contentOf(call: Call, category: Category, form: PartForm, before?: Content): Content {
  const given = form.props ?? []
  // Goes by the category's fields, not by what was sent, so unknown property ids are dropped and
  // the order is the category's.
  const props = category.props.flatMap((property): Value[] => {
    const sent = given.find(({ propertyId }) => Number(propertyId) === property.id)?.value
    const value = typeof sent === 'number' ? sent : typeof sent === 'string' ? sent.trim() : ''
    // A checkbox with nothing chosen still sends "[]", which must not satisfy a required field.
    const isEmpty = value === '' || (property.type === 'checkbox' && value === '[]')
    const name = call.language ? property.nameMn : property.nameCn
    if (isEmpty && property.isRequired) throw call.refusal(`请填写${name}`, `${name} ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ`)
    if (isEmpty) return []
    const kept = before?.props.find(({ propertyId }) => propertyId === property.id)?.value
    // A stored choice "4" may be sent again after option 4 has left the form, but changing to
    // another value needs one on offer.
    if (String(kept) !== String(value) && !fits(call, property, value)) throw call.refusal(`${name}有误`, `${name} ᠪᠤᠷᠤᠭᠤ ᠪᠠᠢᠨ᠎ᠠ`)
    return [{ propertyId: property.id, value }]
  })

  const phone = String(form.phone ?? '').trim()
  if (!MOBILE.test(phone)) throw call.refusal('手机号格式不正确', 'ᠭᠠᠷ ᠤᠲᠠᠰᠤᠨ ᠤ ᠨᠣᠮᠧᠷ ᠤᠨ ᠬᠡᠯᠪᠡᠷᠢ ᠵᠥᠪ ᠪᠤᠰᠤ')
  const images = (form.images ?? []).map(Number)
  // At most nine pictures, and a single id that is no image file refuses them all.
  if (images.length > 9 || images.some((id) => call.world.files.get(id)?.kind !== 'image')) {
    throw call.refusal('图片有误', 'ᠵᠢᠷᠤᠭ ᠪᠤᠷᠤᠭᠤ ᠪᠠᠢᠨ᠎ᠠ')
  }
  return { props, phone, images }
}
