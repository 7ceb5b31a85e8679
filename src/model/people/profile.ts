import { changes } from '@/common/client/changes'
import { $api } from '@/common/client/request'
import { languageNumber, type Lang } from '@/common/language'

/** Which village a user belongs to, or wants to. `status` 1 belongs, 2 under review. */
export interface Villager {
  status: number
  regionId: number
}

/** Nothing for who is no villager. */
export const readVillager = () => $api.GET<Villager>('village/villageherdsman/user')

const counted = {
  collected: 'release/usercollect',
  evaluated: 'release/releasescore/list/user',
  notes: 'note/note',
}

/** What a user has of his own: posts he collected, evaluations he gave, notes in his diary. */
export type Own = keyof typeof counted

export const countOwn = (what: Own, lang: Lang) => $api.GET<{ totalCount: number }>(counted[what], { language: languageNumber(lang) })

/** What a user says of himself, in each language. */
export interface Introduction {
  profile?: string
  profileMn: string
}

export const saveIntroduction = (introduction: Partial<Introduction>) =>
  changes('account', $api.PUT('user/user', { ...introduction }, 'JSON'))
