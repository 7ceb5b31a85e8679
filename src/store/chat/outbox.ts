import { reactive, ref, shallowReactive, toRaw } from 'vue'
import { sameId } from '@/common/records/sameId'
import { keep, keptRecord } from '@/common/storage'
import type { ProductInfo } from './cards'
import type { Inboxes, MsgItem, UserId } from './records'

/** An own message that no open socket has taken yet. */
export interface Unsent {
  record: MsgItem
  /** The pasture for which it was written; 0 for the user himself */
  ranchId: number
  /** It stands in no conversation: a post, which comes back from the server as a card, or a word to somebody new. */
  apart: boolean
  /** How the post looks meanwhile */
  card?: ProductInfo
}

export const apartOf = (id: UserId) => `waitingMsgList${id}`
const since = ({ record }: Unsent) => record.waiting ?? 0

/** What goes over the socket. Posts and words to somebody who is called go as they were written. */
function frameOf({ record, ranchId }: Unsent): MsgItem {
  const { waiting: _, ...own } = toRaw(record)
  if (own.type === 'NOTICE') return { ...own, type: 'TEXT' }
  if (own.type === 'RELEASE') return own
  const { clientMessageId, toUserId, toRanchId, type, message, fileId, url, duration } = own
  return { clientMessageId, toUserId, fromRanchId: ranchId, toRanchId, type, message, fileId, url, duration, sendStatus: 0 }
}

/** A post that went out and comes back as a card */
interface Posted {
  ranchId: number
  /** What was written to the same person after it */
  next?: MsgItem
}

interface Roads {
  /** Whether an open socket took the frame; `lost` is called when it could not pass it on after all. */
  send(frame: MsgItem, lost: () => void): boolean
  /** Marks of kept messages have changed. */
  marked(): void
}

/**
 * What the user wrote and the server does not have yet, in the order of writing. Each message bears its mark where it is
 * kept, so that it is found again after a restart; those that stand in no conversation are kept in a list of their own.
 */
export function useOutbox({ send, marked }: Roads) {
  const unsent = shallowReactive<Unsent[]>([])
  const posted = new Map<string | undefined, Posted>()
  /** Whether the phone holds those that stand in no conversation */
  const apartIsKept = ref(true)
  let user: UserId = 0
  let last = 0

  function keepApart() {
    const apart = unsent.filter((one) => one.apart)
    if (!apart.length) uni.removeStorageSync(apartOf(user))
    apartIsKept.value = !apart.length || keep(apartOf(user), JSON.stringify(apart))
  }

  function insert(one: Unsent) {
    const next = unsent.findIndex((other) => since(other) > since(one))
    unsent.splice(next < 0 ? unsent.length : next, 0, one)
  }

  /** Takes the message for sent, or for unsent again when its mark is given back. */
  function mark(one: Unsent, waiting?: number) {
    if (waiting) one.record.waiting = waiting
    else delete one.record.waiting
    if (one.apart) keepApart()
    else marked()
  }

  const nextTo = ({ ranchId, record }: Unsent) =>
    unsent.find((one) => !one.apart && one.ranchId === ranchId && sameId(one.record.toUserId, record.toUserId))?.record

  /** Sends what waits, in its order, as far as the socket takes it. */
  function flush() {
    for (let one = unsent.shift(); one; one = unsent.shift()) {
      const [sent, waiting, owner] = [one, since(one), user]
      const lost = () => {
        if (owner !== user || unsent.includes(sent)) return
        sent.record.waiting = waiting
        insert(sent)
        mark(sent, waiting)
      }
      if (!send(frameOf(sent), lost)) return insert(sent)
      if (unsent.includes(sent)) return
      if (sent.record.type === 'RELEASE') posted.set(sent.record.clientMessageId, { ranchId: sent.ranchId, next: nextTo(sent) })
      mark(sent)
    }
  }

  return {
    unsent,
    posted,
    apartIsKept,
    keepApart,
    flush,
    /** Gives a message the mark with which it has to be kept before it is sent. */
    stamp(own: MsgItem): MsgItem {
      last = Math.max(last + 1, Date.now())
      return reactive({ ...own, waiting: last })
    },
    add(one: Unsent) {
      insert(one)
      if (one.apart) keepApart()
    },
    drop(gone: readonly Unsent[]) {
      for (const one of gone) {
        const at = unsent.indexOf(one)
        if (at >= 0) unsent.splice(at, 1)
      }
      keepApart()
    },
    /** Finds what a user's last start left unsent. */
    load(id: UserId, inboxes: Inboxes) {
      if (sameId(user, id)) return
      user = id
      const kept = keptRecord<Unsent[]>(apartOf(id))
      const apart = Array.isArray(kept) ? kept.filter((one) => one?.record) : []
      const marks = Object.entries(inboxes).flatMap(([key, { messagesList = [] }]) =>
        messagesList.flatMap(({ msgList }) =>
          toRaw(msgList)
            .filter(({ waiting }) => waiting)
            .map((record) => ({ record: reactive(record), ranchId: Number(key.split('ranch')[1]), apart: false })),
        ),
      )
      unsent.splice(0, unsent.length, ...[...apart, ...marks].sort((one, other) => since(one) - since(other)))
      // A clock that was put back must not let the next message overtake.
      last = Math.max(last, ...unsent.map(since))
    },
    close() {
      user = 0
      unsent.splice(0)
    },
  }
}
