import { resultAs } from '@/common/client/readAs'
import { $api, type ApiResponse } from '@/common/client/request'
import { group } from '@/common/util'
import type { Animal } from '../livestock/animal'
import { among, inPortions, outcomeOf, type Outcome } from '../livestock/many'

/** The animals that an archive records for. One that was deleted since leaves its row empty. */
export const readArchiveAnimals = (lifeDataId: number) =>
  resultAs($api.GET<{ list: { livestockEntity?: Animal }[] }>('livestock/lifedatalivestock/', { lifeDataId }), ({ list }) =>
    list.flatMap(({ livestockEntity }) => livestockEntity ?? []),
  )

/** A request holds animals of one species. */
const link = (lifeDataId: number, livestockTypeId: number | undefined, animals: Animal[]) =>
  inPortions(
    animals.map(({ id }) => id),
    (livestockIdListStr) => $api.POST('livestock/lifedatalivestock/batch/', { lifeDataId, livestockIdListStr, livestockTypeId }, 'JSON'),
    { changed: 'archives', findDone: among(() => readArchiveAnimals(lifeDataId), true) },
  )

const unlink = (lifeDataId: number, ids: number[]) =>
  inPortions(ids, (list) => $api.DELETE(`livestock/lifedatalivestock/batch/?lifeDataId=${lifeDataId}&livestockIdListStr=${list}`), {
    changed: 'archives',
    findDone: among(() => readArchiveAnimals(lifeDataId), false),
  })

/** Takes these animals into an archive and those out of it. All is tried; it has failed when nothing was done. */
export async function changeAnimalsIn(lifeDataId: number, added: Animal[], removed: number[] = []): Promise<ApiResponse<Outcome>> {
  const answers: ApiResponse<Outcome>[] = []
  const species = group(added, 'livestockTypeId').sort((a, b) => Number(a.livestockTypeId) - Number(b.livestockTypeId))
  for (const { livestockTypeId, data } of species) answers.push(await link(lifeDataId, livestockTypeId, data))
  if (removed.length) answers.push(await unlink(lifeDataId, removed))
  const refused = answers.filter(({ code, result }) => code !== 0 || result?.left.length)
  const msg = [...new Set(refused.map((answer) => answer.msg))].join('\n')
  const all = (which: 'done' | 'left') => answers.flatMap(({ result }) => result?.[which] ?? [])
  return outcomeOf(all('done'), all('left'), { code: 0, ...refused.find(({ code }) => code !== 0), msg })
}
