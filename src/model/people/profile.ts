import { changes } from '@/common/client/changes'
import { $api } from '@/common/client/request'
import { languageNumber, type Lang } from '@/common/language'

export const villagerStatus = { belongs: 1, underReview: 2 }

/** Which village a user belongs to, or wants to. */
export interface Villager {
  status: number
  regionId: number
}

/** Nothing for who is no villager. */
export const readOwnVillager = () => $api.GET<Villager>('village/villageherdsman/user')

/** How far an application in a village is, for who has sent it and for who answers it. */
export const villageApplyStatus = { cancelled: 0, underReview: 1, granted: 2, refused: 3, ended: 4, givenUp: 5 }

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
