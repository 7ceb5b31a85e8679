import { computed } from 'vue'
import type { ApiResponse } from '@/common/client/request'
import { otherThanSeen } from '@/common/forms/asSeen'
import { useLang } from '@/common/language'
import type { Route } from '@/common/page/route'
import { useQuery } from '@/common/page/routes'
import { useRecord, type RecordState } from '@/common/records/useRecord'
import { placeIn } from '@/model/orders/order'
import { readRequestFor, takes, requestTerms, type CollectRequest } from '@/model/orders/receipts'
import type { AnimalDeed } from '@/model/orders/states'
import { waits } from '@/model/orders/texts'
import { stepsTo } from './ways'

/** The request about an animal that a page is about, read by the animal's place in its order; and answers to it as it was seen. */
export function useRequest(route: Route) {
  const { lang, t } = useLang()
  const place = placeIn(useQuery<'/pages/pasture/cn/Sell/payShoulan'>())
  const steps = stepsTo(route)
  const read = () => readRequestFor(steps, place, lang)
  const { record: request, state: loading, load } = useRecord(read, { shows: ['orders'], shared: true })
  const state = computed<RecordState>(() => (loading.value === 'none' ? { refused: t(waits.settled) } : loading.value))

  /** For an answer to the request as its user sees it now */
  function asSeen<T>(deed: AnimalDeed, send: (request: CollectRequest) => Promise<ApiResponse<T>>) {
    const seen = request.value!
    return { other: () => otherThanSeen('orders', seen, read, requestTerms), send: () => takes(deed, steps, place, send(seen)) }
  }

  return { request, state, load, asSeen }
}
