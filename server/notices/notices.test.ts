/*
 * Drives the notice and announcement routes as signed-in people against a running test server, and
 * looks into its world directly where a route cannot tell. The first test follows one notice from
 * refusals through reading, resending and deletion, so its steps build on each other. The second
 * counts the people offered to each caller. The third listens to fake phones and then reads the
 * announcement that was pushed.
 */
import { expect, test } from 'vitest'
import { testServers, type TestClient } from '../testClient'

const servers = testServers()
const { as } = servers
const [herder, administrator, otherAdministrator] = ['13800000002', '13800000003', '13900000005']

/**
 * Not every list fills every field: `isRead` comes with what somebody receives, the two counts
 * with what somebody sent.
 */
interface Row {
  id: number
  isRead: number
  countNumber: number
  unreadNumber: number
}
/**
 * Both lists come newest first, so the tests take row 0 for what was just sent.
 */
const rowsOf = async (client: TestClient, path: string) => (await client.get<{ list: Row[] }>(path)).result.list
const text = { cnTitle: '开会', cnContent: '明天上午开会', mnTitle: '', mnContent: '', fileIdList: '[]' }

test('a notice is its sender’s, and counts fall with each reader', async () => {
  const [his, hers, other] = [await as(administrator), await as(herder), await as(otherAdministrator)]
  const unread = async () => (await hers.get<number>('notice/notice/total?type=2')).result
  const before = await unread()
  // The default of 0 passes over villagers without an account; the leaver must have had one to be
  // a plausible receiver.
  const leaver = servers
    .world()
    .villagers.of(1525260201)
    .find(({ userId = 0 }) => userId > 1000)!
  // The register is addressed by the villager's own id, while receivers are named by `userId`.
  await his.call('DELETE', `village/villageherdsman/${leaver.id}`)
  // Somebody who has left the register, and one of another village, get none.
  const receiveUserIdList = JSON.stringify([1, 2, leaver.userId, 11])
  expect(await hers.post('notice/notice', { ...text, receiveUserIdList })).not.toHaveProperty('code', 0)
  expect(await his.post('notice/notice', { ...text, receiveUserIdList: '[11]' })).toHaveProperty('msg', '请选择接收人员')
  expect(await his.post('notice/notice', { ...text, receiveUserIdList, fileIdList: '[999999]' })).toHaveProperty('msg', '文件不存在')
  expect(await his.post('notice/notice', { ...text, receiveUserIdList })).toHaveProperty('code', 0)

  const sent = async () => (await rowsOf(his, 'notice/notice/send/user?limit=20'))[0]!
  const { id, countNumber, unreadNumber } = await sent()
  // Of the four ids only 1 and 2 remain, so both counts are 2, and her own total rises by 1.
  expect([countNumber, unreadNumber, (await unread()) - before]).toEqual([2, 2, 1])
  expect((await rowsOf(hers, 'notice/notice/user?type=2&limit=100'))[0]).toMatchObject({ id, isRead: 0, mnNoticeInfoEntity: null })
  await hers.get(`notice/notice/user/${id}`)
  expect([(await sent()).unreadNumber, await unread()]).toEqual([1, before])

  // Sent again it stays read.
  await his.put(`notice/notice/${id}`, { ...text, receiveUserIdList })
  expect((await sent()).unreadNumber).toBe(1)
  // A notice is looked up among those the caller sent, so even a receiver gets 404.
  const codes = [other, hers, his].map(async (client) => (await client.get(`notice/notice/${id}?type=1`)).code)
  expect(await Promise.all(codes)).toEqual([404, 404, 0])
  await his.call('DELETE', `notice/notice/${id}`)
  expect(await unread()).toBe(before)
})

test('the people to choose from go to their administrator alone', async () => {
  const counts = [herder, otherAdministrator, administrator].map(async (mobile) => {
    const { result } = await (await as(mobile)).get<{ value: object[] }[]>('permission/herdsmanuser/list?id=3')
    return result.flatMap(({ value }) => value).length
  })
  // The route goes by who asks and ignores the `id` in the query: a herder manages no village and
  // gets an empty list.
  expect(await Promise.all(counts)).toEqual([0, 50, 2000])
})

test('an announcement is pushed to the people of the village who allow it, and a notice to nobody', async () => {
  const { push, people } = servers.world()
  const heard: string[] = []
  for (const id of [1, 2, 4]) {
    push.register(id, `phone ${id}`)
    push.listen(`phone ${id}`, (message) => heard.push(`${id} ${message?.payload.type} ${message?.payload.message}`))
  }
  // Account 1 has a phone registered but has switched pushes off, so its silence shows that the
  // setting counts.
  people.get(1)!.openPush = 0
  const his = await as(administrator)
  await his.post('notice/notice', { ...text, receiveUserIdList: '[1,2]' })
  await his.post('publish/publish', { ...text, typeId: 0, images: [], startTime: '2026-12-01', endTime: '2026-12-08', regionList: [] })
  expect(heard).toEqual(['2 publish 开会'])

  const [hers, stranger] = [await as(herder), await as('13800000004')]
  const { id } = (await rowsOf(hers, 'publish/publish?limit=100'))[0]!
  // Months count from 0 in `Date`, so 11 is December, and the date is read as local midnight.
  expect((await hers.get(`publish/publish/user/${id}`)).result).toMatchObject({
    isRead: 1,
    pageview: 1,
    startTime: new Date(2026, 11, 1).getTime(),
  })
  expect(await rowsOf(stranger, 'publish/publish?limit=100')).toEqual([])
})
