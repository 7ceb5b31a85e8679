/*
 * Tests the pasture routes through a test server with three accounts: an owner, a member and a
 * stranger. A table of calls checks who gets through, and a second test follows a request to join
 * from the scanned code to the new membership.
 */
import { expect, test } from 'vitest'
import { testServers } from '../testClient'

const servers = testServers()
const { as } = servers
const [owner, member, stranger] = ['13800000001', '13800000002', '13800000004']

const calls: [who: string, method: string, path: string, body?: object][] = [
  ['the owner', 'PUT', 'ranch/ranch/1', { name: '新名' }],
  ['the owner', 'POST', 'ranch/qrcode/ranch/refresh?ranch_id=1'],
  ['the owner', 'GET', 'permission/alipay/store?ranch_id=1'],
  ['the owner', 'POST', 'ranch/ranch/6/restore'],
  ['the owner', 'DELETE', 'ranch/ranch/1'],
  ['its people', 'GET', 'ranch/ranchmember?ranchId=1'],
  ['its people', 'GET', 'ranch/qrcode/ranch?ranch_id=1'],
  ['its people', 'GET', 'ranch/breedingarea?ranchId=1'],
  ['its people', 'POST', 'ranch/breedingarea', { ranchId: 1, name: '新圈' }],
  ['its people', 'GET', 'ranch/ranchpicture?ranchId=1'],
]

test.each(calls)('only %s may %s %s', async (who, method, path, body) => {
  const codes: (number | undefined)[] = []
  // The owner comes last because his call succeeds and can take away what the others are tried on:
  // after his DELETE, pasture 1 would no longer be found.
  for (const mobile of [stranger, member, owner]) codes.push((await (await as(mobile)).call(method, path, body)).code)
  expect(codes).toEqual([500, who === 'the owner' ? 500 : 0, 0])
})

test('who is asked answers a request to join, and is a member from then on', async () => {
  const [asks, decides] = [await as(stranger), await as(owner)]
  const { result: drawn } = await decides.get<string>('ranch/qrcode/ranch?ranch_id=2')
  // The server gives the QR text as hexadecimal, so it is decoded to what a scanner would read.
  const ranchQrCode = Buffer.from(drawn, 'hex').toString()
  expect(await asks.post('ranch/ranchapplication', { type: 0, ranchQrCode })).toMatchObject({ code: 0 })
  const { result } = await decides.get<{ list: { id: number }[] }>('ranch/ranchapplication/user')
  const answer = `ranch/ranchapplication/${result.list[0]!.id}`
  // The applicant tries first, while the application is still waiting; after the owner's answer it
  // would be refused for that reason alone.
  expect(await asks.put(answer, { status: 1 })).toMatchObject({ code: 500 })
  expect(await decides.put(answer, { status: 1 })).toMatchObject({ code: 0 })
  // toMatchObject compares array lengths too, so pasture 2 must be the only one the stranger has.
  expect(await asks.get('ranch/ranch/user')).toMatchObject({ result: { list: [{ id: 2 }] } })
})
