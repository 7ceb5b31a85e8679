import { becoming } from '@/common/client/becoming'
import { changes } from '@/common/client/changes'
import { $api, type ApiResponse } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { readSpecies, type LivestockType } from '../livestock/species'

/** A species that a pasture sells. */
export interface Sale {
  id: number
  ranchId?: number
  livestockSoldType?: number
  /** Its animals on sale */
  qty: number
}

/** What a pasture sells, the most animals first. */
export async function readSales(ranchId: number) {
  const answer = await $api.GET<Sale[]>(`purchase/sale/ranch?ranchId=${ranchId}`)
  if (!Array.isArray(answer.result)) return answer
  const sold = answer.result.filter(({ livestockSoldType }) => livestockSoldType)
  return { ...answer, result: sold.sort((one, other) => other.qty - one.qty) }
}

/** What the animals of a sale come to. */
interface SaleSums {
  totalCurrentPrice: number
  totalUnitDeposit: number
  saleLivestockVarietyDto?: { varietyId: number; varietyName: string; count: number }[]
}

export const readSaleSums = (saleId: number) => $api.GET<SaleSums>(`purchase/sale/admin/${saleId}`)

export interface OwnSpecies extends LivestockType {
  /** Whether the pasture can sell it */
  active: boolean
}

/** The species with what the pasture has of each: those for sale first, then the most numerous. */
export async function readOwnSpecies(ranchId: number, all: boolean): Promise<ApiResponse<OwnSpecies[]>> {
  const [species, sales] = await Promise.all([readSpecies(ranchId, all), readSales(ranchId)])
  if (species.code !== 0 || sales.code !== 0) return { ...(species.code === 0 ? sales : species), result: undefined }
  const sold = new Set(sales.result?.map(({ livestockSoldType }) => livestockSoldType))
  const list = (species.result?.list ?? []).map((one) => ({ ...one, active: sold.has(one.id) }))
  const rank = ({ active, numberLivestockType = 0 }: OwnSpecies) => (active ? 1e9 : 0) + numberLivestockType
  return { ...species, result: sold.size ? list.sort((a, b) => rank(b) - rank(a)) : list }
}

export const activateSpecies = (ranchId: number, livestockSoldType: number) =>
  changes(
    'sales',
    becoming(
      $api.POST('purchase/sale/', { ranchId, language: 0, livestockSoldType }, 'JSON'),
      () => readSales(ranchId),
      (sales) => sales.some((sale) => sameId(sale.livestockSoldType, livestockSoldType)),
    ),
  )
