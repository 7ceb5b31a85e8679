/*
 * Runs the form for offering animals in advance, both for a new offer and for changing one, told
 * apart by the `id` of the page's query. Loading fetches the choices, and with an id the offer
 * too, which `fill` copies into the form. A change of type sets off a watcher that resets the
 * breed and fetches the breeds that belong to it. On saving, a new offer goes out as written,
 * while an edit is laid over a fresh reading.
 */
import { computed, reactive, shallowReactive, shallowRef, watch } from 'vue'
import { existing, reported } from '@/common/client/request'
import { useForm } from '@/common/forms/useForm'
import { refusal } from '@/common/forms/useSending'
import { useLang } from '@/common/language'
import { asLeft } from '@/common/number'
import { useQuery } from '@/common/page/routes'
import { usePage } from '@/common/page/usePage'
import { optionsOf } from '@/common/records/names'
import { useRecord } from '@/common/records/useRecord'
import { useCurrentPasture } from '@/model/pastures/pasture'
import { readCatalogueBreeds, readCatalogueTypes, readFarmingMethods } from '@/model/ranch/catalogue'
import { idOf, pairName } from '@/model/trade/goods'
import { presaleMaker, readPresale, type Presale } from '@/model/trade/presales'
import { missing, presale as texts } from './texts'

interface Choice {
  value: number
  title: string
}

/**
 * One page of at most a hundred entries; no further page is requested here.
 */
const all = { page: 1, limit: 100 }

/** An offer as the form has it */
function fieldsOf({ livestock_type, livestock_variety, framing_method, ...offer }: Partial<Presale>) {
  const text = (value: unknown) => String(value ?? '')
  return {
    livestock_type: idOf(livestock_type),
    livestock_variety: idOf(livestock_variety),
    framing_method: idOf(framing_method),
    livestock_age: text(offer.livestock_age),
    livestock_count: text(offer.livestock_count),
    planned_launch_time: text(offer.planned_launch_time),
    gutted_livestock_price: text(offer.gutted_livestock_price),
    traceability_price: text(offer.traceability_price),
    male_livestock_price: text(offer.male_livestock_price),
  }
}

/** The same with its numbers as they are read */
const asRead = (form: ReturnType<typeof fieldsOf>) => ({
  ...form,
  livestock_count: asLeft.digit(form.livestock_count),
  gutted_livestock_price: asLeft.amount(form.gutted_livestock_price),
  traceability_price: asLeft.amount(form.traceability_price),
  male_livestock_price: asLeft.amount(form.male_livestock_price),
})

/** An offer while it is written: a new one, or one that is changed once it has been read. */
export function usePresaleForm() {
  const { lang } = useLang()
  const { leaveSoon, say, whileWaiting } = usePage()
  const { ranchId } = useCurrentPasture()
  const id = useQuery<'/pages/ranch/cn/business/presale/presaleAdd'>().number('id')

  const form = reactive(fieldsOf({ livestock_age: '1' }))
  const choices = shallowReactive<Record<'types' | 'breeds' | 'methods', Choice[]>>({ types: [], breeds: [], methods: [] })

  const { state, load } = useRecord<Partial<Presale>>(async () => {
    // The three requests run side by side. Without an id a ready answer with code 0 takes the
    // offer's place, so the check below passes. `begin` and `read` are declared further down and
    // can be used here only because this `await` lets the setup finish first.
    const [types, methods, offer] = await Promise.all([
      readCatalogueTypes(all),
      readFarmingMethods(all),
      id ? readPresale(id) : { code: 0, msg: '', result: {} },
    ])
    // The first failure in the order of the array is returned, before choices or form are touched.
    const failed = [types, methods, offer].find(({ code }) => code !== 0)
    if (failed) return { code: failed.code, msg: failed.msg }
    choices.types = optionsOf(types.result?.list, lang)
    choices.methods = optionsOf(methods.result?.list, lang)
    // The form has to hold the offer before `begin` is called.
    if (id && offer.result) fill(offer.result)
    begin()
    return offer
  })

  /** The offer as it was read */
  const read = shallowRef<Partial<Presale>>()
  // Names the breed from the offer itself, without needing the list of breeds.
  const knownBreed = computed(() => pairName(read.value?.livestock_variety, lang))

  // `read` is set along with the form because the watcher compares the two. With type 3 and breed
  // 7 read, it finds type 3 on both sides and keeps breed 7.
  function fill(offer: Partial<Presale>) {
    read.value = offer
    Object.assign(form, fieldsOf(offer))
  }

  let asked: ReturnType<typeof readCatalogueBreeds> | undefined
  /** Breeds belong to their type: another type has others. Whoever has tapped the field sees that they are on their way. */
  async function findBreeds(isTapped = false) {
    const type = form.livestock_type
    if (!type) return say(missing.typeFirst)
    // A call without a tap comes from the watcher: the type is another one, so a request still
    // under way is no longer joined.
    if (!isTapped) asked = undefined
    // A tap joins the request held in `asked` instead of sending a second one.
    asked ??= readCatalogueBreeds(type).finally(() => (asked = undefined))
    const answer = await (isTapped ? whileWaiting(asked) : asked).catch(reported)
    // The type may have changed during the wait: an answer for type 1 is dropped once type 2 is
    // chosen.
    if (type !== form.livestock_type) return
    if (answer?.code !== 0) return answer && say(refusal(answer))
    choices.breeds = optionsOf(answer.result, lang)
    // A breed that is not in the new list can't stay chosen.
    if (!choices.breeds.some(({ value }) => value === form.livestock_variety)) form.livestock_variety = undefined
  }
  watch(
    () => form.livestock_type,
    (type) => {
      // The breed that was read stays while the others do not come.
      form.livestock_variety = type === idOf(read.value?.livestock_type) ? idOf(read.value?.livestock_variety) : undefined
      // Emptied at once, so the former type's breeds can't be picked while the new ones are
      // loading.
      choices.breeds = []
      void findBreeds()
    },
  )

  const save = presaleMaker()
  const { begin } = useForm({
    written: () => asRead(form),
    together: [['livestock_type', 'livestock_variety']],
    // If he changed only a price to 60, and the count has meanwhile gone from 50 to 45 on the
    // platform, 45 and 60 are sent.
    async send(edited) {
      // The platform takes the whole offer: what is changed goes over what it has now.
      const now = id ? await existing(readPresale(id)) : undefined
      // Without a current offer to build on, nothing is saved and the answer of the reading is
      // passed on.
      if (now && !now.result) return { ...now, result: undefined }
      const { livestock_type, livestock_variety, framing_method, ...rest } = now ? { ...fieldsOf(now.result!), ...edited } : asRead(form)
      const chosen = { livestock_type: livestock_type!, livestock_variety: livestock_variety!, framing_method: framing_method! }
      return save({ ...rest, ...chosen, ranch_id: ranchId.value }, id)
    },
    done() {
      say(id ? texts.changed : texts.published)
      leaveSoon(undefined, 1000)
    },
    failed: (reason) => reason || (id ? texts.notChanged : texts.notPublished),
    repeatable: true,
  })

  return { id, form, choices, knownBreed, state, load, findBreeds }
}
