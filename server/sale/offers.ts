import { day } from '../common/time'
import { toCents, usualPrice } from '../livestock/prices'
import type { Animal } from '../livestock/registry'

/** On what terms an animal is sold */
export interface Terms {
  /** Yuan a kg */
  unitPrice: number
  /** Yuan a head */
  unitDeposit: number
  /** The day it leaves the pasture, in milliseconds */
  columnTime: number
}

interface Offer extends Terms {
  since: number
}

/** The terms of the animals on sale. Whether one is on sale its state in the registry tells alone. */
export class Offers {
  private readonly offers = new Map<number, Offer>()

  of(animal: Animal): Offer {
    const { id } = animal
    const usual = {
      unitPrice: usualPrice(animal),
      unitDeposit: 100 + (id % 3) * 62.5,
      columnTime: Math.floor(Date.now() / day + (id % 45) - 5) * day,
      since: 0,
    }
    return this.offers.get(id) ?? usual
  }

  put(animals: Animal[], terms: Terms) {
    const since = Date.now()
    for (const animal of animals) {
      Object.assign(animal, { status: 4, price: toCents(terms.unitPrice * animal.weight!) })
      this.offers.set(animal.id, { ...terms, since })
    }
  }

  /** Those that an order holds meanwhile stay with it. */
  takeBack(animals: Animal[]) {
    for (const animal of animals) {
      if (animal.status !== 4) continue
      animal.status = 0
      delete animal.price
    }
  }
}
