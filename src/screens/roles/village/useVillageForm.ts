/*
 * Runs an application for a village role, from filling the form to sending or withdrawing it. The
 * query fixes the mode once, when the function is called: with an id the existing application is
 * loaded, copied into the form and sent back under that id, otherwise a new one goes out. Account
 * and application are two separate records, and the mobile and the status are drawn from whichever
 * has them. The form holds only the village's regionId, while its names are kept beside it for
 * display.
 */
import { computed, reactive, shallowRef, watch } from 'vue'
import { orLeave } from '@/common/forms/asSeen'
import { useActing } from '@/common/forms/useActing'
import { useForm } from '@/common/forms/useForm'
import { useQuery } from '@/common/page/routes'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import { withReason } from '@/common/texts/fill'
import { general } from '@/common/texts/general'
import { account } from '@/model/people/account'
import type { RegionNames } from '@/model/regions/region'
import { villageHerdsman } from '@/model/roles/roles'
import { readTips, villageOf, villageRole, type VillageApplicant } from '@/model/roles/village'
import { villageTexts as texts } from '../texts'

/** A new application for a role in a village, or the change of one: that keeps its village. */
export function useVillageForm(roleId: number) {
  const { leaveSoon, open, sayDone } = usePage()
  const role = villageRole(roleId)
  const query = useQuery<'/pages/herdsman/cn/my/myRole/apply'>()
  // An id counts only together with type Modify; under another type it is ignored and a new
  // application is sent.
  const id = query.text('type') === 'Modify' ? query.number('id') : undefined

  const form = reactive({ name: '', idNumber: '', regionId: 0, proofId: 0 })
  const person = useRecord(account.read, { beside: Boolean(id) })
  const apply = useRecord(() => role.read(id!), { of: () => id })
  // A loaded status wins over the query's, and -1 means that neither is there. `??` lets a status
  // of 0 through, which `||` would drop.
  const status = computed(() => apply.record.value?.status ?? query.number('status') ?? -1)
  const mobile = computed(() => person.record.value?.mobile ?? apply.record.value?.mobile ?? '')

  const { begin } = useForm({
    written: () => form,
    send() {
      // Splits proofId off so that a herdsman's application goes without it. The spread makes a
      // copy, so the trimmed name is sent but not written back into the field.
      const { proofId, ...applicant } = { ...form, name: form.name.trim() }
      const whole: VillageApplicant = { ...applicant, mobile: mobile.value }
      return role.send(roleId === villageHerdsman ? whole : { ...whole, proofId }, id)
    },
    done() {
      sayDone(id ? texts.changed : texts.applied)
      leaveSoon(undefined, 1000)
    },
    failed: withReason(texts.failed),
    repeatable: true,
  })

  // A record without a proofId gives 0, the same as an untouched form. begin comes last because
  // the loaded values must be in the form by then.
  watch(apply.record, (found) => {
    if (!found) return
    const { name, idNumber, regionId, proofId = 0 } = found
    Object.assign(form, { name, idNumber, regionId, proofId })
    begin()
  })

  /** The change waits for what is changed, a new application for who applies. */
  const state = id ? apply.state : person.state
  function load() {
    // Once the account is there, a repeated load asks for the application alone.
    if (!person.record.value) void person.load()
    if (id) void apply.load()
  }

  const { record: tips } = useRecord(() => readTips(id!), { of: () => id && roleId === villageHerdsman, beside: true })

  /** The names that the chooser gives, or those of the village that was applied for */
  const named = shallowRef<RegionNames>()
  // Falls back on the form's regionId, so the village of a loaded application appears without the
  // chooser having been opened.
  const region = computed(() => named.value ?? villageOf(form.regionId))
  function takeRegion({ regionId, ...names }: RegionNames & { regionId: number }) {
    form.regionId = regionId
    named.value = names
  }
  function chooseRegion() {
    if (id) return
    const type = roleId === villageHerdsman ? { type: 'role', applyType: 'herdaman' } : { type: 'role' }
    open('/pages/herdsman/cn/home/regionChoose', type, takeRegion)
  }

  const { acting, act } = useActing()
  const cancel = () =>
    act({
      // Needs the loaded application: `!` only quiets the type checker, and before loading
      // role.other would be handed undefined.
      other: () => orLeave(role.other(apply.record.value!), leaveSoon),
      ask: { text: texts.askCancel, no: general.back },
      send: () => role.cancel(id!),
      done: texts.cancelled,
      leave: 1,
    })

  return { id, form, region, person: person.record, apply: apply.record, status, mobile, state, load, tips, chooseRegion, acting, cancel }
}
