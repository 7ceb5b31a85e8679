import { computed, ref } from 'vue'
import { fileOf } from '@/common/client/files'
import { isOwnFile } from '@/common/client/ownFiles'
import { sameId } from '@/common/client/sameId'
import { onHide, onShow, onUnload } from '@/common/page/hooks'
import { chatStatus, noChat } from '@/store/chat/inboxes'
import type { Unsent } from '@/store/chat/outbox'
import type { MsgItem, UserId } from '@/store/chat/records'
import { useWebsocketStore } from '@/store/websocketStore'
import { findUploads, uploadsTo, type Upload } from './uploads'

/** A message as the page shows it. */
export interface TalkRow {
  key: string | number
  record: MsgItem
  /** It may not have arrived. */
  unsent?: Unsent
  /** Its file is on the way. */
  upload?: Upload
}

/** Who is drawn at once: a history of years opens as fast as a new one. */
const portion = 30

/** The page that was last to open its conversation. */
let current: object | undefined

/**
 * The conversation of a chat page, with all that is still on its way. It is the open one, whose messages count as read, while
 * the page is in sight.
 */
export function useTalk(peer: UserId, storeName: string) {
  const chat = useWebsocketStore()
  const { fromRanchId: ranchId } = chat
  const page = {}
  findUploads()

  function takeOver() {
    current = page
    const count = chat.conversationWith(peer, ranchId)?.unread ?? 0
    chat.SET_CURRENTSTOREID({ status: chatStatus.opens, currentStoreId: peer, storeName, toRanchId: 0 })
    if (count) chat.SET_TABBAR_BADGE({ storeId: peer, count })
  }
  takeOver()
  onShow(takeOver)
  // The next talk may show before this one hides.
  const letGo = () => current === page && chat.SET_CURRENTSTOREID({ status: chatStatus.closes, currentStoreId: noChat, toRanchId: 0 })
  onHide(letGo)
  onUnload(letGo)

  const messages = computed(() => chat.conversationWith(peer, ranchId)?.msgList ?? [])
  const first = ref(0)
  const showLast = () => (first.value = Math.max(0, messages.value.length - portion))
  showLast()

  const isHere = (one: Unsent) => one.ranchId === ranchId && sameId(one.record.toUserId, peer)
  /** A word to somebody who is called is part of no talk. */
  const unsent = computed(() => chat.unsent.filter((one) => isHere(one) && one.record.type !== 'NOTICE'))
  const loading = computed(() => uploadsTo(peer, ranchId))

  const rows = computed<TalkRow[]>(() => {
    const rows: TalkRow[] = messages.value.slice(first.value).map((record, at) => ({
      key: first.value + at,
      record,
      unsent: record.waiting ? unsent.value.find((one) => one.record === record) : undefined,
    }))
    // A post that waits stands in no conversation: it is shown before what was written after it.
    for (const one of unsent.value.filter(({ apart }) => apart)) {
      const next = rows.findIndex(({ record }) => record.waiting! > one.record.waiting!)
      rows.splice(next < 0 ? rows.length : next, 0, { key: `${one.record.clientMessageId}`, record: one.record, unsent: one })
    }
    return [...rows, ...loading.value.map((upload) => ({ key: `${upload.record.clientMessageId}`, record: upload.record, upload }))]
  })

  return {
    ranchId,
    rows,
    newest: computed(() => messages.value[messages.value.length - 1]),
    unsent: computed(() => unsent.value.filter(chat.waits)),
    failed: computed(() => loading.value.filter((upload) => upload.failed)),
    hasEarlier: computed(() => first.value > 0),
    showEarlier: () => (first.value = Math.max(0, first.value - portion)),
    showLast,
  }
}

/**
 * Where a message's picture or clip lies. The address comes from a stranger and may lead anywhere: one that is not with the
 * app's own files is looked up by the file's id.
 */
export const fileAddress = ({ url, fileId }: MsgItem) => (typeof url === 'string' && isOwnFile(url) ? url : (fileOf(fileId)?.url ?? ''))
