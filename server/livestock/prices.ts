import type { Animal } from './registry'

/** Yuan for a kg of live weight, from cattle to camels */
export const prices = [32, 34, 30, 28, 26]

export const toCents = (yuan: number) => Math.round(yuan * 100) / 100

/** What a kg of an animal is sold for when nobody says otherwise */
export const usualPrice = ({ id, livestockTypeId }: Animal) => toCents(prices[livestockTypeId - 1]! + (id % 5) - 2 + (id % 4) * 0.35)
