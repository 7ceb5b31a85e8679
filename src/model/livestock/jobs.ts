import type { Lang } from '@/common/language'
import { inMemory, type PageQuery } from '@/common/page/routes'
import type { Query, ValueName } from '@/common/page/values'
import type { AnimalView } from './animal'
import type { HerdView } from './herd'

/** What the user came to the herds for. */
export type Job = 'manage' | 'view' | 'choose' | 'shelves' | 'takePhotos' | 'takeWeight'

/** The pages of the two languages name the jobs apart. */
const names: Record<string, Job> = {
  all: 'manage',
  manage: 'manage',
  view: 'view',
  showLifeArchives: 'view',
  choose: 'choose',
  addToGroup: 'choose',
  selectLifeArchives: 'choose',
  shelves: 'shelves',
  supply: 'shelves',
  takePhotos: 'takePhotos',
  takeWeight: 'takeWeight',
}

export const jobOf = (query: PageQuery): Job => names[query.text('viewType')] ?? 'manage'

const views: Record<Job, AnimalView> = { manage: 'all', view: 'all', choose: 'has', shelves: 'noton', takePhotos: '', takeWeight: 'has' }

/** Which animals a job is about. Mongolian pages ask for those to weigh or archive by the plain list. */
export const viewOf = (job: Job, lang: Lang): AnimalView => (lang === 'mn' && views[job] === 'has' ? '' : views[job])

export const herdViewOf = (job: Job, lang: Lang) => `unclass/${viewOf(job, lang)}` as HerdView

type PickerPage = '/pages/pasture/cn/MyAnimal/selectItem' | '/pages/pasture/cn/MyAnimal/liveist'

interface Picking {
  livestockTypeId: number
  job: 'choose' | 'shelves'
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
