import { changes } from '@/common/client/changes'
import { $api } from '@/common/client/request'
import { languageNumber, type Lang } from '@/common/language'
import type { FilledValue } from '../props'
import type { PostPart } from './marketDetail'

/** Where a post may be seen. */
export interface BrowseRegion {
  regionId: number
  regionName: string
  coordinate?: string
}

/** How a part comes to its translation: each change may be translated, one is being made, or one can be had for money. */
export const translationService = { open: 1, atWork: 2, offered: 3 }

/** The `status` of a payment that waits to be made */
export const unpaid = 1

/** One language of a post, as its publisher gets it. Without an id it has not been written yet. */
export interface ReleaseInfo extends Partial<PostPart> {
  /** The post */
  releaseId?: number
  category?: { id: number }
  phone?: string
  /** See `translationService` */
  translationServiceStatus?: number
  /** For its translation */
  payment?: { id: number; status: number }
}

/** A whole post. Both parts are there, also one that was never written. */
export interface Release {
  id: number
  categoryId: number
  regions: BrowseRegion[]
  releaseType: number
  releaseInfoCnId: number
  releaseInfoMnId: number
  releaseInfoCn: ReleaseInfo
  releaseInfoMn: ReleaseInfo
}

/**
 * The content of one language before it is published. It is handed to the editor as `cnInfo` or `mnInfo`, which
 * gives it back, whichever way it is left: `submitted` once it was checked and complete.
 */
export interface PartContent {
  props: (FilledValue & { isSyncable: number })[]
  phone: string
  /** File ids */
  images: number[]
  submitted: boolean
}

/** Whether a change is translated into the other language, or none will be any more. */
export const toTranslate = { no: 0, yes: 1, never: 2 } as const
export type TranslationStatus = (typeof toTranslate)[keyof typeof toTranslate]

/** What the server takes for one language. */
export interface PartForm {
  props: FilledValue[]
  phone: string
  images: number[]
  translationStatus?: TranslationStatus
}

export function partForm({ props, phone, images }: PartContent, translationStatus?: TranslationStatus): PartForm {
  const values = props.map(({ propertyId, value }) => ({ propertyId, value }))
  return { props: values, phone: phone.trim(), images, translationStatus }
}

/** What the other language can start with: all that means the same in both. */
export const contentForOther = ({ props, phone, images }: PartContent): PartContent => ({
  props: props.filter(({ isSyncable }) => Number(isSyncable) === 1),
  phone,
  images,
  submitted: false,
})

/** One language of an own post, its choices as the ids that an editor works with. */
export const readOwnPart = (id: number, lang: Lang) =>
  $api.GET<ReleaseInfo>(`release/releaseinfo/${id}/user`, { isNative: 1, language: languageNumber(lang) })

/** Writes one language of a post, by the part's id or, while there is none, by the post's. */
export const savePart = (id: number, form: PartForm) => changes('posts', $api.PUT(`release/releaseinfo/${id}`, { ...form }, 'JSON'))
