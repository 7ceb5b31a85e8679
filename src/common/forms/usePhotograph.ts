/*
 * Takes a camera picture through the size check, the upload and `keep`, all under one `useSending`
 * guard. `deliver` chains the two requests, so `send` deals with a single answer: that of the
 * upload when it fails, else that of `keep`.
 */
import type { ApiResponse } from '@/common/client/request'
import { sizeRefusal, uploadFile } from '@/common/client/upload'
import { usePage } from '@/common/page/usePage'
import { withReason } from '@/common/texts/fill'
import { photoAdded, photoNotAdded } from '@/common/texts/uploads'
import { pickPictures } from '@/platform/files'
import { taken } from './taken'
import { useSending } from './useSending'

const photoNotUploaded = { cn: '上传失败! ', mn: photoNotAdded.mn }

/** Takes one picture with the camera, uploads it, and has `keep` tell the server what it shows. */
export function usePhotograph() {
  const { sayDone, whileWaiting } = usePage()
  const { sending, send } = useSending()

  return async function photograph(keep: (fileId: number) => Promise<ApiResponse>, done: (fileId: number) => unknown) {
    // `send` would drop a second tap too, but only after another picture had been taken.
    if (sending.value) return
    const [picture] = (await taken(pickPictures({ sourceType: ['camera'] }))) ?? []
    if (!picture) return
    let fileId = 0
    async function deliver(path: string): Promise<ApiResponse> {
      const { result, ...answer } = await uploadFile('image', path)
      if (answer.code !== 0 || !result) return answer
      fileId = Number(result.id)
      return keep(fileId)
    }
    const refusal = sizeRefusal('image', [picture])
    await send(async () => refusal ?? whileWaiting(deliver(picture.path)), {
      done() {
        sayDone(photoAdded)
        return done(fileId)
      },
      // `fileId` is still 0 when the size check or the upload failed; once set, the file has
      // arrived and `keep` is what failed.
      failed: (reason) => (fileId ? withReason(photoNotAdded)(reason) : withReason(photoNotUploaded)(reason)),
    })
  }
}
