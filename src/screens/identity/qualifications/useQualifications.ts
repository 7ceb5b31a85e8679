/*
 * Brings together the qualifications, the openly available categories and the user's verification
 * for one page, and decides what a tap on a row does. A tap leads to the pending application, to a
 * question about giving up what was granted, or to the application form. The three records are
 * loaded together by `load`.
 */
import { useActing } from '@/common/forms/useActing'
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { useRecord, useRows } from '@/common/records/useRecord'
import { fillBoth } from '@/common/texts/fill'
import { general } from '@/common/texts/general'
import {
  readOpenCategories,
  readQualifications,
  qualificationStatus,
  withdrawApply,
  type QualificationRow,
} from '@/model/identity/qualifications'
import { readVerification } from '@/model/identity/verification'
import { texts } from './texts'

const own = '/pages/herdsman/cn/my/myQualifications'

/** The qualifications that some categories ask for, and what the user can do about each. */
export function useQualifications() {
  const { cn } = useLang()
  const { open } = usePage()
  const { act } = useActing()
  const kept = { shows: ['verification' as const], shared: true }
  const catalogue = useRows(readQualifications, kept)
  const real = useRows(readOpenCategories, kept)
  const verification = useRecord(readVerification, kept)

  const load = () => Promise.all([catalogue.load(), real.load(), verification.load()])

  // A row without an `applyId` has nothing to give up and is passed over. The name is chosen by
  // the page's language and filled into the question.
  const revoke = ({ applyId, professionNameCn, professionNameMn }: QualificationRow) =>
    applyId &&
    act({
      ask: {
        text: fillBoth(texts.askRevoke, cn ? professionNameCn : professionNameMn),
        title: texts.warning,
        no: general.back,
        danger: true,
      },
      send: () => withdrawApply(applyId),
    })

  // Refused rows and those never applied for both end in the last branch, which needs just the
  // profession's id, while the review page gets the whole row.
  function press(row: QualificationRow) {
    if (row.applyStatus === qualificationStatus.underReview) open(`${own}/squalification`, { item: row })
    else if (row.applyStatus === qualificationStatus.granted) void revoke(row)
    else open(`${own}/applicationQualification`, { id: row.professionId })
  }

  /** Why it was refused, and what was sent. */
  const showRefused = ({ applyId }: QualificationRow) => open(`${own}/checkQualifications`, { applyId })

  return { catalogue, real, verification, load, press, showRefused }
}
