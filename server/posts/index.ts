import type { Area } from '../area'
import { makeCategories, type Categories } from './categories'
import { market } from './market'
import { marketReaders } from './marketReaders'
import { PaymentProviders } from './paymentProviders'
import { Payments } from './payments'
import { makePosts } from './postMaker'
import type { Posts } from './posts'
import { publish } from './publish'
import { publishPayments } from './publishPayments'

declare module '../world' {
  interface World {
    categories: Categories
    payments: Payments
    /** Those who take the money */
    providers: PaymentProviders
    posts: Posts
  }
}

const records: Area['records'] = {
  categories: ({ files }) => makeCategories((name) => files.picture(`scenes/${name}.svg`)),
  payments: ({ nextId }) => new Payments(nextId),
  providers: ({ payments }) => new PaymentProviders(payments),
  posts: (world) => makePosts(world),
}

export const areas: Area[] = [{ records }, market, marketReaders, publish, publishPayments]
