import { computed, reactive, ref, toRaw } from 'vue'
import { sameId } from '@/common/client/sameId'
import { useKeeping, type Fresh } from './keeping'
import { readOwnPastureIds } from './ownPastures'
import { author, isSame, unreadIn, type Conversation, type Inboxes, type MsgItem, type UserId } from './records'

/** Stands for the peer while no chat is open: no user has this id. */
export const noChat = 3.1415926535

const defaultPicture = '/static/myRole/touxiang.png'

export const chatStatus = { opens: 0, closes: 1 } as const

interface OpenedChat {
  currentStoreId: UserId
  toRanchId?: number
  storeName?: string
  storeImg?: string
  status: (typeof chatStatus)[keyof typeof chatStatus]
}

const timeOf = ({ createTime }: MsgItem) => String(createTime ?? '')

/** The signed-in user's conversations, filed by the pasture for which he has them, and kept on the phone. */
export function useInboxes() {
  const userId = ref<UserId>(0)
  const message = ref<Inboxes>({})
  const currentStoreId = ref<UserId>(noChat)
  const fromRanchId = ref(0)
  const toRanchId = ref<number>()
  /** The inbox whose conversation is open */
  let openInbox = ''
  /** Those of pastures that the user owns, as far as the server has told */
  let ofPastures: string[] = []
  let asking = false
  const keeping = useKeeping(userId, message)

  const msgId = (ranchId?: number) => `${userId.value}ranch${ranchId || 0}`
  const listOf = (key: string) => message.value[key]?.messagesList ?? []
  const talksWith = (key: string, peer?: UserId) => listOf(key).filter(({ storeId }) => sameId(storeId, peer))

  /** The conversation with a peer: of a pasture, or of the user's own. */
  const conversationWith = (peer: UserId, ranchId = fromRanchId.value): Conversation | undefined => talksWith(msgId(ranchId), peer)[0]

  /** What waits to be read in one inbox: a pasture's, or the user's own. */
  const unreadOf = (ranchId?: number) => unreadIn(message.value[msgId(ranchId)])

  /** What waits to be read where the user chats now. */
  const unreadTotal = computed(() => unreadOf(fromRanchId.value))

  function GET_STOREMSG_DATA(id: UserId) {
    if (!sameId(id, userId.value)) {
      keeping.saveNow()
      userId.value = id
      message.value = keeping.read(id).inboxes
      keeping.readFresh(id).forEach(fileAgain)
    }
    showBadge()
  }

  /** Another tab has written the conversations: what this one has not written yet comes on top. */
  function readAnew() {
    const { inboxes, unwritten } = keeping.read(userId.value)
    message.value = inboxes
    unwritten.forEach(fileAgain)
    if (openInbox) SET_CURRENTSTOREID({ status: chatStatus.opens, currentStoreId: currentStoreId.value, toRanchId: toRanchId.value })
    showBadge()
  }

  /** A message that came right before the app ended last time, and that the kept conversations lack. */
  function fileAgain({ key, peer, record }: Fresh) {
    const [known] = talksWith(key, peer)
    const conversation = known ?? addConversation(key, { storeId: peer, storeName: '', storeImg: defaultPicture })
    if (!add(conversation, record, key)) return
    if (record.uid === author.peer) conversation.unread += 1
  }

  /** The native message tab shows what waits for the user himself, never what waits for a pasture. */
  function showBadge() {
    const count = unreadOf()
    // The call fails while another page covers the tab bar.
    if (count > 0) uni.setTabBarBadge({ index: 2, text: String(count), fail: () => {} })
    else uni.removeTabBarBadge({ index: 2, fail: () => {} })
  }

  function addConversation(key: string, conversation: Pick<Conversation, 'storeId' | 'storeName' | 'storeImg'>) {
    const { unread = 0, messagesList = [] } = message.value[key] ?? {}
    const added = reactive<Conversation>({ ...conversation, toRanchId: toRanchId.value, unread: 0, msgList: [] })
    message.value[key] = { unread, messagesList: [added, ...messagesList] }
    return added
  }

  /** Puts a message at the end, or before the one that was written after it, unless the conversation has it already. */
  function add({ storeId, msgList }: Conversation, record: MsgItem, key: string, next?: MsgItem): boolean {
    if (toRaw(msgList).some((one) => isSame(one, record))) return false
    const at = next ? toRaw(msgList).findIndex((one) => isSame(one, next)) : -1
    msgList.splice(at < 0 ? msgList.length : at, 0, record)
    keeping.saveSoon({ key, peer: storeId, record })
    return true
  }

  const isOpen = (key: string, peer: UserId) => key === openInbox && sameId(currentStoreId.value, peer)

  /**
   * Anybody can write to any pasture, also to one that there is not. What is for none of the user's lies with his own
   * conversations, where he can delete it. Without an answer all stays where it is.
   */
  async function bringStraysHome() {
    const strays = () => Object.keys(message.value).filter((key) => ![msgId(), msgId(fromRanchId.value), ...ofPastures].includes(key))
    if (asking || !strays().length) return
    asking = true
    const ids = await readOwnPastureIds(userId.value)
    asking = false
    if (!ids) return
    ofPastures = ids.map(msgId)
    for (const key of strays()) {
      for (const stray of listOf(key)) {
        const conversation = talksWith(msgId(), stray.storeId)[0] ?? addConversation(msgId(), stray)
        const known = toRaw(conversation.msgList)
        const missing = toRaw(stray.msgList).filter((one) => !known.some((other) => isSame(other, one)))
        conversation.msgList = known.concat(missing).sort((one, other) => timeOf(one).localeCompare(timeOf(other)))
        if (!isOpen(msgId(), stray.storeId)) conversation.unread += Math.min(stray.unread, missing.length)
      }
      delete message.value[key]
    }
    keeping.saveSoon()
    showBadge()
  }

  function filePeerMessage(received: MsgItem) {
    const { fromUserId } = received
    if (fromUserId === undefined) return
    const key = msgId(received.toRanchId)
    let conversations = talksWith(key, fromUserId)
    if (!conversations.length) {
      conversations = [addConversation(key, { storeId: fromUserId, storeName: '', storeImg: defaultPicture })]
    }
    for (const conversation of conversations) {
      add(conversation, received, key)
      if (!isOpen(key, fromUserId)) conversation.unread += 1
    }
    keeping.saveSoon()
    uni.$emit('messageUpdate')
    uni.$emit('unreadTotal', { count: unreadTotal.value })
    showBadge()
    void bringStraysHome()
  }

  /** Puts what the user sent, or the server's copy of it, where he sent it from. Tells whether there is such a conversation. */
  function fileOwn(own: MsgItem, peer?: UserId, ranchId?: number, next?: MsgItem): boolean {
    const key = msgId(ranchId)
    const conversations = talksWith(key, peer)
    for (const conversation of conversations) add(conversation, own, key, next)
    uni.$emit('messageUpdate')
    return conversations.length > 0
  }

  /** Takes a message out that the user no longer wants to send. */
  function removeOwn(own: MsgItem, ranchId?: number) {
    for (const { msgList } of talksWith(msgId(ranchId), own.toUserId)) {
      const at = toRaw(msgList).findIndex((one) => isSame(one, own))
      if (at >= 0) msgList.splice(at, 1)
    }
    keeping.saveNow()
  }

  function SET_CURRENTSTOREID(chat: OpenedChat) {
    currentStoreId.value = chat.currentStoreId
    toRanchId.value = chat.toRanchId
    openInbox = chat.status === chatStatus.opens ? msgId(fromRanchId.value) : ''
    if (chat.status === chatStatus.closes) return
    const [known] = talksWith(openInbox, chat.currentStoreId)
    if (known) {
      known.unread = 0
      uni.$emit('messageUpdate')
      return
    }
    const { currentStoreId: storeId, storeName = '', storeImg = defaultPicture } = chat
    addConversation(openInbox, { storeId, storeName, storeImg })
    keeping.saveSoon()
    showBadge()
  }

  function SET_TABBAR_BADGE({ storeId }: { storeId: UserId; count: number }) {
    for (const conversation of talksWith(msgId(fromRanchId.value), storeId)) conversation.unread = 0
    keeping.saveSoon()
    showBadge()
  }

  function deleteConversation(peer: UserId, ranchId: number) {
    const inbox = message.value[msgId(ranchId)]
    if (inbox) inbox.messagesList = inbox.messagesList?.filter(({ storeId }) => !sameId(storeId, peer))
    keeping.saveNow()
    showBadge()
  }

  function WEBSOCKET_SET_FROMRANCHID(ranchId: number) {
    fromRanchId.value = ranchId
  }

  /** Keeps the conversations for the user's next sign-in and forgets them here. */
  function closeInboxes() {
    keeping.saveNow()
    userId.value = 0
    message.value = {}
    currentStoreId.value = noChat
    openInbox = ''
  }

  return {
    state: { userId, message, unreadTotal, currentStoreId, fromRanchId, toRanchId },
    actions: {
      SET_CURRENTSTOREID,
      SET_TABBAR_BADGE,
      WEBSOCKET_SET_FROMRANCHID,
      unreadOf,
      showBadge,
      conversationWith,
    },
    GET_STOREMSG_DATA,
    readAnew,
    bringStraysHome,
    filePeerMessage,
    fileOwn,
    removeOwn,
    deleteConversation,
    closeInboxes,
    keeping,
  }
}
