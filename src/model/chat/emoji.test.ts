/*
 * Checks how chat text becomes HTML: known names in brackets turn into pictures, unknown ones stay
 * as typed, and markup characters are escaped.
 */
import { expect, it, vi } from 'vitest'
import { emojiList, replaceEmoji } from './emoji'

vi.mock('@/common/config', () => ({ $url: { emojiUrl: 'https://e/' } }))

const picture = (name: string) => `<img src="https://e/${name}">`

it.each([
  ['[微笑]', picture('100.gif')],
  ['好[ok][ok]!', `好${picture('189.gif')}${picture('189.gif')}!`],
  ['[礼物]', picture('177.gif')],
  ['[OK] [] [什', '[OK] [] [什'],
  ['[[笑]', `[${picture('113.gif')}`],
  ['[(笑)]', '[(笑)]'],
  ['a < b & "c"', 'a &lt; b &amp; &quot;c&quot;'],
  ['<img src="x">', '&lt;img src=&quot;x&quot;&gt;'],
  ['', ''],
])('sends %j as %j', (text, sent) => expect(replaceEmoji(text)).toBe(sent))

it('has a picture for each of the 120 places', () => {
  expect(emojiList.map((page) => page.length)).toEqual([24, 24, 24, 24, 24])
  // The last of 5 × 24 places: a name added or lost before it would shift this one.
  expect(emojiList[4]![23]).toEqual({ url: '219.png', alt: '[礼物]' })
})
