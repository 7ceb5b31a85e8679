import { becoming } from '@/common/client/becoming'
import { changes } from '@/common/client/changes'
import { resultAs } from '@/common/client/readAs'
import { $api, expected, noAnswer, type ApiResponse } from '@/common/client/request'
import { otherThanSeen } from '@/common/forms/asSeen'
import { readDictionary } from '@/common/records/names'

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

interface CompanyAuth {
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

export const verificationType = { person: 0, firm: 1 }
export const verificationStatus = { underReview: 0, verified: 1, refused: 2, none: 3 }

/** A real-name verification. */
export interface Verification {
  id: number
  type: number
  status: number
  personalAuthEntity?: PersonalAuth
  companyAuthEntity?: CompanyAuth
}

export const isFirm = ({ type }: Verification) => type === verificationType.firm
export const isVerified = (one?: Verification) => one?.status === verificationStatus.verified
export const isVerifiedPerson = (one: Verification) => one.type === verificationType.person && isVerified(one)
/** Whether a firm is verified or under review. A refused one begins anew, as whatever it likes. */
export const standsAsFirm = (one: Verification) => isFirm(one) && (isVerified(one) || one.status === verificationStatus.underReview)

const none: Verification = { id: 0, type: verificationType.person, status: verificationStatus.none }

/** The server refuses it to who never asked for one: he has an empty one here. */
export async function readVerification() {
  const answer = await $api.GET<Verification>('user/realauthentication/user')
  return answer.code > 0 || (answer.code === 0 && !answer.result) ? { code: 0, msg: '', result: none } : answer
}

/** A verification that waits is taken back only as such: it may have been granted. One that is gone takes nothing with it. */
export const otherVerification = (seen: Verification) =>
  otherThanSeen(
    'verification',
    seen,
    () => resultAs(readVerification(), (now) => (now.id ? now : seen)),
    ({ id, status }) => [id, status],
  )

export const withdrawVerification = (id: number) =>
  changes(
    'verification',
    becoming($api.DELETE(`user/realauthentication/delete/${id}`), readVerification, (now) => now.id !== id),
  )

/** The sides of an identity card. */
export const portraitSide = 0
export const emblemSide = 1

/** Reads a photographed side. The server keeps what it read until the portrait ends the verification. */
export const readCard = (file_id: number, type?: number) =>
  $api.GET<PersonalAuth>('user/realauthentication/idcard/ocr', type === undefined ? { file_id } : { file_id, type })

/** This one does something, though it is asked for as if it only read. */
async function doing<T>(asked: Promise<ApiResponse<T>>) {
  const answer = await asked
  return answer.code === noAnswer ? { ...answer, unsure: true } : answer
}

/** Ends the verification of who took both sides of his card before. */
export const verifyByPortrait = (file_id: number) =>
  changes(
    'verification',
    becoming(doing($api.GET('user/realauthentication/idcard/validity', { file_id })), readVerification, isVerifiedPerson),
  )

/** Gives the id under which the phone checks the face. */
export const beginFaceCheck = (certName: string, certNo: string, metaInfo: string) =>
  expected($api.POST<string>('user/realauthentication/third', { certName, certNo, metaInfo }, 'JSON'))

export const faceStatus = { passed: 1, failed: 2 }

/** What became of the last face check; why it failed, in `remark`. */
export const readFaceOutcome = () =>
  changes('verification', $api.GET<{ status: number | string; remark: number | string }>('user/realauthentication/third'))

/** Gives the address of an outside page that checks the face. */
export const beginWebFaceCheck = (idcardBackFileId: number) =>
  expected($api.POST<{ originalUrl: string }>('user/realauthentication/personal/face', { idcardBackFileId }, 'JSON'))

export const verifyCompany = (companyAuthEntity: Required<CompanyAuth>) =>
  changes(
    'verification',
    becoming(
      $api.POST('user/realauthentication/save', { type: verificationType.firm, companyAuthEntity }, 'JSON'),
      readVerification,
      standsAsFirm,
    ),
  )

export const readCompanyTypes = () => readDictionary('company_type')
