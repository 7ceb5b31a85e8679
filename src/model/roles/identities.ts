import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { lookup } from '@/common/client/lookup'
import { makeOnce } from '@/common/client/makeOnce'
import { resultAs } from '@/common/client/readAs'
import { $api } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { otherThanSeen } from '@/common/forms/asSeen'
import { languageNumber, type Lang } from '@/common/language'
import type { Bilingual } from '@/common/texts/dictionary'
import { isFilledAs, rowOf, valuesOf, type Property, type PropRow } from '@/model/props'
import type { Region } from '@/store/userinfoStore'
import { readOwnApplies, roleStatus, type RoleRow } from './roles'

/** One of the things that somebody can be in a role. */
export interface Identity {
  id: number
  nameCn: string
  nameMn: string
}

interface IdentityProperty extends Omit<Property, 'options' | 'isSyncable'> {
  identityPropertyOptionEntityList?: Property['options']
}

const propertyOf = ({ identityPropertyOptionEntityList: options = [], ...property }: IdentityProperty): Property => ({
  ...property,
  isSyncable: 0,
  options,
})

export const readIdentities = (roleId: number) => $api.GET<{ list: Identity[] }>('permission/identity', { page: 1, limit: 999, roleId })

/** What an identity asks of those who apply for it. */
export const readIdentity = (id: number) =>
  resultAs($api.GET<{ identityPropertyEntityList: IdentityProperty[] }>(`permission/identity/${id}`), (found) =>
    found.identityPropertyEntityList.map(propertyOf),
  )

const path = 'permission/identityapply/'

/** Applies for an identity, once for all tries: no second application is taken while one waits. */
export function identityApplyMaker(identityId: number, lang: Lang, showEarlier: () => unknown) {
  const create = makeOnce<PropRow[], readonly PropRow[]>({
    make(rows) {
      const identityApplyPropertyEntityList = rows.flatMap((row) =>
        valuesOf([row]).map(({ propertyId, value }) => (row.type === 'select' ? { propertyId, optionId: value } : { propertyId, value })),
      )
      return $api.POST(path, { identityId, language: languageNumber(lang), identityApplyPropertyEntityList }, 'JSON')
    },
    async find() {
      const { result: waiting, ...answer } = await resultAs(readOwnApplies(), ({ list }) =>
        list.find(({ status, identityEntity }) => status === roleStatus.underReview && sameId(identityEntity?.id, identityId)),
      )
      return waiting ? readIdentityApply(waiting.id) : answer
    },
    isMadeFrom: isFilledAs,
    showEarlier,
  })
  return (rows: readonly PropRow[]) => changes('roles', create(rows))
}

/** An application that waits is taken back only as such: it may have been granted. One that is gone takes nothing with it. */
export const otherApply = (seen: Pick<RoleRow, 'id' | 'status'>) =>
  otherThanSeen(
    'roles',
    seen,
    () => resultAs(readOwnApplies(), ({ list }) => list.find(({ id }) => sameId(id, seen.id)) ?? seen),
    ({ status }) => status === roleStatus.underReview,
  )

/** Takes back an application, or gives up the role that it brought. */
export const withdrawIdentity = (applyId: number) =>
  changes(
    'roles',
    ending($api.DELETE(path + applyId), () => resultAs(readOwnApplies(), ({ list }) => list.find(({ id }) => sameId(id, applyId)))),
  )

interface SentAnswer {
  sort: number
  value?: string | number
  optionId?: number
  identityPropertyEntity: IdentityProperty
}

/** What was sent, in its order. A choice is told by the option's id; where there is only one to select, it was that. */
export function sentRows(answers: readonly SentAnswer[]): PropRow[] {
  return [...answers]
    .sort((a, b) => a.sort - b.sort)
    .map(({ value, optionId, identityPropertyEntity }) => {
      const property = propertyOf(identityPropertyEntity)
      const [first, second] = property.options ?? []
      const only = property.type === 'select' && !second ? first?.id : undefined
      return rowOf(property, optionId || value || only)
    })
}

export const readIdentityApply = (applyId: number) =>
  resultAs($api.GET<{ identityApplyPropertyEntityList?: SentAnswer[] }>(path + applyId), (found) =>
    sentRows(found.identityApplyPropertyEntityList ?? []),
  )

/** The name of a region in an application that was granted. */
export const grantedRegionOf = lookup<Bilingual>((id) => {
  const regions = $api.GET<{ label: string; labelMn: string }[]>('config/dict/parents', { code: '', id })
  return resultAs(regions, ([own]) => own && { cn: own.label, mn: own.labelMn })
})

/** The name of a region in an application that waits. */
export const waitingRegionOf = lookup<Bilingual>((id) =>
  resultAs($api.GET<Region[]>('config/region/parents', { id }), ([own]) => own && { cn: own.name, mn: own.nameMn }),
)
