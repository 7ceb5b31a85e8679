import { changes } from '@/common/client/changes'
import { $api } from '@/common/client/request'

/** Where a user lives. The detail is written in one language at a time, and sent in that one alone. */
export interface Address {
  /** The region's id; 0 for a place outside the land */
  city: number
  regionName: string
  regionNameMn: string
  address?: string
  addressMn?: string
  /** "(<latitude>,<longitude>)" or empty */
  coordinate: string
}

export const saveAddress = (address: Address) => changes('account', $api.PUT('user/user', { ...address }, 'JSON'))
