import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import type { Bilingual } from '@/common/texts/dictionary'
import { fillBoth } from '@/common/texts/fill'
import type { Outcome } from '@/model/livestock/many'
import { texts } from './texts'

/**
 * Tells what was done to the chosen animals: simply so when it was done to all, else to how many, to how many not, and why. Only
 * the reason when there was nothing to do.
 */
export function useTellingOutcome() {
  const { t } = useLang()
  const { say, sayDone } = usePage()
  return ({ done, left, why }: Outcome, allDone: Bilingual, chosen: number) =>
    left.length
      ? say(done.length ? fillBoth(texts.partly, done.length, left.length, why || t(texts.changed)) : why, 4000)
      : sayDone(done.length < chosen ? fillBoth(texts.some, done.length) : allDone)
}
