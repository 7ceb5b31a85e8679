/*
 * Plays through what a herdsman does with animals and herds: adding, weighing, moving, ticking,
 * changing and deleting them. The tests take animals from the registry of the local world, work on
 * the page, and compare what it shows with what the registry then holds. Lost answers, refusals
 * and the deeds of colleagues are staged by triggers, by intercepted requests or by writing to the
 * registry directly. Pauses stand between taps because a quick second one counts as a double tap.
 * Registry values that the page does not announce are polled, as a single reading could come too
 * soon.
 */
import { general } from '../../src/common/texts/general'
import { leaveUnclear } from '../../src/common/texts/leaving'
import { pasture } from '../../src/common/texts/pasture'
import { expect, local, pause, press, sayYes, test, top } from '../journey'

test('a herdsman adds ten lambs to a herd on a bad network, and deletes two of the three that he ticked, as one is on sale', async ({
  visit,
  world,
}) => {
  const { registry } = world.local.world
  const herd = Array.from(registry.of(1).herds.values()).find(({ groupName }) => groupName === '羔羊群')!
  // Kept as a number, since `rows` is the live collection and grows with the lambs.
  const before = herd.rows.size
  const page = await visit('/pages/pasture/cn/MyAnimal/liveist?livestockTypeId=2', { as: '13800000001', pasture: 1 })
  await page.getByText('羔羊群').click()
  await expect(top(page).getByText(`羔羊群(${before}头)`)).toBeVisible()

  await top(page).getByRole('button', { name: '快捷功能' }).click()
  await pause(page)
  await top(page).getByText('添加牲畜').click()
  await pause(page)
  await top(page).getByText('10', { exact: true }).click()
  await local(world, 'fail', { path: 'livestock/livestock/batch', method: 'POST', silent: true, after: true })
  // The ten are added but no answer comes, and the second tap must not add ten more. The page can
  // only see that the herd has grown, and asks whether that was him.
  await top(page).getByText('提交').last().dblclick()
  await expect(page.getByText(/此后新增了10头牲畜，是您添加的吗/)).toBeVisible()
  // Going back closes the question, not the form, so he can send again from where he was.
  await page.goBack()
  await expect(page.getByText(/是您添加的吗/)).toBeHidden()
  await pause(page)
  await top(page).getByText('提交').last().click()
  // Sending once more brings the same question with the same ten, not twenty.
  await expect(page.getByText(/此后新增了10头牲畜，是您添加的吗/)).toBeVisible()
  await sayYes(page)
  await expect(top(page).getByText(`羔羊群(${before + 10}头)`)).toBeVisible()
  expect(herd.rows.size).toBe(before + 10)

  await pause(page)
  await top(page).getByRole('button', { name: '快捷功能' }).click()
  await pause(page)
  await top(page).getByText('批量操作').click()
  await pause(page)
  // A map keeps the order of insertion, so the last three keys belong to lambs added just now.
  const [onSale, ...born] = Array.from(herd.rows.keys()).slice(-3) as [number, number, number]
  // Set behind the page's back: the page ticks this lamb like the others, and has to sort it out
  // before it deletes.
  registry.animal(onSale)!.status = 4
  for (const id of [onSale, ...born]) await top(page).getByText(registry.animal(id)!.code).click()
  await expect(top(page).getByText('已选择3头')).toBeVisible()
  await top(page).getByText('确定').last().click()
  await pause(page)
  await top(page).getByText('批量删除').click()
  await pause(page)
  await expect(page.getByText(/已选择3头。其中1头已上架或已有订单，不能删除。确认删除其余2头吗/)).toBeVisible()
  await sayYes(page)
  // The one that could not be deleted stays selected, here and in the herd after going back.
  await expect(page.getByText('批量管理(1头)')).toBeVisible()
  await pause(page)
  await page.goBack()
  await expect(top(page).getByText('已选择1头')).toBeVisible()
  await pause(page)
  await top(page).getByRole('button', { name: '批量操作' }).click()
  // Ten came and two went: 18 lambs became 28, and then 26.
  await expect(top(page).getByText(`羔羊群(${before + 8}头)`)).toBeVisible()
  expect(born.map((id) => registry.animal(id))).toEqual([undefined, undefined])
})

test('he takes two cows out of a herd on the home of his animals, and no others, and weighs the next in kg', async ({ visit, world }) => {
  const { registry } = world.local.world
  const herd = Array.from(registry.of(1).herds.values()).find(({ groupName }) => groupName === '育肥牛')!
  const before = herd.rows.size
  // The first two are taken out; `others` keeps the rest in their order for the comparison
  // afterwards.
  const [first, second, ...others] = Array.from(herd.rows.keys())
  const page = await visit('/pages/index/index?userType=pasture', { as: '13800000001', pasture: 1 })
  await page.getByText(/育肥牛/).click()
  await expect(top(page).getByText(`育肥牛(${before}头)`)).toBeVisible()
  await pause(page)
  await top(page).getByRole('button', { name: '快捷功能' }).click()
  await pause(page)
  await top(page).getByText('移出牲畜').click()
  await pause(page)
  for (const id of [first!, second!]) await top(page).getByText(registry.animal(id)!.code).click()
  await top(page).getByText('移出牲畜').last().click()
  await pause(page)
  await expect(page.getByText(/已选择2头/).last()).toBeVisible()
  await sayYes(page)
  await expect(top(page).getByText(`育肥牛(${before - 2}头)`)).toBeVisible()
  expect(Array.from(herd.rows.keys())).toEqual(others)
  // Taken out of the herd is not deleted: the cow is still in the registry.
  expect(registry.animal(first!)).toBeDefined()

  const next = registry.animal(others[0]!)!
  await pause(page)
  await press(page, next.code)
  await top(page).getByRole('button', { name: '快捷功能' }).click()
  await pause(page)
  await press(page, '更新体重')
  await expect(top(page).getByText('更新体重 (kg)')).toBeVisible()
  const typed = top(page).locator('.box input')
  await typed.fill('5125')
  await press(page, '确认')
  // A weight ten times too large is questioned, with the last one beside it.
  await expect(page.locator('.uni-modal__bd')).toHaveText(`上次体重${next.weight}kg。当前体重5125kg，确认保存吗？`)
  await page.locator('.uni-modal__btn_default').click()
  await pause(page)
  // After a no, the typed weight is still there to be corrected.
  await expect(typed).toHaveValue('5125')
  await typed.fill('512.5')
  await press(page, '确认')
  // 512.5 goes through without a question; nobody answers one here.
  await expect.poll(() => next.weight).toBe(512.5)
  await expect(typed).toHaveCount(0)

  // While no weight gets through, the herd shows what he has typed, and so does the cow when he looks again.
  await pause(page)
  const saving = `**/livestock/livestock/${next.id}`
  // Only the saving is cut off. Other requests for the same address go on, so that the animal can
  // still be read.
  await page.route(saving, (route) => (route.request().method() === 'PUT' ? route.abort() : route.fallback()))
  await top(page).getByRole('button', { name: '快捷功能' }).click()
  await pause(page)
  await press(page, '更新体重')
  await typed.fill('515')
  await press(page, '确认')
  await expect(page.getByText('已存手机待发送')).toBeVisible()
  await page.goBack()
  const inHerd = top(page).locator('.animal', { hasText: next.code })
  await expect(inHerd).toContainText('515 kg')
  await pause(page)
  // Has to be set up before the tap, or the answer could pass before anyone listens for it.
  const read = page.waitForResponse(/livestock\/ids/)
  await press(page, next.code)
  await read
  // The server has just answered with the old 512.5, yet the weight that waits on the phone must
  // win.
  await expect(top(page).getByText('515 kg')).toBeVisible()
  expect(next.weight).toBe(512.5)
  await page.goBack()
  await expect(inHerd).toContainText('515 kg')

  // Its new weight stays in sight when it has gone out, though the herd does not load again.
  await page.route(/livestock\/livestock\/(all|ids)/, (route) => route.abort())
  // From here on saving works again while reading animals does not, so 515 in the herd can come
  // only from what the page itself holds.
  await page.unroute(saving)
  // Nobody taps again: the kept weight goes out by itself, which may take a while.
  await expect.poll(() => next.weight, { timeout: 20_000 }).toBe(515)
  await pause(page)
  await expect(inHerd).toContainText('515 kg')
})

test('a lamb that was weighed in an open herd leaves that one, and no other', async ({ visit, world }) => {
  const { registry } = world.local.world
  const herds = Array.from(registry.of(1).herds.values())
  const herd = herds.find(({ groupName }) => groupName === '羔羊群')!
  const other = herds.filter(({ id }) => id !== herd.id).pop()!
  const lamb = Array.from(herd.rows.keys(), (id) => registry.animal(id)!).find(({ status }) => status === 0)!
  // Puts the lamb into a second herd. Rows are keyed by the animal's id, and each row has an id of
  // its own, so that leaving one herd need not touch the other.
  other.rows.set(lamb.id, registry.idIn(1))
  const page = await visit('/pages/pasture/cn/MyAnimal/liveist?livestockTypeId=2', { as: '13800000001', pasture: 1 })
  await press(page, '羔羊群')
  await press(page, lamb.code)
  await press(page, '录入体重')
  await top(page).locator('input').first().fill('31.5')
  await press(page, '保存')
  await expect(top(page).getByText('31.5 kg')).toBeVisible()
  await pause(page)
  await page.goBack()
  // The herd opened earlier must show the new weight, and the removal below starts from this
  // updated entry.
  await expect(top(page).locator('.animal', { hasText: lamb.code })).toContainText('31.5 kg')
  await pause(page)
  await press(page, lamb.code)
  await press(page, '从该畜群移除')
  await sayYes(page)
  await expect.poll(() => herd.rows.has(lamb.id)).toBe(false)
  // Read once the lamb is out of the first herd; a removal that went by the animal alone would
  // have emptied this row too.
  expect(other.rows.has(lamb.id)).toBe(true)
})

test('a herd is as large as what is there, also where it is ticked, and those that were delivered or lost are deleted in it', async ({
  visit,
  world,
}) => {
  const { registry } = world.local.world
  const herd = Array.from(registry.of(1).herds.values()).find(({ groupName }) => groupName === '羔羊群')!
  const [delivered, lost, ...others] = Array.from(herd.rows.keys(), (id) => registry.animal(id)!)
  // Two of the 18 no longer count: the row has to say 16, though the herd still has 18 rows.
  delivered!.status = 2
  lost!.status = 3
  const page = await visit('/pages/pasture/cn/MyAnimal/liveist?livestockTypeId=2', { as: '13800000001', pasture: 1 })
  const row = top(page).locator('.herd', { hasText: '羔羊群' })
  await expect(row).toHaveText(/羔羊群\s*16$/)
  // Works in the list of herds and inside a herd alike, as both offer the same menu.
  const chooseMany = async () => {
    await top(page).getByRole('button', { name: '快捷功能' }).click()
    await pause(page)
    await press(page, '批量操作')
  }
  await chooseMany()
  await row.getByRole('checkbox').click()
  // The number stands in two places, and both must leave out the two that are gone.
  await expect(top(page).getByText('已选择16头')).toHaveCount(2)
  // Ends the choosing; only then does a tap on the row open the herd instead of ticking it.
  await top(page).getByRole('button', { name: '批量操作' }).click()
  await row.click()
  await expect(top(page).getByText('羔羊群(16头)')).toBeVisible()
  await pause(page)
  await chooseMany()
  await press(page, '全选')
  await expect(top(page).getByText('已选择16头')).toBeVisible()
  // The second tap clears the selection, so that the next two ticks are the only ones.
  await press(page, '全选')
  // Selecting all passes these two over, but one by one they can still be ticked.
  for (const { code } of [delivered!, lost!]) await press(page, code)
  await press(page, '确定')
  await press(page, '批量删除')
  await expect(page.getByText(/已选择2头。确认删除吗/)).toBeVisible()
  await sayYes(page)
  // The number stays at 16 although two rows are deleted, as those two were not counted before
  // either.
  await expect(top(page).getByText('羔羊群(16头)')).toBeVisible()
  expect(Array.from(herd.rows.keys())).toEqual(others.map(({ id }) => id))

  // When nothing else is left, all at once are those.
  for (const animal of others) animal.status = 2
  // The registry was changed directly, so the page has to read it anew.
  await page.reload()
  await expect(top(page).locator('.animal')).toHaveCount(16)
  await chooseMany()
  await press(page, '全选')
  // With no animal left that is still there, selecting all takes the delivered ones instead of
  // nothing.
  await expect(top(page).getByText('已选择16头')).toBeVisible()
})

test('a change of a whole herd reaches all its 1,500 animals but the lost ones', async ({ visit, world }) => {
  const { registry } = world.local.world
  const [herd] = Array.from(registry.of(2).herds.values())
  // Holds the registry's own objects, not copies, so the change made through the page can be read
  // from them at the end.
  const there = Array.from(herd!.rows.keys(), (id) => registry.animal(id)!).filter(({ status }) => status !== 3)
  const page = await visit('/pages/pasture/mn/share/livestock/groups?livestockTypeId=2', { as: '13800000001', pasture: 2, lang: 'mn' })
  await page.locator('.herd').first().waitFor()
  await pause(page)
  await top(page).locator('.actions [role=button]').last().click()
  const many = page.locator('.entry').getByText(pasture.batchOperation.mn)
  await many.waitFor()
  await pause(page)
  await many.click()
  await page.locator('.herd').first().getByRole('checkbox').waitFor()
  await pause(page)
  await page.locator('.herd').first().getByRole('checkbox').click()
  // The number ticked is that of the animals still there, not of the 1,500 rows.
  await expect(top(page).locator('.count').last()).toContainText(String(there.length))
  await top(page).locator('.chosen .button').click()
  await pause(page)
  await top(page).locator('.row').nth(1).click()
  await pause(page)
  await top(page).locator('.picked').first().click()
  await pause(page)
  await page.locator('.columns .column').nth(2).click()
  await pause(page)
  await top(page).locator('.button').last().click()
  await pause(page)
  await page.locator('.box .yes').click()
  // Changing so many takes longer than an ordinary step; the list of herds comes back only when it
  // is done.
  await expect(page.locator('.herd').first()).toBeVisible({ timeout: 15000 })
  // A single sex among all of `there` means that the change left none of them out, and the herd
  // itself has kept its 1,500 rows.
  expect([herd!.rows.size, new Set(there.map(({ sexId }) => sexId)).size]).toEqual([1500, 1])
})

test('a species stays where it stands when it is activated, and its animals go into a herd made on the way', async ({ visit, world }) => {
  const { registry } = world.local.world
  const page = await visit('/pages/pasture/cn/MyAnimal/lives', { as: '13800000001', pasture: 1 })
  await top(page).getByText('骆驼').click()
  await sayYes(page)
  // Still the last row after it was activated, now with a count of 0.
  await expect(top(page).locator('.row').last()).toHaveText(/^骆驼\s*0$/)
  await pause(page)
  await top(page).getByText('骆驼').click()
  await pause(page)

  // The changed query before the hash makes the browser load the app anew; another hash alone
  // would only move within the running one.
  await page.goto(`${world.url}/?2#/pages/pasture/cn/MyAnimal/selectGroup?livestockTypeId=5`)
  await top(page).getByText('添加牲畜群').click()
  await top(page).locator('input').fill('驼群')
  // The herd is made but its answer is lost.
  await local(world, 'fail', { path: 'livestock/livestockgroup', method: 'POST', silent: true, after: true })
  await top(page).getByText('提交').last().click()
  await expect(top(page).getByText('驼群')).toBeVisible()
  // Exactly one: trying again after the lost answer must not make a second herd of the same name.
  expect(Array.from(registry.of(1).herds.values()).filter(({ groupName }) => groupName === '驼群')).toHaveLength(1)
})

test('of 400 new sheep a herd takes 300 at first, and the others at the next try', async ({ visit, world }) => {
  const { animals, herds } = world.local.world.registry.of(1)
  const herd = Array.from(herds.values()).find(({ groupName }) => groupName === '羔羊群')!
  // Sizes, not the collections themselves, which grow during the test.
  const before = [animals.size, herd.rows.size] as const
  const group = encodeURIComponent(JSON.stringify({ id: herd.id, groupName: herd.groupName }))
  const page = await visit(`/pages/pasture/cn/MyAnimal/cattle?livestockTypeId=2&group=${group}`, { as: '13800000001', pasture: 1 })
  let joins = 0
  // Only the second request to join is answered here, with the refusal in its body, and never
  // reaches the server. The first and the later ones go through.
  await page.route('**/livestock/livestocklivestockgroup/batch**', (route) =>
    (joins += 1) === 2 ? route.fulfill({ json: { code: 500, msg: '服务繁忙' } }) : route.continue(),
  )
  await page.locator('input').fill('400')
  await page.locator('.end .button').click()
  await expect(page.getByText('300头已完成，100头未完成。服务繁忙')).toBeVisible()
  // The field now holds what is left to do, so that a second tap asks for 100 and not for 400.
  await expect(page.locator('input')).toHaveValue('100')
  await pause(page)
  await page.locator('.end .button').click()
  await expect(page.getByText('添加成功!')).toBeVisible()
  // Over both tries the pasture and the herd grow by 400 each: what the first try finished is not
  // done again.
  expect([animals.size - before[0], herd.rows.size - before[1]]).toEqual([400, 400])
})

test('a sheep joins the herds that were ticked, once its owner has said so, also at a second try', async ({ visit, world }) => {
  const { registry } = world.local.world
  const [big, lambs, rams] = Array.from(registry.of(1).herds.values()).filter(({ livestockTypeId }) => livestockTypeId === 2)
  // In neither of the two herds that will be ticked, so that being there at the end proves the
  // joining.
  const id = Array.from(big!.rows.keys()).find((one) => !lambs!.rows.has(one) && !rams!.rows.has(one))!
  const sheep = encodeURIComponent(JSON.stringify(registry.animal(id)))
  const page = await visit(`/pages/pasture/cn/MyAnimal/stration?livestock=${sheep}`, { as: '13800000001', pasture: 1 })
  await top(page).getByText('增加到畜群').click()
  for (const { groupName } of [lambs!, rams!]) await top(page).getByText(groupName).click()
  await pause(page)
  await top(page).getByText('确定').last().click()
  await expect(page.getByText(`将1头牲畜添加到“${lambs!.groupName}、${rams!.groupName}”吗？`)).toBeVisible()
  // Ticking and tapping alone change nothing; the sheep joins only after the yes.
  expect([lambs!.rows.has(id), rams!.rows.has(id)]).toEqual([false, false])
  // One request is refused, without `after`, so its herd really stays without the sheep.
  await local(world, 'fail', { path: 'livestock/livestocklivestockgroup/batch', method: 'POST', msg: '服务繁忙' })
  await sayYes(page)
  await expect(page.getByText(`添加失败! ${lambs!.groupName}：服务繁忙`)).toBeVisible()
  await pause(page)
  // The ticks have outlived the failure, so he only has to confirm again.
  await top(page).getByText('确定').last().click()
  await sayYes(page)
  await expect(page.getByText('添加成功!')).toBeVisible()
  // Both herds have it, whether it joined at the first try or at the second.
  expect([lambs!.rows.has(id), rams!.rows.has(id)]).toEqual([true, true])
})

test('a change reaches the others when a colleague has just deleted one of them, who counts no more', async ({ visit, world }) => {
  const { registry, dictionaries } = world.local.world
  const [herd] = Array.from(registry.of(2).herds.values())
  const some = Array.from(herd!.rows.keys(), (id) => registry.animal(id)!)
    .filter(({ status }) => status === 0)
    .slice(0, 4)
  const ids = encodeURIComponent(JSON.stringify(some.map(({ id }) => id)))
  const page = await visit(`/pages/pasture/cn/MyAnimal/picker?livestockTypeId=2&list=${ids}`, { as: '13800000001', pasture: 2 })
  await expect(page.getByText('批量更新(4头)')).toBeVisible()
  // Gives them two sexes in turn. After the last is deleted the remaining three still have first,
  // second, first, so a change that did nothing would be noticed.
  some.forEach((animal, at) => (animal.sexId = dictionaries.livestock_sex![at % 2]!.id))
  // Leaves both the registry and `some`, while the open page still counts four.
  registry.delete(some.pop()!)
  await pause(page)
  await page.locator('.end .button').click()
  // The question already counts without the deleted one: 3, not the 4 of the heading.
  await expect(page.getByText(/已选择3头。/)).toBeVisible()
  await sayYes(page)
  await expect(page.getByText('更新成功!')).toBeVisible()
  expect(new Set(some.map(({ sexId }) => sexId)).size).toBe(1)
})

test('who gives many animals one weight is asked about that weight', async ({ visit, world }) => {
  const some = Array.from(world.local.world.registry.of(1).animals.values())
    .filter(({ status }) => status === 0)
    .slice(0, 3)
  const ids = encodeURIComponent(JSON.stringify(some.map(({ id }) => id)))
  // The ids travel as a JSON list in the address, the way a herd hands over its selection.
  const address = `/pages/pasture/mn/My/livestock/updateFromGroup?livestockTypeId=2&list=${ids}`
  const page = await visit(address, { as: '13800000001', pasture: 1, lang: 'mn' })
  await top(page).locator('.line').first().click()
  await pause(page)
  await page.getByText(pasture.weight.mn, { exact: true }).click()
  await pause(page)
  await top(page).locator('input').fill('7.25')
  await top(page).locator('.end .button').click()
  // The pattern wants a 3 that is not the start of a longer number, and the weight after it: both
  // have to be in the question.
  await expect(page.locator('.question')).toHaveText(/^\s*3\D.*7\.25/)
  await pause(page)
  await page.getByText(general.confirm.mn, { exact: true }).click()
  await expect.poll(() => some.map(({ weight }) => weight)).toEqual([7.25, 7.25, 7.25])
})

test('the animals that he has ticked in a herd of 1,500 come first, and the page of one that a colleague has deleted says so', async ({
  visit,
  world,
}) => {
  const { registry } = world.local.world
  const [herd] = Array.from(registry.of(2).herds.values())
  // The last three of the herd, which would stand at the very end if ticked animals were not put
  // first.
  const ticked = Array.from(herd!.rows.keys(), (id) => registry.animal(id)!).slice(-3)
  const query = { livestockTypeId: 2, group: { id: herd!.id, groupName: herd!.groupName }, selectList: ticked.map(({ id }) => id) }
  // Each value is turned into JSON and then encoded, so numbers, the group and the list of ids go
  // the same way.
  const address = Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(JSON.stringify(value))}`)
  const page = await visit(`/pages/pasture/cn/MyAnimal/selectGroupItem?${address.join('&')}`, { as: '13800000001', pasture: 2 })
  const codes = async () => (await top(page).locator('.animal .code').allTextContents()).slice(0, 9)
  // Polled, because the codes are read at once and the list may still be loading.
  await expect.poll(async () => (await codes()).slice(0, 3)).toEqual(ticked.map(({ code }) => code))
  const before = await codes()
  await top(page).locator('.animal').nth(5).click()
  await expect(top(page).getByText('已选择4头')).toBeVisible()
  // Ticking a fourth one must not move it to the top under his finger; ticked animals come first
  // only on opening.
  expect(await codes()).toEqual(before)

  const gone = ticked[0]!
  const animal = encodeURIComponent(JSON.stringify(gone))
  // The address was built before this, so it hands the page an animal that the registry no longer
  // has.
  registry.delete(gone)
  await page.goto(`${world.url}/?2#/pages/pasture/cn/MyAnimal/stration?livestock=${animal}`)
  await expect(top(page).getByText(general.gone.cn)).toBeVisible()
})

test('breeds that did not come are asked for again at a tap, and the animal shows its own meanwhile', async ({ visit, world }) => {
  const { registry } = world.local.world
  const sheep = Array.from(registry.of(1).animals.values()).find(({ livestockVarietyId }) => livestockVarietyId === 21)!
  // The breeds get no answer, and without `after` nothing else is said about what the server did.
  await local(world, 'fail', { path: 'livestock/livestockvariety', silent: true })
  const animal = encodeURIComponent(JSON.stringify(sheep))
  const page = await visit(`/pages/pasture/mn/My/livestock/manageLivestock?livestock=${animal}`, {
    as: '13800000001',
    pasture: 1,
    lang: 'mn',
  })
  const breed = top(page).locator('.select .picked').first()
  // This name comes with the animal itself, so it can be shown without the list of breeds.
  await expect(breed).toContainText(sheep.livestockVarietyNameMn!)
  await pause(page)
  await breed.click()
  await pause(page)
  // The first tap asks for the breeds again; this one finds them and opens the choice.
  await breed.click()
  await expect(top(page).locator('.columns .column')).toHaveCount(4)
})

test('seven lambs that their herd refuses stay seven: he hears where they are, and tries again only to bring them there', async ({
  visit,
  world,
}) => {
  const { animals, herds } = world.local.world.registry.of(1)
  const herd = Array.from(herds.values()).find(({ groupName }) => groupName === '羔羊群')!
  // Sizes before, so that the end can tell seven added once from seven added twice.
  const before = [animals.size, herd.rows.size] as const
  const group = encodeURIComponent(JSON.stringify({ id: herd.id, groupName: herd.groupName }))
  const page = await visit(`/pages/pasture/cn/MyAnimal/cattle?livestockTypeId=2&group=${group}`, { as: '13800000001', pasture: 1 })
  // No `after` and no `silent`: the joining does not happen, and the page hears why.
  const refusal = { path: 'livestock/livestocklivestockgroup/batch', method: 'POST', msg: '服务繁忙' }
  await page.locator('input').fill('7')
  await local(world, 'fail', refusal)
  await page.locator('.end .button').click()
  // Adding and joining are separate requests: the seven exist already, only their place in the
  // herd is missing.
  await expect(page.getByText('已添加7头，未能加入畜群。服务繁忙')).toBeVisible()
  await pause(page)
  await page.locator('.end .button').click()
  await expect(page.getByText('添加成功!')).toBeVisible()
  // Seven and seven: had the second tap added animals again, the first number would be 14.
  expect([animals.size - before[0], herd.rows.size - before[1]]).toEqual([7, 7])

  // The same refusal on the way through the herd's own menu, this time left unmended.
  await page.goto(`${world.url}/?2#/pages/pasture/cn/MyAnimal/lives`)
  await top(page).getByText('绵羊').click()
  await top(page).getByText('羔羊群').click()
  await pause(page)
  await top(page).getByRole('button', { name: '快捷功能' }).click()
  await pause(page)
  await top(page).getByText('添加牲畜').click()
  await top(page).locator('input').fill('7')
  await local(world, 'fail', refusal)
  await top(page).locator('.end .button').click()
  await expect(page.getByText('已添加7头，未能加入畜群。服务繁忙')).toBeVisible()
  await pause(page)
  await page.goBack()
  await sayYes(page)
  // As he leaves without trying again, he is told where the seven can be found.
  await expect(page.getByText('新添加的7头牲畜可在“未分组”中查看')).toBeVisible()
})

test('whoever does not hear whether his 20 sheep were added is told so, and asked as he leaves', async ({ visit, world }) => {
  const { animals } = world.local.world.registry.of(1)
  const before = animals.size
  const page = await visit('/pages/pasture/cn/MyAnimal/cattle?livestockTypeId=2', { as: '13800000001', pasture: 1 })
  await page.locator('input').fill('20')
  // The sheep are added, but the page does not hear of it.
  await local(world, 'fail', { path: 'livestock/livestock/batch', method: 'POST', silent: true, after: true })
  // What was there before is read first.
  await page.route('**/livestock/livestock/all?**', (route) => (animals.size > before ? route.fulfill({ status: 500 }) : route.continue()))
  // Once the sheep are there, each reading of the animals fails through the route above, so the
  // page cannot count them either. It has to say that it does not know, at both taps.
  for (const _ of ['at first', 'again']) {
    await page.locator('.end .button').click()
    await expect(page.getByText('无法确认是否已添加，请到“未分组”查看')).toBeVisible()
    await pause(page)
  }
  await page.goBack()
  await expect(page.getByText(leaveUnclear.cn)).toBeVisible()
  // Twenty and not forty: the second tap did not add them once more.
  expect(animals.size).toBe(before + 20)
})

test('the page of a sheep shows the ear tag that a colleague has given it meanwhile, under what is written there', async ({
  visit,
  world,
}) => {
  const sheep = Array.from(world.local.world.registry.of(1).animals.values()).find(({ status }) => status === 0)!
  // Written down before the tag is given, so the address carries the sheep as it was without it.
  const handed = encodeURIComponent(JSON.stringify(sheep))
  sheep.earTagCode = 'NM-2041'
  const page = await visit(`/pages/pasture/cn/MyAnimal/stration?livestock=${handed}`, { as: '13800000001', pasture: 1 })
  const [name, tag] = [page.locator('input').first(), page.locator('input').last()]
  await expect(tag).toHaveValue('NM-2041')
  await name.fill('白脸')
  // A colleague changes both fields while the name typed here is still unsaved.
  Object.assign(sheep, { name: '花脸', earTagCode: 'NM-2042' })
  await pause(page)
  await press(page, '增加到畜群')
  // Coming back from the other page makes this one read the sheep again.
  await page.goBack()
  await expect(tag).toHaveValue('NM-2042')
  // The field he has written in keeps his text, while the untouched tag follows the registry.
  await expect(name).toHaveValue('白脸')

  // He takes a call over the wheel, and closes it as it was.
  const sex = top(page).locator('.picked').nth(1)
  const [hers, his] = [202, 201]
  // Makes sure that the change below is one: if the sheep were already 201, the test would prove
  // nothing.
  expect(sheep.sexId).toBe(hers)
  await sex.click()
  await pause(page)
  sheep.sexId = his
  for (const state of ['hidden', 'visible']) {
    await page.evaluate((value) => {
      // `visibilityState` cannot be assigned, so the document gets a property of its own that
      // hides it. It is configurable because the second round defines it again.
      Object.defineProperty(document, 'visibilityState', { value, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, state)
  }
  await expect(sex).toContainText('公')
  // Accepting the wheel he had opened before the change must not bring the old sex back.
  await page.getByText('确认', { exact: true }).click()
  await pause(page)
  await expect(sex).toContainText('公')
})

test('who only looks at the name of a sheep with the keyboard, and at its birthday, has changed nothing', async ({ visit, world }) => {
  const sheep = Array.from(world.local.world.registry.of(1).animals.values()).find(({ status }) => status === 0)!
  // The trailing space counts: if opening and closing the keyboard trimmed the name, the page
  // would take it for a change.
  sheep.name = 'ᠴᠠᠭᠠᠨ '
  const page = await visit(`/pages/pasture/mn/My/livestock/manageLivestock?livestock=${encodeURIComponent(JSON.stringify(sheep))}`, {
    lang: 'mn',
    as: '13800000001',
    pasture: 1,
  })
  await page.locator('.field').first().click()
  await page.getByLabel('done').click()
  await pause(page)
  await page.locator('.picked').last().click()
  await pause(page)
  // The wheel is accepted without being turned, which must not count as a new birthday.
  await page.locator('.answer.yes').click()
  await pause(page)
  // It asks before it sends.
  await page.locator('.end .button').first().click()
  // With nothing changed no question comes up, and one tap is enough to leave.
  await expect(page).not.toHaveURL(/manageLivestock/)
})

test('a sheep that a buyer orders while its owner is asked is not marked as lost', async ({ visit, world }) => {
  // Status 0 to start with, so that marking it as lost is offered at all.
  const sheep = Array.from(world.local.world.registry.of(1).animals.values()).find(({ status }) => status === 0)!
  const page = await visit(`/pages/pasture/cn/MyAnimal/stration?livestock=${encodeURIComponent(JSON.stringify(sheep))}`, {
    as: '13800000001',
    pasture: 1,
  })
  await top(page).getByText('遗失').click()
  await expect(page.getByText('确定要设置该牲畜为遗失状态吗')).toBeVisible()
  // The order falls between the question and its answer, so his yes rests on a status that no
  // longer holds.
  sheep.status = 1
  await sayYes(page)
  await expect(page.getByText('设置失败,内容已变更，请确认后再提交')).toBeVisible()
  // Still 1, not the 3 of a lost animal: the page checks again before it writes.
  expect(sheep.status).toBe(1)
})

test('who would sell herds of which nothing was weighed hears why none of them is ticked', async ({ visit, world }) => {
  // With no weight in the whole pasture, not a single herd qualifies for the sale.
  for (const animal of world.local.world.registry.of(1).animals.values()) animal.weight = undefined
  const page = await visit('/pages/pasture/cn/MyAnimal/selectItem?viewType=shelves&livestockTypeId=2', { as: '13800000001', pasture: 1 })
  await top(page).getByText('全选').click()
  await expect(page.getByText('部分牲畜未录入体重,不允许选择')).toBeVisible()
  // Selecting all must not leave a herd ticked that it has just refused.
  await expect(top(page).getByText('已选择0头')).toBeVisible()
})

test('a sheep that is weighed on the way to its sale is ticked afterwards', async ({ visit, world }) => {
  const { registry } = world.local.world
  const herd = Array.from(registry.of(1).herds.values()).find(({ groupName }) => groupName === '羔羊群')!
  const lamb = Array.from(herd.rows.keys(), (id) => registry.animal(id)!).find(({ status }) => status === 0)!
  // Without a weight the lamb cannot be ticked for sale right away, so the tap below asks for one
  // first.
  lamb.weight = undefined
  const group = encodeURIComponent(JSON.stringify({ id: herd.id, groupName: herd.groupName }))
  const page = await visit(`/pages/pasture/cn/MyAnimal/selectGroupItem?type=shelves&livestockTypeId=2&group=${group}`, {
    as: '13800000001',
    pasture: 1,
  })
  await top(page).getByText(lamb.code).click()
  // The field has the focus already, which is why the weight can be typed without tapping into it.
  await expect(top(page).locator('input')).toBeFocused()
  await page.keyboard.type('31.5')
  await top(page).getByText('保存').last().click()
  // Saving the weight completes the first tap: he need not tick the lamb a second time.
  await expect(top(page).getByText('已选择1头')).toBeVisible()
  expect(lamb.weight).toBe(31.5)
})
