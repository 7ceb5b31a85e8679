import type { Bilingual } from '@/common/texts/dictionary'
import { pasture } from '@/common/texts/pasture'
import type { Answer } from '@/model/orders/receipts'
import type { AnimalDeed } from '@/model/orders/states'
import { submitted, terms, withdrawal } from './texts'

/** What the pasture can answer to the terms of a dispute, and what is said about it. */
interface Reply {
  answer: Answer & AnimalDeed
  name: Bilingual
  ask: Bilingual
  no?: Bilingual
  words: typeof submitted
  refuses?: boolean
}

const refusing = (answer: Reply['answer'], name: Bilingual): Reply => ({
  answer,
  name,
  ask: terms.askToRefuse,
  words: submitted,
  refuses: true,
})

const accepting: Reply = { answer: 'acceptTerms', name: pasture.accept, ask: terms.askToAccept, words: submitted }

const withdrawing: Reply = {
  answer: 'withdraw',
  name: pasture.cancel,
  ask: withdrawal.ask.text,
  no: withdrawal.ask.no,
  words: { done: { cn: '取消成功!', mn: pasture['cancelSuccessfully!'].mn }, failed: withdrawal.failed },
  refuses: true,
}

/** Mongolian pages all have the same heading. */
const title = (cn: string) => ({ cn, mn: pasture.rejectTheRequestToEnterTheColumn.mn })

/** The pages that show the terms of a dispute, by the end of their routes. */
export const schemePages = {
  refuseReason: { title: title('拒绝出栏请求'), replies: [withdrawing] },
  refuseReason2: { title: title('拒绝收栏请求'), replies: [accepting, refusing('refuseTerms', pasture.refuse)] },
  refuseReason3: { title: title('拒绝收栏请求'), replies: [] },
  refuseReason4: { title: title('查看仲裁方案'), replies: [refusing('refuseDecision', pasture.rejectTheArbitrationProposal)] },
  refuseReason5: { title: title('查看退款方案'), replies: [refusing('refuseRefund', pasture.refuseARefundScheme)] },
  refuseReason6: {
    title: title('查看仲裁退款方案'),
    replies: [refusing('refuseRefundDecision', pasture.refusalOfArbitrationRefundScheme)],
  },
} satisfies Record<string, { title: Bilingual; replies: Reply[] }>

export type SchemePage = keyof typeof schemePages
