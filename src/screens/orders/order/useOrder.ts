import { computed, watch } from 'vue'
import { announce, reloaded } from '@/common/client/changes'
import { otherThanSeen } from '@/common/forms/asSeen'
import { useActing } from '@/common/forms/useActing'
import { useLang } from '@/common/language'
import { settle } from '@/common/page/layers'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import { changedMeanwhile } from '@/common/texts/failures'
import { isLostAnimal, readOrder, orderTerms, takenAnimals, waitingAnimals, type OrderAnimal } from '@/model/orders/order'
import { orderStates, orderStatus, type OrderStep } from '@/model/orders/states'
import { aboutTerms } from '@/model/sale/texts'
import { useStateWords } from '../useStateWords'
import { actions } from './actions'
import { decisions, texts } from './texts'
import { useChangedTerms } from './useChangedTerms'
import { useTicked } from './useTicked'

/** The states in which the animals of an order have states of their own. */
const withAnimalStates = [orderStatus.awaitsDelivery, orderStatus.buyerConfirmsPart, orderStatus.pastureConfirmsPart]

/** One order as it stands by now, which of its animals are ticked, and what the pasture can decide about it. */
export function useOrder(id: number) {
  const { t } = useLang()
  const { leaveSoon, say, sayDone } = usePage()
  const { acting, act } = useActing()
  const words = useStateWords()

  function read() {
    void words.reload()
    return readOrder(id)
  }
  const { record: order, state, load } = useRecord(read, { shows: ['orders', 'animals'], shared: true })

  // With the state the buttons change, under a finger that was on its way to others.
  watch(order, (now, before) => before && now?.status !== before.status && settle())

  const { ids, ticked, tick, decide } = useTicked(id, order)
  const { changed, takeNews, look } = useChangedTerms(order)

  const waiting = computed(() => (order.value ? waitingAnimals(order.value) : []))
  /** First come those that wait for the pasture, or that it has to look at again. */
  const animals = computed(() => {
    const all = order.value?.livestockOrderLivestockEntityList ?? []
    return [
      ...new Set([
        ...waiting.value,
        ...(offers('accept') ? all.filter((animal) => changed.has(animal.id) || isLostAnimal(animal)) : []),
        ...all,
      ]),
    ]
  })

  const hasAnimalStates = computed(() => withAnimalStates.includes(order.value?.status ?? 0))
  const strange = computed(() => {
    if (!order.value) return undefined
    if (words.isStrange(order.value)) return texts.unknownOrder
    const animals = hasAnimalStates.value ? order.value.livestockOrderLivestockEntityList : []
    return animals.some(words.isStrangeAnimal) ? texts.unknownAnimal : undefined
  })
  watch(strange, (reason, before) => {
    if (!reason || before) return
    say(reason)
    leaveSoon(undefined, 500)
  })

  /** The server cancels it; until it has done so nothing is offered any more. What was sent in time is told by its answer. */
  function runOut() {
    announce('orders')
    if (acting.value) return
    order.value = { ...order.value!, status: orderStatus.cancelled }
    say(texts.outOfTime)
    leaveSoon(undefined, 1000)
  }

  const offers = (step: OrderStep) => Boolean(order.value && orderStates[order.value.status]?.steps.includes(step))

  const isAboutTicked = (step: OrderStep) => step === 'accept' || step === 'refuse'

  function take(step: OrderStep) {
    const chosen = ticked.value
    if (isAboutTicked(step) && !chosen.length) return say(decisions.noAnimal)
    if (isAboutTicked(step) && takeNews()) return say(changedMeanwhile)
    const { ask: question, no, done, failed, send, sign } = actions[step]!
    const seen = order.value!
    const lost = seen.livestockOrderLivestockEntityList.flatMap((animal) => (isLostAnimal(animal) ? animal.id : []))
    if (step === 'accept' && lost.some((one) => chosen.includes(one))) {
      tick(lost, false)
      return say(decisions.lostAnimal)
    }
    async function other() {
      const refusal = await otherThanSeen('orders', seen, () => readOrder(id), orderTerms)
      if (refusal) void reloaded().then(takeNews)
      return refusal
    }
    const { length: count } = step === 'acceptPart' ? takenAnimals(seen) : isAboutTicked(step) ? chosen : []
    return act({
      other,
      ask: question && { text: count ? aboutTerms({ count }, question) : question, no },
      send: () => send(id, chosen),
      sign,
      done() {
        sayDone(done)
        if (isAboutTicked(step)) decide()
      },
      failed,
      leave: 1,
    })
  }

  const buttonOf = (step: OrderStep) => ({
    text: t(actions[step]!.name) + (isAboutTicked(step) ? ` (${ticked.value.length})` : ''),
    kind: actions[step]!.kind,
    disabled: acting.value,
    press: () => take(step),
  })

  /** What is to be said of an animal beside its terms */
  function wordsOf(animal: OrderAnimal) {
    if (hasAnimalStates.value) return words.animalWords(animal)
    if (!offers('accept')) return undefined
    return isLostAnimal(animal) ? t(texts.lost) : changed.has(animal.id) ? t(texts.changed) : undefined
  }

  return { order, state, load, animals, waiting, ids, ticked, tick, look, words, wordsOf, runOut, offers, take, buttonOf }
}
