/*
 * Runs the form for the user's address. The stored account fills it first; then a chosen region or
 * the device's location may replace the region, and submit saves the result. Choosing and locating
 * can overlap, so answers from the server are checked against what the user has done since. Saving
 * waits for a running location and fetches missing region names before it sends.
 */
import { computed, reactive, ref, watch } from 'vue'
import { noAnswer, whileSignedIn } from '@/common/client/request'
import { useForm } from '@/common/forms/useForm'
import { useLang } from '@/common/language'
import { getLocation } from '@/common/location'
import { useQuery } from '@/common/page/routes'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import { meanwhile } from '@/common/texts/meanwhile'
import { account, useRemember } from '@/model/people/account'
import { saveAddress, type Address } from '@/model/people/address'
import { hearRegion, namesOf, readRegionsAbove, readRegionsAt } from '@/model/regions/region'
import type { Region } from '@/store/userinfoStore'
import { notSaved, texts } from './texts'

const failed = () => undefined

/** The user's own address: the region that he chooses or stands in, and the detail in the page's language. */
export function useAddress() {
  const { lang, t } = useLang()
  const { leaveSoon, open, say, sayDone, whileWaiting } = usePage()
  const remember = useRemember()
  /** Publishing waits for the address. */
  const isAsked = useQuery<'/pages/herdsman/cn/my/address/address'>().text('prePage') === 'torelease'
  // The page's language decides which two fields are shown and edited. On a Chinese page these are
  // regionName and address. Both region names are still sent, but only this one detail.
  const [name, detail] = lang === 'cn' ? (['regionName', 'address'] as const) : (['regionNameMn', 'addressMn'] as const)
  const form = reactive<Address>({ city: 0, regionName: '', regionNameMn: '', [detail]: '', coordinate: '' })
  const text = computed({ get: () => form[detail] ?? '', set: (value) => (form[detail] = value) })

  const { begin, submit } = useForm({
    written: () => form,
    send: complete,
    done() {
      remember(form)
      sayDone(isAsked ? texts.savedToPublish : texts.saved)
      leaveSoon()
    },
    failed: notSaved,
    repeatable: true,
  })

  const { record, state, load } = useRecord(account.read)
  watch(record, (user) => {
    if (!user) return
    const { city, regionName = '', regionNameMn = '', coordinate = '' } = user
    // A city that is missing or no number becomes 0, which complete treats as having no region to
    // look up.
    Object.assign(form, { city: Number(city) || 0, regionName, regionNameMn, coordinate, [detail]: user[detail] ?? '' })
    begin()
  })

  /** Names a region in both languages. What arrives after the next choice is dropped. */
  function take(chain: Region[] | undefined) {
    // An empty answer leaves the names as they are.
    if (chain?.length) Object.assign(form, namesOf(chain))
  }
  async function findNames() {
    const { city } = form
    const answer = await readRegionsAbove(city).catch(failed)
    if (city === form.city && answer?.code === 0) take(answer.result)
  }

  const namesElsewhere = { regionName: texts.otherRegions.cn, regionNameMn: texts.otherRegions.mn }
  // Counts choices instead of comparing regions, so that picking the same region again also
  // overrules a location under way.
  let choices = 0
  hearRegion(({ regionId, regionName }) => {
    choices += 1
    // The name in the other language is emptied, or it would still be that of the former region.
    // It also tells complete that the names have to be fetched if findNames fails. Without a
    // regionId both names come from the fixed wording and no lookup is made.
    const names = regionId ? { regionName: '', regionNameMn: '', [name]: regionName } : namesElsewhere
    Object.assign(form, { city: regionId, coordinate: '', ...names })
    if (regionId) void findNames()
  })
  const chooseRegion = () => open('/pages/herdsman/cn/home/chooseCityNew', { type: 'address', id: form.city })

  const locating = ref(false)
  let located = Promise.resolve()
  async function find() {
    // Remembers how things stood before the slow steps. A changed count drops the whole location;
    // a changed detail only keeps the user's own text.
    const [mine, written] = [choices, form[detail]]
    const place = await getLocation().catch(failed)
    const answer = place && (await readRegionsAt(place).catch(() => ({ code: noAnswer, result: undefined })))
    // What the user has chosen or written meanwhile counts.
    if (!place || mine !== choices) return
    if (place.desc && form[detail] === written) form[detail] = place.desc
    // Latitude comes first: 43.9 and 116.1 become "(43.9,116.1)". It is kept even if no region is
    // found below, in which case city and names stay as they were.
    form.coordinate = `(${place.latitude},${place.longitude})`
    const region = answer?.code === 0 ? answer.result?.[0] : undefined
    if (!region) return say(texts.notLocated)
    form.city = region.id
    take(answer?.result)
  }
  function locate() {
    if (locating.value) return
    locating.value = true
    // Kept so that complete can wait for this very run. locating is reset on failure too, or
    // locate would ignore further taps.
    located = find().finally(() => (locating.value = false))
  }

  async function complete() {
    // Without this wait the address could be sent before its coordinate and region have arrived.
    if (locating.value) await whileSignedIn(whileWaiting(located, t(meanwhile.locating)))
    // The names of a region that was chosen while the server could not be reached.
    if (form.city && !(form.regionName && form.regionNameMn)) await whileSignedIn(findNames())
    return saveAddress(form)
  }

  return { region: computed(() => form[name]), text, state, load, chooseRegion, locate, locating, submit }
}
