import { computed } from 'vue'
import { useLang } from '@/common/language'
import type { PageQuery } from '@/common/page/routes'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import { readKindNames } from '@/model/archives/archive'
import { readCounts, type KindCount } from '@/model/archives/history'
import { isKind, kinds } from '@/model/archives/kinds'
import { readAnimal, type Animal } from '@/model/livestock/animal'

/** The animal that a page was opened for, and how often each kind of data was recorded about it. */
export function useAnimalRecords(query: PageQuery) {
  const { cn, t } = useLang()
  const { open } = usePage()
  const handed = query.record<Animal & { obj?: Animal }>('livestock')
  const given: Animal | undefined = handed?.obj ?? handed
  const id = given?.id ?? query.number('livestockId') ?? 0

  /** Chinese pages are handed the animal and ask for its counts; Mongolian ones ask for the animal with its counts. */
  async function read() {
    if (!cn || !given) return readAnimal(id)
    const answer = await readCounts(id)
    return { ...answer, result: { ...given, livestockDataCountEntityList: answer.result ?? [] } as Animal }
  }
  const { record: animal, state, load } = useRecord(read, { of: () => id, shows: ['animals'] })
  const names = useRecord(readKindNames, { of: () => cn })

  const counts = computed(() => ((animal.value?.livestockDataCountEntityList ?? []) as KindCount[]).filter(({ type }) => isKind(type)))
  const nameOf = ({ type }: KindCount) => (cn && names.record.value?.[type]) || t(kinds[type].name)
  const show = (entry: KindCount) =>
    open(
      '/pages/pasture/cn/Raise/archiveDetail',
      cn
        ? { item: { ...entry, livestockId: id, name: nameOf(entry) } }
        : { recordName: nameOf(entry), lifeDataType: entry.type, livestockId: id },
    )

  return { id, given, animal, state: computed(() => (id ? state.value : 'none')), load, counts, nameOf, show }
}

export type AnimalRecords = ReturnType<typeof useAnimalRecords>
