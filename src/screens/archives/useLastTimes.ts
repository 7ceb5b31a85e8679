import { ref } from 'vue'
import { reported } from '@/common/client/request'
import { animalsIn } from '@/model/archives/animals'
import type { ArchiveItem } from '@/model/archives/archive'
import { recordsOf } from '@/model/archives/history'
import type { LifeKind } from '@/model/archives/kinds'

/** When an archive's kinds of data were last recorded. All its animals get a record at once, so that one of them tells. */
export function useLastTimes() {
  const times = ref<Partial<Record<LifeKind, number>>>({})
  let witness: number | undefined

  async function load(id: number, items: ArchiveItem[]) {
    if (!items.length) return
    witness ??= (await animalsIn(id).catch(reported))?.result?.[0]?.id
    if (!witness) return
    for (const { type } of items) {
      const answer = await recordsOf(witness, type, 1, 1).catch(reported)
      times.value = { ...times.value, [type]: answer?.result?.list[0]?.createTime }
    }
  }

  return { times, load }
}
