/*
 * Checks against a local server how a post is created, found again when its answer was lost, and
 * changed. One server is started for the whole file and the seller's token is handed to the app's
 * request module, so posts of earlier tests stay among those that later ones read. The tests call
 * the app's own functions and then look into the server's world, since an answer alone does not
 * show what was stored.
 */
import { afterAll, beforeAll, expect, it } from 'vitest'
import { setToken } from '@/common/client/request'
import { $url } from '@/common/config'
import { serve, type Running } from '../../../server/serve'
import { TestClient } from '../../../server/testClient'
import { changePost, createPost, readCreated, readNewestOwn, type Draft } from './newPost'
import { readRelease } from './ownPosts'

let running: Running

beforeAll(async () => {
  running = await serve()
  $url.url_config = `${running.url}/api/`
  const seller = new TestClient(running.url)
  await seller.signIn('13800000001')
  setToken(seller.token)
})
afterAll(() => running.close())

it('tells posts apart that hold nothing but pictures', async () => {
  const { files, categories, posts } = running.local.world
  // Without fields to compare, `says` has only the category and the pictures to go by.
  const category = categories.all.find(({ props }) => !props.length)!
  const [first, second] = ['a', 'b'].map((text) => files.upload('image', 'a.png', 'image/png', Buffer.from(text)).id)
  const draft = (image: number): Draft => ({
    categoryId: category.id,
    cnInfo: { props: [], phone: '13800000001', images: [image], submitted: true },
    regions: [15],
    isShelves: false,
  })

  const sent = draft(first!)
  // An old twin is no answer to what was sent now.
  await createPost(sent)
  // Must be read between the two calls of createPost: the twin has to be in this list, the next
  // post must not be.
  const before = (await readNewestOwn(sent)).result!.list.map(({ id }) => id)
  const isNew = ({ id }: { id: number }) => !before.includes(id)
  expect((await readCreated(sent, isNew)).result).toBeUndefined()
  const created = (await createPost(sent)).result!
  expect((await readCreated(sent, isNew)).result?.id).toBe(created.id)
  // New and of the same category, but with another picture, so it is no match.
  expect((await readCreated(draft(second!), isNew)).result).toBeUndefined()

  // A change goes to the language that was changed.
  expect(await changePost(created, draft(second!), new Set(['cnInfo']))).toMatchObject({ code: 0 })
  // The first language now holds the second picture, while the other still has no content.
  expect(posts.get(created.id)!.parts.map(({ content }) => content?.images)).toEqual([[second], undefined])
})

it('finds a post that the server keeps without the blanks that were typed', async () => {
  const { id: categoryId, props } = running.local.world.categories.all.find(({ nameCn }) => nameCn === '绒毛')!
  // A required field without options gets a text with a blank before it and a line break after it,
  // so the match below depends on `sameText` and not on strict equality.
  const filled = props
    .filter(({ isRequired }) => isRequired)
    .map(({ id, options }) => ({ propertyId: id, value: options?.[0]?.id ?? ' 羊绒\n', isSyncable: 0 }))
  const cnInfo = { props: filled, phone: '13800000001', images: [], submitted: true }
  const sent: Draft = { categoryId, cnInfo, regions: [15], isShelves: false }
  const created = (await createPost(sent)).result!
  expect((await readCreated(sent, ({ id }) => id >= created.id)).result?.id).toBe(created.id)
})

it('changes back what the server may have taken though its answer was lost', async () => {
  const { categories, posts } = running.local.world
  const cnInfo = { props: [], phone: '13800000001', images: [], submitted: true }
  const draft: Draft = { categoryId: categories.all.find(({ props }) => !props.length)!.id, cnInfo, regions: [15], isShelves: false }
  const created = (await createPost(draft)).result!
  const unclear = new Set(['isShelves'])
  // The server does the work first and then answers with status 500, so the caller cannot tell
  // whether it was done.
  const loseNext = () =>
    fetch(`${running.url}/local/fail`, { method: 'POST', body: JSON.stringify({ path: 'release/', status: 500, after: true }) })
  const post = posts.get(created.id)!

  await loseNext()
  await expect(changePost(created, { ...draft, isShelves: true }, unclear)).rejects.toThrow()
  expect(post.isRelease).toBe(1)
  // The name is still in `unclear`, because changePost strikes it out only after a good answer.
  // Otherwise this call would skip the field and leave the post on the shelf.
  expect(await changePost(created, draft, unclear)).toMatchObject({ code: 0 })
  expect(post.isRelease).toBe(0)

  // What is written by the id of the post is changed by its own afterwards, also where the category has no fields.
  const both = { ...draft, mnInfo: cnInfo }
  unclear.add('mnInfo')
  await loseNext()
  await expect(changePost(created, both, unclear)).rejects.toThrow()
  // Read anew, so that changePost gets the parts as they stand after the lost write and can change
  // the second language by its own id.
  const found = (await readRelease(created.releaseInfoCnId)).result!
  expect(await changePost(found, { ...both, mnInfo: { ...cnInfo, phone: '13800000002' } }, unclear)).toMatchObject({ code: 0 })
  expect(post.parts.map(({ content }) => content?.phone)).toEqual(['13800000001', '13800000002'])
})
