/*
 * Fetches the certificate for a role that a work unit has to certify, and sends the application
 * with the file of it. Both requests carry the same applicant data and lie under one path. The
 * first ends in a picture on the phone, the second needs a file's id.
 */
import { becoming } from '@/common/client/becoming'
import { changes } from '@/common/client/changes'
import { $api, noAnswer, type ApiResponse } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { $url } from '@/common/config'
import { systemLanguage } from '@/common/language'
import { herdsman } from '@/common/texts/herdsman'
import { download } from '@/platform/files'
import { readOwnApplies, roleStatus } from './roles'

/** Who applies for a role that his work unit has to certify. */
export interface UnitApplicant {
  roleId: number
  regionId: number
  name: string
  mobile: string
  idCard: string
  workUnit: string
  workDepart: string
  roleName?: string
}

const path = 'permission/roleapply/save'

/** The certificate that the work unit stamps, as a picture on the phone. */
export async function readCertificate(applicant: UnitApplicant): Promise<ApiResponse<string>> {
  const answer = await $api.POST<string>(`${path}/getCertificate`, { ...applicant }, 'JSON')
  // Code 0 without a result also goes back as it is, so callers must check both.
  if (answer.code !== 0 || !answer.result) return answer
  // A failed download becomes an answer with a text, not a rejection.
  const picture = await download($url.nginxUrl + answer.result).catch(() => undefined)
  return picture ? { ...answer, result: picture } : { code: noAnswer, msg: herdsman.tips.loadImgFail[systemLanguage.value] }
}

/**
 * The application is recognised among the user's own by its role and by being under review; region
 * and file are not compared.
 */
export const applyWithCertificate = (applicant: UnitApplicant, fileId: number) =>
  changes(
    'roles',
    becoming($api.POST(`${path}/user`, { ...applicant, fileId }, 'JSON'), readOwnApplies, ({ list }) =>
      list.some(({ status, identityEntity }) => status === roleStatus.underReview && sameId(identityEntity?.roleId, applicant.roleId)),
    ),
  )
