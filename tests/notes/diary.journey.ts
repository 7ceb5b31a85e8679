/*
 * Drives the diary form through a refused upload, a refused save and a lost answer, then edits the
 * saved note. Failures are set with `local` just before the step that meets them. The last check
 * reads the world's notes, where a duplicate or a dropped picture would show.
 */
import { expect, local, test } from '../journey'

test('a note with a picture survives a refusal and is there once, and a changed one keeps what it had', async ({ visit, world }) => {
  const page = await visit('/pages/herdsman/cn/my/myDiary/diary', { as: '13800000004' })
  const save = page.locator('.button:visible', { hasText: '保存' })
  const text = page.locator('textarea:visible')
  await page.getByLabel('新建日记').first().click()
  await save.click()
  await expect(page.getByText('请填写内容')).toBeVisible()
  await text.fill('今天下雪了')
  // Two refusals, because the picture is sent once when chosen and again with the first save. The
  // third attempt passes, so the next save gets as far as the note itself.
  await local(world, 'fail', { path: 'file/file/image', code: 500, msg: '服务繁忙', times: 2 })
  // The wait starts before the click, or the chooser could open unnoticed.
  const chooser = page.waitForEvent('filechooser')
  await page.getByLabel('+', { exact: true }).click()
  await (await chooser).setFiles('src/static/logo.png')
  // It is sent again with the form, which tells what keeps it back.
  await expect(page.getByText('上传失败! 服务繁忙')).toBeVisible()
  await save.click()
  await expect(page.getByText('1个文件上传失败')).toBeVisible()
  await local(world, 'fail', { path: 'note/note', method: 'POST', code: 500, msg: '服务繁忙' })
  await save.click()
  await expect(page.getByText('保存失败! 服务繁忙')).toBeVisible()
  await local(world, 'fail', { path: 'note/note', method: 'POST', silent: true, after: true })
  // A double tap comes on top of the lost answer; either could leave a second note.
  await save.dblclick()

  await page.getByText('今天下雪了').last().click()
  // What has just opened takes no tap at first.
  await page.waitForTimeout(600)
  await page.locator('.uni-page-head-btn:visible').last().click()
  await page.getByText('编辑', { exact: true }).click()
  await expect(text).toHaveValue('今天下雪了')
  await text.fill('今天下了大雪')
  await save.click()
  await expect(page.getByText('今天下了大雪')).toBeVisible()
  await expect(page).toHaveURL(/myDiary\/diary/)

  const own = world.local.world.notes.filter(({ userId }) => userId === 4)
  expect(own.map(({ content, noteFileEntityList }) => [content, noteFileEntityList.length])).toEqual([
    ['给三户牧民的牛看了病。', 0],
    ['今天下了大雪', 1],
  ])
})
