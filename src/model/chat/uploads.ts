import { reactive, shallowReactive, watch } from 'vue'
import { noAnswer } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { uploadFile } from '@/common/client/upload'
import { say } from '@/common/page/messages'
import { keep, keptRecord } from '@/common/storage'
import { fillBoth } from '@/common/texts/fill'
import { clipNotUploaded, uploadRefused } from '@/common/texts/uploads'
import { removeSavedFile, saveFile } from '@/platform/files'
import { ownMessage } from '@/store/chat/ownMessage'
import type { MsgItem, UserId } from '@/store/chat/records'
import { useWebsocketStore } from '@/store/websocketStore'

/** A picture or a clip on its way to the server. Its message is sent, and kept, once the file is there. */
export interface Upload {
  /** As it will be sent; until then with the place of the file on this phone */
  record: MsgItem
  ranchId: number
  /** Who sends it */
  userId: UserId
  failed: boolean
  /** A copy of the file for the app's next start */
  saved?: string
  /** It failed for want of a network, not because the server refused it. */
  unanswered?: boolean
}

/** They outlive the page that they were made on. */
export const uploads = shallowReactive<Upload[]>([])

const keptAs = (userId: UserId) => `uploads${userId}`

function keepUploads(userId: UserId) {
  const his = uploads.filter((upload) => sameId(upload.userId, userId))
  if (his.length) keep(keptAs(userId), JSON.stringify(his))
  else uni.removeStorageSync(keptAs(userId))
}

/** Finds what was on its way when the app ended: its user sees that it was not sent, and decides. */
export function findUploads() {
  const kept = keptRecord<Upload[]>(keptAs(useWebsocketStore().userId)) ?? []
  const known = uploads.map(({ record }) => record.clientMessageId)
  for (const upload of kept.filter(({ record }) => !known.includes(record.clientMessageId))) {
    const record = { ...upload.record, url: upload.saved ?? upload.record.url }
    uploads.push(reactive({ ...upload, record, failed: true, unanswered: false }))
  }
}

/** What its user has on the way to somebody: from a pasture, or from himself */
export const uploadsTo = (peer: UserId, ranchId: number) =>
  uploads.filter((one) => one.ranchId === ranchId && sameId(one.record.toUserId, peer) && sameId(one.userId, useWebsocketStore().userId))

const ways = {
  PICTURE: { kind: 'image', message: '图片', refused: uploadRefused },
  AUDIO: { kind: 'audio', message: '语音', refused: clipNotUploaded },
} as const

/** How often there was a connection anew. An old network may hold up a file until long after. */
let connections = 0

/** What met no network goes out with the next connection, as words do. */
function tryWithNetwork() {
  connections += 1
  const { userId } = useWebsocketStore()
  for (const upload of [...uploads]) if (upload.failed && upload.unanswered && sameId(upload.userId, userId)) void tryUpload(upload)
}
let hears = false
function hearConnections() {
  if (!hears)
    watch(
      () => useWebsocketStore().connected,
      (connected) => connected && tryWithNetwork(),
    )
  hears = true
}

interface NewFile {
  type: keyof typeof ways
  path: string
  /** Of a clip, in seconds */
  duration?: number
  to: UserId
  ranchId: number
}

export function sendFile({ type, path, duration, to, ranchId }: NewFile) {
  const { userId } = useWebsocketStore()
  const record = ownMessage(to, { type, message: ways[type].message, url: path, duration })
  const upload = reactive<Upload>({ record, ranchId, userId, failed: false })
  uploads.push(upload)
  keepUploads(userId)
  void saveFile(path).then((saved) => {
    if (!saved) return
    upload.saved = saved
    if (uploads.includes(upload)) keepUploads(userId)
    else removeSavedFile(saved)
  })
  return tryUpload(upload)
}

/** Tells whether it was still there: what has arrived is not. */
export function dropUpload(upload: Upload): boolean {
  const at = uploads.indexOf(upload)
  if (at < 0) return false
  uploads.splice(at, 1)
  keepUploads(upload.userId)
  if (upload.saved) removeSavedFile(upload.saved)
  return true
}

/** Whoever deletes a conversation sends nothing more in it. */
export function dropUploadsTo(peer: UserId, ranchId: number) {
  findUploads()
  uploadsTo(peer, ranchId).forEach(dropUpload)
}

export async function tryUpload(upload: Upload): Promise<void> {
  const chat = useWebsocketStore()
  const { record, ranchId, userId } = upload
  const { kind, refused } = ways[record.type as keyof typeof ways]
  hearConnections()
  const before = connections
  upload.failed = false
  const { code, msg, result } = await uploadFile(kind, record.url ?? '')
  // Who has deleted it meanwhile sends nothing, and who has signed out neither: he finds it when he is back.
  if (!uploads.includes(upload)) return
  if (!sameId(chat.userId, userId)) return void (upload.failed = true)
  if (code === 0 && result) {
    dropUpload(upload)
    chat.WEBSOCKET_SEND({ ...record, fileId: result.id, url: result.url }, { ranchId })
    return
  }
  upload.unanswered = code === noAnswer
  if (upload.unanswered && connections !== before) return tryUpload(upload)
  upload.failed = true
  say(fillBoth(refused, msg), 2000)
}
