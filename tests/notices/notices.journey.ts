/*
 * Plays the administrator's notice and announcement forms and the readers' side against the local
 * world, checking the stored records as well as the pages. Shared helpers find visible form parts,
 * press the last button in the page head and write the text of one language. Records taken from
 * `world.local.world` are live: tests change them to act as another phone, and poll them to see a
 * save arrive. Failures are set with `local` before the request they are meant for.
 */
import type { Page } from '@playwright/test'
import { mayHaveArrived } from '../../src/common/texts/failures'
import { general } from '../../src/common/texts/general'
import { texts } from '../../src/screens/notices/writing/texts'
import { expect, local, sayYes, test, top } from '../journey'

const [administrator, herder] = ['13800000003', '13800000002']
const home = '/pages/villageAdmin/cn/home'

/**
 * Pages lower in the stack can stay in the document while hidden, so the helpers match visible
 * elements only.
 */
const line = (page: Page, label: string) => page.locator('.line:visible', { hasText: label })
const button = (page: Page, text: string) => page.locator('.button:visible', { hasText: text })
async function inBar(page: Page) {
  // A page that has just opened takes no tap yet.
  await page.waitForTimeout(600)
  await page.locator('.uni-page-head-btn:visible').last().click()
}

/** Writes the page of one language and goes back to the form. */
async function write(page: Page, title: string, content: string) {
  // The title is the first visible textarea and the content the last. The head button then submits
  // them, and `sayYes` answers the question that follows.
  await page.locator('textarea:visible').first().fill(title)
  await page.locator('textarea:visible').last().fill(content)
  await inBar(page)
  await sayYes(page)
}

test('a notice reaches those who were chosen once, though the answer is lost, and counts its readers', async ({ visit, world }) => {
  const { notices, villagers } = world.local.world
  const before = notices.list.length
  const page = await visit(`${home}/noticeList`, { as: administrator })
  await inBar(page)
  await button(page, '发送通知').click()
  await expect(page.getByText('请填写标题')).toBeVisible()
  await line(page, '汉文内容').click()
  await write(page, '明天开会', '上午九点，带上防疫证。')
  await expect(line(page, '汉文内容')).toContainText('明天开会')

  const chooser = page.waitForEvent('filechooser')
  await page.getByLabel('+', { exact: true }).click()
  await (await chooser).setFiles('src/static/logo.png')

  await line(page, '接收人员').click()
  await button(page, '添加人员').click()
  const tick = async (mobile: string) => {
    await page.locator('input:visible').fill(mobile)
    await page.locator('.person-row', { hasText: mobile }).getByRole('checkbox').click()
  }
  // A villager without a `userId` can't be chosen: the tick brings a message, and the count after
  // the two further ticks is 2, not 3.
  const unverified = villagers.of(1525260201).find(({ userId }) => !userId)!
  await tick(unverified.mobile)
  await expect(page.getByText('牧民未认证')).toBeVisible()
  for (const mobile of [herder, '13800000001']) await tick(mobile)
  await button(page, '确认').click()
  await expect(page.getByText('2人', { exact: true })).toBeVisible()

  // Who leaves a changed choice is asked.
  await page.waitForTimeout(600)
  await page.goBack()
  // Takes the default button instead of the yes, which keeps the selection page open so that the
  // choice can still be confirmed.
  await page.locator('.uni-modal__btn_default:visible').click()
  await button(page, '确认').click()

  // The notice is stored but its answer is lost, so sending it again would show as a second entry
  // in the list.
  await local(world, 'fail', { path: 'notice/notice', method: 'POST', silent: true, after: true })
  await button(page, '发送通知').click()
  await expect(page.getByText('您确定要发送通知吗？（2人）')).toBeVisible()
  await sayYes(page)
  await expect(page.getByText('发送通知成功')).toBeVisible()
  await expect(page.getByText('通知2人,2人未读').first()).toBeVisible()
  expect(notices.list).toHaveLength(before + 1)
  const sent = notices.list[before]!
  expect(sent).toMatchObject({ cn: { title: '明天开会', voiceId: null }, fileList: [expect.any(Number)] })
  expect(sent.mn).toBeUndefined()
  // Receivers keep the order in which they were ticked, 2 and then 1, and `false` means not yet
  // read.
  expect([...sent.receivers]).toEqual([
    [2, false],
    [1, false],
  ])

  // Read, it has no dot any more, and the administrator sees who is left.
  const reader = await visit('/pages/msg/mn/notice', { as: herder, lang: 'mn' })
  const row = reader.locator('.row', { hasText: '明天开会' })
  await expect(row.locator('.dot')).toBeVisible()
  await row.click()
  await expect(reader.getByText('上午九点，带上防疫证。').last()).toBeVisible()
  await reader.waitForTimeout(600)
  await reader.goBack()
  await expect(row.locator('.dot')).toHaveCount(0)
  // The result is dropped because a visit by the same user moves the `page` already held, which
  // the next lines go on using.
  await visit(`${home}/noticeModify?id=${sent.id}`, { as: administrator })
  // One of the two receivers has read the notice by now, which leaves 1.
  await expect(line(page, '未读人员')).toContainText('1人')
  await line(page, '未读人员').click()
  await expect(page.getByText('巴雅尔')).toBeVisible()
})

for (const lang of ['cn', 'mn'] as const)
  test(`who chooses receivers opens one by the name, and by the face ${lang === 'cn' ? 'too' : 'chooses'} (${lang})`, async ({ visit }) => {
    // Only the first `cn` is replaced, and that is the language folder within `home`.
    const page = await visit(`${home}/peopleSelectList`.replace('cn', lang), { as: administrator, lang })
    const row = page.locator('.person-row').first()
    await row.locator('.face').click()
    // In Mongolian the face ticks the row and the name opens the villager; in Chinese the face has
    // already opened the page.
    if (lang === 'mn') {
      await expect(row.getByRole('checkbox')).toHaveAttribute('aria-checked', 'true')
      await row.locator('.name').click()
    }
    await expect(page).toHaveURL(/villagerInfo/)
  })

for (const kind of ['notice', 'announcement'] as const) {
  test(`only what was edited goes over the ${kind} that the other phone has corrected meanwhile`, async ({ visit, world }) => {
    const { notices, announcements } = world.local.world
    // The filters pick a record with both languages and with attachments, so that an edit of one
    // title has other parts it could lose. Being functions, the two searches don't both run: just
    // the one for `kind` is called.
    const sent = {
      notice: () => notices.list.filter(({ cn, mn, fileList }) => cn?.voiceId && mn && fileList.length).pop()!,
      announcement: () => announcements.list.filter(({ typeId, cn, mn, images }) => typeId === 0 && cn && mn && images.length).pop()!,
    }[kind]()
    // Must come before the copy below, so that `before` holds the same regions.
    if ('regionList' in sent) sent.regionList = [{ regionId: 1525260201 }]
    // A deep copy is needed because `sent` is the live record, which both the other phone's
    // changes and the save alter.
    const before = structuredClone(sent)
    const page = await visit(`${home}/${kind === 'notice' ? 'noticeModify' : 'publicModify'}?id=${sent.id}`, { as: administrator })
    await line(page, '汉文内容').click()
    await expect(page.getByText(before.cn!.content)).toBeVisible()
    await inBar(page)
    await page.locator('textarea:visible').first().fill('新标题')
    await inBar(page)
    await sayYes(page)
    await expect(line(page, '汉文内容')).toContainText('新标题')

    // Acts as the other phone: these fields change after the form has loaded them, and the form's
    // user hasn't touched them.
    sent.cn!.content = '改到下午三点'
    sent.mn!.title = 'ᠬᠤᠷᠠᠯ'
    // The copy has its own receivers, so the new one is added to both; otherwise the final
    // comparison would not expect it.
    for (const one of [sent, before]) if ('receivers' in one) one.receivers.set(5, false)
    await button(page, kind === 'notice' ? '重新发送' : '重新发布').click()
    // The question has to give the current number of receivers, including one set after the form
    // was opened.
    if ('receivers' in sent) await expect(page.getByText(`（${sent.receivers.size}人）`)).toBeVisible()
    await sayYes(page)
    await expect.poll(() => sent.cn?.title).toBe('新标题')
    // The expected merge: the Chinese title from this form, the Chinese content and Mongolian
    // title from the other phone, and the rest as it was before.
    const corrected = { cn: { ...before.cn!, title: '新标题', content: '改到下午三点' }, mn: { ...before.mn!, title: 'ᠬᠤᠷᠠᠯ' } }
    expect(sent).toMatchObject({ ...before, ...corrected, updateTime: expect.any(Number) })
  })
}

test('a notice gets its old title back after the answer to another one was lost', async ({ visit, world }) => {
  const sent = world.local.world.notices.list.filter(({ cn, sendUserId }) => cn && sendUserId === 3).pop()!
  const { title, content } = sent.cn!
  const page = await visit(`${home}/noticeModify?id=${sent.id}`, { as: administrator })
  // Sends the notice with another title and the same content. It polls the world because, with the
  // answer lost, the page can't confirm the save.
  const send = async (written: string) => {
    await line(page, '汉文内容').click()
    await expect(page.getByText(content).last()).toBeVisible()
    await inBar(page)
    await write(page, written, content)
    await expect(line(page, '汉文内容')).toContainText(written)
    await button(page, '重新发送').click()
    await sayYes(page)
    await expect.poll(() => sent.cn!.title).toBe(written)
  }
  await local(world, 'fail', { path: `notice/notice/${sent.id}`, method: 'PUT', silent: true, after: true })
  await send('会议取消')
  await expect(page.getByText(mayHaveArrived.cn)).toBeVisible()
  // The old title equals what the form first loaded, but the world now holds the other one. A form
  // that compared with its first state would find nothing changed and leave the title out.
  await send(title)
})

test('a disclosure needs its period, a picture, and contacts in the language that is written', async ({ visit, world }) => {
  const { announcements, push } = world.local.world
  // Gathers the types of the messages pushed to the phone registered for 1. It must listen before
  // the form is sent, and the last check expects exactly one, `publish`.
  const heard: unknown[] = []
  push.register(1, 'phone')
  push.listen('phone', (message) => heard.push(message?.payload.type))
  const before = announcements.list.length
  const page = await visit('/pages/villageAdmin/mn/home/publicAdd', { as: administrator, lang: 'mn' })
  // Expected wording comes from the app's own text tables, so these checks follow a change of
  // text.
  const says = ({ mn }: { mn: string }) => expect(page.getByText(mn, { exact: true }).last()).toBeVisible()
  const send = () => page.locator('.end .button:visible').click()

  // A Chinese text is enough for a Mongolian reader's form.
  await line(page, texts.content.cn.mn).click()
  await write(page, '饲草分配', '各户数量如下')
  await line(page, texts.type.mn).click()
  await page.getByText(texts.disclosure.mn, { exact: true }).last().click()
  // The form names one missing thing at a time: first the picture, then the period, then the
  // contacts. The order of the steps below depends on that.
  await send()
  await says(texts.noPicture)
  const chooser = page.waitForEvent('filechooser')
  await page.getByLabel('+', { exact: true }).click()
  await (await chooser).setFiles('src/static/logo.png')
  await send()
  await says(texts.noPeriod)
  await line(page, texts.period.mn).click()
  // Choosing the 10th and then the 20th gives a period of ten days, which is checked at the end.
  for (const day of ['10', '20']) await page.locator('.day:visible').getByText(day, { exact: true }).first().click()
  await page.locator('.answer.yes:visible').click()

  await send()
  // The page on which they are missing opens by itself.
  await page.locator('input:visible').first().fill('13800000003')
  await page.locator('input:visible').last().fill('宝音')
  await inBar(page)
  await sayYes(page)
  await send()
  await page.getByText(general.confirm.mn, { exact: true }).last().click()
  await expect.poll(() => announcements.list.length).toBe(before + 1)
  const made = announcements.list[before]!
  expect(made).toMatchObject({ typeId: 0, cn: { title: '饲草分配', contactPerson: '宝音', contactMobile: '13800000003' }, mn: undefined })
  // Divides by the milliseconds in a day; rounding absorbs a difference of less than half a day.
  expect(Math.round((made.endTime! - made.startTime!) / 86400000)).toBe(10)
  expect(heard).toEqual(['publish'])
})

test('the dot at the administrator’s notices goes with the last one that is read', async ({ visit, world }) => {
  await local(world, 'notice', { mobile: '13800000005' })
  const page = await visit('/pages/tabBar/message', { as: '13800000005' })
  const row = page.locator('.row', { hasText: '管理员通知' })
  await expect(row.locator('.dot')).toBeVisible()
  await row.click()
  // Limits the search to the page on top, as the message page below has rows with dots too.
  await page.locator('uni-page:last-of-type .row .dot').click()
  await expect(page.getByText('来源：宝音')).toBeVisible()
  // Two steps back, from the notice to its list and from there to the message page, with a pause
  // before each because a page that has just opened takes no tap.
  for (const _ of [1, 2]) {
    await page.waitForTimeout(600)
    await page.goBack()
  }
  // The row must be there first, or a count of zero dots would also pass on a page not yet drawn.
  await expect(row).toBeVisible()
  await expect(row.locator('.dot')).toHaveCount(0)
})

test('a notice of the system says what its list had, when it does not come itself', async ({ visit, world }) => {
  const { id, cn } = world.local.world.notices.list.filter(({ type, receivers }) => type === 1 && receivers.has(1)).pop()!
  const page = await visit('/pages/msg/systemNotification', { as: '13800000001' })
  // The request for the notice itself gets no answer, so the content checked below has to come
  // from what the list had loaded.
  await local(world, 'fail', { path: `notice/notice/user/${id}`, silent: true })
  await page.getByText(cn!.title).first().click()
  await expect(page).toHaveURL(/Detail/)
  // The stored content may hold markup while the page shows text, so tags are removed first:
  // `<p>a</p>` becomes `a`.
  await expect(top(page)).toContainText(cn!.content.replace(/<[^<>]*>/g, ''))
})

test('what a notice’s form has opened can be loaded anew: it is read again, or leads back to the form', async ({ visit, world }) => {
  const { id, receivers } = world.local.world.notices.list.filter(({ cn, sendUserId }) => cn && sendUserId === 3).pop()!
  const page = await visit(`${home}/noticeModify?id=${id}`, { as: administrator })
  await line(page, '未读人员').click()
  const toCall = page.getByLabel('打电话')
  await expect(toCall.first()).toBeVisible()
  // Lets all receivers but one read the notice: with 3 receivers, 2 read it. The reloaded page
  // must then show a single call button, which proves that it asked again.
  await local(world, 'readNotice', { id, people: receivers.size - 1 })
  await page.reload()
  await expect(toCall).toHaveCount(1)

  await visit(`${home}/noticeModify?id=${id}`, { as: administrator })
  await line(page, '接收人员').click()
  await expect(button(page, '添加人员')).toBeVisible()
  await page.reload()
  // After a reload the selection page gives way to the form, which again shows the full number of
  // receivers and the one who hasn't read it.
  await expect(line(page, '接收人员')).toContainText(`${receivers.size}人`)
  await expect(line(page, '未读人员')).toContainText('1人')
})
