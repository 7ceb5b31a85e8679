/*
 * Puts a stub in place of `$api.GET` that notes the ids asked for and can go offline, and checks
 * how file lookups gather, remember and repeat their requests. Loaded files outlast a single test,
 * so the tests that count requests use ids of their own.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { effect } from 'vue'
import { fileOf, filesIn, filesOf } from './files'
import { $api } from './request'

const asked: string[] = []
let online = true
beforeEach(() => {
  asked.length = 0
  online = true
  vi.spyOn($api, 'GET').mockImplementation(async (_path, data) => {
    const { ids } = data as { ids: string }
    asked.push(ids)
    if (!online) return { code: -1, msg: '' }
    // In an order of its own, and without what it does not know.
    const files = (JSON.parse(ids) as number[]).filter((id) => id < 900).reverse()
    return { code: 0, msg: '', result: files.map((id) => ({ id: String(id), url: `/${id}` })) as never }
  })
})

it('finds files by id, and asks for none twice', async () => {
  // "2" and 2 are one file, 0 and undefined are none, and 901 is asked for but left out, as the
  // stub does not know it.
  expect(Array.from(await filesOf([1, '2', 2, 0, undefined, 901]), ([id, { url }]) => [id, url])).toEqual([
    [1, '/1'],
    [2, '/2'],
  ])
  await filesOf([2, 3])
  await filesOf([1, 2, 3])
  // The second call asks for 3 alone, and the third for nothing.
  expect(asked).toEqual(['[1,2,901]', '[3]'])
})

it('asks by itself for what a bad network lost', async () => {
  vi.useFakeTimers()
  online = false
  let drawn: string | undefined
  effect(() => void (drawn = fileOf(21)?.url))
  // No repeat comes within the first 4 seconds; it must come in the 3 after them, without another
  // draw.
  await vi.advanceTimersByTimeAsync(4000)
  expect(asked).toEqual(['[21]'])
  online = true
  await vi.advanceTimersByTimeAsync(3000)
  expect([drawn, asked]).toEqual(['/21', ['[21]', '[21]']])
  vi.useRealTimers()
})

it('draws rows anew when their pictures are known, after one request for all', async () => {
  const drawn: (string | undefined)[] = []
  online = false
  const draw = () => [11, 12, 11].forEach((id, row) => effect(() => void (drawn[row] = fileOf(id)?.url)))
  draw()
  await vi.waitFor(() => expect(asked).toEqual(['[11,12]']))
  expect(drawn).toEqual([undefined, undefined, undefined])
  online = true
  await Promise.resolve()
  // Drawing again asks at once for what was lost, and both rows with file 11 share the request.
  draw()
  await vi.waitFor(() => expect(drawn).toEqual(['/11', '/12', '/11']))
  expect(asked).toEqual(['[11,12]', '[11,12]'])
})

// File 1 has its url without waiting only because the first test loaded it, so this test cannot
// run alone.
it('finds the files of a record in whichever way it names them', () => {
  expect(filesIn([{ fileId: 1 }, { fileId: 950 }])).toMatchObject([{ url: '/1' }, { id: 950 }])
  expect(filesIn([{ url: '/purchasing/a.jpg' }, { url: 'https://elsewhere/a.jpg' }])).toEqual([{ url: '/purchasing/a.jpg' }])
  expect(filesIn(null)).toEqual([])
})
