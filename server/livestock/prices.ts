import type { Animal } from './registry'

/** Yuan for a kg of live weight, from cattle to camels */
export const prices = [32, 34, 30, 28, 26]

/** What an animal is sold for when nobody says otherwise */
export const usualPrice = ({ id, livestockTypeId }: Animal) => prices[livestockTypeId - 1]! + (id % 5) - 2
