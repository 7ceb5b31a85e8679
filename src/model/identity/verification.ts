import { $api } from '@/common/request'

/** What a person's identity card says. The number is a secret: it stands in no address and no log. */
export interface PersonalAuth {
  name?: string
  idCard?: string
  address?: string
  addressFull?: string
  birthday?: string
  gender?: string
  nation?: string
  organization?: string
  validity?: string
  /** Files: the side with the portrait, and the side with the emblem */
  cardFrontFileId?: number
  cardBackFileId?: number
}

export interface CompanyAuth {
  /** An item of the dictionary `company_type` */
  typeId?: number
  companyName?: string
  legalName?: string
  dutyParagraph?: string
  idCard?: string
  registeredCapital?: string
  incorporationDate?: string
  residence?: string
  cardFrontFileId?: number
  cardBackFileId?: number
  businessLicense?: number
}

/** A real-name verification. `type` 0 person, 1 enterprise; `status` 0 under review, 1 verified, 2 rejected. */
export interface Verification {
  id: number
  type: number
  status: number
  personalAuthEntity?: PersonalAuth
  companyAuthEntity?: CompanyAuth
}

/** Refused to who never asked for one. */
export const readVerification = () => $api.GET<Verification>('user/realauthentication/user')

export const isVerifiedPerson = ({ type, status }: Verification) => type === 0 && status === 1
