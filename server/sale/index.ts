/*
 * Gathers the trade between pastures and buying points for the rest of the server: it adds five
 * records to the world and hands over the areas that serve them.
 */
import type { Area } from '../area'
import { animalsOnSale } from './animals'
import { buyingPoints, makeBuyingPoints, type BuyingPoint, type Favourite } from './buyingPoints'
import { Offers } from './offers'
import { makePurchases, purchases, type Purchase } from './purchases'
import { makeSales, sales, type Sale } from './sales'

declare module '../world' {
  interface World {
    buyingPoints: BuyingPoint[]
    favourites: Favourite[]
    purchases: Purchase[]
    sales: Sale[]
    offers: Offers
  }
}

/**
 * The maker of purchases takes the finished buying points, so those have to be there before it
 * runs.
 */
const records: Area['records'] = {
  buyingPoints: ({ people, files }) => makeBuyingPoints(people, files),
  favourites: () => [],
  purchases: ({ nextId, buyingPoints, species, files }) => makePurchases(nextId, buyingPoints, species, files),
  sales: ({ nextId }) => makeSales(nextId),
  offers: () => new Offers(),
}

export const areas: Area[] = [{ records }, buyingPoints, purchases, sales, animalsOnSale]
