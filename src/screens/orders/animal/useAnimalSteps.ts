import { changes } from '@/common/client/changes'
import { useActing } from '@/common/forms/useActing'
import { refusal } from '@/common/forms/useSending'
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import { markLost } from '@/model/livestock/animal'
import type { OrderAnimal } from '@/model/orders/order'
import { answer, notLoaded, requestsAbout } from '@/model/orders/receipts'
import type { AnimalStep, AnimalView } from '@/model/orders/states'
import { lost, steps as names, withdrawal } from './texts'
import { ways } from './ways'

type Step = AnimalStep | AnimalView

const takesBack: Step[] = ['refuse', 'markLost', 'withdraw', 'cancelRefund']

/** What can be done with an animal of an order, with the requests that it is about. */
export function useAnimalSteps(animal: () => OrderAnimal | undefined) {
  const { lang, t } = useLang()
  const { open, say } = usePage()
  const { acting, act } = useActing()
  const { record: requests, load } = useRecord(() => requestsAbout(animal()!, lang), {
    of: () => animal() && [animal()!.status, animal()!.secondStatus],
    shows: ['orders'],
    shared: true,
  })

  /** The request, asked for once more when it has not come. */
  async function requestFor(by: 'pending' | 'arbitration') {
    if (!requests.value?.[by].result) await load()
    return requests.value?.[by] ?? notLoaded()
  }

  async function go(step: Step) {
    const { route, by, byId } = ways[step]!
    const request = await requestFor(by)
    if (request.result) open(route, byId ? { id: request.result.id } : { data: request.result })
    else say(refusal(request), 2000)
  }

  const takeBack = (how: 'withdraw' | 'cancelRefund') =>
    act({
      ...withdrawal,
      async send() {
        const request = await requestFor('pending')
        return request.result ? answer(how, request.result) : request
      },
      leave: 1,
    })

  function take(step: Step) {
    const { id, livestockOrderId: orderId, livestockId } = animal()!
    if (step === 'refuse') return open('/pages/pasture/cn/Sell/refuse', { id, orderId })
    if (step === 'markLost') return act({ ...lost, send: () => changes('orders', markLost(livestockId)), leave: 1 })
    if (step === 'withdraw' || step === 'cancelRefund') return takeBack(step)
    return go(step)
  }

  const buttonsOf = (steps: Step[]) =>
    steps.map((step, at) => ({
      text: t(names[step]),
      press: () => take(step),
      disabled: acting.value,
      kind: takesBack.includes(step) ? ('danger' as const) : at ? ('plain' as const) : undefined,
    }))

  const entriesOf = (steps: Step[]) => steps.map((step) => ({ text: names[step], press: () => take(step) }))

  return { requests, buttonsOf, entriesOf }
}
