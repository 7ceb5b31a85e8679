import { lookup } from '@/common/client/lookup'
import { $api, type Page } from '@/common/client/request'

/** A buying point of the purchasing platform. */
export interface BuyingPoint {
  id: number
  name: string
  /** A file */
  icon?: number
  /** Whom one writes to */
  createUid: number
}

export const buyingPoints = () => $api.GET<Page<BuyingPoint>>('songge/songge', { page: 1, limit: 999 })

/** For templates, see `lookup`. */
export const buyingPointOf = lookup<BuyingPoint>((id) => $api.GET(`songge/songge/${id}`))
