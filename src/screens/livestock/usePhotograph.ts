/*
 * Takes a picture, uploads it and hands the id of the stored file to `keep`, all as one sending.
 * `done` runs only after that has succeeded, so a caller can add the picture to its view there.
 */
import type { ApiResponse } from '@/common/request'
import { withReason } from '@/common/texts/fill'
import { patience, uploadFile } from '@/common/upload'
import { usePage } from '@/common/usePage'
import { useSending } from '@/common/useSending'
import { pickPictures } from '@/platform/files'
import { texts } from './texts'

/** Takes one picture with the camera, uploads it, and has `keep` tell the server what it shows. */
export function usePhotograph() {
  const { sayDone, whileWaiting } = usePage()
  const { sending, send } = useSending()

  return async function photograph(keep: (fileId: number) => Promise<ApiResponse>, done: () => unknown) {
    // A second tap while a picture is being sent does nothing, not even open the camera.
    if (sending.value) return
    // A rejected pick counts as no picture and ends without a message.
    const [picture] = await pickPictures({ sourceType: ['camera'] }).catch(() => [])
    if (!picture) return
    const deliver = async () => {
      const file = await uploadFile('image', picture.path, { patience })
      // If the upload fails, `keep` is not called, and the upload's own answer goes on as the
      // failure, without its result.
      return file.code === 0 && file.result ? keep(file.result.id) : { ...file, result: undefined }
    }
    await send(() => whileWaiting(deliver()), {
      done() {
        sayDone(texts.photoAdded)
        return done()
      },
      failed: withReason(texts.photoNotAdded),
    })
  }
}
