import { shallowReactive } from 'vue'
import { fileIdsIn } from './fileIds'
import { askLater } from './lookup'
import { isAddress, isOwnPicture, trustHostOf } from './ownFiles'
import { $api, noAnswer, reported } from './request'
import type { FileRecord } from './upload'

/** All files that the server has told of. */
const known = shallowReactive(new Map<number, FileRecord>())

/** Addresses may bear the name that a stranger gave his file. */
export function rememberFile(file: FileRecord) {
  const addresses = [file.url, file.thumbnailUrl, file.networkUrl].flatMap((address) => address || [])
  if (!addresses.every(isAddress)) return
  known.set(Number(file.id), file)
  addresses.forEach(trustHostOf)
}

async function load(ids: number[]) {
  const answer = await $api.GET<FileRecord[]>('file/file/list', { ids: JSON.stringify(ids) }).catch(reported)
  if (Array.isArray(answer?.result)) answer.result.forEach(rememberFile)
  return answer
}

/** Files by id, with one request for those that are not known yet. What cannot be found is left out. */
export async function filesOf(ids: readonly unknown[]): Promise<Map<number, FileRecord>> {
  const wanted = Array.from(new Set(ids.map(Number))).filter((id) => id > 0)
  const missing = wanted.filter((id) => !known.has(id))
  if (missing.length) await load(missing)
  return new Map(wanted.flatMap((id) => (known.has(id) ? [[id, known.get(id)!]] : [])))
}

/** What templates have asked for: the next request, and all that need not be asked for again. */
let next: number[] = []
const asked = new Set<number>()

async function ask() {
  const ids = next
  next = []
  const answer = await load(ids)
  // What did not come is asked for again when it is drawn the next time, and by itself when the network lost it.
  const missing = ids.filter((id) => !known.has(id))
  for (const id of missing) asked.delete(id)
  if (answer?.code === noAnswer) askLater(() => missing.forEach(fileOf))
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

/** The address of a file's small picture, or of the file itself where it has none; for templates as well. */
export const thumbnailOf = (id: unknown) => fileOf(id)?.thumbnailUrl || fileOf(id)?.url

/**
 * The files of a record, for templates, in whichever way the record names them. A file that the server has not told of yet
 * has its id only; one that another server keeps, `{url}`, its address only.
 */
export function filesIn(kept: unknown): Partial<FileRecord>[] {
  const elsewhere = Array.isArray(kept) ? (kept as Partial<FileRecord>[]).filter((one) => one?.url && isOwnPicture(one.url)) : []
  return [...elsewhere, ...fileIdsIn(kept).map((id) => fileOf(id) ?? { id })]
}
