import { reactive, ref, watch } from 'vue'
import { reported } from '@/common/client/request'
import { useForm } from '@/common/forms/useForm'
import { useLang } from '@/common/language'
import { isMobile } from '@/common/number'
import { usePage } from '@/common/page/usePage'
import { useHanded } from '@/common/records/useHanded'
import { withReason } from '@/common/texts/fill'
import { general } from '@/common/texts/general'
import { villagerMaker, readVillager, saveVillager, sendWelcome, type Villager } from '@/model/village/villagers'
import { villagerTexts as texts } from './texts'

/** Somebody new in the register, or the correction of who is in it: he keeps his identity number. */
export function useVillagerForm(isNew: boolean) {
  const { cn } = useLang()
  const { ask, say, sayDone } = usePage()
  const form = reactive({ name: '', idNumber: '', mobile: '', remarks: '' })
  /** Whether he is told by text message */
  const tells = ref(!isNew || !cn)
  /** As it stood at the question, which may speak of it */
  let asked = tells.value
  const add = villagerMaker()

  const { record, state, load } = useHanded<Villager>('info', readVillager, { of: () => !isNew })

  const { begin, submit } = useForm({
    written: () => form,
    wrong: () => !isNew && !record.value && general.notReached,
    async send(edited) {
      const [villager, id] = [{ ...form }, record.value?.id]
      asked = tells.value
      if (!(await ask(isNew ? texts.askAdd : texts.askSave))) return
      return id ? saveVillager(id, edited) : add(villager)
    },
    done(kept) {
      // A colleague may have given him another number since the form was opened.
      if (asked) void sendWelcome(isNew ? form : kept).catch(reported)
      sayDone(isNew ? texts.added : texts.saved)
    },
    // What was changed is no longer as the page below shows it.
    leave: isNew ? 1 : 2,
    failed: isNew ? undefined : withReason(texts.notSaved),
    repeatable: true,
  })
  watch(record, (villager) => {
    if (!villager || isNew) return
    const { name, idNumber, mobile, remarks = '' } = villager
    Object.assign(form, { name, idNumber, mobile, remarks })
    begin()
  })

  function wrongMobile() {
    if (form.mobile.trim()) return !isMobile(form.mobile) && texts.wrongMobile
    if (tells.value) return texts.noMobile
    return !(isNew && cn) && texts.needMobile
  }

  function turn() {
    if (!tells.value && !form.mobile.trim()) say(texts.noMobile)
    else tells.value = !tells.value
  }

  return { form, tells, turn, wrongMobile, state, load, submit }
}
