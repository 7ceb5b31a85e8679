/*
 * Records and plays diary clips in a browser whose microphone and recorder are replaced by
 * scripts. Each script is put in place before the page loads, since the page must find the
 * replacement when it first asks for the microphone. The cases cover a long clip that is converted
 * without freezing the page, a microphone that is refused, and a stored clip that cannot be
 * fetched.
 */
import { general } from '../../src/common/texts/general'
import { expect, test } from '../journey'

test.use({ permissions: ['microphone'] })

/** A recorder whose clips are three minutes long. */
function recordLongClips() {
  const [rate, seconds] = [8000, 180]
  // A header of 44 bytes and one byte for each sample: 8000 × 180 makes 1,440,000, so the file has
  // 1,440,044 bytes.
  const file = new DataView(new ArrayBuffer(44 + rate * seconds))
  const write = (at: number, text: string) => [...text].forEach((letter, i) => file.setUint8(at + i, letter.charCodeAt(0)))
  write(0, 'RIFF')
  file.setUint32(4, file.byteLength - 8, true)
  write(8, 'WAVEfmt ')
  // WAV numbers are little-endian, hence the `true`. With one channel of 8 bits, the bytes per
  // second equal the sample rate, so the same value is written at 24 and at 28.
  for (const [at, value] of [
    [16, 16],
    [24, rate],
    [28, rate],
    [40, rate * seconds],
  ])
    file.setUint32(at!, value!, true)
  for (const [at, value] of [
    [20, 1],
    [22, 1],
    [32, 1],
    [34, 8],
  ])
    file.setUint16(at!, value!, true)
  write(36, 'data')
  // Samples of 8 bits are unsigned and rest at 128. The wave runs between 88 and 168, so it never
  // overflows a byte.
  for (let at = 44; at < file.byteLength; at += 1) file.setUint8(at, 128 + 40 * Math.sin(at / 7))

  class Recorder {
    ondataavailable = (_event: { data: Blob }) => {}
    onstart = () => {}
    onstop = () => {}
    /**
     * Reports the start only after the caller has finished, as a real recorder does, so an
     * `onstart` that is set after the call to `start` is still heard.
     */
    start = () => setTimeout(() => this.onstart())
    stop() {
      // The data has to come before the stop, because a listener to `onstop` may count on having
      // the whole clip.
      this.ondataavailable({ data: new Blob([file]) })
      this.onstop()
    }
  }
  Object.assign(globalThis, { MediaRecorder: Recorder })
  Object.assign(Object.getPrototypeOf(navigator.mediaDevices) as object, {
    getUserMedia: async () => ({ getTracks: () => [] }),
  })
}

test('the page goes on while a long clip is made into a file, and says how long a clip may be', async ({ page, visit }) => {
  // The function is sent to the page as text, so it can use nothing that is defined outside its
  // own body.
  await page.addInitScript(recordLongClips)
  await visit('/pages/herdsman/cn/my/myDiary/DiaryInformation', { as: '13800000001' })
  const recorder = page.locator('.recorder')
  await recorder.getByLabel('record').click()
  await expect(recorder).toContainText('/ 00:05:00')
  await expect(recorder).toContainText('00:00:01')
  await page.evaluate(() => {
    let last = performance.now()
    // A timer cannot fire while the page is busy, so the longest gap between two ticks tells how
    // long the page stood still. Work that blocks it for 2000 milliseconds leaves a gap of at
    // least that much, above the limit of 1500.
    setInterval(() => {
      const now = performance.now()
      Object.assign(globalThis, { stood: Math.max((globalThis as { stood?: number }).stood ?? 0, now - last) })
      last = now
    }, 20)
  })
  await recorder.getByLabel('stop').click()
  await expect(recorder.locator('.time')).toHaveClass(/stored/, { timeout: 40_000 })
  expect(await page.evaluate(() => (globalThis as { stood?: number }).stood)).toBeLessThan(1500)
})

test('who has refused the microphone is told that it is needed', async ({ page, visit }) => {
  await page.addInitScript(() => {
    // The message is empty, so the page can recognise the refusal only by the name of the error.
    const getUserMedia = async () => Promise.reject(new DOMException('', 'NotAllowedError'))
    Object.assign(Object.getPrototypeOf(navigator.mediaDevices) as object, { getUserMedia })
  })
  await visit('/pages/herdsman/cn/my/myDiary/DiaryInformation', { as: '13800000001' })
  await page.locator('.recorder').getByLabel('record').click()
  await expect(page.getByText('需要麦克风权限')).toBeVisible()
})

test('a clip that does not play says so at each tap', async ({ page, visit, world }) => {
  const note = world.local.world.notes.find(({ userId, voiceFileId }) => userId === 1 && voiceFileId)!
  const message = page.getByText(general.notReached.cn)
  // Two ways to lose a clip: the file itself answers 404, or the lookup succeeds but gives no
  // address.
  for (const [part, answer] of [
    ['**/clips/*', { status: 404 }],
    ['**/api/file/file/*', { json: { code: 0, msg: 'ok', result: { id: note.voiceFileId, url: null } } }],
  ] as const) {
    await page.route(part, (asked) => asked.fulfill(answer))
    await visit(`/pages/herdsman/cn/my/myDiary/DiaryUpdate?id=${note.id}`, { as: '13800000001' })
    const time = page.locator('.recorder .time')
    await expect(time).toHaveClass(/stored/)
    for (let tap = 0; tap < 2; tap += 1) {
      await time.click()
      await expect(message).toBeVisible()
      // The message must be gone before the next tap; otherwise the second check would be met by
      // the first message.
      await expect(message).toBeHidden()
    }
  }
})
