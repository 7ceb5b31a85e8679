/*
 * Plays what people do with pastures in a real browser: making and deleting them, joining, handing
 * out tasks, keeping photos, answering reviews and setting up accounts. Actions go through the
 * page, while the server's live objects show whether they took effect, and took effect once. Many
 * steps have local lose an answer after the server has done its work, or tap twice, since a
 * repeated request must leave no second record. Pauses between steps let a page settle before the
 * next touch.
 */
import type { Locator, Page } from '@playwright/test'
import type { World } from '../../server/world'
import { mayHaveArrived } from '../../src/common/texts/failures'
import { pasture } from '../../src/common/texts/pasture'
import { expect, local, pause, test, top } from '../journey'

/**
 * Codes hold their text as hex of its UTF-8 bytes: 'user-1' becomes 757365722d31.
 */
const hex = (text: string) => Buffer.from(text).toString('hex')

async function sayYes(page: Page, lang: 'cn' | 'mn') {
  // Pauses before the tap, so that the question has settled, and after it, so that the next touch
  // doesn't fall on a page still changing.
  await pause(page)
  await page.locator(lang === 'cn' ? '.uni-modal__btn_primary' : '.buttons .yes').click()
  await pause(page)
}

/** Keeps a finger on it until the app has felt a long press, however slow the machine is. What that opens comes afterwards. */
async function hold(on: Locator) {
  const { x, y } = (await on.boundingBox())!
  // Listens before the finger goes down, and isn't awaited yet: the promise can't be fulfilled
  // until the press below has begun.
  const felt = on.page().evaluate(() => new Promise<void>((done) => document.addEventListener('longpress', () => done(), { once: true })))
  // Touches are sent through the DevTools protocol, as a tap of Playwright can't be held down.
  // This ties the journeys to Chromium.
  const touch = await on.page().context().newCDPSession(on.page())
  await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + 5, y: y + 5 }] })
  await felt
  // Lifts the finger only after the app has noticed the press. A fixed time could be too short on
  // a slow machine and leave a plain tap.
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

/** Holds a code before the camera. */
async function scan(page: Page, text: string) {
  await top(page).locator('.tile').click()
  const scanner = page.getByRole('dialog')
  // The dialog takes the text of a code from a field, so no picture is needed.
  await scanner.locator('input').fill(text)
  await scanner.getByRole('button', { name: /确认|ᠪᠠᠲᠤᠯᠠᠬᠤ/ }).click()
}

/**
 * Reads the server's list afresh at each call, so a pasture that is thrown away is missing from
 * the next result.
 */
const owned = ({ pastures }: World) => pastures.list.filter(({ createUid }) => createUid === 1).map(({ name }) => name)

test('who has no pasture finds the way to one, and who has many to all of them', async ({ visit, world }) => {
  // The line breaks before he is known as a herdsman.
  await local(world, 'fail', { path: 'village/villageherdsman/user', silent: true })
  const page = await visit('/pages/tabBar/mine', { as: '13800000003' })
  // The entry has to be there although the question whether he is a herdsman got no answer.
  await expect(page.getByText('牧场管理')).toBeVisible()
  await page.getByText('我的牧场').click()
  await expect(top(page).getByText('添加牧场')).toBeVisible()

  await visit('/pages/tabBar/mine', { as: '13800000004' })
  // Starts the app anew, so that nothing it keeps in memory about the former person remains.
  await page.reload()
  await page.getByText('牧场管理').click()
  await top(page).getByText('添加牧场').click()
  await expect(page.getByText('您要申请成为牧民吗?')).toBeVisible()

  const { pastures, people } = world.local.world
  // Array(20).keys() gives 0 to 19, so the names run from 第1牧场 to 第20牧场. Finding the last one
  // below shows that the list doesn't stop short.
  for (const at of Array(20).keys()) pastures.create(people.get(1)!, `第${at + 1}牧场`)
  await visit('/pages/tabBar/mine', { as: '13800000001' })
  await page.reload()
  await page.getByText('牧场管理').click()
  await expect(top(page).getByText('阿拉坦敖包牧场')).toBeVisible()
  await expect(top(page).getByText('第20牧场')).toBeVisible()
})

test('a herdsman makes a pasture, throws it away and takes it back', async ({ visit, world }) => {
  const { world: server } = world.local
  const page = await visit('/pages/pasture/cn/mypasture', { as: '13800000001' })
  await expect(page.getByText('萨如拉牧场')).toBeVisible()

  await page.locator('.uni-page-head-ft .uni-page-head-btn').click()
  await pause(page)
  await page.getByText('添加牧场').click()
  await pause(page)
  await page.getByText('新建牧场').click()
  await pause(page)
  // Sends the form with no name first, which must bring a message and make nothing.
  await top(page).getByText('提交').last().click()
  await expect(page.getByText('请输入牧场名称!')).toBeVisible()
  await top(page).locator('input').fill('白音塔拉牧场')

  // The answer is late and then lost, and whoever waits taps again.
  await local(world, 'fail', { path: 'ranch/ranch', method: 'POST', delay: 800, silent: true, after: true })
  // Two taps in a row, while the first request is still waiting for 800 ms and then loses its
  // answer.
  await top(page).getByText('提交').last().dblclick()
  await expect(page).toHaveURL(/cn\/mypasture/)
  await expect(top(page).getByText('白音塔拉牧场')).toBeVisible()
  // The exact list proves that the new pasture was made once, in spite of the double tap and the
  // lost answer.
  expect(owned(server)).toEqual(['萨如拉牧场', '阿拉坦敖包牧场', '白音塔拉牧场'])

  await pause(page)
  await hold(top(page).getByText('白音塔拉牧场'))
  await sayYes(page, 'cn')
  await expect(top(page).getByText('白音塔拉牧场')).toBeHidden()
  // Back to the two he began with. The pasture isn't lost for good, as the recycle bin below still
  // offers it.
  expect(owned(server)).toHaveLength(2)

  await page.locator('.uni-page-head-ft .uni-page-head-btn').click()
  await pause(page)
  await page.getByText('回收站').click()
  await top(page).locator('.pasture', { hasText: '白音塔拉牧场' }).locator('.restore').click()
  await sayYes(page, 'cn')
  await expect(page).toHaveURL(/cn\/mypasture/)
  await expect(top(page).getByText('白音塔拉牧场')).toBeVisible()
})

for (const lang of ['cn', 'mn'] as const)
  test(`who has deleted the pasture that he entered last chooses another one to supply animals (${lang})`, async ({ visit, world }) => {
    const page = await visit(`/pages/pasture/${lang}/mypasture`, { lang, as: '13800000001', pasture: 1 })
    await expect(page.getByText('萨如拉牧场')).toBeVisible()
    await pause(page)
    // The first deletion is refused by the server, so the pasture has to stay, both in the list
    // and as the one he entered last.
    await local(world, 'fail', { path: 'ranch/ranch/1', method: 'DELETE', code: 500, msg: '服务繁忙' })
    await hold(page.getByText('萨如拉牧场'))
    await sayYes(page, lang)
    await expect(page.getByText('服务繁忙')).toBeVisible()
    // A refusal leaves him there.
    await expect.poll(() => page.evaluate(() => localStorage.getItem('pasture'))).toContain('萨如拉牧场')
    // The same press again, now without a failure: this time the pasture goes.
    await hold(page.getByText('萨如拉牧场'))
    await sayYes(page, lang)
    await expect(page.getByText('萨如拉牧场')).toBeHidden()

    // Goes there without visit, so that the browser keeps just what the deletion has left in it
    // and no pasture is set for him.
    await page.goto(`${world.url}/#/pages/pasture/${lang}/Hase/Dieles?id=${world.local.world.purchases[1]!.id}`)
    await top(page).getByText(pasture.iSupplyGoods[lang]).click()
    // Supplying animals needs a pasture, and the last one is gone, so he is led to choose among
    // those that remain.
    await expect(page).toHaveURL(new RegExp(`${lang}/mypasture`))
    await expect(top(page).getByText('阿拉坦敖包牧场')).toBeVisible()
  })

for (const lang of ['cn', 'mn'] as const) {
  test(`somebody asks to join by a pasture's code, and its owner invites another (${lang})`, async ({ visit, world }) => {
    const { pastures, people } = world.local.world
    const pasture = pastures.get(2)!
    const page = await visit(`/pages/pasture/${lang}/scan`, { lang, as: '13800000002' })
    // The code of a person where one of a pasture is wanted. It must be turned down without
    // leaving an application behind.
    await scan(page, hex('user-1'))
    await expect(page.getByText(lang === 'cn' ? '二维码解析失败!' : 'ᠺᠣᠳ᠋ ᠢ ᠲᠠᠢᠯᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ')).toBeVisible()
    expect(pastures.applications).toHaveLength(0)
    await pause(page)
    await scan(page, hex(`ranch-${pasture.qrCode}`))
    // An application that he makes himself has type 0, and 2 is his own user id. The invitation
    // further down has type 1 and the id of the person invited.
    await expect.poll(() => pastures.applications).toMatchObject([{ type: 0, ranchId: 2, userId: 2, status: 0 }])

    await visit(`/pages/pasture/${lang === 'cn' ? 'cn/My/addMember' : 'mn/My/member/add'}`, { lang, as: '13800000001', pasture: 2 })
    await page.reload()
    // On this page the owner scans a person, so the same kind of code that was refused above is
    // now the right one.
    await scan(page, hex(`user-${people.get(4)!.code}`))
    await expect.poll(() => pastures.applications[1]).toMatchObject({ type: 1, ranchId: 2, userId: 4, status: 0 })

    await visit('/pages/tabBar/message', { lang, as: '13800000001' })
    await page.reload()
    await top(page).locator('.row').first().click()
    await top(page).locator('.row').first().click()
    // The double tap tries to approve twice. The count of members below shows that he joined once.
    await top(page).locator('.application', { hasText: '其其格' }).locator('.main').dblclick()
    await expect(top(page).locator('.application')).toContainText(lang === 'cn' ? '已通过' : 'ᠵᠥᠪᠰᠢᠶᠡᠷᠡᠭᠰᠡᠨ')
    expect(pastures.members.filter(({ ranchId, userId }) => ranchId === 2 && userId === 2)).toHaveLength(1)
  })

  test(`the owner says who does what, and parts with a member (${lang})`, async ({ visit, world }) => {
    const { pastures } = world.local.world
    const pasture = pastures.get(1)!
    const page = await visit(`/pages/pasture/${lang === 'cn' ? 'cn/My/livefirst' : 'mn/My/member/list'}`, {
      lang,
      as: '13800000001',
      pasture: 1,
    })
    const row = top(page).locator('.row', { hasText: '其其格' })
    await row.click()
    const remove = top(page).locator('.end .button')
    await pause(page)
    // Somebody who still has a task can't be removed. The message must come before any question,
    // as nothing is confirmed here.
    await remove.click()
    await expect(page.getByText(lang === 'cn' ? '请先取消该成员的养殖任务或销售任务!' : 'ᠡᠭᠦᠷᠭᠡ ᠶᠢ ᠦᠭᠡᠢᠰᠬᠡᠭᠡᠷᠡᠢ')).toBeVisible()
    await top(page).locator('uni-switch').first().click()
    // With the switch turned off the task falls to user 1, so the pasture isn't left without
    // anybody in charge of it.
    await expect.poll(() => pasture.farmingUserId).toBe(1)
    await page.waitForTimeout(600)
    await remove.click()
    await sayYes(page, lang)
    await expect(row).toBeHidden()
    await expect(top(page).locator('.row .person')).toHaveCount(4)
    // Looks at the server too, as a row may vanish from the screen while the membership stays.
    expect(pastures.members.some(({ ranchId, userId }) => ranchId === 1 && userId === 2)).toBe(false)
  })
}

test('photos of a pen are shown when they are kept, what is not kept is told, and a pen that is deleted is gone', async ({
  visit,
  world,
}) => {
  const { grounds } = world.local.world
  const page = await visit('/pages/pasture/cn/My/listbreed', { as: '13800000001', pasture: 1 })
  await page.getByText('新建牛棚').click()
  const add = async (count: number) => {
    // The file chooser is awaited before the tap that opens it, since the event would be missed
    // otherwise.
    const picking = page.waitForEvent('filechooser')
    await top(page).getByText('增加拍照').click()
    await pause(page)
    const photos = ['sheep-1', 'sheep-2', 'sheep-3'].slice(0, count).map((name) => `server/pictures/photos/${name}.webp`)
    await (await picking).setFiles(photos)
  }
  await pause(page)
  // Hits one upload of the three, so two are kept. The message has to give both numbers and the
  // server's reason.
  await local(world, 'fail', { path: 'ranch/breedingareapicture', method: 'POST', code: 500, msg: '相册已满' })
  await add(3)
  await expect(page.getByText(/2个文件上传成功，1个上传失败.*相册已满/)).toBeVisible()
  await expect(top(page).getByText('1/2')).toBeVisible()
  // The pen has kept the name that the app gave it, and by that it is found. The object is live,
  // so pen.photos follows what happens below.
  const pen = grounds.areas.find(({ name }) => name === '新建牛棚')!
  expect(pen.photos).toHaveLength(2)

  await page.waitForTimeout(500)
  const question = page.getByText('确定要删除这张照片吗')
  await top(page).getByText('移除当前').click()
  await expect(question).toBeVisible()
  // Going back answers the question with no: it closes, the page stays, and both photos are still
  // there.
  await page.goBack()
  await expect(question).toBeHidden()
  await pause(page)
  expect(pen.photos).toHaveLength(2)
  await top(page).getByText('移除当前').click()
  await sayYes(page, 'cn')
  // With one of two photos removed the counter must read 1/1, which shows that the number and the
  // total were both brought up to date.
  await expect(top(page).getByText('1/1')).toBeVisible()
  await page.waitForTimeout(500)
  await top(page).getByText('移除当前').click()
  await sayYes(page, 'cn')
  // With the last photo gone there is nothing left to remove, so the button goes as well.
  await expect(top(page).getByText('移除当前')).toBeHidden()
  expect(pen.photos).toHaveLength(0)

  // Whether the pen is gone tells the list, where the server's answer does not come.
  await local(world, 'fail', { path: 'ranch/breedingarea', method: 'DELETE', silent: true, after: true })
  await top(page).getByText('删除养殖区').click()
  await sayYes(page, 'cn')
  // The pen was deleted but the answer was lost. The page must still get back to the list, which
  // shows the other pen and not this one.
  await expect(page).toHaveURL(/listbreed/)
  await expect(top(page).getByText('羔羊圈')).toBeVisible()
  await expect(top(page).getByText('新建牛棚')).toBeHidden()
})

test('the pasture answers a buying point, and moves its supply point', async ({ visit, world, context }) => {
  const { pastureReviews, pastures } = world.local.world
  // The review is made through the local interface, and its id is taken from the answer in order
  // to find it again at the end.
  const { id } = (await (await local(world, 'reviewPasture', { ranchId: 1, score: 2, comment: '路不好走' })).json()) as { id: number }
  const page = await visit('/pages/pasture/cn/My/userevaluate', { as: '13800000001', pasture: 1 })
  await page.getByText('差评').click()
  await expect(page.locator('.review')).toHaveCount(2)
  await page.getByText('路不好走').click()
  await top(page).locator('input').fill('已经修好了')
  // The server takes the answer, the network loses that it did, and the line stays down: the next try finds it.
  await local(world, 'fail', { path: 'purchase/ordercommentreply', after: true, silent: true })
  // Reading the review fails twice as well, so the page can't find out at once whether its answer
  // arrived. It may then say only that it might have.
  await local(world, 'fail', { path: 'purchase/ordercomment', method: 'GET', silent: true, times: 2 })
  await top(page).locator('.reply .button').click()
  await expect(page.getByText(mayHaveArrived.cn)).toBeVisible()
  await pause(page)
  await top(page).locator('.reply .button').click()
  await expect(top(page).locator('.answer')).toContainText('已经修好了')
  // For an array toMatchObject also compares the length, so a second reply from the second tap
  // would fail here.
  expect(pastureReviews.list.find((one) => one.id === id)!.orderCommentReplyEntityList).toMatchObject([
    { ranchId: 1, comment: '已经修好了' },
  ])

  await context.grantPermissions(['geolocation'])
  // The browser stands at 116.1, 43.9, while the place picked below is 116.2, 43.8. The two can be
  // told apart in the result.
  await context.setGeolocation({ longitude: 116.1, latitude: 43.9 })
  await visit('/pages/pasture/cn/My/gmap', { as: '13800000001', pasture: 1 })
  await page.reload()
  const map = page.getByRole('dialog')
  // Opens the map and looks for the place, but leaves the tap on it to the caller, who can cut the
  // line in between.
  async function pick() {
    await page.locator('.picked').click()
    await map.locator('input').fill('116.2,43.8')
    const place = map.getByRole('button', { name: /锡林浩特/ }).first()
    await expect(place).toBeVisible()
    return place
  }
  const lost = await pick()
  // Cut only now that the place is in sight, so the failure falls on the choice of it and not on
  // the search.
  await page.route(/regeo/, (asked) => asked.abort())
  await lost.click()
  await expect(page.getByText('定位失败')).toBeVisible()
  await page.unroute(/regeo/)
  await pause(page)
  await (await pick()).click()
  // Saves twice, with a reload in between, to show that the second detail replaces the first.
  for (const detail of ['三号路口', '五号路口']) {
    await top(page).locator('textarea').fill(detail)
    await pause(page)
    await top(page).getByText('保存').click()
    // \S* can't cross a space, so an address in which 五号路口 had been added behind 三号路口 would not
    // match.
    await expect.poll(() => pastures.get(1)!.address).toMatch(new RegExp(`锡林浩特\\S* ${detail}$`))
    await visit('/pages/pasture/cn/My/gmap', { as: '13800000001', pasture: 1 })
    await page.reload()
  }
  // Longitude comes first, in brackets. The second save changed the detail alone and must leave
  // the point as it was.
  expect(pastures.get(1)!.supplyPoint).toBe('(116.2,43.8)')
})

test('an account receives payments once it is reviewed, and keeps what it holds when it is changed', async ({ visit, world }) => {
  const { accounts } = world.local.world
  const page = await visit('/pages/pasture/cn/zft/zftList', { as: '13800000001', pasture: 1 })
  await page.getByText('添加收款账户').click()
  // Serves for both the new form and the form of the saved account, as the top page is looked up
  // at each use.
  const alipay = top(page).locator('.line', { hasText: '支付宝账号' }).locator('input')
  // His phone number is filled in beforehand, so the field has to be emptied to see that an empty
  // one is refused.
  await expect(alipay).toHaveValue('13800000001')
  await alipay.fill('')
  await pause(page)
  await top(page).locator('.end .button').click()
  await expect(page.getByText('请填写支付宝账号')).toBeVisible()
  await alipay.fill('saruul@example.com')
  await local(world, 'fail', { path: 'permission/alipay/store', method: 'POST', silent: true, after: true })
  // Two taps, and the answer to the request is lost although the account is stored. The length of
  // 3 below allows for one new account.
  await top(page).locator('.end .button').dblclick()
  const card = page.locator('.account', { hasText: 'saruul@example.com' })
  await expect(card).toContainText('审核中')
  expect(accounts.list).toHaveLength(3)

  await pause(page)
  await card.click()
  // Opened again, the form holds what was stored and not the phone number that a new one starts
  // with.
  await expect(alipay).toHaveValue('saruul@example.com')
  await page.goBack()
  // The account is still under review until this, and it is set as the current one only
  // afterwards.
  await local(world, 'reviewAccount', { mobile: '13800000001' })
  await pause(page)
  await hold(card)
  await pause(page)
  await pause(page)
  await page.getByText('设置为当前收款账户').click()
  await expect(card).toContainText('当前')
  // The third in the list is the account made here. The text on its card and the server's record
  // must name the same one.
  expect(accounts.current.get(1)).toBe(accounts.list[2]!.id)
})

test('who is no longer a member is led out of the pasture', async ({ visit, world }) => {
  const { pastures } = world.local.world
  const page = await visit('/pages/index/index?userType=pasture', { as: '13800000002', pasture: 1 })
  await page.getByRole('tab', { name: '我的' }).click()
  await page.getByText('萨如拉牧场').click()
  // Leaves the pasture's own pages for its public one, so that the membership can end while he is
  // elsewhere.
  await top(page).locator('.eye').click()
  await expect(page).toHaveURL(/ranchHome/)
  await expect(page.getByText('发信息')).toBeVisible()
  await pause(page)
  // Taken out of the server's list directly. The page gets to know of it when he comes back and it
  // asks for the pasture again.
  pastures.members.splice(
    pastures.members.findIndex(({ userId }) => userId === 2),
    1,
  )
  await page.goBack()
  // Going back would have shown the inside of the pasture. He lands on his list instead, where it
  // is missing.
  await expect(page).toHaveURL(/cn\/mypasture/)
  await expect(top(page).getByText('萨如拉牧场')).toBeHidden()
  await pause(page)
  await page.goBack()
  // One more step back reaches the start, so no page of the lost pasture is left in between.
  await expect(page).toHaveURL(/#\/$/)
})
