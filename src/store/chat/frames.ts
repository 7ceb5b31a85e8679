import { filesOf } from '@/common/files'
import type { MsgItem } from './records'

interface ReleaseInfo {
  props: { isTitle: number; titleSort: number; value: string | number }[]
  coverImg?: string
}

/** Reads what came over the socket; what is no frame is nothing. */
export function readFrame(text: unknown): MsgItem | undefined {
  const frame = parsed(text)
  return frame && 'type' in frame && typeof frame.type === 'string' ? (frame as MsgItem) : undefined
}

function parsed(text: unknown): object | undefined {
  try {
    const value: unknown = JSON.parse(String(text))
    return typeof value === 'object' && value ? value : undefined
  } catch {
    return undefined
  }
}

export function peerMessage(frame: MsgItem): MsgItem {
  const { fromUserId, fromRanchId, toRanchId, type, message, fileId, url, duration, createTime, id } = frame
  const { clientMessageId } = frame
  return {
    uid: 1, fromUserId, fromRanchId, toRanchId, type, message, fileId, url, duration, createTime, id, clientMessageId,
  }
}

/** A post's card as it came, for either side. */
export function releaseCard(frame: MsgItem): MsgItem {
  const { toUserId, receiveUserId, releaseId, status } = frame
  const uid = frame.type === 'RELEASE_BACK' ? 0 : 1
  return { ...peerMessage(frame), uid, toUserId, receiveUserId, releaseId, status }
}

/** The card's text with the addresses of its covers; nothing when there are none to add. */
export async function withCovers({ message }: MsgItem): Promise<string | undefined> {
  const card = parsed(message) as { releaseInfoCn?: ReleaseInfo; releaseInfoMn?: ReleaseInfo } | undefined
  const infos = [card?.releaseInfoCn, card?.releaseInfoMn].filter((info) => Array.isArray(info?.props))
  const covers = infos.map((info) => info!.props.filter((prop) => prop?.isTitle === 1 && prop.titleSort === 0).pop()?.value)
  const files = await filesOf(covers)
  infos.forEach((info, at) => {
    const file = files.get(Number(covers[at]))
    if (file) info!.coverImg = file.url
  })
  return files.size ? JSON.stringify(card) : undefined
}
