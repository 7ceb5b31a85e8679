import { readFile } from 'node:fs/promises'
import { Hono } from 'hono'

type Words = readonly [cn: string, mn: string]

interface Text {
  title: Words
  lines: readonly Words[]
}

/** Short samples; the operator's web front end holds the real ones. */
const texts: Record<string, Text> = {
  lanxiProtocol: {
    title: ['岚溪畜牧用户协议', 'ᠬᠡᠷᠡᠭᠯᠡᠭᠴᠢ ᠶᠢᠨ ᠬᠡᠯᠡᠯᠴᠡᠭᠡᠷ'],
    lines: [
      ['请填写真实的信息。', 'ᠦᠨᠡᠨ ᠵᠥᠪ ᠮᠡᠳᠡᠭᠡ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ'],
      ['请保管好您的密码。', 'ᠨᠢᠭᠤᠴᠠ ᠺᠣᠳ᠋ ᠢᠶᠠᠨ ᠰᠠᠢᠨ ᠬᠠᠳᠠᠭᠠᠯᠠᠭᠠᠷᠠᠢ'],
    ],
  },
  lanxiPrivacy: {
    title: ['隐私政策', 'ᠬᠤᠪᠢ ᠶᠢᠨ ᠨᠢᠭᠤᠴᠠ ᠶᠢᠨ ᠪᠣᠳᠣᠯᠭ᠎ᠠ'],
    lines: [['您的信息只用于本系统。', 'ᠲᠠᠨ ᠤ ᠮᠡᠳᠡᠭᠡ ᠶᠢ ᠵᠥᠪᠬᠡᠨ ᠡᠨᠡ ᠰᠢᠰᠲ᠋ᠧᠮ ᠳᠦ ᠬᠡᠷᠡᠭᠯᠡᠨ᠎ᠡ']],
  },
}

const page = `<!doctype html>
<html><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  @font-face { font-family: Mongolian; src: url(mongolian.woff2) }
  body { margin: 24px; font: 16px/1.7 sans-serif; color: #333 }
  h1 { font-size: 20px }
  .mn { writing-mode: vertical-lr; font-family: Mongolian, sans-serif }
</style></head>
<body><script>
  const texts = ${JSON.stringify(texts)}
  function show() {
    const query = new URLSearchParams(location.hash.split('?')[1])
    const language = query.get('language') === '1' ? 1 : 0
    const text = texts[query.get('label')] ?? { title: ['', ''], lines: [] }
    const tag = (name, words) => Object.assign(document.createElement(name), { textContent: words[language] })
    document.body.className = language ? 'mn' : 'cn'
    document.body.replaceChildren(tag('h1', text.title), ...text.lines.map((line) => tag('p', line)))
  }
  addEventListener('hashchange', show)
  show()
</script></body></html>`

const font = 'node_modules/@fontsource/noto-sans-mongolian/files/noto-sans-mongolian-mongolian-400-normal.woff2'

/** The web front end that shows the agreement and the privacy policy by label and language. */
export const legalTexts = new Hono({ strict: false })
  .get('/', (context) => context.html(page))
  .get('/mongolian.woff2', async (context) => context.body(await readFile(font), 200, { 'content-type': 'font/woff2' }))
