import { shallowRef } from 'vue'
import { useActing } from '@/common/forms/useActing'
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { agreeToCollection, isDecided, isWeighed, questionOf, refuseCollection } from '@/model/orders/collections'
import { answer, confirmMoney, type CollectRequest } from '@/model/orders/receipts'
import { submitted } from '../animal/texts'
import { answered, texts } from './texts'

/** What the pasture answers to a collection: to its weights, and later to the question whether the money came. */
export function useCollectionAnswers() {
  const { t } = useLang()
  const { say } = usePage()
  const { acting, act } = useActing()
  /** Takes the password, while it is asked for */
  const takePassword = shallowRef<(password?: string) => void>()

  const password = () =>
    new Promise<string | undefined>((answer) => {
      takePassword.value = (typed) => {
        if (typed === '') return say(texts.password)
        takePassword.value = undefined
        answer(typed)
      }
    })

  function agree(request: CollectRequest) {
    if (!isDecided(request) && !isWeighed(request)) return say(texts.noWeight)
    return act({ ...answered, send: () => agreeToCollection(request), leave: 1 })
  }

  function buttonsFor(request: CollectRequest) {
    const button = (text: keyof typeof texts, press: () => unknown, kind?: 'danger') => ({ text: t(texts[text]), press, kind, disabled: acting.value })
    const question = questionOf(request)
    if (question === 'weights') {
      return [
        button('refuse', () => act({ ...answered, send: () => refuseCollection(request), leave: 1 }), 'danger'),
        button('agree', () => agree(request)),
      ]
    }
    if (question !== 'money') return []
    return [
      button('noMoney', () => act({ ...submitted, ask: texts.askNoMoney, send: () => answer('missMoney', request), leave: 1 }), 'danger'),
      button('money', () => act({ ...submitted, ask: password, send: (typed: string) => confirmMoney(request, typed), leave: 2 })),
    ]
  }

  return { takePassword, buttonsFor }
}
