/*
 * Checks that form values survive the way from a field's text to the server's stored form and
 * back, and that wrong or missing answers are noticed. One server is started for all tests, and
 * its categories supply the properties. The first test posts over HTTP; the others hand properties
 * and saved values straight to the form functions. Rows are copies of the properties, so filling
 * them in leaves the shared categories as they were.
 */
import { afterAll, beforeAll, expect, it } from 'vitest'
import { serve, type Running } from '../../server/serve'
import { TestClient } from '../../server/testClient'
import { isChoice, isWrong, rowsOf, valuesOf, withIds, type FilledValue, type PropertyType, type PropRow } from './props'

let running: Running
const seller = () => new TestClient(running.url)

beforeAll(async () => {
  running = await serve()
})
afterAll(() => running.close())

/** A form with every type of field there is. */
const everyType = () => running.local.world.categories.all.find(({ props }) => new Set(props.map(({ type }) => type)).size === 14)!

/** What a form holds of a field, and what the server keeps of it. Choices are told by their position. */
const filled: Partial<Record<PropertyType, [held: string | number[], stored: string | number | number[]]>> = {
  number: [' 12.50 ', '12.50'],
  text: ['羊 & 羔 #1 100% "好"', '羊 & 羔 #1 100% "好"'],
  textarea: ['第一行\n第二行', '第一行\n第二行'],
  checkbox: [
    [0, 2],
    [0, 2],
  ],
  radio: [[1], [1]],
  select: [[0], [0]],
  date_time: ['2024/05/01 08:30', '2024/05/01 08:30'],
  time: ['08:30', '08:30'],
  date_day: ['2024/05/01', '2024-05-01'],
  date_month: ['2024/05', '2024-05'],
  date_year: ['2024', '2024'],
  voice: ['{audio}', '{audio}'],
  picture: ['{image}', '{image}'],
  picture_multiple: ['[{image},{image}]', '[{image},{image}]'],
}

it('brings each type of field to the server and back', async () => {
  const { files, categories } = running.local.world
  const ids = {
    image: files.upload('image', 'a.png', 'image/png', new Uint8Array()).id,
    audio: files.upload('audio', 'a.mp3', 'audio/mpeg', new Uint8Array()).id,
  }
  // Turns positions into option ids and the placeholders into file ids, as both are known only
  // once the server runs. With options 7, 8 and 9, a checkbox's [0, 2] becomes "[7,9]", a radio's
  // [1] becomes "8".
  const told = (row: PropRow, value: string | number | number[]) =>
    Array.isArray(value)
      ? withIds(
          row.type,
          value.map((at) => row.options![at]!.id),
        )
      : String(value).replace(/\{(\w+)\}/g, (_, kind: 'image' | 'audio') => String(ids[kind]))

  const category = everyType()
  const rows = rowsOf(category.props)
  expect(rows.map(({ sort }) => sort)).toEqual(rows.map(({ sort }) => sort).sort((a, b) => a - b))
  for (const row of rows) row.value = told(row, filled[row.type]![0])

  const client = seller()
  await client.signIn('13800000001')
  const part = { props: valuesOf(rows), phone: '13800000001', images: [] }
  const post = { categoryId: category.id, isRelease: 1, cnInfo: part, mnInfo: part, regions: [15], releaseType: 0 }
  const { code, msg, result } = await client.post<{ releaseInfoCnId: number }>('release/release', post)
  expect([code, msg]).toEqual([0, 'ok'])
  const path = `release/releaseinfo/${result.releaseInfoCnId}/user?isNative=1&language=0`
  const { props } = (await client.get<{ props: FilledValue[] }>(path)).result

  for (const row of rows) {
    const kept = props.find(({ propertyId }) => propertyId === row.id)!
    // These types hold a single id, which is sent as a number, while `told` gives text; `toBe`
    // would not take "8" for 8.
    const byNumber = /^(radio|select|voice|picture)$/.test(row.type)
    const stored = told(row, filled[row.type]![1])
    expect(kept.value, row.type).toBe(byNumber ? Number(stored) : stored)
  }
  // What was kept must be stable when saved again: "2024/05/01" was stored as "2024-05-01", which
  // has no slash left to replace.
  const again = rowsOf(categories.get(category.id)!.props, props)
  expect(valuesOf(again)).toEqual(valuesOf(rows))
})

// The table is built before the server has started, so it has words in place of the option's id,
// which the test puts in. A 0 is no file id and leaves a voice empty, but for a number it is an
// answer.
it.each<[PropertyType, string | number, string]>([
  ['select', 'gone', '99'],
  ['select', 'asText', 'option'],
  ['checkbox', '[]', ''],
  ['checkbox', 'withGone', '[99,option]'],
  ['voice', 0, ''],
  ['number', 0, '0'],
  ['text', '', ''],
])('holds a %s that the server kept as %s', (type, saved, held) => {
  const property = everyType().props.find((one) => one.type === type)!
  const id = property.options[0]?.id ?? 0
  const value = { gone: 99, asText: String(id), withGone: `["99",${id}]` }[saved] ?? saved
  expect(rowsOf([property], [{ propertyId: property.id, value }])[0]!.value).toBe(held.replace('option', String(id)))
})

it('misses what must be filled in, also when it was emptied again', () => {
  const rows = rowsOf(everyType().props)
  const required = rows.filter(({ isRequired }) => isRequired)
  expect(required.length).toBeGreaterThan(2)
  // Rows are filled in their order, so the first wrong one must be the next required one; empty
  // optional fields between them do not count.
  for (const row of required) {
    expect(rows.find(isWrong)).toBe(row)
    row.value = isChoice(row) ? withIds(row.type, [row.options![0]!.id]) : row.type === 'number' ? ' 12 ' : ' 羊 '
  }
  expect(rows.some(isWrong)).toBe(false)
  required[1]!.value = ' '
  expect(rows.filter(isWrong)).toEqual([required[1]])
})

it('leaves a published number alone that nobody has touched', () => {
  const property = everyType().props.find(({ type }) => type === 'number')!
  // The text is no number, and passes unchanged only because it equals `published`.
  const [row] = rowsOf([property], [{ propertyId: property.id, value: '约５０斤' }]).map((one) => ({ ...one, published: one.value }))
  expect([isWrong(row!), valuesOf([row!])[0]?.value]).toEqual([false, '约５０斤'])
  row!.value = '约６０斤'
  expect(isWrong(row!)).toBe(true)
})
