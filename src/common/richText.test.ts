/*
 * Feeds HTML strings to `richNodes` and compares the tree it returns, flattened by `shown` into
 * one bracketed line, with the line expected. The table goes from plain formatting through
 * entities, scripts and attributes that must not pass to tags left unclosed.
 */
import { expect, test } from 'vitest'
import { richNodes, type RichNode } from './richText'

/** Nodes written as plainly as they can be read. */
function shown(nodes: RichNode[]): string {
  return nodes
    .map((node) => {
      if ('text' in node) return node.text
      const attrs = Object.entries(node.attrs).map(([name, value]) => ` ${name}=${value}`)
      // The bar stands even without children: a line break reads `[br|]`, and a picture that lost
      // its `src` reads `[img|]`.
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
  ['<img src="javascript:alert(1)" onerror=alert(1)><img src=\'https://a/b.png?c=1&amp;d=2\' alt="a>b">', '[img|][img src=https://a/b.png?c=1&d=2 alt=a>b|]'],
  ['<img src="data:text/html;base64,AAAA">', '[img|]'],
  ['<ul><li>1<li>2</ul>3</p>', '[ul|[li|1[li|2]]]3'],
  ['1 < 2 <!-- note --> <b', '1 < 2  <b'],
  ['<script>never closed', ''],
])('%s', (html, expected) => {
  expect(shown(richNodes(html))).toBe(expected)
})
