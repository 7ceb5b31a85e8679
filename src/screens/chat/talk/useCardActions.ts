/*
 * Works out, for one chat message, the buttons of its card and the note under it. Both are
 * computed from the record, its card, who sent it and a set of messages already used to ask for an
 * evaluation. That set belongs to the module, so every caller shares it and it outlasts the
 * component. Pressing a button opens a page or hands the post to the caller's `request`.
 */
import { computed, shallowReactive, type Ref } from 'vue'
import { sameId } from '@/common/client/sameId'
import { useSending } from '@/common/forms/useSending'
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { versionOf } from '@/model/chat/cardFaces'
import { readOwnEvaluation } from '@/model/posts/evaluations'
import { cardOf, type ReleaseCard } from '@/store/chat/cards'
import { isOwn, onShelf, type MsgItem } from '@/store/chat/records'
import { useUserinfoStore } from '@/store/userinfoStore'
import { texts } from '../texts'

/** Messages from whose card an evaluation was asked for since the app began: a second tap asks no second time. */
const askedFrom = shallowReactive(new Set<MsgItem['id'] | string>())

/** What can be done with a card besides opening it, and what is said under it: both turn on evaluations. */
export function useCardActions(record: Ref<MsgItem>, request: (card: ReleaseCard) => void) {
  const { lang, t } = useLang()
  const { open, whileWaiting } = usePage()
  const { send } = useSending()
  const users = useUserinfoStore()
  const card = computed(() => cardOf(record.value))
  const own = computed(() => isOwn(record.value))

  // An evaluation the user has already given is opened in the list; without one the form opens.
  const evaluate = (id: number) =>
    send(() => whileWaiting(readOwnEvaluation(id)), {
      done: (evaluation) =>
        evaluation ? open('/pages/herdsman/cn/my/myEvaluate/evaluateList', { item: evaluation }) : open('/pages/msg/evaluate', { id }),
    })

  const key = () => record.value.id ?? record.value.clientMessageId
  function askForEvaluation(post: ReleaseCard) {
    if (askedFrom.has(key())) return
    // The set is reactive: `note` changes to requestSent and the button goes at once, without
    // waiting for `request`.
    askedFrom.add(key())
    request(post)
  }

  // Having asked from this card counts first, whoever sent it; the other notes are for the user's
  // own messages.
  const note = computed(() => {
    if (askedFrom.has(key())) return t(texts.requestSent)
    if (!own.value || !card.value) return undefined
    if (record.value.type === 'SCORE') return t(texts.requestSent)
    return record.value.type === 'ORDER' ? t(texts.orderRequestSent) : undefined
  })

  const actions = computed(() => {
    const found = card.value
    const { type, status, fromUserId } = record.value
    if (type === 'ORDER' && found?.kind === 'order' && !own.value) {
      const { id } = found.card
      const report = {
        text: t(texts.report),
        danger: true,
        press: () => open('/pages/herdsman/cn/home/report', { type: 'user', id: fromUserId }),
      }
      const evaluateOrder = { text: t(texts.evaluateOrder), press: () => open('/pages/msg/evaluate', { id, type: 'order' }) }
      // The same two buttons, in opposite order for the two languages.
      return lang === 'cn' ? [report, evaluateOrder] : [evaluateOrder, report]
    }
    if (type === 'SCORE' && found && !own.value) {
      // A post's id is that of the version picked for the current language; other cards give their
      // own.
      const id = found.kind === 'post' ? versionOf(found.card, lang).part.id : Number(found.card && 'id' in found.card && found.card.id)
      return [{ text: t(texts.evaluate), press: () => evaluate(id) }]
    }
    // What counts here is who owns the post, not who sent the message: the user's own post, still
    // on the shelf and not yet asked about, offers the request even in somebody else's message.
    if (
      found?.kind !== 'post' ||
      type === 'SCORE' ||
      status !== onShelf ||
      askedFrom.has(key()) ||
      !sameId(found.card.userId, users.userInfo.id)
    )
      return undefined
    return [{ text: t(texts.sendEvaluationRequest), press: () => askForEvaluation(found.card) }]
  })

  return { note, actions }
}
