import { noAnswer, reported } from '@/common/client/request'
import { usePage } from '@/common/page/usePage'
import { mayHaveArrived } from '@/common/texts/failures'
import { readFaceOutcome, faceStatus, readVerification, isVerifiedPerson } from '@/model/identity/verification'
import { standingText } from '../standing/texts'
import { failures, texts } from './texts'

/** The service's codes for "passed", which also come with a failure: then the verification tells, as it does without an answer. */
const passedCodes = [200, 210]

/** Tells what became of the last face check. Who passed goes back to where his verification stands. */
export function useFaceOutcome() {
  const { goBack, leaveSoon, say } = usePage()

  function pass() {
    say(texts.passed)
    // Past the choice between person and firm.
    leaveSoon(() => goBack(2))
  }

  return async () => {
    const answer = await readFaceOutcome().catch(reported)
    if (answer && answer.code !== noAnswer) {
      const [status, remark] = [Number(answer.result?.status), Number(answer.result?.remark)]
      if (status === faceStatus.passed) return pass()
      if (status !== faceStatus.failed) return
      if (!passedCodes.includes(remark)) return say(failures[remark] ?? '', 2000)
    }
    const verification = (await readVerification().catch(reported))?.result
    if (!verification) say(mayHaveArrived, 2000)
    else if (isVerifiedPerson(verification)) pass()
    else say(standingText(verification), 2000)
  }
}
