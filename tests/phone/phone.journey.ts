/*
 * Plays whole journeys through the phone build against a local server. Most tests get a phone with
 * a screen from `start`, wait with `at` for a route, act as its user would, and then look at the
 * page, at what the phone has told, or straight into the server's world. Two make a bare `Phone`,
 * whose pages are never drawn. Whatever goes wrong on a phone lands in `faults`, which fails the
 * test at its end.
 */
import { createRequire } from 'node:module'
import { setTimeout as pause } from 'node:timers/promises'
import { general } from '../../src/common/texts/general'
import { texts as home } from '../../src/screens/homes/native/texts'
import { changed, texts as password } from '../../src/screens/people/password/texts'
import type { Running } from '../../server/serve'
import { keptBy, local, swipe, test as base } from '../journey'
import { areasWithOpenings, waysIn, type Openings } from '../openings'
import { Phone } from './phone'
import { expect, PhoneInHand } from './phoneInHand'

interface Phones {
  /** A phone with a screen on which the app has been started, by a tap on a notification if there is one. `more` is what it has kept. */
  start: (as?: string, tapped?: object, lang?: 'cn' | 'mn', more?: Record<string, string>) => Promise<PhoneInHand>
  /** What has gone wrong; it has to stay empty. */
  faults: string[]
}

const test = base.extend<Phones>({
  // The check runs after the test's own body, so a test that provokes a fault has to take it out
  // of the list itself, as the one about the microphone does with `splice`.
  faults: async ({}, use) => {
    const faults: string[] = []
    await use(faults)
    expect(faults).toEqual([])
  },
  start: async ({ context, faults, world }, use) => {
    const phones: PhoneInHand[] = []
    await use(async (as, tapped, lang, more) => {
      const kept = { ...(await keptBy(world, { as, lang })), ...more }
      const fault = (text: string) => void faults.push(text)
      const phone = new PhoneInHand(context, tapped, { build: 'dist/test/phone', server: world.url, kept, fault })
      phones.push(phone)
      await phone.start()
      return phone
    })
    // `start` depends on `faults`, so Playwright ends it first: the phones are off before the list
    // is checked.
    for (const phone of phones) phone.turnOff()
  },
})

// The pages of the app lie in files on a phone, and ask its servers from there.
const args = ['--allow-file-access-from-files', '--disable-web-security']
test.use({ launchOptions: { executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium', args } })

// The phone's WeChat login never calls back, so the waiting sign has to go when the app returns
// from its pause.
test('a newcomer gives up WeChat and signs in by SMS, and the server learns where his notifications go', async ({ start, world }) => {
  const phone = await start()
  phone.clientId = ''
  const login = await phone.at('login')
  await phone.tap('微信')
  expect(phone.sign).toBe('加载中...')
  phone.away()
  phone.backAgain()
  await expect.poll(() => phone.sign).toBeUndefined()

  // Full-width digits, full-width dashes and a plain dash: the number meant is 13800000001.
  await login.locator('input').first().fill('１３８－００００－0001')
  await phone.tap('获取验证码')
  await login.locator('input').nth(1).fill('123456')
  await phone.tap(login.locator('.agree'))
  await phone.tap('登录')
  const home = await phone.at('tabBar/home')
  await expect(home.locator('.post').first()).toBeVisible()

  const named = async () => {
    const requests = (await (await fetch(`${world.url}/local/requests`)).json()) as { path: string; fields: { clientId?: string } }[]
    return requests.filter(({ path }) => path === 'notice/pushclient').map(({ fields }) => fields.clientId)
  }
  // No report may go out under an empty id. Setting the id raises no event, so the app has to find
  // it by asking again.
  expect(await named()).toEqual([])
  phone.clientId = 'phone'
  await expect.poll(named).toEqual(['phone'])
})

test('a post goes out with the photo that was taken for it, and its translation is paid', async ({ start, world }) => {
  const phone = await start('13800000001')
  await phone.at('tabBar/home')
  phone.tab(1)
  await phone.tap((await phone.at('tabBar/post')).locator('.icon-plus'))
  await phone.at('home/classify')
  await phone.tap('绒毛')
  const post = await phone.at('torelease')
  await phone.tap(post.locator('.row').first())

  // Each refusal has to name its own permission. The last try takes the camera, because this
  // phone's gallery fails whatever is permitted.
  const editor = await phone.at('editrelease')
  await editor.locator('.line', { hasText: '标题' }).locator('textarea').fill('新剪的羊绒')
  await phone.tap('出售')
  await phone.tap(editor.locator('.line', { hasText: '类型' }).locator('.picked'))
  await phone.tap(editor.locator('.wheel .row').nth(1))
  await expect(editor.locator('.wheel .row').nth(1)).toHaveClass(/chosen/)
  await phone.tap(editor.locator('.answer.yes'))
  phone.refused.add('camera')
  const add = editor.locator('.add').last()
  await phone.tap(add)
  await phone.answer('拍摄')
  await expect.poll(() => phone.told).toContain('需要相机权限')
  phone.refused.add('album')
  await phone.tap(add)
  await phone.answer('从相册选择')
  await expect.poll(() => phone.told).toContain('需要相册权限')
  phone.refused.clear()
  await phone.tap(add)
  await phone.answer('拍摄')
  await expect.poll(() => phone.told).toContain('上传成功')
  await phone.tap('提交')

  // `at` looks for a part of the route, so `egion` fits with a large or a small first letter.
  // Further down, `answer` clears the question before it replies, so the second call waits for the
  // choice of payment. The single image at the end shows that the refused tries left none behind.
  await phone.at('torelease')
  await phone.tap(post.locator('.row').nth(2))
  const regions = await phone.at('egion')
  await expect(regions.getByText('添加地区')).toBeVisible()
  await phone.tapBar()
  await phone.at('torelease')
  await phone.tap(post.locator('.end .button'))
  await phone.tap(post.locator('.pay'))
  await phone.answer('是')
  await phone.answer('支付宝')
  await expect.poll(() => phone.told.join()).toContain('支付成功')
  await phone.at('tabBar/post')
  const { payments, posts } = world.local.world
  const made = posts.list.find(({ parts }) => parts[0].content?.props.some(({ value }) => value === '新剪的羊绒'))
  expect(made?.parts[0].content?.images).toHaveLength(1)
  expect(made?.isRelease).toBe(1)
  expect(payments.list.find((payment) => payment.post === made)?.status).toBe(2)
})

test('who talks is heard once, whatever becomes of the microphone and of the line', async ({ faults, start, visit }) => {
  test.slow()
  const hers = await visit('/pages/msg/chat?userId=1', { as: '13800000002' })
  const phone = await start('13800000001')
  await phone.at('tabBar/home')
  await phone.open('/pages/msg/chat?userId=2')
  const talk = await phone.at('msg/chat')

  // `speak` returns with the finger still down, once the page counts at least one second. The
  // caller decides what happens before the lift.
  await phone.tap('voice')
  async function speak() {
    const lift = await phone.touch('talk')
    await expect(talk.getByText(/^[1-9]" /)).toBeVisible()
    return lift
  }
  // The phone hands a recording over when nobody waits for it any more.
  phone.microphone.isStuck = true
  // While stuck, the microphone only keeps its `handOver`, so the app has to give up by itself.
  // The fault this causes is expected, and taken out of the list. The late recording then arrives
  // in the middle of the second one, and still just one voice message may reach her: `toBeVisible`
  // fails on two matches.
  let lift = await speak()
  await lift()
  await expect.poll(() => phone.told).toContain('录音失败，请重试')
  expect(faults.splice(0)).toEqual([expect.stringContaining('no clip')])
  phone.microphone.isStuck = false
  lift = await speak()
  phone.microphone.handOver()
  await lift()
  await expect(hers.locator('.voice')).toBeVisible()

  // The sockets are cut while the app is paused, so it comes back to a dead line.
  phone.away()
  phone.changeNetwork()
  phone.backAgain()
  await phone.tap('keyboard')
  async function write(text: string) {
    await talk.locator('textarea').fill(text)
    await phone.tap('发送')
  }
  // An image that did not load has a `naturalWidth` of 0. After `die` the next text is swallowed,
  // so the app has to send it again on a new socket; the 3 bubbles are the clip and the two texts,
  // none twice. A full storage drops what it is given without an error, so the app has to notice
  // that by itself.
  await write('换网之后[微笑]')
  await expect(hers.getByText('换网之后')).toBeVisible()
  await expect(talk.locator('.bubble img')).not.toHaveJSProperty('naturalWidth', 0)
  phone.line.die()
  await write('还在吗')
  await expect(hers.getByText('还在吗')).toBeVisible()
  await expect(hers.locator('.bubble')).toHaveCount(3)
  const full = '手机存储空间不足，无法保存'
  expect(phone.told).not.toContain(full)
  phone.isFull = true
  await write('存不下')
  await expect.poll(() => phone.told).toContain(full)
  phone.isFull = false

  // A double tap leaves no microphone on.
  await phone.tap('voice')
  // `phone.tap` waits 450 ms after each tap, too long for a double one, so the touches are sent
  // inside the page, 100 ms apart.
  await talk.getByLabel('talk').evaluate(async (pad) => {
    const finger = new Touch({ identifier: 1, target: pad, clientX: 200, clientY: 750 })
    for (const type of ['touchstart', 'touchend', 'touchstart', 'touchend']) {
      const touches = type === 'touchstart' ? [finger] : []
      pad.dispatchEvent(new TouchEvent(type, { touches, changedTouches: [finger], bubbles: true, cancelable: true }))
      await new Promise((passed) => setTimeout(passed, 100))
    }
  })
  await phone.back()
  expect(phone.microphone.isOn).toBe(false)
})

// The 401 takes 500 ms, so the waiting sign is up when the login page comes. `told` is emptied
// before the tap and has to end as `['']`, the sign's empty title: no message of a failure may
// join it.
test('a Mongolian is asked for a picture in his script, and no waiting sign outlives his login', async ({ start, world }) => {
  const phone = await start('13800000001', undefined, 'mn')
  await phone.at('tabBar/home')
  await phone.open('/pages/herdsman/mn/my/myDiary/DiaryInformation')
  const diary = await phone.at('DiaryInformation')
  await phone.tap('+')
  await phone.tap('ᠵᠢᠷᠤᠭ ᠠᠪᠬᠤ')
  await expect(diary.getByLabel('1', { exact: true })).toBeVisible()
  const [post] = world.local.world.posts.of(1)
  await phone.open(`/pages/herdsman/mn/post/torelease?status=edit&item=${post!.parts[1].id}`)
  const page = await phone.at('torelease')
  await local(world, 'fail', { path: `release/release/${post!.id}/release`, status: 401, delay: 500 })
  phone.told.length = 0
  await phone.tap(page.locator('.switch'))
  await phone.at('login')
  expect(phone.told).toEqual([''])
  await expect.poll(() => phone.sign).toBeUndefined()
})

// The phone hands over the notification as soon as the app listens for `click`. Home has to lie
// under the page that this opens, or the key would not lead there.
test('a notification opens its page, a scanned code its person, and the key leads back', async ({ start, world }) => {
  const phone = await start('13800000001', { payload: { type: 'ranchApply' } })
  await phone.at('ranchApplicationList')
  await phone.back()
  await phone.tap((await phone.at('tabBar/home')).locator('.menu'))
  await phone.tap('扫一扫')
  phone.scan(`?app=lanxi&biz=herdsman&val=${world.local.world.people.get(2)!.code}`)
  await phone.at('businessInformation')
  phone.refused.add('calls')
  await phone.tap('打电话')
  await expect.poll(() => phone.told).toContain('请开启拨号权限')

  // The menu hangs from the phone's own title bar. The key closes it, and then the page.
  await phone.tap('在线联系')
  // The first press of the key may only close the menu, which is why the chat is looked for again
  // before the second.
  const talk = await phone.at('msg/chat')
  await phone.tapBar()
  const menu = talk.locator('.panel')
  await expect.poll(async () => (await menu.boundingBox())?.y).toBe(6)
  await phone.back()
  await expect(menu).toHaveCount(0)
  await phone.at('msg/chat')
  await phone.back()
  await phone.at('businessInformation')
})

test('what readers left at an own post opens at the first tap, over the overview of its language', async ({ start, world }) => {
  const [post] = world.local.world.posts.of(1)
  const phone = await start('13800000001')
  await phone.at('tabBar/home')
  await phone.open(`/pages/herdsman/cn/post/release?releaseId=${post!.parts[0].id}`)
  for (const [entry, opened] of [
    ['足迹管理', 'post/footprint'],
    ['评价管理', 'post/tube'],
  ] as const) {
    // Each round ends where it began: the key leads from the entry's page to `post/chinarelease`,
    // and from there back to `post/release`, where the next entry is tapped.
    await phone.at('post/release')
    await phone.tap(entry)
    await phone.at(opened)
    await phone.back()
    await phone.at('post/chinarelease')
    await phone.back()
  }
})

test('what is done in a drawer leaves the list under it as it is', async ({ start, world }) => {
  const phone = await start('13800000001')
  await phone.at('tabBar/home')
  await phone.open('/pages/pasture/cn/Hase/order')
  const page = await phone.at('Hase/order')
  await expect(page.locator('.card').first()).toBeVisible()
  await phone.tap(page.locator('.icon-filter'))
  const searches = async () => {
    const requests = (await (await fetch(`${world.url}/local/requests`)).json()) as { path: string }[]
    return requests.filter(({ path }) => path === 'search/livestockorder/ranch/all').length
  }
  // `pull` reaches the view even under the drawer, so the app itself has to ignore it. The second
  // pull, with the drawer closed, proves that pulling works at all: after 1 search there have to
  // be 2.
  const before = await searches()
  for (let time = 0; time < 4; time += 1) await swipe(page, [250, 500], [250, 200])
  expect(await page.evaluate(() => scrollY)).toBe(0)
  phone.pull()
  await phone.back()
  expect(await searches()).toBe(before)
  phone.pull()
  await expect.poll(searches).toBe(before + 1)
})

// No screen is needed, since the result shows in the server's own animal. This phone does not come
// from `start`, so the test turns it off itself.
test('a weight that was kept without a network goes out when the app starts', async ({ faults, world }) => {
  const lamb = world.local.world.registry.animal(100002)!
  const typed = { user: 1, animal: lamb.id, code: lamb.code, weight: 39.5, time: Date.now() }
  const kept = { ...(await keptBy(world, { as: '13800000001' })), unsentWeights: JSON.stringify([typed]) }
  const phone = new Phone({ build: 'dist/test/phone', server: world.url, kept, fault: (text) => faults.push(text) })
  await phone.start()
  await expect.poll(() => lamb.weight).toBe(39.5)
  phone.turnOff()
})

/** Starts while a new version is on offer, with a weight on the phone whose animal is gone: the server refuses it a little later. */
async function startWithNews(start: Phones['start'], world: Running, lang: 'cn' | 'mn') {
  // The id and code are read before the animal is deleted, and the server is prepared before the
  // app starts. The delay of 6 s lets the offer come up before the refusal.
  const { registry } = world.local.world
  const lamb = registry.animal(100002)!
  const { id, code } = lamb
  registry.delete(lamb)
  await local(world, 'appversion')
  await local(world, 'fail', { path: 'livestock/livestockdata/rate', delay: 6000 })
  const typed = [{ user: 1, animal: id, code, weight: 39.5, time: Date.now() }]
  return { code, phone: await start('13800000001', undefined, lang, { unsentWeights: JSON.stringify(typed) }) }
}

test('a weight that is refused stands in a box, after the offer of a new version', async ({ start, world }) => {
  const { code, phone } = await startWithNews(start, world, 'cn')
  await phone.answer(home.updateLater.cn)
  await phone.answer(general.confirm.cn)
  expect(phone.told.join()).toContain(`编号${code}的体重39.5kg未能保存`)
})

// Here the offer is drawn in the home page and not asked by the phone, so it can stay open there
// while the box with the refused weight shows on another tab.
test('the offer of a new version holds up nothing on another Mongolian page', async ({ start, world }) => {
  const { code, phone } = await startWithNews(start, world, 'mn')
  const offer = (await phone.at('tabBar/home')).getByText(home.updateLater.mn)
  await expect(offer).toBeVisible()
  phone.tab(3)
  const mine = await phone.at('tabBar/mine')
  await expect(mine.locator('.question')).toContainText(code)
  await phone.tap(general.confirm.mn)

  // The form has to report its success and lead back although the offer still stands on home,
  // where it is answered last.
  await phone.open('/pages/herdsman/mn/my/Password/password')
  const form = await phone.at('Password/password')
  await form.locator('input').nth(-2).fill('123456')
  await form.locator('input').last().fill('amur')
  await phone.tap(password.submit.mn)
  await expect(form.getByText(changed.changed.mn)).toBeVisible()
  await phone.at('tabBar/mine')
  phone.tab(0)
  await phone.tap(offer)
  await expect(offer).toHaveCount(0)
})

const load = createRequire(__filename)

// `now` names the page at work in each fault; one that comes late is put down to the page open by
// then.
test('every page opens where its script has no browser around it, as on phones', async ({ faults, world }) => {
  test.slow()
  let now = 'the start'
  // Some pages lead elsewhere at once, and the next call comes too early: it is made again.
  const fault = (text: string) => text.startsWith('Waiting to navigate') || faults.push(`${now}: ${text}`)
  const phone = new Phone({ build: 'dist/test/phone', server: world.url, kept: await keptBy(world, { as: '13800000001' }), fault })
  await phone.start()

  // Tab pages are left out, as `navigateTo` does not open them. Objects travel as JSON with `~`
  // for `%`: an `item` of `{ id: 1 }` becomes `item=~7B~22id~22~3A1~7D`. A page that is not open
  // after 10 s is noted as a fault and the round goes on, so one run names all that fail.
  for (const area of areasWithOpenings) {
    const { openings } = load(`../${area}/openings`) as { openings: Openings }
    for (const [route, { query }] of waysIn(openings)) {
      if (route.startsWith('/pages/tabBar/')) continue
      const values = Object.entries(query?.(world.local.world) ?? {}).map(([name, value]) => {
        const text = typeof value === 'object' ? JSON.stringify(value) : String(value)
        return `${name}=${encodeURIComponent(text).replace(/%/g, '~')}`
      })
      now = `${route}?${values.join('&')}`
      const opens = phone.open(now).then(() => true)
      if (!(await Promise.race([opens, pause(10_000, false, { ref: false })]))) fault('it does not open')
      // Its first answers come.
      await pause(30)
      phone.leave()
    }
  }
  phone.turnOff()
})
