/*
 * Shows the application for a role that the page was opened with, and lets the user end it. The
 * role row arrives with the query; its id loads the answers, which become readable through
 * sentAnswers. Ending goes through useActing, with the question and the outcome texts supplied by
 * the caller, so the same steps serve withdrawing an application and giving up a role.
 */
import { computed } from 'vue'
import { orLeave } from '@/common/forms/asSeen'
import { useActing } from '@/common/forms/useActing'
import { useLang } from '@/common/language'
import { useQuery } from '@/common/page/routes'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import type { Bilingual } from '@/common/texts/dictionary'
import { fillBoth, withReason } from '@/common/texts/fill'
import { otherApply, readIdentityApply, withdrawIdentity } from '@/model/roles/identities'
import { leaveRole, type RoleRow } from '@/model/roles/roles'
import { sentAnswers, type RegionOf } from './sentAnswers'

/**
 * ask is a template that takes the role's name; the other texts are used without it.
 */
interface OwnApply {
  regionOf: RegionOf
  ask: Bilingual
  title: Bilingual
  done: Bilingual
  failed: Bilingual
}

/** The application that the page was opened with, and its end: it is taken back, or the role given up. */
export function useOwnApply({ regionOf, ask: question, title, done, failed }: OwnApply) {
  const { lang } = useLang()
  const { leaveSoon, sayDone } = usePage()
  const { acting, act } = useActing()
  const role = useQuery<'/pages/herdsman/cn/my/myRole/ViewApplication'>().record<RoleRow>('item')
  // 0 if the page was opened without a role.
  const id = role?.id ?? 0
  const { record: rows, state, load } = useRecord(() => readIdentityApply(id), { shows: ['roles'] })
  // An empty list until the rows have loaded.
  const answers = computed(() => sentAnswers(rows.value ?? [], lang, regionOf))

  // Does nothing without a role, and returns undefined then.
  const end = () =>
    role &&
    act({
      // Compares with the row the page was opened with, which may be out of date by now.
      other: () => orLeave(otherApply(role), leaveSoon),
      ask: { text: fillBoth(question, role.roleName), title, danger: true },
      send: () => withdrawIdentity(id),
      done() {
        sayDone(done)
        // Leaves here only if leaveRole returns false, so that the page isn't left twice.
        if (!leaveRole(role.roleId)) leaveSoon()
      },
      failed: withReason(failed),
    })

  return { role, answers, state, load, acting, act, end }
}
