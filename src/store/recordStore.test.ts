/*
 * Checks how the one recorder passes between voice fields, by playing the phone's part by hand.
 * The fake recorder and three fake fields write into one shared log, so each test compares the
 * order of events across all of them. Each store registers its listener at setup, and the tests
 * fire those events through phone.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { recorder, type RecorderEvents } from '@/platform/recorder'
import { useRecordStore } from './recordStore'

vi.mock('@/platform/recorder', () => ({ recorder: { listen: vi.fn(), start: vi.fn(), stop: vi.fn() } }))

let log: string[]
let phone: RecorderEvents
let store: ReturnType<typeof useRecordStore>

const field = (name: string) => ({
  onStart: () => log.push(`${name} starts`),
  onStop: ({ tempFilePath }: { tempFilePath: string }) => log.push(`${name} has ${tempFilePath}`),
  onError: () => log.push(`${name} fails`),
})
const [a, b, c] = ['a', 'b', 'c'].map(field) as [ReturnType<typeof field>, ReturnType<typeof field>, ReturnType<typeof field>]

beforeEach(() => {
  log = []
  // Reset as well as cleared, because one test replaces what start does.
  vi.mocked(recorder.start)
    .mockReset()
    .mockImplementation(() => log.push('recorder on'))
  vi.mocked(recorder.stop)
    .mockReset()
    .mockImplementation(() => log.push('recorder off'))
  // Must stand before useRecordStore, which calls listen while it is set up.
  vi.mocked(recorder.listen).mockImplementation((events) => (phone = events))
  setActivePinia(createPinia())
  store = useRecordStore()
})

it('hands the recorder to the last field that asked, after the first has its clip', () => {
  store.START_RECORD(a)
  phone.onStart()
  store.START_RECORD(b)
  // c takes the waiting place of b, and the recorder is not told to stop a second time.
  store.START_RECORD(c)
  phone.onStop({ tempFilePath: '1.mp3' })
  phone.onStart()
  expect(log).toEqual(['recorder on', 'a starts', 'recorder off', 'a has 1.mp3', 'recorder on', 'c starts'])
})

it('gives the recorder to the waiting field when the running one fails', () => {
  store.START_RECORD(a)
  phone.onStart()
  store.START_RECORD(b)
  phone.onError('broken')
  expect(store.isStart).toBe(false)
  phone.onStart()
  // Skips the three entries before the failure: "recorder on", "a starts" and "recorder off".
  expect(log.slice(3)).toEqual(['a fails', 'recorder on', 'b starts'])
})

it('can record again after a failure', () => {
  store.START_RECORD(a)
  phone.onError('no microphone')
  store.START_RECORD(a)
  expect(log).toEqual(['recorder on', 'a fails', 'recorder on'])
})

it('records time after time on a phone that starts at once', () => {
  // Here onStart fires inside recorder.start. If the store set its starting mark after that call,
  // the mark would stay on and b would never switch the recorder on.
  vi.mocked(recorder.start).mockImplementation(() => (log.push('recorder on'), phone.onStart()))
  for (const one of [a, b]) {
    store.START_RECORD(one)
    phone.onStop({ tempFilePath: '1.mp3' })
  }
  expect(log).toEqual(['recorder on', 'a starts', 'a has 1.mp3', 'recorder on', 'b starts', 'b has 1.mp3'])
})

it('starts the recorder once for two fields that ask before it runs', () => {
  store.START_RECORD(a)
  // The recorder has been asked but does not run yet, so b merely takes the place of a and hears
  // the start.
  store.START_RECORD(b)
  phone.onStart()
  expect(log).toEqual(['recorder on', 'b starts'])
})

// A closed field gets no clip. Closed before the start, the recorder is stopped as soon as it
// reports. Closed while waiting, it leaves the running field its clip. Closed while another waits,
// the stop is already on its way, so it is not asked for again, and the recorder goes on to the
// waiting field.
it.each([
  ['before the recorder runs', () => (store.START_RECORD(a), store.LEAVE_RECORD(a), phone.onStart()), ['recorder on', 'recorder off']],
  ['while it records', () => (store.START_RECORD(a), phone.onStart(), store.LEAVE_RECORD(a)), ['recorder on', 'a starts', 'recorder off']],
  [
    'while it waits',
    () => (store.START_RECORD(b), phone.onStart(), store.START_RECORD(a), store.LEAVE_RECORD(a)),
    ['recorder on', 'b starts', 'recorder off', 'b has 1.mp3'],
  ],
  [
    'while another waits',
    () => (store.START_RECORD(a), phone.onStart(), store.START_RECORD(b), store.LEAVE_RECORD(a)),
    ['recorder on', 'a starts', 'recorder off', 'recorder on'],
  ],
])('records nothing for a field that closes %s', (_, close, told) => {
  close()
  phone.onStop({ tempFilePath: '1.mp3' })
  expect(log).toEqual(told)
})
