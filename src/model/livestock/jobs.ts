import type { Lang } from '@/common/language'
import { inMemory, type PageQuery } from '@/common/page/routes'
import type { Query, ValueName } from '@/common/page/values'
import type { AnimalView } from './animal'
import type { HerdView } from './herd'

/** What the user came to the herds for. */
export type Job = 'manage' | 'view' | 'choose' | 'addToGroup' | 'shelves' | 'takePhotos' | 'takeWeight'

/** The pages of the two languages name the jobs apart. */
const names: Record<string, Job> = {
  all: 'manage',
  manage: 'manage',
  view: 'view',
  showLifeArchives: 'view',
  choose: 'choose',
  selectLifeArchives: 'choose',
  addToGroup: 'addToGroup',
  shelves: 'shelves',
  supply: 'shelves',
  takePhotos: 'takePhotos',
  takeWeight: 'takeWeight',
}

export const jobOf = (query: PageQuery, otherwise: Job = 'manage') => names[query.text('viewType')] ?? otherwise

/** Whether animals are only chosen, for the page below or for a herd. */
export const isPicking = (job: Job) => job === 'choose' || job === 'addToGroup' || job === 'shelves'

/** Which animals a job is about on Chinese pages. Mongolian ones ask by the plain list, but to manage them or to sell. */
const views: Record<Job, AnimalView> = {
  manage: 'all',
  view: 'all',
  choose: 'has',
  addToGroup: 'all',
  shelves: 'noton',
  takePhotos: '',
  takeWeight: 'has',
}
const viewOf = (job: Job, lang: Lang) => (lang === 'cn' || job === 'manage' || job === 'shelves' ? views[job] : '')

export const herdViewOf = (job: Job, lang: Lang) => `unclass/${viewOf(job, lang)}` as HerdView

/** Their archives are looked at by the plain list. */
export const animalViewOf = (job: Job, lang: Lang) => (job === 'view' ? '' : viewOf(job, lang))

/** Whether the species come with all their animals, or by the plain list. */
export const showsAllSpecies = (job: Job, lang: Lang) => lang === 'cn' && (job === 'manage' || job === 'view')

type PickerPage = '/pages/pasture/cn/MyAnimal/selectItem' | '/pages/pasture/cn/MyAnimal/liveist'

interface Picking {
  livestockTypeId: number
  job: 'choose' | 'addToGroup' | 'shelves'
  /** Those that are ticked already */
  chosen?: number[]
  /** A herd to leave out */
  groupId?: number
}

/** The page on which the user ticks animals, herd by herd: `open(...animalPicker(lang, {…}), (ids: number[]) => …)`. */
export const animalPicker = (lang: Lang, { livestockTypeId, job, chosen, groupId }: Picking): [PickerPage, Query<PickerPage>] => [
  lang === 'cn' ? '/pages/pasture/cn/MyAnimal/selectItem' : '/pages/pasture/cn/MyAnimal/liveist',
  { livestockTypeId, viewType: job, groupId, selectList: inMemory(chosen) },
]

/** Ids that the page below handed over, in memory or in the address. */
export const idsIn = (query: PageQuery, name: ValueName): number[] => query.handed<number[]>(name) ?? query.record<number[]>(name) ?? []
