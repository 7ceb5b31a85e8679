import { computed, ref, toRaw } from 'vue'
import { say } from '@/common/messages'
import { keptRecord } from '@/common/storage'
import { frame } from '@/common/texts/frame'
import { sameId, unreadIn, wholeInboxes, type Conversation, type Inboxes, type MsgItem, type UserId } from './records'

/** Stands for the peer while no chat is open: no user has this id. */
export const noChat = 3.1415926535

const defaultPicture = '/static/myRole/touxiang.png'

export interface OpenedChat {
  currentStoreId: UserId
  toRanchId?: number
  storeName?: string
  storeImg?: string
  /** 0: the chat opens, 1: it closes. */
  status: 0 | 1
}

/** The signed-in user's conversations, filed by the pasture for which he has them, and kept on the phone. */
export function useInboxes() {
  const userId = ref<UserId>(0)
  const message = ref<Inboxes>({})
  const currentStoreId = ref<UserId>(noChat)
  const fromRanchId = ref(0)
  const toRanchId = ref<number>()
  let toldFull = false

  const msgId = (ranchId?: number) => `${userId.value}ranch${ranchId || 0}`
  const listOf = (key: string) => message.value[key]?.messagesList ?? []
  const talksWith = (key: string, peer?: UserId) => listOf(key).filter(({ storeId }) => sameId(storeId, peer))

  /** What waits to be read in one inbox: a pasture's, or the user's own. */
  const unreadOf = (ranchId?: number) => unreadIn(message.value[msgId(ranchId)])

  /** What waits to be read where the user chats now. */
  const unreadTotal = computed(() => unreadOf(fromRanchId.value))

  function SET_STOREMSG_DATA() {
    if (!Number(userId.value)) return
    uni.setStorage({
      key: `localMsgList${userId.value}`,
      data: JSON.stringify(toRaw(message.value)),
      fail() {
        // Once is enough: every further message would say it again.
        if (!toldFull) say(frame.storageFull)
        toldFull = true
      },
    })
  }

  function GET_STOREMSG_DATA(id: UserId) {
    if (!sameId(id, userId.value)) message.value = {}
    userId.value = id
    const kept = keptRecord<Inboxes>(`localMsgList${id}`)
    if (kept) message.value = wholeInboxes(kept)
    showBadge()
  }

  /** The native message tab shows what waits for the user himself, never what waits for a pasture. */
  function showBadge() {
    const count = unreadOf()
    // The call fails while another page covers the tab bar.
    if (count > 0) uni.setTabBarBadge({ index: 2, text: String(count), fail: () => {} })
    else uni.removeTabBarBadge({ index: 2, fail: () => {} })
  }

  function addConversation(key: string, conversation: Conversation) {
    const { unread = 0, messagesList = [] } = message.value[key] ?? {}
    message.value[key] = { unread, messagesList: [conversation, ...messagesList] }
  }

  function filePeerMessage(received: MsgItem) {
    const { fromUserId, id } = received
    if (fromUserId === undefined) return
    const key = msgId(received.toRanchId)
    const conversations = talksWith(key, fromUserId)
    for (const conversation of conversations) {
      const last = conversation.msgList[conversation.msgList.length - 1]
      if (!last || id === undefined || last.id !== id) conversation.msgList.push(received)
      if (!sameId(currentStoreId.value, fromUserId)) conversation.unread += 1
    }
    if (!conversations.length) {
      const peer = { storeId: fromUserId, storeName: '', storeImg: defaultPicture, toRanchId: toRanchId.value }
      addConversation(key, { ...peer, unread: 1, msgList: [received] })
    }
    SET_STOREMSG_DATA()
    uni.$emit('messageUpdate')
    uni.$emit('unreadTotal', { count: unreadTotal.value })
    showBadge()
  }

  /** The server's copy of a card that the user sent himself. */
  function fileOwnEcho(received: MsgItem) {
    for (const { msgList } of talksWith(msgId(received.toRanchId), received.receiveUserId)) msgList.push(received)
    SET_STOREMSG_DATA()
    uni.$emit('messageUpdate')
  }

  function fileOwnMessage(sent: MsgItem) {
    for (const { msgList } of talksWith(msgId(fromRanchId.value), currentStoreId.value)) msgList.push(sent)
    SET_STOREMSG_DATA()
    uni.$emit('messageUpdate')
  }

  function SET_CURRENTSTOREID(chat: OpenedChat) {
    currentStoreId.value = chat.currentStoreId
    toRanchId.value = chat.toRanchId
    if (chat.status === 1) return
    const key = msgId(fromRanchId.value)
    const [known] = talksWith(key, chat.currentStoreId)
    if (known) {
      known.unread = 0
      uni.$emit('messageUpdate')
      return
    }
    const { currentStoreId: storeId, storeName = '', storeImg = defaultPicture } = chat
    addConversation(key, { storeId, storeName, storeImg, toRanchId: chat.toRanchId, unread: 0, msgList: [] })
    SET_STOREMSG_DATA()
    showBadge()
  }

  function SET_TABBAR_BADGE({ storeId }: { storeId: UserId; count: number }) {
    for (const conversation of talksWith(msgId(fromRanchId.value), storeId)) conversation.unread = 0
    SET_STOREMSG_DATA()
    showBadge()
  }

  function DELETE_MESSAGESLIST_ITEM(position: number) {
    listOf(msgId(fromRanchId.value)).splice(position, 1)
    SET_STOREMSG_DATA()
    showBadge()
  }

  function WEBSOCKET_SET_FROMRANCHID(ranchId: number) {
    fromRanchId.value = ranchId
  }

  /** Keeps the conversations for the user's next sign-in and forgets them here. */
  function closeInboxes() {
    SET_STOREMSG_DATA()
    userId.value = 0
    message.value = {}
    currentStoreId.value = noChat
  }

  return {
    state: { userId, message, unreadTotal, currentStoreId, fromRanchId, toRanchId },
    actions: {
      SET_STOREMSG_DATA, GET_STOREMSG_DATA, SET_CURRENTSTOREID, SET_TABBAR_BADGE, DELETE_MESSAGESLIST_ITEM,
      WEBSOCKET_SET_FROMRANCHID, unreadOf, showBadge,
    },
    filePeerMessage, fileOwnEcho, fileOwnMessage, closeInboxes,
  }
}
