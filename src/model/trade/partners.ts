import { expected } from '@/common/client/request'
import { $odooApi, asRecord } from '@/odoo/request'
import type { Pair } from './goods'

/** The app's user who speaks for a merchant or a factory. */
export interface Partner {
  id?: number
  name: string
  phone?: string
  mobile?: string
}

export const readPartner = (pair: Pair) => expected(asRecord($odooApi.GET<Partner>(`/lanxi/user/${pair ? pair[0] : 0}`)))

export const phoneOf = ({ phone, mobile }: Partner) => phone || mobile || ''
