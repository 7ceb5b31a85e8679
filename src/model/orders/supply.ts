import { changes } from '@/common/client/changes'
import { makeAmong } from '@/common/client/makeNew'
import { $api } from '@/common/client/request'
import type { Purchase } from '../sale/purchases'
import { readOrder, type LivestockOrder } from './order'
import { readOrdersWith } from './orderRows'

interface Supply extends Pick<Purchase, 'songgeId'> {
  purchaseId: number
  livestockIdList: number[]
}

/**
 * Offers animals to a purchase post, which makes an order of them; only one, though its answer was lost. It is known by its
 * animals: that these are ordered does not tell by whom.
 */
export function supplyMaker(ranchId: () => number) {
  const rows = ({ songgeId }: Supply) => readOrdersWith(songgeId, ranchId(), 1)
  const offer = makeAmong<LivestockOrder, Supply>({
    make: ({ purchaseId, livestockIdList }) =>
      $api.POST('purchase/livestockorder/purchase', { purchaseId, ranchId: ranchId(), livestockIdList }, 'JSON'),
    rows,
    async find(sent, isNew) {
      const { result, ...answer } = await rows(sent)
      const orders = await Promise.all((result?.list ?? []).filter((row) => row.fromPost && isNew(row)).map(({ id }) => readOrder(id)))
      const isHis = (order?: LivestockOrder) =>
        order?.livestockOrderLivestockEntityList.some(({ livestockId }) => sent.livestockIdList.includes(livestockId))
      return orders.find(({ code, result: order }) => code !== 0 || isHis(order)) ?? answer
    },
  })
  return ({ id: purchaseId, songgeId }: Purchase, livestockIdList: number[]) =>
    changes('purchases', changes('orders', changes('animals', offer({ purchaseId, songgeId, livestockIdList }))))
}
