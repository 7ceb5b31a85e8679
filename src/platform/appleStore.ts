// #ifdef H5
import { askLocal, browserId, findLocalServers } from './browser/local'
// #endif
import { failureOf } from './payment'

/** A purchase in Apple's store. It comes back at every start until it is finished. */
export interface Transaction {
  id: string
  productId?: string
  /** What it was bought under. Apple keeps it for certain only if it is a UUID. */
  username?: string
  state: 'purchased' | 'failed' | 'open'
  /** What the main server checks */
  receipt: string
  /** The store's own record, which it wants back to finish the purchase */
  original?: unknown
}

type Done<T> = (result: T) => void
type Failed = (error: object) => void

interface StoreTransaction {
  transactionIdentifier: string
  transactionState: string
  transactionReceipt: string
  payment?: { productid?: string; username?: string }
}

interface StoreChannel {
  id: string
  requestProduct(ids: string[], done: Done<unknown>, failed: Failed): void
  restoreCompletedTransactions(
    how: { manualFinishTransaction: true; username: string },
    done: Done<StoreTransaction[]>,
    failed: Failed,
  ): void
  finishTransaction(transaction: StoreTransaction, done: Done<unknown>, failed: Failed): void
}

const states: Record<string, Transaction['state']> = { 1: 'purchased', 2: 'failed' }

const fromStore = (original: StoreTransaction): Transaction => ({
  id: original.transactionIdentifier,
  productId: original.payment?.productid,
  username: original.payment?.username,
  state: states[original.transactionState] ?? 'open',
  receipt: original.transactionReceipt,
  original,
})

function answer<T>(ask: (done: Done<T>, failed: Failed) => void): Promise<T> {
  return new Promise((done, failed) => ask(done, (error) => failed(failureOf(error))))
}

async function storeChannel(): Promise<StoreChannel> {
  const { providers = [] } = (await uni.getProvider({ service: 'payment' })) as unknown as { providers?: StoreChannel[] }
  const channel = providers.find(({ id }) => id === 'appleiap')
  if (!channel) throw new Error('Apple store: not in this build')
  return channel
}

/** What was bought on this phone and never finished. */
export async function unfinishedTransactions(): Promise<Transaction[]> {
  // #ifdef H5
  return (await findLocalServers()) ? askLocal('storeUnfinished', { browser: browserId() }) : []
  // #endif
  // #ifdef APP-PLUS
  const channel = await storeChannel()
  const how = { manualFinishTransaction: true, username: '' } as const
  return (await answer<StoreTransaction[]>((...then) => channel.restoreCompletedTransactions(how, ...then))).map(fromStore)
  // #endif
}

/** Has the user buy a product. The transaction stays unfinished until the main server has accepted its receipt. */
export async function buyProduct(productId: string, username: string): Promise<Transaction> {
  // #ifdef H5
  const fields = { productId, username, browser: browserId() }
  const bought = await askLocal<{ message: string; transaction?: Transaction }>('storeBuy', fields)
  if (!bought.transaction) throw new Error(bought.message)
  return bought.transaction
  // #endif
  // #ifdef APP-PLUS
  const channel = await storeChannel()
  // The store sells only what it was asked for before.
  await answer((...then) => channel.requestProduct([productId], ...then))
  const orderInfo = { productid: productId, username, manualFinishTransaction: true }
  return fromStore(await answer((success, fail) => uni.requestPayment({ provider: 'appleiap', orderInfo, success, fail })))
  // #endif
}

export async function finishTransaction(transaction: Transaction): Promise<void> {
  // #ifdef H5
  await askLocal('storeFinish', transaction)
  // #endif
  // #ifdef APP-PLUS
  const channel = await storeChannel()
  await answer((...then) => channel.finishTransaction(transaction.original as StoreTransaction, ...then))
  // #endif
}
