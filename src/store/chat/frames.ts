import { $api } from '@/common/request'
import type { MsgItem } from './records'

interface ReleaseInfo {
  props: { isTitle: number; titleSort: number; value: string | number }[]
  coverImg?: string
}

/** Reads what came over the socket; what is no frame is nothing. */
export function readFrame(text: unknown): MsgItem | undefined {
  try {
    const frame: unknown = JSON.parse(String(text))
    return typeof frame === 'object' && frame && 'type' in frame ? (frame as MsgItem) : undefined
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

/** A post's card with the addresses of its covers; nothing when the card is broken or the covers cannot be asked for. */
export async function releaseCard(frame: MsgItem): Promise<MsgItem | undefined> {
  try {
    const card = JSON.parse(String(frame.message)) as { releaseInfoCn: ReleaseInfo; releaseInfoMn: ReleaseInfo }
    const infos = [card.releaseInfoCn, card.releaseInfoMn]
    const covers = infos.map(({ props }) =>
      props.filter(({ isTitle, titleSort }) => isTitle === 1 && titleSort === 0).map(({ value }) => value),
    )
    const { result } = await $api.GET<{ id: number; url: string }[]>('file/file/list', {
      ids: JSON.stringify(covers.flat()),
    })
    if (!Array.isArray(result)) return undefined
    infos.forEach((info, at) => {
      const cover = covers[at]?.pop()
      const file = result.find(({ id }) => String(id) === String(cover))
      if (file) info.coverImg = file.url
    })
    const { toUserId, receiveUserId, releaseId, status } = frame
    const uid = frame.type === 'RELEASE_BACK' ? 0 : 1
    return { ...peerMessage(frame), uid, toUserId, receiveUserId, releaseId, status, message: JSON.stringify(card) }
  } catch {
    return undefined
  }
}
