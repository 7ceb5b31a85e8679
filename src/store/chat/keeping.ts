import { toRaw, type Ref } from 'vue'
import { say } from '@/common/page/messages'
import { keptRecord } from '@/common/storage'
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

const conversationsOf = (id: UserId) => `localMsgList${id}`
const freshOf = (id: UserId) => `freshMsgList${id}`

/**
 * Keeps a user's conversations on the phone. The whole is written within a second, and what has come since in a short list
 * at once: an app that is killed loses nothing.
 */
export function useKeeping(userId: Ref<UserId>, message: Ref<Inboxes>) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let fresh: Fresh[] = []
  let toldFull = false

  function write(key: string, value: unknown): boolean {
    try {
      uni.setStorageSync(key, JSON.stringify(value))
      return true
    } catch {
      // Once is enough: every further message would say it again.
      if (!toldFull) say(general.storageFull)
      toldFull = true
      return false
    }
  }

  function writeFresh() {
    if (Number(userId.value)) write(freshOf(userId.value), fresh)
  }

  /** Writes all there is. A full storage keeps what it had, and the short list. */
  function saveNow() {
    clearTimeout(timer)
    timer = undefined
    if (!Number(userId.value) || !write(conversationsOf(userId.value), toRaw(message.value))) return
    toldFull = false
    fresh = []
    uni.removeStorageSync(freshOf(userId.value))
  }

  function saveSoon(added?: Fresh) {
    if (added) {
      fresh.push(added)
      writeFresh()
    }
    timer = timer ?? setTimeout(saveNow, within)
  }

  return {
    saveSoon,
    saveNow,
    /** For when the app is left. */
    saveWaiting: () => timer && saveNow(),
    /** Messages in the short list have changed. */
    writeFresh: () => fresh.length && writeFresh(),
    read: (id: UserId) => wholeInboxes(keptRecord<Inboxes>(conversationsOf(id)) ?? {}),
    readFresh(id: UserId) {
      const kept = keptRecord<Fresh[]>(freshOf(id))
      return Array.isArray(kept) ? kept.filter((one) => one?.key && one.record) : []
    },
  }
}
