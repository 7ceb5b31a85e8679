/*
 * Keeps the region and the category that narrow a product list, and calls `changed` after the user
 * has picked another. The Chinese pages are opened without a callback, so their choices have to be
 * heard; the Mongolian ones are handed the setter directly. Both ways end in `setRegion` or
 * `setCategory`, which store the choice first.
 */
import { onUnmounted, ref } from 'vue'
import { useLang } from '@/common/language'
import { useQuery } from '@/common/page/routes'
import { usePage } from '@/common/page/usePage'
import { readCategory, type Category } from '@/model/posts/marketCategories'
import { hearRegion, rootRegion, type RegionChoice } from '@/model/regions/region'

interface Choice {
  id?: number
  name: string
}

/** The region and the category of a product list, each chosen on a page of its own. */
export function useFilters(changed: () => void) {
  const { lang } = useLang()
  const { open, openIn } = usePage()
  const cn = lang === 'cn'
  const query = useQuery<'/pages/herdsman/cn/home/productList'>()
  const item = query.record<Category>('item')
  const region = ref<Choice>({ id: rootRegion.id, name: cn ? rootRegion.name : rootRegion.nameMn })
  // A whole `item` wins over a bare `id`; with neither, the id is undefined.
  const category = ref<Choice>({ id: item?.id ?? query.number('id'), name: item?.nameCn ?? '' })

  function setRegion({ regionId, regionName }: RegionChoice) {
    region.value = { id: regionId, name: regionName }
    changed()
  }
  function setCategory({ id, nameCn, nameMn }: Category) {
    category.value = { id, name: cn ? nameCn : nameMn }
    changed()
  }

  /** The Mongolian list is opened with an id alone. */
  async function findName(id: number) {
    const answer = await readCategory(id).catch(() => undefined)
    // Another category may be chosen while the name is read: if 5 was asked for and 8 is chosen
    // now, the answer for 5 is dropped. `changed` is not called, as the id stays the same.
    if (answer?.result && category.value.id === id) category.value = { id, name: answer.result.nameMn }
  }
  if (!cn && category.value.id) void findName(category.value.id)

  // Kept in a constant because `$off` needs the very function that `$on` was given.
  const heardCategory = (text: string) => setCategory(JSON.parse(text) as Category)
  hearRegion(setRegion)
  uni.$on('classifyChoose', heardCategory)
  onUnmounted(() => uni.$off('classifyChoose', heardCategory))

  const chooseRegion = () =>
    cn
      ? open('/pages/herdsman/cn/home/regionChoose')
      : openIn('mn', '/pages/herdsman/cn/home/regionChoose', { prePage: 'classify' }, setRegion)
  const chooseCategory = () =>
    cn
      ? open('/pages/herdsman/cn/home/classifyChoose')
      : openIn('mn', '/pages/herdsman/cn/home/classify', { prePage: 'classify' }, setCategory)

  return { region, category, chooseRegion, chooseCategory }
}
