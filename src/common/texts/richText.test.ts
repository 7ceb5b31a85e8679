/*
 * Checks how other people's HTML and chat messages are read: the nodes of `richNodes` and
 * `previewNodes`, written out by `shown`, the plain text of `richStart`, and the time `chatNodes`
 * takes. Which pictures keep their `src` depends on the mocked addresses and on what
 * `rememberFile` was told.
 */
import { expect, test, vi } from 'vitest'
import { rememberFile } from '@/common/client/files'
import { chatNodes, previewNodes, richNodes, richStart, type RichNode } from './richText'

// Vitest hoists this above the imports, so the modules under test already load with these
// addresses.
vi.mock('@/common/config', () => ({ $url: { nginxUrl: 'https://files', emojiUrl: 'https://emoji/' }, odooConfig: { url_config: '' } }))

/** Nodes written as plainly as they can be read. */
function shown(nodes: RichNode[]): string {
  return nodes
    .map((node) => {
      if ('text' in node) return node.text
      const attrs = Object.entries(node.attrs).map(([name, value]) => ` ${name}=${value}`)
      return `[${node.name}${attrs.join('')}|${shown(node.children)}]`
    })
    .join('')
}

test.each([
  ['<p>草场<b>很好</b></p>', '[p|草场[b|很好]]'],
  ['第一行\n第二行', '第一行[br|]第二行'],
  ['a &lt;b&gt; &amp;amp; &#6176;&#x2026;', 'a <b> &amp;amp; ᠠ…'],
  ['<script>alert(1)</script>x<STYLE>p{}</STYLE >y<iframe src="//a"></iframe>', 'xy'],
  ['<scr<script></script>ipt>alert(1)</script>', 'alert(1)'],
  ['<p onclick="alert(1)" style="color:red;background:url(//a);position:fixed">x</p>', '[p style=color:red|x]'],
  ['<a href="javascript:alert(1)">here</a>', 'here'],
  [
    '<img src="javascript:alert(1)" onerror=alert(1)><img src=\'https://files/b.png?c=1&amp;d=2\' alt="a>b">',
    '[img|][img src=https://files/b.png?c=1&d=2 alt=a>b|]',
  ],
  ['<img src="data:text/html;base64,AAAA">', '[img|]'],
  ['<img src="https://a/b.png"><img src="//a/b.png"><img src="/\\a/b.png"><img src="https://files.a/b.png">', '[img|][img|][img|][img|]'],
  ['<ul><li>1<li>2</ul>3</p>', '[ul|[li|1[li|2]]]3'],
  ['1 < 2 <!-- note --> <b', '1 < 2  <b'],
  ['<script>never closed', ''],
])('%s', (html, expected) => {
  expect(shown(richNodes(html))).toBe(expected)
})

test('trusts a host once the server has told of a file there', () => {
  const pictures = ['https://uploads/b.png', 'http://uploads/b.png', 'https://uploads@a/b.png', 'https://a/b.png']
    .map((src) => `<img src="${src}">`)
    .join('')
  // Asked before `rememberFile`, so that the change below can only come from it.
  expect(shown(richNodes(pictures))).toBe('[img|][img|][img|][img|]')
  rememberFile({ id: 1, url: 'https://uploads/a/1.png' })
  expect(shown(richNodes(pictures))).toBe('[img src=https://uploads/b.png|][img|][img|][img|]')
})

// The long picture is cut off at 1000 characters, inside its tag; the unfinished tag goes, and 很好
// behind it was never read.
test.each([
  ['<p>体重<50公斤的羊不打，</p><p>>100公斤的牛要打</p>', '体重<50公斤的羊不打， >100公斤的牛要打'],
  ['<p>草场<b>很好</b>，</p><ul><li>有<i>水</i></li></ul>', '草场很好， 有水'],
  [`草场<img src="data:${'A'.repeat(1000)}">很好`, '草场'],
])('begins with what stands there: %s', (html, start) => expect(richStart(html)).toBe(start))

const emoji = '<img src="https://emoji/ab12cd.gif">'

// 995 signs leave room for just `<img ` before the cut at 1000, and that rest is removed. A cut
// `<长…` is no picture, so its 1000 characters stay.
test.each([
  ['好<b>!</b> &lt;p&gt; &amp;amp;', '好<b>!</b> <p> &amp;amp;'],
  [`好${emoji}`, '好[img src=https://emoji/ab12cd.gif|]'],
  ...[
    'https://files/b.png',
    'https://emoji/a.gif?to=me',
    'https://emoji/../b.gif',
    'https://emoji/a/b.gif',
    'data:image/png;base64,AA',
  ].map((address) => [`<img src="${address}">`, `<img src="${address}">`]),
  ['一\n二', '一 二'],
  [`${'长'.repeat(995)}${emoji}`, '长'.repeat(995)],
  ['ᠮᠣᠩᠭᠣᠯ ᠤᠨ \n ᠦᠰᠦᠭ', 'ᠮᠣᠩᠭᠣᠯ ᠤᠨ ᠦᠰᠦᠭ'],
  [`<${'长'.repeat(1000)}`, `<${'长'.repeat(999)}`],
])('shows a chat message as its text and its emoji pictures: %s', (message, expected) => {
  expect(shown(previewNodes(message))).toBe(expected)
})

test.each([
  '<',
  '<a',
  '< ',
  '<!',
  '<!--',
  '<a "',
  `<a '`,
  `<a "'`,
  '<a b',
  '<a b=',
  '<b>',
  '</b>',
  '<b><i></u>',
  '<script',
  '</script ',
  '<script>',
  '&',
  '&a',
  '&#1',
  '\n',
  ' ',
])('reads 100,000 characters of %j in no time', (piece) => {
  const text = piece.repeat(100_000 / piece.length)
  // The piece stands alone, behind a `<`, among the attributes of an open and of a closed tag, and
  // after an overlong name.
  for (const message of [text, `<${text}`, `<a ${text}`, `<a ${text}>`, `<${'a'.repeat(100_000)}${piece}`]) {
    const begin = performance.now()
    chatNodes(message)
    // A pattern that scanned to the end from each character would need about five billion steps
    // here and miss this limit.
    expect(performance.now() - begin).toBeLessThan(1500)
  }
})
