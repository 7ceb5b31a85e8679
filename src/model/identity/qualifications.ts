import { becoming } from '@/common/client/becoming'
import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { makeOnce } from '@/common/client/makeOnce'
import { resultAs } from '@/common/client/readAs'
import { $api, type ApiResponse } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { otherThanSeen } from '@/common/forms/asSeen'
import { isFilledAs, rowOf, valuesOf, type FilledValue, type Property, type PropRow } from '@/model/props'

export const qualificationStatus = { refused: 0, underReview: 1, granted: 2 }

/** A qualification, the posts that it opens, and how far the user is with it. */
export interface QualificationRow {
  professionId: number
  professionNameCn: string
  professionNameMn: string
  categoryNameCn: string
  categoryNameMn: string
  /** None when the user has not asked for it */
  applyStatus?: number
  applyId?: number
  createTime?: number | string
}

interface OpenCategory {
  categoryNameCn: string
  categoryNameMn: string
}

/** What the user sent to be granted a qualification, with the reviewer's reason where it was refused. */
interface QualificationApply {
  id: number
  professionId: number
  reason?: string
  auditTime?: number | string
  properties: (Property & FilledValue)[]
}

export const readQualifications = () => $api.GET<{ list: QualificationRow[] }>('category/category/profession')

/** Categories that ask for no more than a verified name. */
export const readOpenCategories = () => $api.GET<{ list: OpenCategory[] }>('category/category/real?limit=999')

export const readQualification = (id: number) => $api.GET<{ descriptionCn: string; props: Property[] }>(`profession/profession/user/${id}`)

/** Every field is sent, also one that was left out. */
const listOf = (rows: readonly PropRow[]): FilledValue[] =>
  rows.map((row) => ({ propertyId: row.id, value: valuesOf([row])[0]?.value ?? (row.options?.length || row.type === 'image' ? 0 : '') }))

const apply = 'profession/professionapply/'

const readOwn = (applyId: number) => $api.GET<QualificationApply>(`${apply}${applyId}/user/`)

/** What was sent with an application; nothing when the user has none that `fits`. */
async function readSent(fits: (row: QualificationRow) => boolean): Promise<ApiResponse<PropRow[]>> {
  const { result: row, ...answer } = await resultAs(readQualifications(), ({ list }) => list.find(fits))
  return row?.applyId ? resultAs(readOwn(row.applyId), ({ properties = [] }) => properties.map((one) => rowOf(one, one.value))) : answer
}

/** Asks for a qualification, once for all tries: no second application is taken while one waits. */
export function qualificationApplyMaker(professionId: number, showEarlier: () => unknown) {
  const create = makeOnce<PropRow[], readonly PropRow[]>({
    make: (rows) => $api.POST(apply, { professionId: String(professionId), language: 0, list: listOf(rows) }, 'JSON'),
    find: () => readSent((row) => row.applyStatus === qualificationStatus.underReview && sameId(row.professionId, professionId)),
    isMadeFrom: isFilledAs,
    showEarlier,
  })
  return (rows: readonly PropRow[]) => changes('verification', create(rows))
}

export const applyAgain = ({ id, professionId }: QualificationApply, rows: readonly PropRow[]) =>
  changes(
    'verification',
    becoming(
      $api.PUT(apply + id, { id, professionId, language: 0, list: listOf(rows) }, 'JSON'),
      () => readSent((row) => row.applyStatus !== qualificationStatus.refused && sameId(row.applyId, id)),
      (kept) => isFilledAs(kept, rows) || 'other',
    ),
  )

/** An application that waits is taken back only as such: it may have been granted. One that is gone takes nothing with it. */
export const otherApply = (seen: QualificationRow) =>
  otherThanSeen(
    'verification',
    seen,
    () => resultAs(readQualifications(), ({ list }) => list.find(({ applyId }) => sameId(applyId, seen.applyId)) ?? seen),
    ({ applyStatus }) => applyStatus,
  )

/** Takes back what waits for its review, or gives up what was granted. */
export const withdrawApply = (applyId: number) =>
  changes(
    'verification',
    ending($api.DELETE(apply + applyId), () =>
      resultAs(readQualifications(), ({ list }) => list.find((one) => sameId(one.applyId, applyId))),
    ),
  )

/** A sent application, with the options that the qualification offers in both languages. */
export async function readApply(applyId: number): Promise<ApiResponse<QualificationApply>> {
  const answer = await readOwn(applyId)
  if (answer.code !== 0 || !answer.result) return answer
  const { professionId, properties = [] } = answer.result
  const form = await readQualification(professionId)
  if (form.code !== 0) return { ...form, result: undefined }
  const offered = new Map(form.result?.props?.map(({ id, options }) => [id, options]))
  const complete = properties.map((property) => ({ ...property, id: property.propertyId, options: offered.get(property.propertyId) }))
  return { ...answer, result: { ...answer.result, properties: complete } }
}
