import { shallowReactive } from 'vue'
import { $api, reported } from './request'
import type { FileRecord } from './upload'

/** All files that the server has told of. */
const known = shallowReactive(new Map<number, FileRecord>())

export const rememberFile = (file: FileRecord) => void known.set(Number(file.id), file)

/** Files by id, with one request for those that are not known yet. What cannot be found is left out. */
export async function filesOf(ids: readonly unknown[]): Promise<Map<number, FileRecord>> {
  const wanted = Array.from(new Set(ids.map(Number))).filter((id) => id > 0)
  const missing = wanted.filter((id) => !known.has(id))
  if (missing.length) {
    const answer = await $api.GET<FileRecord[]>('file/file/list', { ids: JSON.stringify(missing) }).catch(reported)
    if (Array.isArray(answer?.result)) answer.result.forEach(rememberFile)
  }
  return new Map(wanted.flatMap((id) => (known.has(id) ? [[id, known.get(id)!]] : [])))
}

/** What templates have asked for: the next request, and all that need not be asked for again. */
let next: number[] = []
const asked = new Set<number>()

async function ask() {
  const ids = next
  next = []
  await filesOf(ids)
  // What did not come is asked for again when it is drawn the next time.
  for (const id of ids) if (!known.has(id)) asked.delete(id)
}

/**
 * The file behind an id, for templates: `<image :src="fileOf(row.headimage)?.url" />`. Nothing until the server has told of
 * it; then what shows it is drawn anew. All rows that are drawn together share one request.
 */
export function fileOf(given: unknown): FileRecord | undefined {
  const id = Number(given)
  if (id > 0 && !known.has(id) && !asked.has(id)) {
    asked.add(id)
    if (next.push(id) === 1) void Promise.resolve().then(ask)
  }
  return known.get(id)
}
