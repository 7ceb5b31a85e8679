import { dropEmpty } from '@/common/client/dropEmpty'
import { author, type MsgItem } from './records'

/** Reads what came over the socket; what is no frame is nothing. */
export function readFrame(text: unknown): MsgItem | undefined {
  const frame = parsed(text)
  return frame && 'type' in frame && typeof frame.type === 'string' ? (frame as MsgItem) : undefined
}

/** The record in a text; nothing when it holds none. A stranger's own `toString` would stop whatever shows his words. */
export function parsed(text: unknown): object | undefined {
  try {
    const value: unknown = JSON.parse(String(text), (name, member: unknown) => (name === 'toString' ? undefined : member))
    dropEmpty(value)
    return typeof value === 'object' && value ? value : undefined
  } catch {
    return undefined
  }
}

export function peerMessage(frame: MsgItem): MsgItem {
  const { fromUserId, fromRanchId, toRanchId, type, message, fileId, url, duration, createTime, id } = frame
  const { clientMessageId } = frame
  return {
    uid: author.peer,
    fromUserId,
    fromRanchId,
    toRanchId,
    type,
    message,
    fileId,
    url,
    duration,
    createTime,
    id,
    clientMessageId,
  }
}

/** A post's card as it came, for either side. */
export function releaseCard(frame: MsgItem): MsgItem {
  const { toUserId, receiveUserId, releaseId, status } = frame
  const uid = frame.type === 'RELEASE_BACK' ? author.user : author.peer
  return { ...peerMessage(frame), uid, toUserId, receiveUserId, releaseId, status }
}
