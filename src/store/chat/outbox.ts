import { reactive, ref, shallowReactive, toRaw } from 'vue'
import { sameId } from '@/common/client/sameId'
import { keep, keptRecord } from '@/common/storage'
import type { ProductInfo } from './cards'
import type { Inboxes, MsgItem, UserId } from './records'

/** An own message that has not arrived yet, as far as the phone knows. */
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
const isToSame = (one: Unsent, other: Unsent) => sameId(one.record.toUserId, other.record.toUserId)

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
  /** Whether an open socket took the frame */
  send(frame: MsgItem): boolean
  /** Whether what the socket has just taken arrives */
  arrives(): Promise<boolean>
  /** Marks of kept messages have changed. */
  marked(): void
}

/**
 * What the user wrote and the server may not have yet, in the order of writing. Each message bears its mark where it is
 * kept, so that it is found again after a restart; those that stand in no conversation are kept in a list of their own.
 */
export function useOutbox({ send, arrives, marked }: Roads) {
  const unsent = shallowReactive<Unsent[]>([])
  /**
   * What the socket of now has taken, by its time of writing, and whether it is still on its way. It is sent no second time
   * over the same one: older phones show each copy.
   */
  const taken = shallowReactive(new Map<number, boolean>())
  /** Whether all of that arrives: nothing overtakes what was written before it. */
  let arriving = Promise.resolve(true)
  /** How often it has gone out by itself. After the second time its user decides. */
  const tries = new Map<number, number>()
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

  /** What was written to the same person after a post */
  const nextTo = (post: Unsent) =>
    unsent.find((one) => !one.apart && since(one) > since(post) && one.ranchId === post.ranchId && isToSame(one, post))?.record

  function arrived(these: Unsent[]) {
    for (const one of these) {
      unsent.splice(unsent.indexOf(one), 1)
      delete one.record.waiting
    }
    if (these.some(({ apart }) => apart)) keepApart()
    if (these.some(({ apart }) => !apart)) marked()
  }

  /** Sends what waits, in its order, as far as the socket takes it. */
  async function flush() {
    const sent: number[] = []
    for (const one of unsent) {
      const tried = tries.get(since(one)) ?? 0
      if (taken.has(since(one)) || tried > 1) continue
      if (!send(frameOf(one))) break
      tries.set(since(one), tried + 1)
      taken.set(since(one), true)
      sent.push(since(one))
    }
    if (!sent.length) return
    const now = arrives()
    arriving = arriving.then((before) => before && now)
    if (!(await arriving)) return
    // A post has arrived when it comes back as a card.
    arrived(unsent.filter((one) => one.record.type !== 'RELEASE' && sent.includes(since(one))))
    for (const one of sent) taken.set(one, false)
  }

  /** Where a post belongs that came back as a card */
  function returned(id?: string): Posted | undefined {
    const post = unsent.find(({ record }) => record.type === 'RELEASE' && record.clientMessageId === id)
    if (post) {
      posted.set(id, { ranchId: post.ranchId, next: nextTo(post) })
      arrived([post])
    }
    return posted.get(id)
  }

  return {
    unsent,
    isOnWay: (one: Unsent) => taken.get(since(one)) === true,
    returned,
    apartIsKept,
    keepApart,
    flush,
    /** A new socket has taken nothing yet. */
    begin() {
      taken.clear()
      arriving = Promise.resolve(true)
      void flush()
    },
    /** Sends also what the socket has taken, and what has not arrived all the same. */
    sendAgain() {
      tries.clear()
      for (const [one, isOnWay] of [...taken]) if (!isOnWay) taken.delete(one)
      void flush()
    },
    /** Gives a message the mark with which it has to be kept before it is sent. */
    stamp(own: MsgItem): MsgItem {
      last = Math.max(last + 1, Date.now())
      return reactive({ ...own, waiting: last })
    },
    add(one: Unsent) {
      unsent.push(one)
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
