import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { lookup } from '@/common/client/lookup'
import { makeOnce } from '@/common/client/makeOnce'
import { otherThanSeen } from '@/common/forms/asSeen'
import { resultAs } from '@/common/client/readAs'
import { $api } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { sameText } from '@/common/client/sameText'
import { villageApplyStatus } from '@/model/people/profile'
import { namesOf, readRegionsAbove } from '@/model/regions/region'
import { villageHerdsman } from './roles'

/** What the user tells of himself to become something in a village. The number is a secret: it stands in no address. */
export interface VillageApplicant {
  name: string
  idNumber: string
  mobile: string
  regionId: number
  /** The stamped proof of a manager */
  proofId?: number
}

/** For `status` see `villageApplyStatus`. */
export interface VillageApply extends VillageApplicant {
  id: number
  status: number
  rejectReason?: string
}

type OwnApply = Pick<VillageApply, 'id' | 'name' | 'status'>

/** The same requests serve the herdsmen and the managers of villages. */
export function villageRole(roleId: number) {
  const standing = roleId === villageHerdsman ? 'village/villageherdsman' : 'village/villagemanager'
  const path = `${standing}apply`
  const list = () => $api.GET<{ list: OwnApply[] }>(`${path}/mine`, { page: 1, limit: 50 })
  const find = (fits: (apply: OwnApply) => boolean) => resultAs(list(), (own) => own.list.find(fits))
  // No second one is taken while one waits.
  const change = (id: number, applicant: VillageApplicant) => $api.PUT(`${path}/${id}`, { ...applicant }, 'JSON')
  const read = (id: number) => $api.GET<VillageApply>(`${path}/${id}/mine`)
  const create = makeOnce<VillageApply, VillageApplicant>({
    make: (applicant) => $api.POST(path, { ...applicant }, 'JSON'),
    async find() {
      const { result: waiting, ...answer } = await find(({ status }) => status === villageApplyStatus.underReview)
      return waiting ? read(waiting.id) : answer
    },
    isMadeFrom: (apply, applicant) =>
      (Object.keys(applicant) as (keyof VillageApplicant)[]).every((name) => sameText(apply[name], applicant[name])),
    correct: ({ id }, applicant) => change(id, applicant),
  })
  return {
    list,
    read,
    /** One that waits is cancelled only as such: it may have been granted. What was cancelled already may be so again. */
    other: (seen: VillageApply) =>
      otherThanSeen(
        'roles',
        seen,
        () => resultAs(read(seen.id), (now) => (now.status ? now : seen)),
        ({ status }) => status,
      ),
    /** Changes the application with this id; without one it is new, and sent once for all tries. */
    send: (applicant: VillageApplicant, id?: number) => changes<unknown>('roles', id ? change(id, applicant) : create(applicant)),
    cancel: (id: number) =>
      changes(
        'roles',
        ending($api.PUT(`${path}/${id}/cancel`), () => find((one) => sameId(one.id, id) && one.status !== villageApplyStatus.cancelled)),
      ),
    giveUp: () =>
      changes(
        'roles',
        ending($api.POST(`${standing}/revoke`), () => find(({ status }) => status === villageApplyStatus.granted)),
      ),
  }
}

/** Hints about the review of an application that waits. */
export const readTips = (applyId: number) => $api.GET<string>(`village/villageherdsmanapply/${applyId}/tips`)

/** A village by its id, named from its city down. */
export const villageOf = lookup((id) => resultAs(readRegionsAbove(id), (above) => (above.length ? namesOf(above.slice(0, 4)) : undefined)))
