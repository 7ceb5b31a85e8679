import { reactive, shallowReactive, watch } from 'vue'
import { noAnswer, patience, uploadFile } from '@/common/client/upload'
import { say } from '@/common/page/messages'
import { sameId } from '@/common/records/sameId'
import { fillBoth } from '@/common/texts/fill'
import { clipNotUploaded, uploadRefused } from '@/common/texts/uploads'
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
  /** It failed for want of a network, not because the server refused it. */
  unanswered?: boolean
}

/** They outlive the page that they were made on, and end with the app. */
export const uploads = shallowReactive<Upload[]>([])

const ways = {
  PICTURE: { kind: 'image', message: '图片', refused: uploadRefused },
  AUDIO: { kind: 'audio', message: '语音', refused: clipNotUploaded },
} as const

/** How often there was a connection anew. An old network may hold up a file until long after. */
let connections = 0

/** What met no network goes out with the next connection, as words do. */
function tryWithNetwork() {
  connections += 1
  for (const upload of [...uploads]) if (upload.failed && upload.unanswered) void tryUpload(upload)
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
  hearConnections()
  return tryUpload(upload)
}

export function dropUpload(upload: Upload) {
  const at = uploads.indexOf(upload)
  if (at >= 0) uploads.splice(at, 1)
}

export async function tryUpload(upload: Upload): Promise<void> {
  const chat = useWebsocketStore()
  const { record, ranchId, userId } = upload
  const { kind, refused } = ways[record.type as keyof typeof ways]
  const before = connections
  upload.failed = false
  const { code, msg, result } = await uploadFile(kind, record.url ?? '', { patience })
  // Who has signed out meanwhile sends nothing, and who has deleted it neither.
  if (!sameId(chat.userId, userId) || !uploads.includes(upload)) return dropUpload(upload)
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
