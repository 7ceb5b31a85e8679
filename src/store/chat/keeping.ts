import { shallowRef, toRaw, type Ref } from 'vue'
import { say } from '@/common/page/messages'
import { keptRecord, write } from '@/common/storage'
import { general } from '@/common/texts/general'
import { wholeInboxes, type Inboxes, type MsgItem, type UserId } from './records'

/** A message that the kept conversations may not hold yet. */
export interface Fresh {
  /** The inbox */
  key: string
  peer: UserId
  record: MsgItem
}

/** How long a change may wait: writing a history of years takes an old phone a moment. */
const within = 1000

export const conversationsOf = (id: UserId) => `localMsgList${id}`
const freshOf = (id: UserId) => `freshMsgList${id}`

/**
 * Keeps a user's conversations on the phone. The whole is written within a second, and what has come since in a short list
 * at once: an app that is killed loses nothing.
 */
export function useKeeping(userId: Ref<UserId>, message: Ref<Inboxes>) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let fresh: Fresh[] = []
  /** How many of them the phone holds */
  let safe = 0
  /** What found the storage full, and ends with the app */
  const unkept = shallowRef<readonly MsgItem[]>([])

  function tellUnkept() {
    const told = unkept.value.length > 0
    unkept.value = fresh.slice(safe).map(({ record }) => toRaw(record))
    // From then on the chat shows it.
    if (unkept.value.length && !told) say(general.storageFull)
  }

  function writeFresh() {
    if (Number(userId.value) && write(freshOf(userId.value), JSON.stringify(fresh))) safe = fresh.length
    tellUnkept()
  }

  /** Writes all there is. A full storage keeps what it had, and the short list. */
  function saveNow() {
    clearTimeout(timer)
    timer = undefined
    if (!Number(userId.value)) return
    if (!write(conversationsOf(userId.value), JSON.stringify(toRaw(message.value)))) return fresh.length > safe && writeFresh()
    forgetFresh()
    uni.removeStorageSync(freshOf(userId.value))
  }

  function forgetFresh() {
    fresh = []
    safe = 0
    tellUnkept()
  }

  function saveSoon(added?: Fresh) {
    if (added) {
      fresh.push(added)
      writeFresh()
    }
    timer = timer ?? setTimeout(saveNow, within)
  }

  return {
    unkept,
    saveSoon,
    saveNow,
    waits: () => timer !== undefined,
    /** Messages in the short list have changed. */
    writeFresh: () => fresh.length && writeFresh(),
    /** Begins with what was kept, and hands over what this app had not written yet. */
    read(id: UserId) {
      const unwritten = fresh
      forgetFresh()
      return { inboxes: wholeInboxes(keptRecord<Inboxes>(conversationsOf(id)) ?? {}), unwritten }
    },
    readFresh(id: UserId) {
      const kept = keptRecord<Fresh[]>(freshOf(id))
      return Array.isArray(kept) ? kept.filter((one) => one?.key && one.record) : []
    },
  }
}
