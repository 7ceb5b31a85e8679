import { ref, watch } from 'vue'
import { lookup } from '@/common/client/lookup'
import { useSending } from '@/common/forms/useSending'
import { useLang } from '@/common/language'
import { settle } from '@/common/page/layers'
import { askBeforeLeaving, useGiving } from '@/common/page/leaving'
import { useQuery } from '@/common/page/routes'
import { usePage } from '@/common/page/usePage'
import { saveRegions } from '@/model/posts/newPost'
import type { BrowseRegion } from '@/model/posts/release'
import { countyLevel, hearRegion, namesOf, readRegionsAbove } from '@/model/regions/region'
import { useUserinfoStore, type Region } from '@/store/userinfoStore'
import { texts } from './texts'

/** Where a post may be seen: handed back for a post still being made, saved for one that is there. */
export function useBrowseRegions() {
  const { lang } = useLang()
  const { giveBack, goBack, here, leaveSoon, open, say, sayDone, whileWaiting } = usePage()
  const give = useGiving<BrowseRegion[]>()
  const cn = lang === 'cn'
  const query = useQuery<'/pages/herdsman/cn/post/selectRegion'>()
  const edits = query.text('type') === 'edit'
  const list = ref<BrowseRegion[]>(query.record<BrowseRegion[]>('selectRegionList') ?? [])
  const { userInfo } = useUserinfoStore()

  const chainOf = lookup(readRegionsAbove)
  const fullName = (chain: Region[]) => namesOf(chain)[cn ? 'regionName' : 'regionNameMn']
  /** The full name, as soon as the server has told it */
  const nameOf = ({ regionId, regionName }: BrowseRegion) => fullName(chainOf(regionId) ?? []) || regionName

  const isListed = (id: number) => list.value.some(({ regionId }) => Number(regionId) === Number(id))

  /** A post is for the user's own county unless he says otherwise, which he may have done while this was asked. */
  async function proposeCounty(chain: Region[] = []) {
    const county = chain.filter(({ level }) => level <= countyLevel)
    // Whoever has left meanwhile may have chosen otherwise since.
    await here()
    if (!county[0] || list.value.length) return
    list.value.push({ regionId: county[0].id, regionName: fullName(county), coordinate: userInfo.coordinate })
    // Nobody loses what the app has proposed itself: the new post has it at once.
    saved = ids().join()
    give(given())
  }

  hearRegion((choice) => {
    if (isListed(choice.regionId)) say(texts.listed)
    else list.value.push(choice)
  })
  function remove(region: BrowseRegion) {
    list.value = list.value.filter((one) => one !== region)
    // The next region has moved up under the finger.
    settle()
  }
  const add = () => open('/pages/herdsman/cn/home/chooseCityNew', { type: 'post' })

  const given = () => list.value.map((region) => ({ ...region, regionName: nameOf(region) }))
  const ids = () => list.value.map(({ regionId }) => Number(regionId))
  let saved = ids().join()
  const { send, lastTry } = useSending()
  askBeforeLeaving(() => ids().join() !== saved || lastTry() === 'unclear', lastTry)

  function save() {
    if (!list.value.length) return say(texts.chooseRegions)
    return send(() => whileWaiting(saveRegions(query.number('releaseId') ?? 0, ids())), {
      done() {
        saved = ids().join()
        sayDone(texts.saved)
        leaveSoon(() => goBack(cn ? 2 : 1))
      },
    })
  }
  function confirm() {
    if (edits) return save()
    saved = ids().join()
    giveBack(given())
  }

  if (!list.value.length) watch(() => chainOf(userInfo.city), proposeCounty, { once: true })
  return { list, nameOf, remove, add, confirm }
}
