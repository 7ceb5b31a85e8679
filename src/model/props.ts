import { sameText } from '@/common/client/sameText'
import { IdentityCode } from '@/common/idNumber'
import type { Lang } from '@/common/language'
import { asLeft, numberIn } from '@/common/number'

export type PropertyType =
  | 'number'
  | 'text'
  | 'textarea'
  | 'checkbox'
  | 'radio'
  | 'select'
  | 'date_time'
  | 'time'
  | 'date_day'
  | 'date_month'
  | 'date_year'
  | 'voice'
  | 'picture'
  | 'picture_multiple'
  | 'region'
  | 'idnumber'
  | 'image'

/** A field that the posts of a category fill in. */
export interface Property {
  id: number
  type: PropertyType
  nameCn: string
  nameMn: string
  descriptionCn?: string
  descriptionMn?: string
  isRequired: number
  sort: number
  /** 1: means the same in both languages, so the other part may start with it */
  isSyncable: number
  options?: { id: number; value: string; valueMn?: string }[]
}

/** What the server keeps of a field. */
export interface FilledValue {
  propertyId: number
  value: string | number
}

/** A field while it is filled in. Its value is a text; the empty text is none. */
export interface PropRow extends Property {
  value: string
  /** What readers see already: it counts as right, and stays as it is, until something else is written. */
  published?: string
}

const choices: PropertyType[] = ['select', 'radio', 'checkbox']
const several: PropertyType[] = ['checkbox', 'picture_multiple']
/** Their values are the ids of options, files or regions. */
const byId: PropertyType[] = [...choices, 'voice', 'picture', 'picture_multiple', 'image', 'region']
const days: PropertyType[] = ['date_day', 'date_month', 'date_year']

export const isChoice = ({ type, options }: Property) => choices.includes(type) && Boolean(options?.length)

export const optionsIn = ({ options = [] }: Property, lang: Lang) =>
  options.map(({ id, value, valueMn }) => ({ value: id, title: (lang === 'mn' && valueMn) || value }))

export const idsIn = (value: string): number[] => value.match(/\d+/g)?.map(Number) ?? []

export function withIds(type: PropertyType, ids: number[]): string {
  return ids.length && several.includes(type) ? JSON.stringify(ids) : String(ids[0] ?? '')
}

/** A field that holds what was written into it before. A choice that it no longer offers stays until another is made. */
export function rowOf(property: Property, written?: string | number): PropRow {
  const text = String(written ?? '')
  return { ...property, value: byId.includes(property.type) ? withIds(property.type, idsIn(text).filter(Boolean)) : text }
}

/** The form of a category, holding what was written before. */
export function rowsOf(properties: readonly Property[], written: readonly Partial<FilledValue>[] = []): PropRow[] {
  const valueOf = ({ id }: Property) => written.find(({ propertyId }) => Number(propertyId) === id)?.value
  return [...properties].sort((a, b) => a.sort - b.sort).map((property) => rowOf(property, valueOf(property)))
}

const isEmpty = ({ value }: PropRow) => !value.trim()

const isRight: { [type in PropRow['type']]?: (value: string) => boolean } = {
  number: (value) => numberIn(value) !== undefined,
  idnumber: IdentityCode,
}

/** Whether the field must be filled in and is not, or holds something else than the number that it asks for. */
export const isWrong = (row: PropRow) =>
  isEmpty(row) ? Boolean(row.isRequired) : row.value !== row.published && isRight[row.type]?.(row.value) === false

function stored({ type, value, published }: PropRow): string | number {
  if (several.includes(type)) return value
  if (byId.includes(type)) return Number(value)
  if (days.includes(type)) return value.replace(/\//g, '-')
  return type === 'number' && value !== published ? asLeft.digit(value) : value
}

/** The fields that hold something, as the server keeps them. */
export const valuesOf = (rows: readonly PropRow[]) =>
  rows.flatMap((row) => (isEmpty(row) ? [] : { propertyId: row.id, value: stored(row), isSyncable: row.isSyncable }))

const said = (row: PropRow) => valuesOf([row])[0]?.value

/** Whether a form that the server has kept says what was sent. Some servers tell an answer by its name only, and not what was selected. */
export const isFilledAs = (kept: readonly PropRow[], sent: readonly PropRow[]) =>
  sent.every((row) => {
    const answers = kept.filter(({ nameCn }) => nameCn === row.nameCn)
    if (!answers.length) return !said(row)
    return answers.some((one) => sameText(said(one), said(row)) || (one.type === 'select' && !one.value))
  })
