/*
 * Turns the steps open to an animal into buttons and menu entries, and carries out the one that is
 * pressed. A step either opens a page of its own or is asked about, checked against the animal as
 * it stands now, and sent.
 */
import { changes } from '@/common/client/changes'
import { otherThanSeen } from '@/common/forms/asSeen'
import { useActing } from '@/common/forms/useActing'
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { markLost } from '@/model/livestock/animal'
import { readOrderAnimal, termsOf, type OrderAnimal, type Place } from '@/model/orders/order'
import { answer, readRequestAbout, takes } from '@/model/orders/receipts'
import type { AnimalStep } from '@/model/orders/states'
import { lost, steps as names, withdrawal } from './texts'
import { ways } from './ways'

/**
 * Their buttons are marked as dangerous.
 */
const takesBack: AnimalStep[] = ['refuse', 'markLost', 'withdraw', 'cancelRefund']

/** What can be done with an animal of an order. */
export function useAnimalSteps(place: Place, animal: () => OrderAnimal | undefined) {
  const { lang, t } = useLang()
  const { open } = usePage()
  const { acting, act } = useActing()

  async function takeBack(step: 'withdraw' | 'cancelRefund', of: OrderAnimal) {
    // The answer needs the request itself, so that is read first; if reading fails, its response
    // is returned in place of an answer.
    const request = await readRequestAbout(of, step, lang)
    return request.code === 0 ? answer(step, request.result) : request
  }

  function take(step: AnimalStep) {
    const way = ways[step]
    // Returns before the animal is looked at, so these steps work even while it is not loaded.
    if (way) return open(way, place)
    // From here on the animal must have been loaded.
    const seen = animal()!
    const send = () =>
      step === 'withdraw' || step === 'cancelRefund'
        ? takes(step, [step], place, takeBack(step, seen))
        : takes('markLost', [step], place, changes('orders', markLost(seen.livestockId)))
    return act({
      ...(step === 'markLost' ? lost : withdrawal),
      // Compares the terms the user saw with those read afresh, since the order may have changed
      // meanwhile.
      other: () => otherThanSeen('orders', seen, () => readOrderAnimal(place), termsOf),
      send,
      leave: 1,
    })
  }

  // Danger goes before position: `refund`, `decision`, `withdraw` become a button without a kind,
  // a plain one and a dangerous one.
  const buttonsOf = (steps: AnimalStep[]) =>
    steps.map((step, at) => ({
      text: t(names[step]),
      press: () => take(step),
      disabled: acting.value,
      kind: takesBack.includes(step) ? ('danger' as const) : at ? ('plain' as const) : undefined,
    }))

  // Unlike the buttons, entries keep both languages and are not disabled while a step is under
  // way.
  const entriesOf = (steps: AnimalStep[]) => steps.map((step) => ({ text: names[step], press: () => take(step) }))

  return { acting, buttonsOf, entriesOf }
}
