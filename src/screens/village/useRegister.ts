import { computed, onUnmounted, shallowRef } from 'vue'
import { onChange } from '@/common/client/changes'
import { reported, type Page } from '@/common/client/request'
import { useLang } from '@/common/language'
import { inMemory } from '@/common/page/routes'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import { readAllVillagers, readFirstVillagers, type Villager } from '@/model/village/villagers'
import { registerTexts as texts } from './texts'

/** The register: its first people at once, and everybody as soon as they are there. */
export function useRegister() {
  const { t } = useLang()
  const { open } = usePage()
  const first = shallowRef<Page<Villager>>()
  // When these do not come, nor does the whole register, which says so.
  void readFirstVillagers().then(({ result }) => (first.value = result), reported)
  // Who was deleted may stand among them.
  onUnmounted(onChange((name) => name === 'villagers' && (first.value = undefined)))
  const { record: all, state, load } = useRecord(readAllVillagers, { shows: ['villagers'], shared: true })
  const people = computed(() => all.value ?? first.value?.list ?? [])

  const total = computed(() => {
    if (!all.value) return first.value ? t(texts.total, first.value.totalCount) : ''
    const verified = all.value.filter(({ isVerified }) => isVerified).length
    return t(texts.totals, all.value.length, verified, all.value.length - verified)
  })

  const show = (villager: Villager) => open('/pages/villageAdmin/cn/home/villagerInfo', { id: villager.id, item: inMemory(villager) })
  return { people, state, load, total, show }
}
