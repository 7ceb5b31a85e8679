import { lookup } from '@/common/client/lookup'
import { $api } from '@/common/client/request'

/** What everybody may know of a user. */
export interface Person {
  id: number
  nickname?: string
  mobile?: string
  /** A file */
  headimage?: number
  profile?: string
  profileMn?: string
  regionName?: string
  regionNameMn?: string
  address?: string
  addressMn?: string
}

export const readPerson = (id: number) => $api.GET<Person>(`user/user/${id}`)

/** For templates, see `lookup`. */
export const personOf = lookup(readPerson)
