import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { useRecord, useRows } from '@/common/records/useRecord'
import { useSending } from '@/common/forms/useSending'
import { openCategories, qualifications, withdrawApply, type QualificationRow } from '@/model/identity/qualifications'
import { findVerification } from '@/model/identity/verification'
import { texts } from './texts'
import { fillBoth } from '@/common/texts/fill'

const own = '/pages/herdsman/cn/my/myQualifications'

/** The qualifications that some categories ask for, and what the user can do about each. */
export function useQualifications() {
  const { cn } = useLang()
  const { ask, open } = usePage()
  const { send } = useSending()
  const kept = { shared: true }
  const catalogue = useRows(qualifications, kept)
  const real = useRows(openCategories, kept)
  const verification = useRecord(findVerification, kept)

  const load = () => Promise.all([catalogue.load(), real.load(), verification.load()])

  async function revoke({ applyId, professionNameCn, professionNameMn }: QualificationRow) {
    const question = fillBoth(texts.askRevoke, cn ? professionNameCn : professionNameMn)
    if (!applyId || !(await ask(question, texts.warning, { danger: true }))) return
    await send(() => withdrawApply(applyId), { done: load, lost: load })
  }

  function act(row: QualificationRow) {
    if (row.applyStatus === 1) open(`${own}/squalification`, { item: row })
    else if (row.applyStatus === 2) void revoke(row)
    else open(`${own}/applicationQualification`, { id: row.professionId })
  }

  /** Why it was refused, and what was sent. */
  const showRefused = ({ applyId }: QualificationRow) => open(`${own}/checkQualifications`, { applyId })

  return { catalogue, real, verification, load, act, showRefused }
}
