import { $api, type ApiResponse } from '@/common/client/request'

/** Somebody who gets a notice. The numbers are secrets: they stand in no address. */
export interface Receiver {
  receiveUserId: number
  name?: string
  /** Of his account, where the register has no name */
  nickname?: string
  mobile?: string
  idNumber?: string
  remarks?: string
  /** The file of his picture */
  headimage?: number | string
  isRead?: number
  /** 0 is not verified */
  isAuthentication?: number
}

export const unreadBy = (receivers: Receiver[]) => receivers.filter(({ isRead }) => isRead === 0)

export const nameOfReceiver = ({ name, nickname }: Receiver) => name || nickname || ''

/** Somebody of the village, to be chosen or not: who is not verified has no account. */
export interface Candidate {
  /** Of his account */
  id: number
  name: string
  mobile: string
  fileId?: number
  isVerified: boolean
}

interface Row {
  herdsmanId: number
  name: string
  mobile: string
  fileId?: number | string
  isAuthentication?: number
}

/** Everybody in the village of its administrator. */
export async function readCandidates(administrator: number): Promise<ApiResponse<Candidate[]>> {
  const { result, ...answer } = await $api.GET<{ value?: Row[] }[]>('permission/herdsmanuser/list', { id: administrator })
  const rows = (result ?? []).flatMap(({ value }) => value ?? [])
  const candidates = rows.map(({ herdsmanId: id, name, mobile, fileId, isAuthentication }) => ({
    id,
    name,
    mobile,
    fileId: Number(fileId) || undefined,
    isVerified: isAuthentication === 1,
  }))
  return { ...answer, result: candidates }
}

export const receiverOf = ({ id, name, mobile, fileId }: Candidate): Receiver => ({
  receiveUserId: id,
  name,
  mobile,
  headimage: fileId,
  isRead: 0,
})
