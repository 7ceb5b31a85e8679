/*
 * Drives the ranch pages in a browser and compares what they show with the objects of the local
 * world that serves them. The tests read that world directly and sometimes change it behind an
 * open page, while `local(world, 'fail', …)` arranges a failure for a request path before the step
 * that sends it. Expected words come mostly from the app's own text tables, which lets the same
 * steps run in both languages.
 */
import { general } from '../../src/common/texts/general'
import { pasture } from '../../src/common/texts/pasture'
import { uploadRefused } from '../../src/common/texts/uploads'
import { texts as mine } from '../../src/screens/homes/mine/texts'
import { texts as raising } from '../../src/screens/livestock/raising/texts'
import { form, ranchTab, trace } from '../../src/screens/ranch/texts'
import { expect, local, pause, press, test, top } from '../journey'

for (const lang of ['cn', 'mn'] as const) {
  test(`a herdsman records what was done with his sheep, once, whatever fails on the way (${lang})`, async ({ visit, world, context }) => {
    await context.grantPermissions(['geolocation'])
    await context.setGeolocation({ latitude: 44.58, longitude: 117.6 })
    const { ranchCatalogue, ranchRecords } = world.local.world
    const sheep = ranchCatalogue.types[1]!
    // Later checks are relative to this count: unchanged after the refused submit, and one more
    // after the final one.
    const before = ranchRecords.traces.length
    const page = await visit(`/pages/ranch/cn/business/traceBack/traceBackAdd?id=${sheep.id}`, { lang, as: '13800000001' })
    // Hides the imported `top` helper inside this test. The last `uni-page` is the page on top of
    // the stack.
    const top = page.locator('uni-page').last()
    const submit = top.locator('.end .button')

    // The form is sent empty first, so that it has to ask for a category before anything else
    // happens.
    await submit.click()
    await expect(page.getByText(trace.chooseCategory[lang])).toBeVisible()
    await top.getByRole('radio', { name: '剪毛' }).click()
    // Arranged before the picture is chosen, because choosing it already starts the upload,
    // without waiting for the submit.
    await local(world, 'fail', { path: 'file/file/image', silent: true })
    // The wait starts before the click. Started afterwards, it could miss a chooser that has
    // already opened.
    const picking = page.waitForEvent('filechooser')
    await top.locator('.add, .adding, [aria-label="+"]').last().click()
    await (await picking).setFiles('server/pictures/photos/wool-2.webp')
    // The photo did not arrive: it stays, and goes out with the form.
    await expect(page.getByText(uploadRefused[lang].split('%1')[0]!.trim())).toBeVisible()
    // This time the server answers with an error: its message has to reach the page, and no trace
    // may have been recorded.
    await local(world, 'fail', { path: 'ranch/ranchfarming', method: 'POST', code: 500, msg: '服务繁忙' })
    await submit.click()
    await expect(page.getByText('服务繁忙')).toBeVisible()
    expect(ranchRecords.traces.length).toBe(before)
    // The lost answer and the double click both invite a second sending. The form must still
    // report success, with the count at `before + 1`.
    await local(world, 'fail', { path: 'ranch/ranchfarming', method: 'POST', silent: true, after: true })
    await submit.dblclick()
    await expect(page.getByText(form.submitted[lang])).toBeVisible()
    await expect.poll(() => ranchRecords.traces.length).toBe(before + 1)
    // Index 0 holds the new trace. Its single picture is the one whose first upload failed, so the
    // form has delivered it after all.
    expect(ranchRecords.traces[0]).toMatchObject({ typeId: sheep.id, ranchId: 1, pictures: [{ pictureType: 0 }] })
  })
}

test('an owner sees how his animals are kept, also after he has changed it', async ({ visit }) => {
  const page = await visit('/pages/ranch/cn/tabBar/ranchIndex', { as: '13800000001' })
  await page.getByRole('tab', { name: '追溯' }).click()
  // A locator is resolved again at each use, so the last check reads the list as it is drawn after
  // the edit, not an element remembered from before.
  const kept = page.locator('.type').first()
  await expect(kept).toContainText('蒙古牛')
  await kept.locator('.edit').click()
  await page.locator('uni-page:visible input').fill('47')
  await page.getByText(form.submit.cn).click()
  await expect(kept).toContainText('47')
})

test('an owner finds his animals from the last tab', async ({ visit }) => {
  const page = await visit('/pages/ranch/cn/tabBar/ranchIndex', { as: '13800000001' })
  await page.getByRole('tab').last().click()
  await expect(page.getByText(ranchTab.animals.cn)).toBeVisible()
  await page.getByText(ranchTab.raising.cn).click()
  await expect(page).toHaveURL(/userType=pasture/)
})

for (const lang of ['cn', 'mn'] as const)
  test(`who works on another's pasture finds its herds from the start, and weighs a cow (${lang})`, async ({ visit, world }) => {
    const { registry } = world.local.world
    // The herd is looked up by name in pasture 1, and the cow is the first key of its rows. Both
    // must exist, or the test stops here with an error.
    const herd = Array.from(registry.of(1).herds.values()).find(({ groupName }) => groupName === '育肥牛')!
    const cow = registry.animal(Array.from(herd.rows.keys())[0]!)!
    const page = await visit('/pages/tabBar/home', { lang, as: '13800000002', pasture: 0 })
    await page.locator('.uni-tabbar__item').last().click()
    await page.locator('uni-page:visible').getByText(mine.pasture[lang], { exact: true }).click()
    await expect(page.getByRole('tab')).toHaveCount(2)
    await page.getByRole('tab').last().click()
    // Given an array, `toHaveText` also demands the number of rows: a second entry would fail the
    // check just as a wrong text would.
    await expect(top(page).locator('.entries .row')).toHaveText([ranchTab.raising[lang]])
    await pause(page)
    await press(page, ranchTab.raising[lang])

    await press(page, /育肥牛/)
    await press(page, cow.code)
    await top(page).getByRole('button', { name: pasture.shortcuts[lang] }).click()
    await pause(page)
    await press(page, raising.updateWeight[lang])
    await top(page).locator('.box input').fill('512.5')
    await press(page, general.confirm[lang])
    // `cow` is the world's own object, so polling it shows when the weight has arrived at the
    // server. `toBe` is strict: the typed text has to end up as the number 512.5.
    await expect.poll(() => cow.weight).toBe(512.5)
  })

test('who changes the words of a moment leaves the pictures that a colleague has changed meanwhile', async ({ visit, world }) => {
  const { moments } = world.local.world.ranchRecords
  const page = await visit('/pages/ranch/cn/business/ranchMoments/ranchMoments', { as: '13800000001', pasture: 1 })
  // The page opens its first record, the test takes the first moment of ranch 1. That both are the
  // same is proved below, when the text field shows this description.
  const shown = moments.find(({ ranchId }) => ranchId === 1)!
  await page.locator('.record .title').first().click()
  const words = page.locator('uni-page').last().locator('textarea')
  await expect(words).toHaveValue(shown.description!)
  // Changed while the form is already open, so the form still knows the earlier pictures. One
  // picture kept plus two repeats of it makes the three that are expected after saving.
  shown.pictures = shown.pictures.slice(0, 1).concat(shown.pictures[0]!, shown.pictures[0]!)
  await words.fill('春天来了')
  await page.getByText(form.submit.cn).last().click()
  // Waiting for the new words first means that the picture count below is read after the save has
  // reached the record.
  await expect.poll(() => shown.description).toBe('春天来了')
  expect(shown.pictures).toHaveLength(3)
})
