import { computed, reactive, watch } from 'vue'
import { fileOf } from '@/common/client/files'
import { loginsEnded, whileSignedIn } from '@/common/client/request'
import { sayNotUploaded, sizeRefusal, uploadFile, type FileRecord } from '@/common/client/upload'
import { say } from '@/common/page/messages'
import { fillBoth } from '@/common/texts/fill'
import { alreadyUploaded, partlyUploaded, uploadRefused } from '@/common/texts/uploads'
import { pickPictures, pickVideo, type MediaKind, type PickedFile, type Source } from '@/platform/files'
import { taken } from './taken'

export interface Picture {
  /** The file's id on the server; 0 until it has arrived there */
  id: number
  /** Shows the picture; before it has arrived, from this phone */
  url: string
  /** A still of a video, or empty */
  cover: string
  type: MediaKind
  /** Percent uploaded */
  progress: number
  failed: boolean
}

const stored = ({ id, url, thumbnailUrl = '', path }: FileRecord, type: MediaKind): Picture => ({
  id,
  url,
  cover: thumbnailUrl,
  type: path === 'video' || path === 'image' ? path : type,
  progress: 100,
  failed: false,
})

/** The pictures (or videos) of one form, at most so many. Each uploads as soon as it is picked. */
export function usePictures(kind: MediaKind = 'image', limit = 9) {
  const pictures = reactive<Picture[]>([])
  const running = new Map<Picture, Promise<string | undefined>>()
  const room = computed(() => limit - pictures.length)

  /** Gives the reason when it does not arrive. */
  async function send(picture: Picture) {
    const progress = (percent: number) => (picture.progress = percent)
    const { code, msg, result } = await uploadFile(picture.type, picture.url, progress)
    running.delete(picture)
    if (!pictures.includes(picture)) return
    if (code !== 0 || !result) {
      picture.failed = true
      return msg
    }
    if (!pictures.some(({ id }) => id === Number(result.id))) Object.assign(picture, stored(result, picture.type))
    else {
      remove(picture)
      say(alreadyUploaded)
    }
  }

  function begin(picture: Picture) {
    picture.failed = false
    running.set(picture, send(picture))
  }

  async function upload(some: Picture[]) {
    const logins = loginsEnded()
    some.forEach(begin)
    const reasons = (await Promise.all(some.map((picture) => running.get(picture)))).filter((reason) => reason !== undefined)
    // Who was signed out meanwhile has been told so.
    if (!reasons.length || logins !== loginsEnded()) return
    const arrived = some.filter(({ id }) => id).length
    say(arrived ? fillBoth(partlyUploaded, arrived, reasons.length) : fillBoth(uploadRefused, reasons[0]!), 2000)
  }

  /** Takes files of this phone into the form and uploads them. True when all of them have arrived. */
  async function take(files: Pick<PickedFile, 'path'>[], type = kind): Promise<boolean> {
    const held = pictures.length
    for (const { path } of files) pictures.push({ id: 0, url: path, cover: '', type, progress: 0, failed: false })
    const added = pictures.slice(held)
    await upload(added)
    return added.length > 0 && added.every(({ id }) => id)
  }

  /** Has the user pick some, as many as there is room for unless told, and takes them. */
  async function add(type = kind, sourceType?: Source[], count = room.value): Promise<boolean> {
    if (room.value < 1) return false
    const pick = type === 'video' ? pickVideo(sourceType) : pickPictures({ count, sourceType })
    const files = ((await taken(pick)) ?? []).slice(0, count)
    const refusal = sizeRefusal(type, files)
    if (refusal) say(fillBoth(uploadRefused, refusal.msg), 2000)
    return !refusal && take(files, type)
  }

  function remove(picture: Picture) {
    running.delete(picture)
    const at = pictures.indexOf(picture)
    if (at >= 0) pictures.splice(at, 1)
  }

  async function retry(picture: Picture) {
    if (picture.failed) await upload([picture])
  }

  /** Sends once more what did not arrive, and waits for it. False, and said, when some is still missing. */
  async function ready(): Promise<boolean> {
    for (const picture of pictures) if (picture.failed) begin(picture)
    await whileSignedIn(Promise.all(running.values()))
    const failed = pictures.filter((picture) => picture.failed).length
    if (failed) sayNotUploaded(failed)
    return !failed
  }

  /** Shows the files of a record, in the record's order. One that cannot be shown is kept all the same. */
  function load(ids: number[]) {
    const wanted = ids.map(Number).filter((id) => id > 0)
    pictures.splice(0, pictures.length, ...wanted.map((id) => stored({ id, url: '' }, kind)))
  }
  watch(
    () => pictures.map(({ id, url }) => (url ? undefined : fileOf(id))),
    (files) => files.forEach((file, at) => file && Object.assign(pictures[at]!, stored(file, kind))),
  )

  /** The file ids, in the order shown. */
  const ids = computed(() => pictures.flatMap(({ id }) => id || []))

  return { pictures, ids, room, add, take, remove, retry, ready, load }
}
