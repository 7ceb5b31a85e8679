/*
 * Tests browsing, searching and favourites over HTTP against one running server, which all tests
 * share. A signed-in client asks, and the answers are compared with the server's own world,
 * reached through `running.local`. The tests change that world: one qualifies the shared user as a
 * vet and another adds a favourite. What they expect beforehand therefore depends on nothing
 * earlier having done the same.
 */
import { afterAll, beforeAll, describe, expect, it } from 'vitest'
import { serve, type Running } from '../serve'
import { TestClient } from '../testClient'

interface Part {
  props: { propertyId: number; type: string; isTitle: number; titleSort: number; value: string }[]
  pageviews: number
  create_time: number
}
interface Found {
  list: { id: number; release_info_cn_id: number; release_info_mn_id: number; info_cn?: Part; info_mn?: Part }[]
  totalCount: number
}

let running: Running
let app: TestClient

beforeAll(async () => {
  running = await serve()
  app = new TestClient(running.url)
  await app.signIn('13800000001')
})
afterAll(() => running.close())

/**
 * The wish is spread last, so a test can override the defaults: Chinese, 20 a page, release type
 * 0.
 */
const search = async (wish: Record<string, string | number>) => {
  const fields = Object.entries({ language: 0, limit: 20, releaseType: 0, ...wish }).map(([k, v]) => [k, String(v)])
  return (await app.get<Found>(`search/release/search?${new URLSearchParams(fields)}`)).result
}
/**
 * A missing part or title gives empty text, so a failed match is reported as such and not as a
 * crash.
 */
const titleOf = (part?: Part) => part?.props.find(({ titleSort }) => titleSort === 1)?.value ?? ''

describe('searching the market', () => {
  it('pages through every post once, and ends with an empty page', async () => {
    const ids: number[] = []
    let page = 1
    // Goes on until a page comes back empty. With more than 500 posts at 20 a page, that takes at
    // least 26 full or partly filled pages and one empty one.
    for (let found = await search({ page }); found.list.length; found = await search({ page })) {
      ids.push(...found.list.map(({ id }) => id))
      page++
    }
    const { totalCount } = await search({})
    // Enough to scroll through 25 pages.
    expect(totalCount).toBeGreaterThan(500)
    expect(ids).toHaveLength(totalCount)
    // The length alone would also be right if one post came twice and another not at all; the set
    // of ids rules that out.
    expect(new Set(ids).size).toBe(totalCount)
  })

  it('answers in the language that is asked for, and leaves out posts without it', async () => {
    const [cn, mn] = [await search({ limit: 999 }), await search({ limit: 999, language: 1 })]
    expect(cn.list.every((found) => found.info_cn && !found.info_mn)).toBe(true)
    expect(mn.list.every((found) => found.info_mn && !found.info_cn)).toBe(true)
    // The range holds Mongolian letters, so a Chinese title in the Mongolian list would fail here.
    expect(titleOf(mn.list[0]!.info_mn)).toMatch(/[\u1820-\u1842]/)
    // The overlap has to be smaller than the shorter list, which proves that each language has
    // posts the other lacks. With 10 Chinese and 8 Mongolian posts, at most 7 could be in both.
    const both = cn.list.filter(({ id }) => mn.list.some((found) => found.id === id)).length
    expect(both).toBeLessThan(Math.min(cn.totalCount, mn.totalCount))
  })

  it('finds what may be seen in a region: posts for it, for places in it and for the league around it', async () => {
    const { posts, regions } = running.local.world
    // Reads the regions from the stored post, since the search results don't carry them.
    const isFor = (id: number, test: (region: number) => boolean) => posts.get(id)!.regions.some(test)
    // The codes nest: 1525 is the league, 152526 lies in it, and the village 1525260201 in that.
    const league = await search({ regionId: 1525, limit: 999 })
    const village = await search({ regionId: 1525260201, limit: 999 })
    const all = await search({ regionId: '', limit: 999 })
    expect(league.list.every(({ id }) => isFor(id, (region) => regions.contains(1525, region)))).toBe(true)
    // A village also sees what is meant for the wider regions around it, so both levels above must
    // turn up.
    expect(village.list.some(({ id }) => isFor(id, (region) => region === 1525))).toBe(true)
    expect(village.list.some(({ id }) => isFor(id, (region) => region === 152526))).toBe(true)
    expect(village.totalCount).toBeLessThan(league.totalCount)
    expect(league.totalCount).toBeLessThan(all.totalCount)
    // A region without posts has to give an empty list and must not fall back to everything.
    expect(await search({ regionId: 1503 })).toMatchObject({ list: [], totalCount: 0 })
  })

  // The second keyword has surplus spaces and splits into two words, though titles write them
  // together. The third loses its first invisible format character and must still match, because
  // search strips such characters from both sides.
  it.each([
    ['羔羊', 0, /羔羊/],
    ['  出售  西门塔尔 ', 0, /^出售西门塔尔/],
    ['ᠬᠤᠷᠠᠭ᠎ᠠ'.replace(/\p{Cf}/u, ''), 1, /ᠬᠤᠷᠠᠭ/],
  ])('matches every word of the keyword %s', async (keyword, language, title) => {
    const { list, totalCount } = await search({ keyword, language })
    // Without this, an empty result would pass, as the loop below would check nothing.
    expect(totalCount).toBeGreaterThan(5)
    for (const { info_cn, info_mn } of list) expect(titleOf(info_cn ?? info_mn)).toMatch(title)
  })

  it('keeps to a category and to the wished order', async () => {
    const { result: quick } = await app.get<{ id: number; nameCn: string }[]>('category/usercategory')
    expect(quick).toHaveLength(9)
    const found = await search({ categoryId: quick[0]!.id, field: 'pageviews', limit: 50 })
    const views = found.list.map(({ info_cn }) => info_cn!.pageviews)
    // The views are copied before sorting, since sort works in place and would otherwise compare
    // the list with itself.
    expect(views).toEqual([...views].sort((a, b) => b - a))
    const newest = (await search({ field: 'create_time' })).list.map(({ info_cn }) => info_cn!.create_time)
    expect(newest).toEqual([...newest].sort((a, b) => b - a))
    expect(found.list.every(({ id }) => running.local.world.posts.get(id)!.categoryId === quick[0]!.id)).toBe(true)
  })

  it('narrows a category by chosen options', async () => {
    const category = running.local.world.categories.all.find(({ nameCn }) => nameCn === '绵羊')!
    // Chooses the second option of each property named by its code. Without codes the list of
    // choices is empty and nothing is narrowed.
    const choose = async (...codes: string[]) => {
      const chosen = codes.map((code) => category.props.find((property) => property.code === code)!)
      const properties = JSON.stringify(chosen.map(({ id, options }) => ({ propertyId: id, value: options[1]!.id })))
      const query = new URLSearchParams({ categoryId: String(category.id), language: '0', limit: '999', sort: 'desc', properties })
      return (await app.get<{ list: Part[] }>(`release/releaseinfo?${query}`)).result.list
    }
    const all = await choose()
    const wanted = await choose('trade')
    const two = await choose('trade', 'breed')
    // Each further choice must shrink the result, or it was ignored. The last count must stay
    // above zero so that the loop over the titles has something to check.
    expect(all.length).toBeGreaterThan(wanted.length)
    expect(wanted.length).toBeGreaterThan(two.length)
    expect(two.length).toBeGreaterThan(0)
    for (const part of two) expect(titleOf(part)).toMatch(/^求购苏尼特/)
  })
})

describe('categories', () => {
  // Three users stand for three cases: the newcomer may post nowhere, the vet may post as a vet,
  // and the shared user lacks just that qualification until the call below grants it.
  it('open to verified people, some only with a qualification', async () => {
    type Classes = { nameCn: string; categories: { id: number; nameCn: string }[] }[]
    const openTo = async (client: TestClient) =>
      (await client.get<Classes>('category/category/user')).result.flatMap((one) => one.categories.map(({ nameCn }) => nameCn))
    const newcomer = new TestClient(running.url)
    await newcomer.signIn('13800000005')
    const vet = new TestClient(running.url)
    await vet.signIn('13800000004')

    expect(await openTo(newcomer)).toEqual([])
    expect(await openTo(vet)).toContain('兽医')
    expect(await openTo(app)).not.toContain('兽医')
    const { id } = running.local.world.categories.all.find(({ nameCn }) => nameCn === '兽医')!
    await fetch(`${running.url}/local/qualify`, { method: 'POST', body: JSON.stringify({ mobile: '13800000001', categoryId: id }) })
    // The same client asks again without signing in anew, so a qualification must count within a
    // running session.
    expect(await openTo(app)).toContain('兽医')
  })

  it('ask for fields of every type', () => {
    const types = running.local.world.categories.all.flatMap(({ props }) => props.map(({ type }) => type))
    // Counts distinct types over all categories. A new type, or a category that was the sole user
    // of one, changes this number.
    expect(new Set(types).size).toBe(14)
  })
})

it('a favourite stays listed until it is given up', async () => {
  // The cast promises that there is a first post; for the type checker the list might be empty.
  const [{ id, release_info_cn_id: partId }] = (await search({})).list as [Found['list'][number]]
  const count = async () => (await app.get<Found>('release/usercollect?language=0')).result.totalCount
  await app.post(`release/usercollect?releaseId=${id}`)
  // Sent twice on purpose: the repetition must neither fail nor add a second favourite.
  await app.post(`release/usercollect?releaseId=${id}`)
  expect(await count()).toBe(1)
  // The favourite was made with the post's id, yet it must also show when the post is read by the
  // id of its Chinese part.
  expect((await app.get(`release/releaseinfo/${partId}`)).result).toMatchObject({ collectId: expect.any(Number) })
  await app.call('DELETE', `release/usercollect?releaseId=${id}`)
  expect(await count()).toBe(0)
})
