/*
 * Works out how far the user's verification is and which village he belongs to. load reads the
 * verification first and asks for the village only when a person's name is verified; the state is
 * set after that, so both change together. The returned values hide the village again whenever the
 * name is not verified. verify uses the same state to decide whether to ask first, to do nothing
 * or to open the form.
 */
import { computed, ref, shallowRef } from 'vue'
import { noAnswer } from '@/common/client/request'
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { nameOf } from '@/common/records/names'
import type { Bilingual } from '@/common/texts/dictionary'
import { general } from '@/common/texts/general'
import { isFirm, readVerification, type Verification } from '@/model/identity/verification'
import { readOwnVillager, villagerStatus, type Villager } from '@/model/people/profile'
import { readRegionsAbove } from '@/model/regions/region'
import { realNameTexts, texts, villagerTexts, type RealName } from './texts'

/**
 * The status serves as index: 0 is under review, 1 verified, 2 refused. Any other number gives
 * none for a person and enterpriseVerified for a firm. A firm with status 1 becomes
 * enterpriseVerified, which isVerified below does not count.
 */
function realNameOf(verification: Verification): RealName {
  const { status } = verification
  if (isFirm(verification))
    return (['enterpriseUnderReview', 'enterpriseVerified', 'enterpriseRefused'] as const)[status] ?? 'enterpriseVerified'
  return (['underReview', 'verified', 'refused'] as const)[status] ?? 'none'
}

/** Asked before a verification is done over. */
const doubts: Partial<Record<RealName, Bilingual>> = { underReview: texts.underReview, refused: texts.refused }

/** Whether the user's name is verified, and of which village he is. What an answer doesn't tell stays as it was. */
export function useStanding() {
  const { ask, open } = usePage()
  const { cn, lang, t } = useLang()
  const realName = ref<RealName>('unknown')
  // Undefined until the server has told, null when it has answered that there is no record.
  const villager = shallowRef<Villager | null>()
  const village = ref(t(villagerTexts.afterVerification))
  /** Whether the server has said if he is a herdsman: a bad line keeps it back. */
  const isKnown = ref(false)

  const isVerified = computed(() => realName.value === 'verified')
  const isVillager = computed(() => isVerified.value && villager.value?.status === villagerStatus.belongs)
  const beforeVerification = () => t(cn && realName.value === 'underReview' ? villagerTexts.underReview : villagerTexts.afterVerification)

  async function load() {
    const answer = await readVerification().catch(() => undefined)
    if (!answer?.result) return
    const found = realNameOf(answer.result)
    // Any state but verified needs no second question and counts as answered at once.
    const answered = found !== 'verified' || (await loadVillage())
    realName.value = found
    // Once true it stays true, so a later reading that fails does not take it back.
    isKnown.value ||= answered
  }

  /** False when no answer came. */
  async function loadVillage() {
    const answer = await readOwnVillager().catch(() => undefined)
    // A refusal by the server still counts as an answer, though villager and village stay as they
    // were. Only a failed call or noAnswer gives false.
    if (answer?.code !== 0) return Boolean(answer && answer.code !== noAnswer)
    villager.value = answer.result ?? null
    if (!villager.value) village.value = t(villagerTexts.none)
    else if (villager.value.status === villagerStatus.underReview) village.value = t(villagerTexts.underReview)
    else if (villager.value.status === villagerStatus.belongs) {
      const above = await readRegionsAbove(villager.value.regionId).catch(() => undefined)
      // The first region of the list gives the name. If the list fails or is empty, the old text
      // stays, and the result is still true.
      const own = above?.code === 0 ? above.result?.[0] : undefined
      if (own) village.value = t(villagerTexts.of, nameOf(own, lang))
    }
    return true
  }

  async function verify() {
    const doubt = doubts[realName.value]
    // Outside Chinese, a firm that is under review or verified goes no further. A refused firm
    // passes, and as doubts has no entry for it, the form opens without a question.
    if (!cn && /^enterprise(UnderReview|Verified)$/.test(realName.value)) return
    if (doubt && !(await ask(doubt, general.tips, { yes: texts.again }))) return
    open('/pages/herdsman/cn/my/realNameAuthentication/realNameAuthenticationBank')
  }

  return {
    realName,
    realNameText: computed(() => t(realNameTexts[realName.value])),
    // What was told of his village counts only while his name is verified.
    villager: computed(() => (isVerified.value ? villager.value : undefined)),
    village: computed(() => (isVerified.value ? village.value : beforeVerification())),
    isVillager,
    isKnown,
    load,
    verify,
  }
}
