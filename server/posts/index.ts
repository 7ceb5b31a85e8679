import type { Area } from '../area'
import { makeCategories, type Categories } from './categories'
import { evaluations } from './evaluations'
import { footprints } from './footprints'
import { market } from './market'
import { marketReaders } from './marketReaders'
import { orderReviews } from './orderReviews'
import { PaymentProviders } from './paymentProviders'
import { Payments } from './payments'
import { makePosts } from './postMaker'
import type { Posts } from './posts'
import { publish } from './publish'
import { publishPayments } from './publishPayments'
import { reports, type Complaint } from './reports'

declare module '../world' {
  interface World {
    categories: Categories
    payments: Payments
    /** Those who take the money */
    providers: PaymentProviders
    posts: Posts
    complaints: Complaint[]
    /** Who called or wrote to the publisher of a post */
    contacts: { userId: number; partId: number }[]
    /** A user and a seller who may no longer ask him for evaluations, as "<user> <seller>" */
    shielded: Set<string>
  }
}

const records: Area['records'] = {
  categories: ({ files }) => makeCategories((name) => files.picture(`scenes/${name}.svg`)),
  payments: ({ nextId }) => new Payments(nextId),
  providers: ({ payments }) => new PaymentProviders(payments),
  posts: (world) => makePosts(world),
  complaints: () => [],
  contacts: () => [],
  shielded: () => new Set(),
}

export const areas: Area[] = [{ records }, market, marketReaders, evaluations, footprints, orderReviews, publish, publishPayments, reports]
