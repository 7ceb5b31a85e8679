/*
 * Builds the market in order of need: categories and payments first, then the posts that use both.
 */
import { makeCategories } from './categories'
import type { Files } from '../files/files'
import { PaymentProviders } from './paymentProviders'
import { Payments } from './payments'
import type { People } from '../people/people'
import { makePosts } from './postMaker'

/** The posts with all that they need. */
export function makeMarket(nextId: () => number, people: People, files: Files) {
  const categories = makeCategories((name) => files.picture(`scenes/${name}.svg`))
  // Posts and providers share this one instance, so both work on the same payments.
  const payments = new Payments(nextId)
  const posts = makePosts({ nextId, people, files, categories, payments })
  return { categories, payments, providers: new PaymentProviders(payments), posts }
}
