/*
 * Picks files through a fake `uni` and checks what `usePictures` and `uploadFile` make of the
 * outcomes. `pick` fills `picked`, which the fake choosers hand to the form; the upload that
 * follows is kept in `uploads` and ends as the file's name says. `beforeEach` empties the lists
 * and installs the fakes anew, but the token, the language and the remembered files live in
 * modules and last from one test to the next.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { usePictures } from '@/common/forms/usePictures'
import { systemLanguage } from '@/common/language'
import { toasts } from '../../../tests/uni'
import { onLoginEnded, setToken } from './request'
import { uploadFile } from './upload'

interface Upload {
  url: string
  filePath: string
  formData: Record<string, string>
  success(answer: { data: string; statusCode?: number }): void
  fail(error: object): void
}

/** What is picked next: names of files, which also tell how their upload ends. */
let picked: { path: string; size: number }[] = []
const uploads: Upload[] = []
/**
 * Reports progress to the latest upload, whose listener the fake keeps here.
 */
let moves = (_sent: object) => {}

function answer({ filePath, success, fail }: Upload) {
  const name = filePath.split('/').pop()!
  // No callback runs, so it takes the patience of `uploadFile` to end this one.
  if (name.startsWith('stuck')) return
  if (name.startsWith('lost')) return fail({ errMsg: 'uploadFile:fail' })
  if (name.startsWith('broken')) return success({ data: '<html>' })
  if (name.startsWith('ended')) return success({ data: 'unknown token', statusCode: 401 })
  if (name.startsWith('refused')) return success({ data: '{"code":7,"msg":"不行"}' })
  // The name becomes the record's id, so that a form's ids tell which files arrived, and in which
  // places.
  success({ data: JSON.stringify({ code: 0, msg: 'ok', result: { id: Number(name), url: `/files/${name}` } }) })
}

beforeEach(() => {
  uploads.length = toasts.length = 0
  Object.assign(uni, {
    chooseImage: ({ success }: { success(picked: object): void }) => success({ tempFiles: picked }),
    chooseVideo: ({ success }: { success(picked: object): void }) => success({ tempFilePath: picked[0]!.path, size: picked[0]!.size }),
    uploadFile(upload: Upload) {
      // Pushed before the delay is worked out: the first upload waits 10 - 1 = 9 ms, the second 8.
      uploads.push(upload)
      // Later files answer first: order must not matter.
      setTimeout(() => answer(upload), 10 - uploads.length)
      // `abort` may do nothing, as `uploadFile` resolves with its failure before it aborts.
      return { onProgressUpdate: (hear: (sent: object) => void) => (moves = hear), abort: () => {} }
    },
  })
})

const pick = (...names: (string | number)[]) => (picked = names.map((name) => ({ path: `tmp/${name}`, size: 1 })))

it('signs the user out when his login ended, but not the next one, and says nothing of the pictures', async () => {
  const ended = vi.fn(() => setToken(''))
  onLoginEnded(ended)
  setToken('old')
  pick('ended')
  await usePictures().add()
  expect(ended).toHaveBeenCalledOnce()
  setToken('old')
  // This upload keeps the token `old` from its start. Its 401 comes when `next` is in use, and
  // must not end that login.
  const late = uploadFile('image', 'tmp/ended')
  setToken('')
  setToken('next')
  await late
  expect(ended).toHaveBeenCalledOnce()
  expect(toasts).toEqual([])
})

// The limits are 10 and 50 times 1024 × 1024 bytes. A file of just that size passes; one byte more
// is refused before anything is sent, hence the single upload in the end.
it.each([
  ['image', 10485760],
  ['video', 52428800],
] as const)('sends a %s of at most %i bytes', async (kind, limit) => {
  const form = usePictures(kind)
  picked = [{ path: 'tmp/5', size: limit + 1 }]
  expect(await form.add()).toBe(false)
  expect(toasts).toEqual(['上传失败! 文件大小超出允许范围'])
  picked = [{ path: 'tmp/5', size: limit }]
  expect(await form.add()).toBe(true)
  expect(uploads).toHaveLength(1)
})

it('tells the server the language of the screen', async () => {
  systemLanguage.value = 'mn'
  await uploadFile('audio', 'tmp/9')
  // Put back here because `beforeEach` does not do it, and later tests expect Chinese messages.
  systemLanguage.value = 'cn'
  expect(uploads[0]).toMatchObject({ url: expect.stringMatching(/file\/file\/audio$/), formData: { sys_lang: 'mn', filename: '9' } })
})

describe('the pictures of a form', () => {
  it('keep their order, and hold the form back until all have arrived', async () => {
    const form = usePictures('image', 3)
    // Four files for three places: 4 is left out, while the lost one keeps its place without
    // giving an id.
    pick(1, 'lost', 3, 4)
    const adding = form.add()
    await vi.waitFor(() => expect(form.room.value).toBe(0))
    expect(await form.ready()).toBe(false)
    await adding
    expect(form.ids.value).toEqual([1, 3])

    const lost = form.pictures[1]!
    expect(lost).toMatchObject({ id: 0, failed: true })
    // The fake goes by the name, so a new path lets the retry succeed. Its id then stands between
    // 1 and 3, where the lost picture stood.
    lost.url = 'tmp/2'
    await form.retry(lost)
    expect(await form.ready()).toBe(true)
    expect(form.ids.value).toEqual([1, 2, 3])
    form.remove(form.pictures[0]!)
    expect(form.ids.value).toEqual([2, 3])
  })

  it('that did not arrive are sent once more with the form', async () => {
    const form = usePictures()
    pick(1, 'lost')
    await form.add()
    form.pictures[1]!.url = 'tmp/2'
    expect(await form.ready()).toBe(true)
    expect(uploads.map(({ filePath }) => filePath)).toEqual(['tmp/1', 'tmp/lost', 'tmp/2'])
  })

  it('have as long as something of them moves', async () => {
    vi.useFakeTimers()
    const form = usePictures()
    const taking = form.take([{ path: 'tmp/stuck' }])
    // The 45 seconds in all exceed the patience of 20, but each move starts it anew after 15. Only
    // the 20 silent seconds that follow end the upload.
    for (const progress of [10, 20, 30]) {
      await vi.advanceTimersByTimeAsync(15000)
      moves({ progress })
    }
    expect(form.pictures[0]).toMatchObject({ progress: 30, failed: false })
    await vi.advanceTimersByTimeAsync(20000)
    expect(await taking).toBe(false)
    expect(form.pictures[0]!.failed).toBe(true)
    vi.useRealTimers()
  })

  it('are taken once', async () => {
    const form = usePictures()
    pick(1, 2, 1)
    expect(await form.add()).toBe(false)
    expect(form.ids.value).toHaveLength(2)
    expect(toasts).toEqual(['上传失败!该文件已上传'])
    // A file refused as a double does not keep the form from taking another one.
    expect(await form.take([{ path: 'tmp/3' }])).toBe(true)
  })

  it('are not lost when the server cannot show them', async () => {
    const form = usePictures()
    const result = [
      { id: 18, url: '/files/18' },
      { id: 17, url: '/files/17', path: 'video' },
    ]
    Object.assign(uni, {
      request: ({ success }: { success(answer: object): void }) => success({ statusCode: 200, data: { code: 0, result } }),
    })
    // The ids are ones that no test here has uploaded, since remembered files are not asked for
    // again. The 0 is dropped; 19, which the answer lacks, stays with an empty address and the
    // type `image`. The order is that of the ids, not of the answer.
    form.load([17, 19, 18, 0])
    expect(form.ids.value).toEqual([17, 19, 18])
    const shown = () => form.pictures.map(({ url, type }) => url + type)
    await vi.waitFor(() => expect(shown()).toEqual(['/files/17video', 'image', '/files/18image']))
  })
})
