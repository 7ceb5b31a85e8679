import { useLang } from '@/common/language'
import { hasFailed, useRows } from '@/common/records/useRecord'
import { cut } from '@/common/texts/cut'
import { animalText, orderText, readStateTexts } from '@/model/orders/order'
import { colours, orderStates, orderStatus, type Pair } from '@/model/orders/states'

/** What the states of orders and of their animals are called: as the server words them, an order without it as the app does. */
export function useStateWords() {
  const { lang, t } = useLang()
  const { rows, state, load } = useRows(() => readStateTexts(lang))

  const orderWords = (order: { status: number }) => {
    const known = orderStates[order.status]
    return cut(orderText(rows.value ?? [], order) ?? (known ? t(known.words) : ''))
  }
  /** While an order awaits delivery its animals tell whose turn it is, and lists come without them. */
  const orderColour = ({ status }: { status: number }) =>
    status === orderStatus.awaitsDelivery ? 'var(--ink)' : colours[orderStates[status]?.turn ?? 'done']
  const animalWords = (animal: Pair) => cut(animalText(rows.value ?? [], animal) ?? '')

  /** Whether the server knows no such state, though it has told of all. */
  const isUnknown = (words: string | undefined) => state.value === 'ready' && !words
  const isStrange = (order: { status: number }) => isUnknown(orderText(rows.value ?? [], order))
  const isStrangeAnimal = (animal: Pair) => isUnknown(animalWords(animal))

  /** A list that did not come is asked for again with the next order. */
  const reload = () => hasFailed(state.value) && load()

  return { orderWords, orderColour, animalWords, isStrange, isStrangeAnimal, reload }
}
