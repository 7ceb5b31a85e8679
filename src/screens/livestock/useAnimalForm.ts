import { computed, reactive, ref, watch, type Ref } from 'vue'
import { resultAs } from '@/common/client/readAs'
import { useForm } from '@/common/forms/useForm'
import { useLang } from '@/common/language'
import { useQuery } from '@/common/page/routes'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import { withReason } from '@/common/texts/fill'
import { saveAnimal, type Animal } from '@/model/livestock/animal'
import { herdIn } from '@/model/livestock/herd'
import { readAnimalsWith } from '@/model/livestock/many'
import { unsentWeights } from '@/store/unsentWeights'
import { texts } from './texts'
import { useAnimalOptions } from './useAnimalOptions'

/** What can be changed of an animal, as the form has it */
function fieldsOf({ name = '', earTagCode = '', earTagID = '', livestockVarietyId, sexId, birthday }: Partial<Animal>) {
  const day = birthday ? new Date(birthday).toISOString().slice(0, 10) : ''
  return { name, earTagCode, earTagID, livestockVarietyId, sexId, day }
}

/**
 * The animal that a page was opened for, and the form of what its user may change. Only what he changed is sent, since a
 * colleague may have changed the rest; what he emptied is sent empty.
 */
export function useAnimalForm() {
  const { lang } = useLang()
  const { ask, whileWaiting } = usePage()
  const query = useQuery<'/pages/pasture/cn/MyAnimal/stration'>()
  const given = query.record<Animal & { obj?: Animal }>('livestock')
  const animal: Ref<Animal | undefined> = ref(given?.obj ?? given)
  const options = useAnimalOptions(animal.value?.livestockTypeId ?? 0)

  // It changes on the pages that are opened from here, and by others.
  const { record: now, state: reading } = useRecord(() => resultAs(readAnimalsWith([animal.value!.id]), ([found]) => found), {
    of: () => animal.value?.id,
    shows: ['animals'],
    shared: true,
  })
  const state = computed(() => (animal.value && reading.value !== 'none' ? 'ready' : 'none'))
  watch(now, (found) => {
    if (!animal.value || !found) return
    // Only the list of a herd tells its row there.
    const { livestockLivestockGroupId } = animal.value
    const weight = unsentWeights().get(found.id) ?? found.weight
    animal.value = { ...animal.value, ...found, weight, livestockLivestockGroupId }
    const own = edited()
    Object.assign(written, fieldsOf(found))
    begin()
    Object.assign(written, own)
  })

  const written = reactive(fieldsOf(animal.value ?? {}))

  const { begin, edited, submit } = useForm({
    written: () => written,
    async send({ day, ...edited }) {
      if (lang === 'mn' && !(await ask(texts.askSubmit))) return
      const birthday = day ? Date.parse(day.replace(/\//g, '-')) : undefined
      return whileWaiting(saveAnimal(animal.value!.id, { ...edited, ...(birthday && { birthday }) }))
    },
    done: texts.saved,
    leave: 1,
    failed: withReason(texts.notSaved),
    repeatable: true,
    savesChanges: true,
  })
  begin()

  /** `known` is the same animal, for what is only there when it is. */
  return { animal, state, known: animal as Ref<Animal>, herd: herdIn(query), written, submit, ...options }
}
