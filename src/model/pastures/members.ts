import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { resultAs } from '@/common/client/readAs'
import { $api, type ApiResponse } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import type { Pasture } from './pasture'

/** Somebody who works in a pasture. The owner is no member of his own: he has no `id`. */
export interface Member {
  /** Of the membership */
  id?: number
  userid: number
}

type Owned = Pick<Pasture, 'id' | 'createUid'>

const readMembers = (ranchId: number) => $api.GET<Member[]>(`ranch/ranchmember?ranchId=${ranchId}`)

/** All who work in a pasture, its owner first. */
export async function readPeople({ id, createUid }: Owned): Promise<ApiResponse<Member[]>> {
  const answer = await readMembers(id)
  return { ...answer, result: answer.code === 0 ? [{ userid: createUid }, ...(answer.result ?? [])] : undefined }
}

export const removeMember = (id: number, ranchId: number) =>
  changes(
    'members',
    ending($api.DELETE(`ranch/ranchmember/${id}`), () =>
      resultAs(readMembers(ranchId), (members) => members.find((member) => member.id === id)),
    ),
  )

/** What one of the pasture's people is in charge of, by the field that names him. */
export const tasks = ['farmingUserId', 'salesUserId'] as const
export type Task = (typeof tasks)[number]

export const holds = (pasture: Partial<Pasture>, task: Task, { userid }: Member) => sameId(pasture[task], userid)
