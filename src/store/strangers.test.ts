/*
 * Puts what strangers can send through two tables of cases: addresses offered as pictures, and
 * frames that arrive over the chat socket. Each address is judged on its own and, if it lies under
 * the file host, also as a remembered file's thumbnail. Each frame reaches a fresh store through a
 * fake socket, and its effect is read from the stored messages and the kick-out callback.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { fileOf, rememberFile } from '@/common/client/files'
import { isOwnPicture } from '@/common/client/ownFiles'
import { newPhone, server } from '../../tests/chat/sockets'
import { onKickedOut, useWebsocketStore } from './websocketStore'

const https = 'https://files/a'

it.each([
  [`${https}/IMG (1).jpg`, true],
  [`${https}/草场 “春”.jpg?size=s&v=1`, true],
  [`${https}/Bat's.jpg`, true],
  ['/static/logo.png', true],
  ['data:image/png;base64,iVBORw0KGgo=', true],
  [`${https}/a.jpg");position:fixed;background:url("/b.png`, false],
  ['/static/logo.png?");position:fixed;inset:0;background:url(http://elsewhere/b.png', false],
  ['data:image/png;base64,AA");position:fixed;background:url("/b.png', false],
  ['data:image/png;,<b>', false],
  [`${https}/a\\22 .jpg`, false],
  [`${https}/a\n.jpg`, false],
  ['//elsewhere/a.jpg', false],
  ['https://files.elsewhere/a.jpg', false],
])('takes %s for a picture of the app: %s', (address, own) => {
  rememberFile({ id: 1, url: `${https}/1.jpg` })
  expect(isOwnPicture(address)).toBe(own)
  // A file's address may bear the name that a stranger gave it.
  if (address.startsWith(https)) {
    // The verdict must hold here too: an address that is refused as a picture may not come back
    // from `fileOf` as a thumbnail.
    rememberFile({ id: 2, url: `${https}/2.jpg`, thumbnailUrl: address })
    expect(fileOf(2)?.thumbnailUrl === address).toBe(own)
  }
})

const card = JSON.stringify({ releaseInfoCn: { id: 5, props: [] } })

// The user is 1, in a chat with 2. A DISCONNECT counts without a sender or from himself, and a
// RELEASE_BACK only from himself, also when his number comes as text.
it.each([
  [{ type: 'DISCONNECT' }, 'signs out'],
  [{ type: 'DISCONNECT', fromUserId: 1 }, 'signs out'],
  [{ type: 'DISCONNECT', fromUserId: 2 }, 'nothing'],
  [{ type: 'RELEASE_BACK', fromUserId: '1', receiveUserId: 2, message: card }, 'own word'],
  [{ type: 'RELEASE_BACK', fromUserId: 2, receiveUserId: 2, message: card }, 'nothing'],
  [{ type: 'RELEASE', fromUserId: 2, message: card }, 'word'],
  [{ type: 'TEXT', fromUserId: 2, message: 'hi' }, 'word'],
])('makes of %j: %s', (frame, effect) => {
  setActivePinia(createPinia())
  newPhone()
  const kickedOut = vi.fn()
  onKickedOut(kickedOut)
  const chat = useWebsocketStore()
  chat.GET_STOREMSG_DATA(1)
  chat.SET_CURRENTSTOREID({ status: 0, currentStoreId: 2, toRanchId: 0, storeName: 'B' })
  chat.WEBSOCKET_INIT({ url: 'ws://a', userId: 1 })
  server.last.hear({ data: JSON.stringify({ id: 1, ...frame }) })
  const words = Object.values(chat.message).flatMap(({ messagesList = [] }) => messagesList.flatMap(({ msgList }) => msgList))
  // Two words would join to "word,word" and fail the case, so this also proves that a frame is
  // stored once.
  const said = words.map(({ uid }) => (uid ? 'word' : 'own word')).join() || 'nothing'
  expect(kickedOut.mock.calls.length ? 'signs out' : said).toBe(effect)
})
