import { changes } from '@/common/client/changes'
import { useList } from '@/common/records/useList'
import { $odooApi, asPage, asRecord } from '@/odoo/request'
import type { TradeOrder } from './orders'

/** A factory tells when the animals of an order are to come. */
export interface Reminder extends Omit<TradeOrder, 'state'> {
  purchase_order_id: number
  /** Set once the pasture has acknowledged it */
  state: unknown
}

export const useReminders = () =>
  useList<Reminder>((page) => asPage($odooApi.GET('/api/lx_ranch/factory/delivery_remainders', { page, page_size: 20 })), {
    shows: ['trade'],
    shared: true,
  })

export const isReceived = ({ state }: Reminder) => Boolean(state) && state !== '0' && state !== 'false'

export const receiveReminder = (id: number) =>
  changes('trade', asRecord($odooApi.POST(`/api/lx_ranch/delivery_remainder/${id}/receive`, {})))
