/*
 * Plays a herdsman's work with archives and weights in a browser, against a local server whose
 * world the tests also read and change directly. Taps drive the pages, while `archives`,
 * `registry` and `lifeRecords` tell what really arrived. Late, refused or lost answers are
 * arranged with `local(world, 'fail', ...)`, which has to run before the tap that sends the
 * request. `openFlock` prepares the tests that give a whole archive one weight. Tests inside a
 * loop over `lang` run once for each script.
 */
import type { Page } from '@playwright/test'
import { isThere } from '../../server/livestock/find'
import type { World } from '../../server/world'
import { changedMeanwhile, mayHaveArrived } from '../../src/common/texts/failures'
import { general } from '../../src/common/texts/general'
import { expect, local, pause, press, sayYes, test, top, type Visiting } from '../journey'

test('a herdsman plans the feeding of a herd and records it once for all of it', async ({ visit, world }) => {
  const { archives, lifeRecords, registry } = world.local.world
  const page = await visit('/pages/index/index?userType=pasture', { as: '13800000001', pasture: 1 })
  await press(page, '我的')
  await press(page, '生活档案')
  await press(page, '添加生活档案')
  await top(page).locator('textarea').fill('冬季计划')
  await top(page).getByText('确认').dblclick()
  await pause(page)
  await press(page, '冬季计划')
  // This is the server's own object and not a copy, so the later checks of its animals and items
  // see what the page has sent since.
  const archive = Array.from(archives.of(1).values()).filter(({ title }) => title === '冬季计划')[0]!

  await press(page, '牲畜')
  await press(page, '选择牲畜')
  await press(page, '绵羊')
  await pause(page)
  await top(page).locator('.herd', { hasText: '羔羊群' }).locator('.box, .check').first().click()
  // What was picked is on its way when it is submitted.
  await local(world, 'fail', { path: 'livestock/livestock/ids', delay: 2000 })
  await press(page, '确定')
  await pause(page)
  await expect(top(page).getByText('已选择18头')).toBeVisible()
  await press(page, '提交')
  await expect(top(page).getByText('绵羊 18')).toBeVisible()
  expect(archive.animals.size).toBe(18)

  await press(page, '添加内容')
  await page.locator('.uni-actionsheet').getByText('喂草').click()
  await expect(top(page).getByText('喂草')).toBeVisible()
  await pause(page)
  // The second tap of a double tap neither closes the list nor chooses in it.
  await top(page).getByText('添加内容').dblclick({ delay: 200 })
  await pause(page)
  await page.locator('.uni-actionsheet').getByText('取消').click()
  // The double tap opened the list and it was then cancelled, so the one item is still the 喂草
  // chosen before.
  expect(archive.items).toHaveLength(1)
  await pause(page)
  await press(page, '喂草')
  await top(page).locator('input').fill('干草 2kg')
  await press(page, '提交')
  await expect(top(page).getByText('干草 2kg')).toBeVisible()
  await press(page, '执行')
  // One animal is marked lost only now, after the archive has taken it in, so the plan is carried
  // out on an archive with a member that is gone. The second stands for those that must get the
  // record.
  const [lost, lamb] = Array.from(archive.animals, (id) => registry.animal(id)!)
  lost!.status = 3
  const before = lifeRecords.of(lamb!).length
  // The answer to the POST is disturbed and the button is tapped twice as well. Either could file
  // the feeding again, yet exactly one new record may stand behind the `before` earlier ones.
  await local(world, 'fail', { path: 'livestock/livestockdata', method: 'POST', silent: true, after: true })
  await top(page).getByText('执行').last().dblclick()
  await expect(top(page).getByText('更新生活档案')).toBeVisible()
  expect(
    lifeRecords
      .of(lamb!)
      .slice(before)
      .map(({ data }) => data),
  ).toEqual(['干草 2kg'])
})

test('a lamb that was lost stays in its archive and counts no more, whatever is ticked', async ({ visit, world }) => {
  const { archives, registry } = world.local.world
  const herd = Array.from(registry.of(1).herds.values()).find(({ groupName }) => groupName === '羔羊群')!
  const [archive] = archives.of(1).values()
  // The new Set copies the keys, so what the page later does to the archive leaves the rows of the
  // herd alone.
  archive!.animals = new Set(herd.rows.keys())
  const lost = registry.animal(Array.from(herd.rows.keys())[0]!)!
  lost.status = 3
  const page = await visit(`/pages/pasture/cn/Raise/impdock?lifeDataId=${archive!.id}`, { as: '13800000001', pasture: 1 })
  await expect(top(page).getByText('已选择17头')).toBeVisible()
  await press(page, '选择牲畜')
  await press(page, '绵羊')
  // The check above matched a single text, as a strict locator must. Once the herds are listed the
  // count stands twice, so waiting for two also waits for that list.
  await expect(top(page).getByText('已选择17头')).toHaveCount(2)
  // The first tap clears the 17 lambs that are left, the second ticks the rams, which are 4.
  for (const name of ['羔羊群', '种公羊']) await top(page).locator('.herd', { hasText: name }).getByRole('checkbox').click()
  await press(page, '确定')
  await expect(top(page).getByText('已选择4头')).toBeVisible()
  await press(page, '提交')
  // The 4 rams and the lost lamb make 5. The page counts only the 4, but submitting them must not
  // push the lost one out of the archive.
  await expect.poll(() => archive!.animals.size).toBe(5)
  expect(archive!.animals.has(lost.id)).toBe(true)
})

/** The editor of a large flock's archive, where the weight stands that was typed for the lambs */
async function openFlock(page: Page, visit: Visiting, { archives, registry }: World, lang: 'cn' | 'mn') {
  const [archive] = archives.of(1).values()
  // An init script runs before the page's own scripts, so the typed weight is in the storage when
  // the editor starts. Added after `visit` it would miss that load.
  await page.addInitScript(() => localStorage.setItem('lifedata', '{"1":{"WEIGHT":"7.25"}}'))
  const editor = { cn: 'implement', mn: 'editArchive' }[lang]
  await visit(`/pages/pasture/${lang}/Raise/${editor}?lifeDataId=${archive!.id}`, { as: '13800000001', pasture: 1, lang })
  // The list is fixed here, but its entries are the registry's own objects. A weight the server
  // writes later shows in them at once, and tests may change them to alter the server's world.
  const animals = Array.from(archive!.animals, (id) => registry.animal(id)!)
  return {
    animals,
    // Counts by the exact value typed above, so it tells who got the archive's weight only as long
    // as no animal weighed 7.25 before.
    weighed: () => animals.filter(({ weight }) => weight === 7.25).length,
    async toWeight() {
      await top(page).locator('.item', { hasText: '7.25' }).locator('.button').click()
      await pause(page)
    },
    // Only taps and waits for nothing, so that a test can look at the question or leave in
    // between. `toWeight` has to come first, as it opens the item this button carries out.
    execute: () => top(page).locator('.end .button').click(),
    question: page.locator('.uni-modal__bd, .question'),
  }
}

for (const lang of ['cn', 'mn'] as const)
  test(`before a weight an archive asks, and tells how many animals get it and which weight (${lang})`, async ({ page, visit, world }) => {
    const { lifeRecords } = world.local.world
    const { animals, weighed, toWeight, execute, question } = await openFlock(page, visit, world.local.world, lang)
    // One that was lost counts no more, though it was weighed.
    Object.assign(animals[0]!, { status: 3, weight: 40 })
    // These are the animals that should get the weight: weighed before and still there. The first
    // animal has a weight of 40 but status 3, so it is left out.
    const able = animals.filter((animal) => animal.weight && isThere(animal))
    // Kept aside for the colleague's weighing further down. The flock must hold at least one such
    // animal, or the test breaks there.
    const unweighed = animals.find(({ status, weight }) => !weight && status === 0)!
    const before = lifeRecords.of(able[0]!, 'WEIGHT').length
    // Built anew at each call because `able` grows during the test. With 12 animals it looks for
    // 12 at the start and 7.25 after it, and `\D` keeps 12 from matching 120.
    const asked = () => new RegExp(`^\\s*${able.length}\\D.*7\\.25`)
    const agree = () => page.getByText(general.confirm[lang], { exact: true }).click()
    await toWeight()
    await execute()
    await expect(question).toHaveText(asked())
    await pause(page)
    // Going back closes the question without a yes, so no animal may have the weight afterwards.
    await page.goBack()
    await expect(question).toBeHidden()
    await pause(page)
    expect(weighed()).toBe(0)

    // A colleague weighs one more while the question stands.
    await execute()
    await expect(question).toHaveText(asked())
    await pause(page)
    // Changes the server's animal and the expected number together, while the open question still
    // names the old number. The yes given to it must therefore write nothing, and the next
    // question must name one more.
    able.push(Object.assign(unweighed, { weight: 30 }))
    await agree()
    await expect(page.getByText(changedMeanwhile[lang])).toBeVisible()
    expect(weighed()).toBe(0)

    await execute()
    await expect(question).toHaveText(asked())
    await pause(page)
    await local(world, 'fail', { path: 'livestock/livestockdata', method: 'POST', silent: true, after: true })
    await agree()
    await expect(top(page).locator('.item').first()).toBeVisible()
    expect(weighed()).toBe(able.length)
    // Exactly one more, although the answer to the POST was disturbed: carrying on after that must
    // not file the weight a second time.
    expect(lifeRecords.of(able[0]!, 'WEIGHT')).toHaveLength(before + 1)
  })

test('who leaves before he is asked about a weight for an archive has not agreed, and hears so', async ({ page, visit, world }) => {
  const { animals, weighed, toWeight, execute, question } = await openFlock(page, visit, world.local.world, 'cn')
  const isOut = page.getByText('正在提交')
  // The first round leaves while the page still looks up who has no weight. The second adds a
  // photo, and there leaving has to be confirmed with a yes.
  for (const withPhoto of [false, true]) {
    await toWeight()
    if (withPhoto) {
      // The wait is set up before the tap, since the chooser's event would be missed by a listener
      // that came after it.
      const chooser = page.waitForEvent('filechooser')
      await top(page).locator('.add').click()
      await (await chooser).setFiles('art/screens.jpg')
      await expect(top(page).locator('.remove')).toBeVisible()
      await pause(page)
    }
    // Three seconds keep the lookup under way long enough to go back before any question can
    // appear.
    await local(world, 'fail', { path: 'livestock/livestockdata/no/weight', delay: 3000 })
    // Both waits start before `execute`, so neither the request nor its answer can slip by. The
    // answer is awaited only in the round with the photo.
    const looking = page.waitForRequest(/no\/weight/)
    const looked = page.waitForResponse(/no\/weight/)
    await execute()
    await looking
    await page.goBack()
    await expect(isOut).toBeVisible()
    if (withPhoto) {
      // His yes is to leaving, also once the page has looked.
      await looked
      await pause(page)
      await sayYes(page)
    }
    await expect(page.getByText('提交失败')).toBeVisible()
    await expect(top(page).locator('.item').first()).toBeVisible()
    expect(weighed()).toBe(0)
  }

  // Nobody tells how many these are: it asks without their number.
  await local(world, 'fail', { path: 'livestock/lifedatalivestock', status: 500 })
  await toWeight()
  await execute()
  // The text has to begin with 体重, whereas the question with a known number begins with that
  // number.
  await expect(question).toHaveText(/^体重7.25kg。未录入体重的牲畜将被跳过/)
  expect(weighed()).toBe(0)
  await sayYes(page)
  await expect.poll(weighed).toBeGreaterThan(1)
  await expect(top(page).locator('.item').first()).toBeVisible()

  // Clears the weights in the server's world itself. With nobody left to weigh, the page must ask
  // for weights first instead of putting the question.
  for (const animal of animals) animal.weight = undefined
  await toWeight()
  await execute()
  await expect(page.getByText('请先录入体重')).toBeVisible()
})

for (const lang of ['cn', 'mn'] as const)
  test(`a weight that can hardly be true is saved only after a yes (${lang})`, async ({ visit, world }) => {
    const sheep = Array.from(world.local.world.registry.of(1).animals.values()).find(({ status, weight }) => status === 0 && weight)!
    // Taken before any save, because `sheep` is the server's own object and its weight changes
    // with a successful one.
    const last = sheep.weight!
    // Without its history the page goes by the weight that it was opened with.
    if (lang === 'mn') await local(world, 'fail', { path: 'livestock/livestockdata/rate', silent: true })
    const [route, name] = lang === 'cn' ? ['cn/Raise/inputWeight', 'livestock'] : ['mn/Raise/recordWeight', 'entity']
    // The page gets the whole animal in its address. The JSON has to be encoded, or its quotes and
    // any & or # would break up the query.
    const address = `/pages/pasture/${route}?${name}=${encodeURIComponent(JSON.stringify(sheep))}`
    const page = await visit(address, { as: '13800000001', pasture: 1, lang })
    const question = page.locator('.uni-modal__bd, .question')
    async function save(weight: number) {
      await top(page).locator('input').first().fill(String(weight))
      await pause(page)
      await top(page).locator('.end .button').click()
    }
    // Ten times the last weight, say 300 after 30, has to raise the question, and cancelling it
    // must leave the 30 in place.
    await save(last * 10)
    await expect(question).toContainText(String(last))
    await pause(page)
    await page.getByText(general.cancel[lang], { exact: true }).click()
    await pause(page)
    expect(sheep.weight).toBe(last)
    await save(last + 1)
    // In `mn` even one kilogram more is asked about here and needs a yes; in `cn` it is saved
    // straight away.
    if (lang === 'mn') await page.getByText(general.confirm.mn, { exact: true }).click()
    await expect.poll(() => sheep.weight).toBe(last + 1)
  })

test('weights that were typed in the pen without a network reach the server later, and only then', async ({ visit, world }) => {
  const { lifeRecords, registry } = world.local.world
  const page = await visit('/pages/pasture/cn/MyAnimal/liveist?livestockTypeId=2', { as: '13800000001', pasture: 1 })
  await top(page).getByRole('button', { name: '快捷功能' }).click()
  await pause(page)
  await press(page, '采集体重')
  await press(page, '羔羊群')
  const herd = Array.from(registry.of(1).herds.values()).find(({ groupName }) => groupName === '羔羊群')!
  const lamb = Array.from(herd.rows.keys(), (id) => registry.animal(id)!).find(({ status, weight }) => weight && status !== 3)!
  const before = lifeRecords.of(lamb, 'WEIGHT').length

  // The failed load has to show on the page with a way to retry, and not as the general 请求失败
  // message too.
  await local(world, 'fail', { path: 'livestock/livestockdata/rate', silent: true })
  await press(page, lamb.code)
  await expect(top(page).getByText('加载失败，请检查网络或稍后再试')).toBeVisible()
  await expect(page.getByText('请求失败')).toHaveCount(0)
  await press(page, '重试')
  await expect(top(page).getByText(String(lamb.weight), { exact: true })).toBeVisible()
  await top(page).locator('input').click()
  // `keyboard.type` writes into whatever has the focus, so the figures would be lost if it began
  // before the field had it.
  await expect(top(page).locator('input')).toBeFocused()
  await page.keyboard.type('31.5')
  // The network goes only after the weight is typed, so the save is the first step to meet it
  // missing. The list must show 31.5 kg while the server has no new record.
  await page.context().setOffline(true)
  await top(page).getByText('保存').last().click()
  await expect(page.getByText('已存手机待发送')).toBeVisible()
  await expect(top(page).locator('.animal', { hasText: lamb.code })).toContainText('31.5 kg')
  expect(lifeRecords.of(lamb, 'WEIGHT')).toHaveLength(before)

  await page.context().setOffline(false)
  await expect.poll(() => lamb.weight).toBe(31.5)
  // Nothing was tapped after the network came back, so the kept weight went out by itself, and
  // only once.
  expect(lifeRecords.of(lamb, 'WEIGHT')).toHaveLength(before + 1)
})

for (const lang of ['cn', 'mn'] as const)
  test(`an archive holds what its page shows, also when nothing told whether it had taken the animals (${lang})`, async ({
    visit,
    world,
  }) => {
    const [archive] = world.local.world.archives.of(1).values()
    archive!.animals.clear()
    const page = await visit(`/pages/pasture/${lang}/Raise/impdock?lifeDataId=${archive!.id}`, { lang, as: '13800000001', pasture: 1 })
    // The route handler reads this at every request, so setting it to false further down brings
    // the line back without removing the handler.
    let isDown = true
    await page.route(/lifedatalivestock/, async (route) => {
      // What was picked has arrived, and from then on the line is down.
      if (route.request().method() !== 'GET') await route.fetch()
      // While the archive is empty requests pass, so the page can load. Once the picked animals
      // have reached the server, both the answer to that request and the reads after it are
      // aborted, and the page cannot learn that they arrived.
      return isDown && archive!.animals.size ? route.abort() : route.fallback()
    })
    // A locator is looked up anew at each use, so this one serves first the list of herds and then
    // the archive, whichever page is on top.
    const button = top(page).locator('.button').last()
    await top(page).locator('.add .button').click()
    await pause(page)
    await top(page).locator('.row').nth(1).click()
    await top(page).locator('.herd').first().getByRole('checkbox').click()
    await pause(page)
    await button.click()
    const animals = top(page).locator('.animal')
    await expect(animals.first()).toBeVisible()
    await pause(page)
    // In `cn` the picked animals go out only with this second tap; in `mn` choosing them has
    // already sent them.
    if (lang === 'cn') await button.click()
    await expect(page.getByText(mayHaveArrived[lang])).toBeVisible()
    const picked = archive!.animals.size
    expect(picked).toBeGreaterThan(1)
    isDown = false
    await animals.first().getByRole('button').click()
    await pause(page)
    await button.click()
    // One animal was taken off the page, so one fewer must be stored. Had the page taken the
    // unanswered request for a failure, the two would differ here.
    await expect.poll(() => archive!.animals.size).toBe(picked - 1)
  })

test('an archive is made by its Mongolian name, and what is written while the page still loads that one goes out next', async ({
  visit,
  world,
}) => {
  const { archives } = world.local.world
  const before = archives.of(1).size
  const page = await visit('/pages/pasture/mn/Raise/editArchive', { as: '13800000001', pasture: 1, lang: 'mn' })
  const field = top(page).locator('.field').first()
  // Types one letter on the page's own keyboard and confirms the name with its done key, which is
  // what sends it.
  async function add(letter: string) {
    await field.click()
    await pause(page)
    await page.locator('.key-panel .key', { hasText: letter }).first().click()
    await page.getByLabel('done').last().click()
  }
  await local(world, 'fail', { path: 'livestock/lifedata/', method: 'POST', code: 500, msg: '服务器繁忙' })
  await add('ᠰ')
  await expect(page.getByText('服务器繁忙')).toBeVisible()
  // A name that was refused goes out again as it is confirmed once more.
  await field.click()
  await pause(page)
  await page.getByLabel('done').last().click()
  // The refused attempt must have left nothing behind, so the second confirmation makes exactly
  // one archive.
  await expect.poll(() => archives.of(1).size).toBe(before + 1)
  const archive = Array.from(archives.of(1).values()).find(({ title }) => title === 'ᠰ')!

  // The archive's own data comes three seconds late, so the first letter below is written while
  // the page is still loading.
  await local(world, 'fail', { path: `livestock/lifedata/${archive.id}`, method: 'GET', delay: 3000 })
  for (const [letter, name] of [
    ['ᠠ', 'ᠰᠠ'],
    ['ᠢ', 'ᠰᠠᠢ'],
  ] as const) {
    // Each letter is added to the name already there. The field must show the longer name at once
    // and not fall back to the loaded one, while the server may get it only after the delay, hence
    // the ten seconds.
    await add(letter)
    await expect(field).toHaveText(name)
    await expect.poll(() => archive.title, { timeout: 10000 }).toBe(name)
  }
})
