/*
 * Checks that an upload which fails after a change of login makes `ready` reject and shows no
 * toast.
 */
import { expect, it, vi } from 'vitest'
import { setToken } from '@/common/client/request'
import { toasts } from '../../../tests/uni'
import { usePictures } from './usePictures'

const upload = vi.hoisted(() => ({ fail: () => {} }))
vi.mock('@/common/client/upload', async (load) => ({
  ...(await load<object>()),
  // Stays pending until the test calls `upload.fail`, so the login can change while the picture is
  // under way.
  uploadFile: () => new Promise((answer) => (upload.fail = () => answer({ code: -1, msg: '没有网络' }))),
}))

it('tells the next one on the phone nothing of pictures that did not arrive', async () => {
  toasts.length = 0
  setToken('his')
  const { take, ready } = usePictures()
  void take([{ path: 'sheep.jpg' }])
  const waiting = ready()
  setToken('')
  setToken('hers')
  upload.fail()
  await expect(waiting).rejects.toThrow('the login has ended')
  expect(toasts).toEqual([])
})
