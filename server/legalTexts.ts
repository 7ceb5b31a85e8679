/*
 * Serves a small page, the legal texts that it shows and its Mongolian font. The page reads label
 * and language from the part of its address after the #, which a browser does not send to a
 * server, so its script fetches the text in a second request and puts it in place of its own body.
 */
import { Hono } from 'hono'
import { readFile } from 'node:fs/promises'

/**
 * From the label in the address to the folder under src/static.
 */
const labels: Record<string, string> = { lanxiProtocol: 'yonghuxieyi', lanxiPrivacy: 'yinsizhengce' }

/**
 * With #/?label=lanxiPrivacy&language=1 it fetches text/lanxiPrivacy/mn. This address and the
 * font's are relative, so the page has to be opened with a slash at its end.
 */
const page = `<!doctype html>
<html><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  @font-face { font-family: Mongolian; src: url(mongolian.woff2) }
  body { margin: 24px; font: 16px/1.7 Mongolian, sans-serif; color: #333 }
  h1 { font-size: 20px }
  h2 { font-size: 17px }
</style></head>
<body><script>
  async function show() {
    const query = new URLSearchParams(location.hash.split('?')[1])
    const language = query.get('language') === '1' ? 'mn' : 'cn'
    const text = await fetch('text/' + query.get('label') + '/' + language).then((answer) => answer.text())
    document.documentElement.style.writingMode = language === 'mn' ? 'vertical-lr' : ''
    document.body.innerHTML = new DOMParser().parseFromString(text, 'text/html').body.innerHTML
  }
  addEventListener('hashchange', show)
  // Mongolian runs sideways, and a mouse's wheel does not.
  addEventListener('wheel', ({ deltaY }) => scrollBy(deltaY, 0))
  show()
</script></body></html>`

/**
 * Like the texts, found from the working directory, so the process must run in the project's root.
 */
const font = 'node_modules/@fontsource/noto-sans-mongolian/files/noto-sans-mongolian-mongolian-400-normal.woff2'

/** The web front end that shows the agreement and the privacy policy by label and language. Here it has the app's own copies. */
export const legalTexts = new Hono({ strict: false })
  .get('/', (context) => context.html(page))
  .get('/text/:label/:language', async (context) => {
    const { label, language } = context.req.param()
    const name = labels[label]
    if (!name) return context.notFound()
    // Any language but mn gives the Chinese text.
    return context.html(await readFile(`src/static/${name}/${language === 'mn' ? 'mn' : 'cn'}.html`, 'utf8'))
  })
  .get('/mongolian.woff2', async (context) => context.body(await readFile(font), 200, { 'content-type': 'font/woff2' }))
