import type { Lang } from '@/common/language'
import { withReason } from '@/common/texts/fill'
import { patience, uploadFile } from '@/common/upload'
import { usePage } from '@/common/usePage'
import { useSending } from '@/common/useSending'
import { addPhoto, type Animal } from '@/model/livestock/animal'
import type { HerdHead } from '@/model/livestock/herd'
import type { Job } from '@/model/livestock/jobs'
import { pickPictures } from '@/platform/files'
import { texts } from './texts'

/** What a tap on an animal leads to, by what the user came for. */
export function useAnimalJob(lang: Lang, job: Job, herd: HerdHead | undefined, reload: () => unknown) {
  const { open, sayDone, whileWaiting } = usePage()
  const { sending, send } = useSending()

  const handed = (animal: Animal) => (lang === 'cn' ? { livestock: animal } : { entity: animal, livestockId: animal.id })
  const weigh = (animal: Animal) => open('/pages/pasture/cn/Raise/inputWeight', handed(animal))

  async function photograph({ id }: Animal) {
    if (sending.value) return
    const [picture] = await pickPictures({ sourceType: ['camera'] }).catch(() => [])
    if (!picture) return
    const keep = async () => {
      const file = await uploadFile('image', picture.path, { patience })
      return file.code === 0 && file.result ? addPhoto(id, file.result.id) : { ...file, result: undefined }
    }
    await send(() => whileWaiting(keep()), {
      done() {
        sayDone(texts.photoAdded)
        return reload()
      },
      failed: withReason(texts.photoNotAdded),
    })
  }

  function act(animal: Animal) {
    if (job === 'takeWeight') weigh(animal)
    else if (job === 'takePhotos') void photograph(animal)
    else if (job === 'view') open('/pages/pasture/cn/Raise/animalArchives', handed(animal))
    else open('/pages/pasture/cn/MyAnimal/stration', { livestock: animal, group: herd })
  }

  return { act, weigh }
}
