// Draws everything the app shows: `node art/draw.mjs` writes the icon classes and names, the pictures under
// src/static and the emoji; `node art/draw.mjs tabbar` only the pictures whose path has "tabbar" in it.
// Icons are art/icons/*.svg, pictures are listed in art/pictures.mjs; the icon font is made by art/iconfont.py.
import { mkdir, readdir, readFile, writeFile } from 'node:fs/promises'
import { dirname } from 'node:path'
import { chromium } from '@playwright/test'
import { png } from './encode.mjs'
import { icons as iconPictures } from './pictures.mjs'

const here = (path) => new URL(path, import.meta.url)
const only = process.argv[2] ?? ''

const icons = new Map()
for (const file of (await readdir(here('icons'))).sort()) {
  icons.set(file.replace('.svg', ''), (await readFile(here(`icons/${file}`), 'utf8')).trim())
}

const asUrl = (svg) =>
  `url("data:image/svg+xml,${svg.replace(/"/g, "'").replace(/[<>#%]/g, (sign) => encodeURIComponent(sign))}")`

async function writeIconClasses() {
  const classes = [...icons].map(([name, svg]) => `.icon-${name}{--icon:${asUrl(svg.replace('currentColor', 'red'))}}`)
  const names = [...icons.keys()].map((name) => `  | '${name}'`)
  await writeFile(here('../src/components/icon/icons.css'), `/* Made by art/draw.mjs. */\n${classes.join('\n')}\n`)
  await writeFile(
    here('../src/components/icon/names.ts'),
    `// Made by art/draw.mjs.\nexport type IconName =\n${names.join('\n')}\n`,
  )
}

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
const page = await browser.newPage()

async function pixels(svg, width, height) {
  const base64 = await page.evaluate(
    async ({ svg, width, height }) => {
      const image = new Image(width, height)
      image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`
      await image.decode()
      const canvas = new OffscreenCanvas(width, height)
      const context = canvas.getContext('2d')
      context.drawImage(image, 0, 0, width, height)
      const { data } = context.getImageData(0, 0, width, height)
      const parts = []
      for (let i = 0; i < data.length; i += 8192) parts.push(String.fromCharCode(...data.subarray(i, i + 8192)))
      return btoa(parts.join(''))
    },
    { svg, width, height },
  )
  return new Uint8Array(Buffer.from(base64, 'base64'))
}

async function keep(path, bytes) {
  const target = here(`../src/static/${path}`)
  await mkdir(dirname(target.pathname), { recursive: true })
  await writeFile(target, bytes)
}

await writeIconClasses()
for (const { path, icon, colour } of iconPictures.filter((picture) => picture.path.includes(only))) {
  const svg = icons.get(icon).replace('currentColor', colour).replace('currentColor', colour)
  await keep(`${path}.png`, png(81, 81, await pixels(svg, 81, 81)))
}
await browser.close()
