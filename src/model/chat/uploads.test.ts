/*
 * Runs uploads against a fake server, fake storage and a replaced `uni.uploadFile`, to see what
 * survives a lost network, a refusal, a restart and a cleaned cache. `uploads` is shared by the
 * whole module, so emptying it stands for the app's end, while storage keeps its entries.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { useFileDataStore } from '@/store/fileDataStore'
import { useWebsocketStore } from '@/store/websocketStore'
import { newPhone, server } from '../../../tests/chat/sockets'
import { storage } from '../../../tests/uni'
import { dropUploadsTo, findUploads, sendFile, uploads } from './uploads'

it('sends a picture that met no network with the next connection, and keeps a refused one for the next start, or until its talk is deleted', async () => {
  setActivePinia(createPinia())
  newPhone()
  const chat = useWebsocketStore()
  chat.GET_STOREMSG_DATA(1)
  chat.WEBSOCKET_INIT({ url: 'ws://a?token=a', userId: 1 })
  let answer: object | undefined
  // While `answer` is unset the upload fails as if nothing had answered; once set, the server's
  // reply is that object.
  uni.uploadFile = (({ success, fail, complete }: { success(answer: object): void; fail(): void; complete(): void }) => {
    if (answer) success({ statusCode: 200, data: JSON.stringify(answer) })
    else fail()
    complete()
    return { onProgressUpdate() {}, abort() {} }
  }) as unknown as typeof uni.uploadFile

  server.network({ isConnected: false, networkType: 'none' })
  await sendFile({ type: 'PICTURE', path: 'a.png', to: 2, ranchId: 0 })
  answer = { code: 500, msg: 'no' }
  await sendFile({ type: 'PICTURE', path: 'b.png', to: 2, ranchId: 0 })
  expect(uploads.map(({ failed }) => failed)).toEqual([true, true])

  answer = { code: 0, result: { id: 8, url: 'http://a/8.png' } }
  // Only `a.png` is tried again, as it went unanswered; `b.png` was refused with code 500 and
  // stays.
  server.network({ isConnected: true, networkType: 'wifi' })
  await vi.waitFor(() => expect(server.last.sent).toMatchObject([{ type: 'PICTURE', fileId: 8 }]))
  expect(uploads.map(({ record }) => record.url)).toEqual(['b.png'])

  uploads.splice(0)
  findUploads()
  // The second call must add nothing, as the message id is already known.
  findUploads()
  expect(uploads).toMatchObject([{ record: { url: 'b.png' }, failed: true }])

  uploads.splice(0)
  // The list is empty here, so the kept upload must be found in storage first to be dropped for
  // good.
  dropUploadsTo(2, 0)
  findUploads()
  expect(uploads).toEqual([])
})

it('loses nothing that waits to be sent, whoever cleans the cache', () => {
  setActivePinia(createPinia())
  // This upload is in storage alone, not in `uploads`; its `saved` path is what spares `2.png`.
  storage.set('uploads2', '[{"saved":"_doc/uniapp_save/2.png"}]')
  const removed: string[] = []
  Object.assign(uni, {
    getStorageInfoSync: () => ({ keys: [...storage.keys()] }),
    getSavedFileList: ({ success }: { success(found: object): void }) =>
      success({ fileList: [1, 2].map((name) => ({ filePath: `_doc/uniapp_save/${name}.png` })) }),
    removeSavedFile: ({ filePath }: { filePath: string }) => removed.push(filePath),
  })
  useFileDataStore().clearFileData()
  expect(removed).toEqual(['_doc/uniapp_save/1.png'])
})
