/*
 * Tests the list of conversations in both languages, and a chat opened from another's pasture. The
 * first test plants 500 conversations in local storage before it opens the message tab, then
 * checks that few rows are in the document and that the last can still be reached. The second
 * writes from a pasture page and has the server send two answers, which must land in that same
 * chat.
 */
import { texts } from '../../src/screens/homes/pasture/texts'
import { expect, keptBy, local, pause, signIn, test, top } from '../journey'

for (const lang of ['cn', 'mn'] as const) {
  test(`of 500 conversations those in sight are drawn, and the last one is reached (${lang})`, async ({ page, world }) => {
    await signIn(page, world, { lang, as: '13800000001' })
    const { id } = JSON.parse((await keptBy(world, { as: '13800000001' })).userInfo!) as { id: number }
    // Every third message is Mongolian: rows 0, 3 and 6 are, rows 1, 2, 4 and 5 are Chinese. Rows
    // of both scripts are thus mixed along the whole list.
    const messagesList = Array.from({ length: 500 }, (_, at) => ({
      storeId: 5000 + at,
      storeName: `no${at}`,
      unread: 0,
      msgList: [{ uid: 1, id: at, type: 'TEXT', message: at % 3 ? '你好' : 'ᠰᠠᠢᠨ ᠪᠠᠢᠨ᠎ᠠ ᠤᠤ' }],
    }))
    await page.evaluate(
      ([key, inboxes]) => localStorage.setItem(key!, inboxes!),
      [
        `localMsgList${id}`,
        JSON.stringify({
          [`${id}ranch0`]: { unread: 0, messagesList },
          // Written to a pasture that is not his
          [`${id}ranch999`]: { unread: 0, messagesList: [{ ...messagesList[0], storeId: 4999, storeName: 'stray' }] },
        }),
      ],
    )
    await page.goto(`${world.url}/#/pages/tabBar/message`)
    await expect(page.getByText('stray', { exact: true })).toBeInViewport()
    await expect(page.getByText('no0', { exact: true })).toBeInViewport()

    // Sizes are guessed until a row has been drawn: the end lies a little further than it seemed.
    await expect(async () => {
      // Each try scrolls again, because drawing new rows can move the end. The short inner timeout
      // leaves room for many tries within the 20 seconds.
      await page.locator('.rows').evaluate((rows) => rows.scrollIntoView({ block: 'end', inline: 'end' }))
      await expect(page.getByText('no499', { exact: true })).toBeInViewport({ timeout: 300 })
    }).toPass({ timeout: 20_000 })
    // The pattern counts the numbered names alone, so the stray row is left out. Fewer than 40 of
    // 500 means that rows out of sight are not in the document.
    expect(await page.getByText(/^no\d+$/).count()).toBeLessThan(40)
  })

  test(`who works on another's pasture reads what he is answered where he has written (${lang})`, async ({ visit, world }) => {
    const page = await visit('/pages/index/index?userType=pasture', { lang, as: '13800000002', pasture: 1 })
    await page.getByRole('tab').last().tap()
    await top(page).locator('.name').tap()
    await top(page).locator('.eye').tap()
    await top(page).getByText(texts.write[lang], { exact: true }).tap()
    // Fits the address of the Chinese chat and that of the Mongolian one, which has a further
    // folder in its path.
    await expect(page).toHaveURL(/msg\/.*chat/)
    await pause(page)
    if (lang === 'cn') {
      await page.locator('textarea').fill('ᠰᠠᠢᠨ')
      await page.getByText('发送', { exact: true }).tap()
    } else {
      await page.getByLabel('keyboard').tap()
      for (const letter of ['ᠰ', 'ᠠ', 'ᠢ', 'ᠨ']) await page.locator('.key-panel .key', { hasText: letter }).first().tap()
      await page.getByLabel('done').tap()
    }
    const said = top(page).locator('.bubble')
    await expect(said).toContainText(['ᠰᠠᠢᠨ'])
    await local(world, 'message', { to: 2, from: 1, message: 'to him' })
    await local(world, 'message', { to: 2, from: 1, message: 'to the pasture', ranch: 1 })
    // The array is matched in order, so both answers must stand after his own words, whether sent
    // to him or to the pasture.
    await expect(said).toContainText(['ᠰᠠᠢᠨ', 'to him', 'to the pasture'])
  })
}
