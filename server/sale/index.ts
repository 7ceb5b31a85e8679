import type { Area } from '../area'
import { buyingPoints, makeBuyingPoints, type BuyingPoint } from './buyingPoints'
import { makePurchases, purchases, type Purchase } from './purchases'
import { makeSales, sales, type Sale } from './sales'

declare module '../world' {
  interface World {
    buyingPoints: BuyingPoint[]
    purchases: Purchase[]
    sales: Sale[]
  }
}

const records: Area['records'] = {
  buyingPoints: ({ people, files }) => makeBuyingPoints(people, files),
  purchases: ({ nextId, buyingPoints, species, files }) => makePurchases(nextId, buyingPoints, species, files),
  sales: ({ nextId }) => makeSales(nextId),
}

export const areas: Area[] = [{ records }, buyingPoints, purchases, sales]
