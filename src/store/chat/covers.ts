import { filesOf } from '@/common/client/files'
import { parsed } from './frames'
import type { MsgItem } from './records'

interface ReleaseInfo {
  props: { isTitle: number; titleSort: number; value: string | number }[]
  coverImg?: string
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
