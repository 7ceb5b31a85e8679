import { expect, keptBy, signIn, test } from '../journey'

for (const lang of ['cn', 'mn'] as const) {
  test(`of 500 conversations those in sight are drawn, and the last one is reached (${lang})`, async ({ page, world }) => {
    await signIn(page, world, { lang, as: '13800000001' })
    const { id } = JSON.parse((await keptBy(world, { as: '13800000001' })).userInfo!) as { id: number }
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
      await page.locator('.rows').evaluate((rows) => rows.scrollIntoView({ block: 'end', inline: 'end' }))
      await expect(page.getByText('no499', { exact: true })).toBeInViewport({ timeout: 300 })
    }).toPass({ timeout: 20_000 })
    expect(await page.getByText(/^no\d+$/).count()).toBeLessThan(40)
  })
}
