/*
 * Takes uploaded files, checks them by their bytes as well as their declared kind, and hands out
 * records with full addresses. An upload passes the size limits first, then the picture check, and
 * only then gets an id in the store.
 */
import type { Area } from '../area'
import type { Call } from '../call'
import type { FileKind, StoredFile } from './files'
import { isHuge, pictureIn, thumbnailOf } from './pictures'

const KINDS: FileKind[] = ['image', 'video', 'audio']
/**
 * In bytes: 10 MiB for an image, 50 MiB for a video.
 */
const LIMITS: Record<FileKind, number> = { image: 10485760, video: 52428800, audio: Infinity }

function recordOf(file: StoredFile, call: Call) {
  // An image without a small copy gives its own address as the thumbnail.
  const [url, small] = [file.name, file.thumbnail ?? file.name].map((name) => `${call.origin}/files/${name}`)
  return { id: file.id, url, thumbnailUrl: file.kind === 'image' ? small : '', networkUrl: url, path: file.kind }
}

export const files: Area = {
  main(routes, world) {
    // Unknown ids are left out, so the list can be shorter than the request.
    routes.get('file/file/list', (call) =>
      call
        .list('ids')
        .flatMap((id) => world.files.get(Number(id)) ?? [])
        .map((file) => recordOf(file, call)),
    )
    routes.open.get('file/file/:id', (call) => {
      const file = world.files.get(call.needNumber('id'))
      if (!file) throw call.missing('文件不存在', 'ᠲᠤᠰ ᠹᠠᠢᠯ ᠦᠭᠡᠢ')
      return recordOf(file, call)
    })
    routes.post('file/file/:kind', async (call) => {
      const kind = KINDS.find((known) => known === call.text('kind'))
      const { file } = call.fields
      if (!kind || !(file instanceof File)) throw call.refusal('请选择文件', 'ᠹᠠᠢᠯ ᠰᠣᠩᠭᠣᠭᠠᠷᠠᠢ')
      const bytes = new Uint8Array(await file.arrayBuffer())
      const picture = pictureIn(bytes)
      // Comes before the thumbnail, so that a huge picture is never decoded.
      if (file.size > LIMITS[kind] || (picture && isHuge(picture))) {
        throw call.refusal('文件大小超出允许范围', 'ᠹᠠᠢᠯ ᠤᠨ ᠬᠡᠮᠵᠢᠶ᠎ᠡ ᠵᠥᠪᠰᠢᠶᠡᠷᠡᠭᠰᠡᠨ ᠬᠢᠵᠠᠭᠠᠷ ᠠᠴᠠ ᠬᠡᠲᠦᠷᠡᠪᠡ', 10106)
      }
      const thumbnail = picture && thumbnailOf(bytes, picture)
      // A clip is shown as a picture, too, where its sender names it as one.
      if (kind === 'image' ? !thumbnail : picture || /svg/i.test(file.type + file.name)) {
        // Reached by an image that yields no thumbnail, and by a video or audio whose bytes are a
        // picture or whose type or name mentions svg.
        throw call.refusal('图片有误', 'ᠵᠢᠷᠤᠭ ᠪᠤᠷᠤᠭᠤ ᠪᠠᠢᠨ᠎ᠠ')
      }
      return recordOf(world.files.upload(kind, file.name, file.type, bytes, thumbnail), call)
    })
  },
}
