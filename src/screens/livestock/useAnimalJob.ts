/*
 * Turns a tap on an animal into the step that fits the job the user came with: weighing,
 * photographing, viewing or opening its own page. `act` chooses, and the single steps are also
 * returned for direct use. Weighing and photographing report their result through `update`, so the
 * caller's list can show it.
 */
import { usePhotograph } from '@/common/forms/usePhotograph'
import { usePage } from '@/common/page/usePage'
import { addPhoto, type Animal } from '@/model/livestock/animal'
import type { HerdHead } from '@/model/livestock/herd'
import type { Job } from '@/model/livestock/jobs'

/** What a tap on an animal leads to, by what the user came for. `update` shows what has changed of it. */
export function useAnimalJob(job: Job, herd: HerdHead | undefined, update: (id: number, change: Partial<Animal>) => unknown) {
  const { open } = usePage()
  const photograph = usePhotograph()

  const handed = (animal: Animal) => ({ livestock: animal, livestockId: animal.id })
  const weigh = (animal: Animal) =>
    open('/pages/pasture/cn/Raise/inputWeight', handed(animal), (weight: number) => update(animal.id, { weight }))
  const view = (animal: Animal) => open('/pages/pasture/cn/Raise/animalArchives', handed(animal))
  // The new picture goes in front of those the animal had at the tap. Without a list it starts
  // from an empty one.
  const takePhoto = ({ id, livestockPictureEntityList: pictures = [] }: Animal) =>
    photograph(
      (fileId) => addPhoto(id, fileId),
      (fileId) => update(id, { livestockPictureEntityList: [{ livestockId: id, fileId }, ...pictures] }),
    )

  // Any job without a branch of its own ends in the last one, which alone passes the herd on.
  function act(animal: Animal) {
    if (job === 'takeWeight') weigh(animal)
    else if (job === 'takePhotos') void takePhoto(animal)
    else if (job === 'view') view(animal)
    else open('/pages/pasture/cn/MyAnimal/stration', { livestock: animal, group: herd })
  }

  return { act, weigh, view, takePhoto }
}
