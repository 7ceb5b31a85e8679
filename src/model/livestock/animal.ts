import { addOnce } from '@/common/client/addOnce'
import { becoming } from '@/common/client/becoming'
import { changes } from '@/common/client/changes'
import { resultAs } from '@/common/client/readAs'
import { $api, type Page } from '@/common/client/request'
import type { Lang } from '@/common/language'
import { nameOf } from '@/common/records/names'

export const animalStatus = { inStock: 0, ordered: 1, delivered: 2, lost: 3, onSale: 4 } as const
export type AnimalStatus = (typeof animalStatus)[keyof typeof animalStatus]
const { inStock, ordered, delivered, lost, onSale } = animalStatus

/** An animal as the registry keeps it. It travels inside herds, orders, collection requests and life archives too. */
export interface Animal {
  id: number
  /** Its number, given by the server and never edited: the label of the animal everywhere */
  code: string
  name?: string
  ranchId?: number
  livestockTypeId?: number
  livestockTypeName?: string
  livestockVarietyId?: number
  livestockVarietyName?: string
  livestockVarietyNameMn?: string
  /** An item of the dictionary `livestock_sex` */
  sexId?: number
  /** Milliseconds: the day at 00:00 UTC */
  birthday?: number
  /** In kg; empty or 0 when it was never weighed */
  weight?: number
  /** Life records a day */
  dataRate?: number
  earTagCode?: string
  /** The number printed on the tag; pages of the newer layout keep it apart from its code. */
  earTagID?: string
  status: AnimalStatus
  price?: number
  /** The first one is the cover */
  livestockPictureEntityList?: { livestockId: number; fileId: number; createTime?: number }[]
  /** Its row in the herd that was asked for; 0 or nothing when it is in none */
  livestockLivestockGroupId?: number
  livestockDataCountEntityList?: { id: number; type: string; count: number; livestockId: number }[]
}

/** An animal on sale or in an order, and what it is to cost. */
export interface AnimalTerms {
  /** None once it is gone from the registry */
  livestockEntity?: Animal
  /** Yuan a kg */
  unitPrice: number
  /** Yuan a head */
  unitDeposit: number
  /** The day on which it is to leave the pen */
  columnTime?: number | string
}

/** Lies over the cover of an animal in a list. */
export const badges: Partial<Record<AnimalStatus, string>> = {
  [ordered]: 'sell',
  [delivered]: 'such',
  [lost]: 'lost',
  [onSale]: 'shelves',
}

/** Those that were delivered or lost are still listed, and no longer counted. */
export const isThere = ({ status }: Animal) => status !== delivered && status !== lost

export const isWeighed = ({ weight }: Animal) => Number(weight) > 0

/** What an animal's state allows. */
export const may = {
  /** What was delivered is no longer the pasture's to weigh. */
  weigh: ({ status }: Animal) => status !== delivered,
  delete: ({ status }: Animal) => status === inStock || status === delivered || status === lost,
  markLost: ({ status }: Animal) => status !== lost,
}

/** The name of an animal's breed; nothing when it has none */
export const breedOf = ({ livestockVarietyName: name, livestockVarietyNameMn: nameMn }: Partial<Animal>, lang: Lang) =>
  nameOf({ name, nameMn }, lang)

/** The file of an animal's cover picture, if it has one. */
export const coverOf = ({ livestockPictureEntityList }: Pick<Animal, 'livestockPictureEntityList'>) =>
  Number(livestockPictureEntityList?.[0]?.fileId) || undefined

/** Which animals a list holds: all, those to weigh or archive, or those not on sale. */
export type AnimalView = '' | 'all' | 'has' | 'noton'

/** Narrows a list of animals. A range may have one bound alone. */
export interface AnimalFilter {
  livestockVarietyId?: number
  sexId?: number
  birthdayLower?: string
  birthdayTop?: string
  weightLower?: string
  weightTop?: string
  dataRateLower?: string
  dataRateTop?: string
  isOut?: boolean
}

export interface AnimalQuery extends AnimalFilter {
  ranchId: number
  livestockTypeId: number
  /** A herd; without, and without `unGroup`, the animals of all herds */
  groupId?: number
  /** The animals in no herd */
  unGroup?: 1
  excludeGroupId?: number
  name?: string
  page?: number
  limit?: number
}

export const readAnimals = (query: AnimalQuery, view: AnimalView = '') =>
  $api.GET<Page<Animal>>(`livestock/livestock/${view}`, { ...query })

export const readAnimal = (id: number) => $api.GET<Animal>(`livestock/livestock/${id}`)

/** What a user may change. What he emptied is sent empty; a birthday is the day's 00:00 UTC, or its text for many animals. */
export interface AnimalChange {
  name?: string
  livestockVarietyId?: number
  sexId?: number
  birthday?: number | string
  earTagCode?: string
  earTagID?: string
  weight?: number
}

export const saveAnimal = (id: number, changed: AnimalChange) =>
  changes('animals', $api.PUT(`livestock/livestock/${id}`, { ...changed }, 'JSON'))

export const markLost = (id: number) =>
  changes(
    'animals',
    becoming(
      $api.PUT(`livestock/livestock/livestockloss/${id}`, 'JSON'),
      () => readAnimal(id),
      (animal) => !may.markLost(animal),
    ),
  )

/** The newest photo is the cover. */
export function addPhoto(livestockId: number, fileId: number) {
  const add = () => $api.POST('livestock/livestockpicture', { livestockId, fileId }, 'JSON')
  const album = () => resultAs(readAnimal(livestockId), ({ livestockPictureEntityList }) => livestockPictureEntityList)
  return changes('animals', addOnce(fileId, add, album))
}
