import type { Lang } from '@/common/language'
import { usePage } from '@/common/usePage'
import { addPhoto, type Animal } from '@/model/livestock/animal'
import type { HerdHead } from '@/model/livestock/herd'
import type { Job } from '@/model/livestock/jobs'
import { usePhotograph } from './usePhotograph'

/** What a tap on an animal leads to, by what the user came for. */
export function useAnimalJob(lang: Lang, job: Job, herd: HerdHead | undefined, reload: () => unknown) {
  const { open } = usePage()
  const photograph = usePhotograph()

  const handed = (animal: Animal) => (lang === 'cn' ? { livestock: animal } : { entity: animal, livestockId: animal.id })
  const weigh = (animal: Animal) => open('/pages/pasture/cn/Raise/inputWeight', handed(animal))

  function act(animal: Animal) {
    if (job === 'takeWeight') weigh(animal)
    else if (job === 'takePhotos') void photograph((fileId) => addPhoto(animal.id, fileId), reload)
    else if (job === 'view') open('/pages/pasture/cn/Raise/animalArchives', handed(animal))
    else open('/pages/pasture/cn/MyAnimal/stration', { livestock: animal, group: herd })
  }

  return { act, weigh }
}
