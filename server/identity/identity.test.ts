/*
 * Runs the identity check against a real server over HTTP: card pictures are uploaded, each side
 * is read, and the validity call then settles the verification. The single test is one long story
 * on one account, so its steps depend on their order.
 */
import { readFile } from 'node:fs/promises'
import { afterAll, beforeAll, expect, it } from 'vitest'
import { serve, type Running } from '../serve'
import { TestClient } from '../testClient'

let running: Running
let app: TestClient

beforeAll(async () => {
  running = await serve()
  app = new TestClient(running.url)
  await app.signIn('13800000005')
})
afterAll(() => running.close())

async function upload(card: string) {
  const form = new FormData()
  form.set('file', new File([await readFile(`server/pictures/cards/${card}.png`)], `${card}.png`))
  return (await app.post<{ id: number }>('file/file/image', form)).result.id
}
/**
 * `type` is the side of the card: 0 for the portrait, 1 for the emblem.
 */
const read = async (file: number, type: number) =>
  app.get<Record<string, string>>(`user/realauthentication/idcard/ocr?file_id=${file}&type=${type}`)

it('verifies a person by what stands on his card', async () => {
  const [front, back] = [await upload('tuya-front'), await upload('back')]
  // The back offered as the front has to be refused. No side has been read successfully yet, so
  // the validity call must fail too.
  expect((await read(back, 0)).code).not.toBe(0)
  expect((await app.get(`user/realauthentication/idcard/validity?file_id=${back}`)).code).not.toBe(0)
  expect((await read(front, 0)).result).toMatchObject({ name: '图雅', gender: '女', birthday: '1986年11月2日' })
  expect((await read(back, 1)).result.organization).toBe('锡林郭勒盟公安局')
  expect((await app.get(`user/realauthentication/idcard/validity?file_id=${front}`)).code).toBe(0)
  const record = await app.get('user/realauthentication/user')
  expect(record.result).toMatchObject({
    type: 0,
    status: 1,
    personalAuthEntity: { name: '图雅', cardFrontFileId: front, cardBackFileId: back },
  })

  // Who gives up his account and comes back has the same card.
  await app.post('user/user/cancel')
  // The file ids from before still work after the new sign-in; both sides are read again before
  // the check.
  await app.signIn('13800000005')
  await read(front, 0)
  await read(back, 1)
  expect((await app.get(`user/realauthentication/idcard/validity?file_id=${front}`)).code).toBe(0)
})
