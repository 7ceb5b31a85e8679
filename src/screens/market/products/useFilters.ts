/*
 * Holds the region and the category by which a product list is filtered, and calls `changed`
 * whenever the user picks another. Picks arrive in two ways: the Chinese pages send global events
 * with JSON text, the Mongolian ones call back the setter given to `open`. Both end in `setRegion`
 * or `setCategory`. In Mongolian the starting names are looked up afterwards.
 */
import { onUnmounted, ref } from 'vue'
import type { Lang } from '@/common/language'
import { open } from '@/common/pages'
import { useQuery } from '@/common/routes'
import { $api } from '@/common/request'
import { readCategory, type Category } from '@/model/marketCategories'
import type { Region } from '@/store/userinfoStore'

interface Choice {
  id?: number
  name: string
}

/** What the choosers send about a region. */
interface RegionChoice {
  regionId: number
  regionName: string
}

/**
 * The region id that a list starts with, before any choice.
 */
const wholeRegion = 15

/** The region and the category of a product list, each chosen on a page of its own. */
export function useFilters(lang: Lang, changed: () => void) {
  const cn = lang === 'cn'
  const query = useQuery()
  const item = query.record<Category>('item')
  // Left empty in Mongolian, which is the sign for `findNames` to fill it in.
  const region = ref<Choice>({ id: wholeRegion, name: cn ? '内蒙古自治区' : '' })
  const category = ref<Choice>({ id: item?.id ?? query.number('id'), name: item?.nameCn ?? '' })

  function setRegion({ regionId, regionName }: RegionChoice) {
    region.value = { id: regionId, name: regionName }
    changed()
  }
  function setCategory({ id, nameCn, nameMn }: Category) {
    category.value = { id, name: cn ? nameCn : nameMn }
    changed()
  }

  /** The Mongolian list is opened with an id alone. What the user has chosen meanwhile stays. */
  async function findNames() {
    // Each request catches its own failure, so one that fails still lets the other name be filled
    // in.
    const [regions, opened] = await Promise.all([
      $api.GET<Region[]>('config/region/child/0').catch(() => undefined),
      readCategory(category.value.id ?? 0).catch(() => undefined),
    ])
    const whole = regions?.result?.[0]
    // The name is tested after the wait, so a region picked during it is not overwritten.
    if (whole && !region.value.name) region.value = { id: whole.id, name: whole.nameMn }
    if (opened?.result && !category.value.name) category.value = { id: opened.result.id, name: opened.result.nameMn }
  }
  if (!cn) void findNames()

  const heardRegion = (text?: string) => text && setRegion(JSON.parse(text) as RegionChoice)
  const heardCategory = (text: string) => setCategory(JSON.parse(text) as Category)
  uni.$on('regionChoose', heardRegion)
  uni.$on('classifyChoose', heardCategory)
  // The event bus outlives the page. The same function objects must be given to `$off` as to
  // `$on`, or the handlers would go on running for a page that is gone.
  onUnmounted(() => {
    uni.$off('regionChoose', heardRegion)
    uni.$off('classifyChoose', heardCategory)
  })

  const chooseRegion = () =>
    cn
      ? open('/pages/herdsman/cn/home/regionChoose')
      : open('/pages/herdsman/mn/my/address/addressManage', { prePage: 'classify' }, setRegion)
  const chooseCategory = () =>
    cn
      ? open('/pages/herdsman/cn/home/classifyChoose')
      : open('/pages/herdsman/mn/home/classify', { prePage: 'classify' }, setCategory)

  return { region, category, chooseRegion, chooseCategory }
}
