/*
 * Tests the whole server over HTTP: the form of its answers, signing in, uploads, regions and
 * joining a pasture. One server on a free port serves the whole run, and its world is reset before
 * each test, so a test can change people or set up failures without touching the next one. `app`
 * is a fresh client that nobody has signed in yet; tests that need a second person make another
 * client. Through `control` they reach the `/local/` paths, which steer the server.
 */
import { readFileSync } from 'node:fs'
import { afterAll, beforeAll, beforeEach, describe, expect, it } from 'vitest'
import { serve, type Running } from './serve'
import { TestClient } from './testClient'

let running: Running
let app: TestClient

beforeAll(async () => {
  running = await serve()
})
beforeEach(async () => {
  await control('reset')
  app = new TestClient(running.url)
})
afterAll(() => running.close())

/**
 * Checks the status at once, so a control that the server doesn't accept fails here and not later
 * as a puzzling answer.
 */
const control = async (what: string, fields = {}) => {
  const response = await fetch(`${running.url}/local/${what}`, { method: 'POST', body: JSON.stringify(fields) })
  expect(response.status).toBe(200)
}

describe('answers', () => {
  // A slash at the end is part of the path: the region path must not have one, and the path of the
  // livestock types isn't found without it.
  it('come in the envelope of the main server, for paths that end as they should', async () => {
    expect(await app.get('config/region/15/down')).toMatchObject({ status: 200, code: 0, result: expect.any(Array) })
    expect(await app.get('config/region/15/down/')).toEqual({ status: 404 })
    expect(await app.get('livestock/livestocktype/all')).toEqual({ status: 404 })
  })

  // No token at all gives code 401 within a normal answer of status 200, while an unknown token
  // gives the HTTP status 401 itself.
  it('tell signed-out people to sign in, and end an unknown sign-in', async () => {
    expect(await app.get('user/user/')).toMatchObject({ status: 200, code: 401, msg: '请先登录' })
    app.token = 'nobody'
    expect(await app.get('user/user/')).toMatchObject({ status: 401 })
  })

  it('of the purchasing platform have an envelope of their own', async () => {
    const ask = async (method: string) =>
      (await fetch(`${running.url}/purchasing/api/lx_ranch/orders`, { method, headers: { token: 'nobody' } })).json()
    // Two times, because the failure has to last for both the GET and the POST below. They answer
    // differently: GET has the error at the top, POST puts it into `result`.
    await control('fail', { path: 'api/lx_ranch', times: 2, code: 401, msg: '请登录' })
    expect(await ask('GET')).toEqual({ code: 401, error: '请登录', msg: '请登录' })
    expect(await ask('POST')).toMatchObject({ code: 401, result: { code: 401, error: '请登录' } })
  })

  it('fail as told', async () => {
    const path = 'config/region/15/down'
    // The failures are used up in the order they were set, one for a request. This one names just
    // the beginning of the path and still has to match. The fifth request finds none left and is
    // answered normally.
    await control('fail', { path: 'config/region', status: 500 })
    await control('fail', { path, code: 7, msg: '稍后' })
    await control('fail', { path, body: 'no json' })
    await control('fail', { path, silent: true })
    expect(await app.get(path)).toEqual({ status: 500 })
    expect(await app.get(path)).toMatchObject({ status: 200, code: 7, msg: '稍后' })
    expect(await app.get(path)).toEqual({ status: 200 })
    // A silent failure sends no answer, so the request itself is rejected.
    await expect(app.get(path)).rejects.toThrow()
    expect(await app.get(path)).toMatchObject({ code: 0 })
  })

  it('are logged with who asked', async () => {
    await app.signIn('13800000001')
    await app.put('user/usersetting/user', { openPush: 0, newPassword: 'secret' })
    const requests = (await (await fetch(`${running.url}/local/requests`)).json()) as object[]
    // The log must name the signed-in user and must not keep the password: its value is replaced
    // by "…", while the other field stays readable.
    expect(requests.at(-1)).toMatchObject({
      method: 'PUT',
      path: 'user/usersetting/user',
      fields: { openPush: 0, newPassword: '…' },
      user: { id: 1 },
      code: 0,
    })
  })
})

describe('signing in', () => {
  // The refused attempts come first, so they also show that a failed sign-in doesn't block the
  // right one.
  it('takes the right code and password only', async () => {
    const mobile = '13800000001'
    expect(await app.post('user/auth/code/login', { mobile, code: '000000' })).toMatchObject({ code: 500 })
    expect(await app.post('user/auth/mobile/login', { mobile, password: 'wrong' })).toMatchObject({ code: 500 })
    expect(await app.post('user/auth/mobile/login', { mobile, password: 'lanxi123' })).toMatchObject({
      code: 0,
      result: { id: 1, mobile, token: expect.any(String), odooToken: expect.any(String) },
    })
  })

  // The first sign-in makes a new person with an empty number. Binding the number of person 1
  // answers with id 1, and the same openId then leads to person 1 as well, not to the account made
  // first.
  it('by WeChat makes an account without a number, which binding joins to the one that has it', async () => {
    const weChat = { type: 0, openId: 'open', accessToken: 'access' }
    const first = await app.post<{ id: number; mobile: string; token: string }>('user/auth/third/login', weChat)
    expect(first.result.mobile).toBe('')
    app.token = first.result.token
    const bind = { mobile: '13800000001', code: '123456', type: 0 }
    expect(await app.post('user/user/phone/bind', bind)).toMatchObject({ code: 0, result: { id: 1 } })
    expect(await app.post('user/auth/third/login', weChat)).toMatchObject({ result: { id: 1, mobile: bind.mobile } })
  })

  it('is renewed with a good token, and ended with a result that the app understands', async () => {
    await app.signIn('13800000001')
    expect(await app.post('user/auth/refresh/token')).toMatchObject({ code: 0, result: { token: expect.any(String) } })
    expect(await app.get('user/user/')).toMatchObject({ code: 0 })
    await control('endSignIn', { mobile: '13800000001' })
    // Unlike an unknown token on another path, an ended sign-in is answered here with status 200,
    // code 401 and an object as result.
    expect(await app.post('user/auth/refresh/token')).toMatchObject({ status: 200, code: 401, result: {} })
  })

  // The first attempt skips the check of the current number and is refused, though its code is the
  // one accepted later. So the order of the steps matters here, not the code.
  it('moves to a new number only after both codes', async () => {
    await app.signIn('13800000001')
    const change = new URLSearchParams({ mobile: '13811111111', code: '123456' })
    expect(await app.post('user/user/phone/update', change)).toMatchObject({ msg: '请先验证当前手机号' })
    const current = new URLSearchParams({ mobile: '13800000001', code: '123456' })
    expect(await app.post('user/user/phone/update/verify', current)).toMatchObject({ code: 0 })
    expect(await app.post('user/user/phone/update', change)).toMatchObject({ code: 0 })
    expect(await app.get('user/user/')).toMatchObject({ result: { mobile: '13811111111' } })
  })
})

describe('uploads', () => {
  // The path is relative, so the tests have to be started from the root of the project.
  const logo = readFileSync('src/static/logo.png')
  // Adds zeros behind the picture up to the wanted size; the picture at the front stays whole. The
  // size can't be smaller than the logo, as Buffer.alloc throws on a negative length.
  const padded = (size: number) => Buffer.concat([logo, Buffer.alloc(size - logo.length)])
  // Name and type say PNG whatever the bytes are, so the server has to tell from the bytes what it
  // was given.
  const upload = (kind: string, bytes: string | Uint8Array) => {
    const form = new FormData()
    form.append('file', new File([bytes], 'sheep.png', { type: 'image/png' }))
    form.append('sys_lang', 'mn')
    return app.post<{ id: number; url: string; thumbnailUrl: string }>(`file/file/${kind}`, form)
  }

  it('are kept and served, and pictures also made small', async () => {
    await app.signIn('13800000001')
    // 10 * 1024 * 1024 = 10485760 bytes is the largest size that is taken; the refusals below try
    // one byte more.
    const { result } = await upload('image', padded(10485760))
    const stored = await fetch(result.url)
    expect([stored.headers.get('content-type'), (await stored.arrayBuffer()).byteLength]).toEqual(['image/png', 10485760])
    const small = await fetch(result.thumbnailUrl)
    expect([small.headers.get('content-type'), (await small.arrayBuffer()).byteLength < 20000]).toEqual(['image/jpeg', true])
    // Id 0 stands for no file and has to be passed over, so the list holds the one upload.
    expect(await app.get(`file/file/list?ids=[0,${result.id}]`)).toMatchObject({ result: [{ ...result, path: 'image' }] })
  })

  const huge = Buffer.from(logo)
  // A PNG file keeps its width at byte 16 and its height at byte 20, as 32-bit numbers with the
  // high byte first. The copy thus claims 20,000 by 20,000 points while its file stays as small as
  // the logo.
  for (const at of [16, 20]) huge.writeUInt32BE(20000, at)
  // Code 10106 is for what is too large, in bytes or in points; 500 is for content that doesn't
  // suit the kind of upload.
  it.each([
    ['a large file', 'image', padded(10485761), 10106],
    ['a picture of 20,000 by 20,000 points', 'image', huge, 10106],
    ['a drawing', 'image', '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"></svg>', 500],
    ['a picture that is called a clip', 'audio', logo, 500],
    ['one that hides its size, too', 'video', Buffer.from('ffd8ffffffe00000', 'hex'), 500],
  ])('are refused when they are %s', async (_, kind, bytes, code) => {
    await app.signIn('13800000001')
    // The form is sent with the language `mn`, so the message has to contain Mongolian letters.
    expect(await upload(kind, bytes)).toMatchObject({ code, msg: expect.stringMatching(/[ᠠ-ᡂ]/) })
  })
})

it('makes the records of every area anew at a reset', async () => {
  // Gives a record and the objects directly in it. Object() lets a record that is null or a plain
  // value pass through Object.values, and the filter drops plain values, as they can't be told
  // apart by identity.
  const partsOf = (records: unknown) =>
    [records, ...Object.values(Object(records) as object)].filter((part) => part && typeof part === 'object')
  // Holds the objects themselves, not copies. A record that looks the same after the reset but was
  // made anew passes; one that still contains an old object is listed by name.
  const before = new Set(Object.values(running.local.world).flatMap(partsOf))
  await control('reset')
  const kept = Object.entries(running.local.world).filter(([, records]) => partsOf(records).some((part) => before.has(part)))
  expect(kept.map(([name]) => name)).toEqual([])
})

// The chain runs from the smallest region up to the province, and an id begins with the id of the
// region above it: 1525260201, 15252602, 152526, 1525, 15. The map is asked for the same point and
// has to name the city from chain[3], the district from chain[2] and the place from chain[0].
it('tells the same place by position, by region and on the map', async () => {
  const { result: chain } = await app.get<{ id: number; name: string }[]>('config/region/parse/location?lon=118.45&lat=44.95')
  expect(chain.map(({ id }) => id)).toEqual([1525260201, 15252602, 152526, 1525, 15])
  expect(await app.get(`config/region/${chain[0]!.id}/parents`)).toMatchObject({ result: chain })
  const map = await fetch(`${running.url}/amap/v3/geocode/regeo?key=local&location=118.45,44.95`)
  expect(await map.json()).toMatchObject({
    status: '1',
    regeocode: { addressComponent: { city: chain[3]!.name, district: chain[2]!.name }, pois: [{ name: chain[0]!.name }] },
  })
})

it('lets a herdsman join a pasture by its code once the owner agrees', async () => {
  const owner = new TestClient(running.url)
  await owner.signIn('13800000001')
  await app.signIn('13800000005')
  const { result: drawn } = await owner.get<string>('ranch/qrcode/ranch?ranch_id=2')
  // The code arrives as hexadecimal text, and the application needs the text within it, as a
  // scanner would read it.
  const ranchQrCode = Buffer.from(drawn, 'hex').toString()
  expect(await app.post('ranch/ranchapplication', { type: 0, ranchQrCode })).toMatchObject({ code: 0 })
  const { result } = await owner.get<{ list: { id: number; name: string }[] }>('ranch/ranchapplication/user')
  expect(result.list).toMatchObject([{ name: '新牧民', status: 0 }])
  const answer = `ranch/ranchapplication/${result.list[0]!.id}`
  // The applicant can't accept their own application. The owner's answer comes after that and
  // still works, so the refused attempt left it open.
  expect(await app.put(answer, { status: 1 })).not.toMatchObject({ code: 0 })
  expect(await owner.put(answer, { status: 1 })).toMatchObject({ code: 0 })
  expect(await app.get('ranch/ranch/user')).toMatchObject({ result: { list: [{ id: 2 }], totalCount: 1 } })
})
