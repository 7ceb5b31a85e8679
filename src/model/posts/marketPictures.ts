import { $api } from '@/common/request'

export interface StoredPicture {
  id: number
  url: string
  thumbnailUrl?: string
  networkUrl?: string
}

/** Pictures by file id, with one request for all. Those that cannot be found are left out. */
export async function storedPictures(ids: readonly number[]): Promise<Map<number, StoredPicture>> {
  const wanted = Array.from(new Set(ids))
  if (!wanted.length) return new Map()
  const answer = await $api
    .GET<StoredPicture[]>('file/file/list', { ids: JSON.stringify(wanted) })
    .catch(() => undefined)
  const files = answer?.code === 0 && Array.isArray(answer.result) ? answer.result : []
  return new Map(files.map((file) => [Number(file.id), file]))
}
