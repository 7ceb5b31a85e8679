// Draws everything the app shows: `node art/draw.mjs` writes the icon classes and names, the pictures under src/static
// and those of the local servers; with a word after it, only the pictures with that word in their path.
// Icons are art/icons/*.svg, what is drawn of them stands in art/pictures.mjs; art/iconfont.py makes the icon font. Identity
// cards are art/cards/*.svg.
import { mkdir, readdir, readFile, writeFile } from 'node:fs/promises'
import { dirname } from 'node:path'
import { chromium } from '@playwright/test'
import { emoji } from './emoji.mjs'
import { gif, png } from './encode.mjs'
import { animals, icons as iconPictures, loops, pictures } from './pictures.mjs'
import { people } from './people.mjs'
import { photos } from './photos.mjs'
import { buyingPoints, scenes } from './scenes.mjs'

const only = process.argv[2] ?? ''
/**
 * The folder above this one, taken from the module's own place, so results land there whatever
 * folder the command is run from.
 */
const root = new URL('../', import.meta.url)

/**
 * Makes the folder first because writing a file doesn't create one; `recursive` also keeps an
 * existing folder from being an error.
 */
async function keep(path, content) {
  const target = new URL(path, root)
  await mkdir(dirname(target.pathname), { recursive: true })
  await writeFile(target, content)
}

/**
 * Sorted, since the order of a folder listing isn't guaranteed; the map keeps that order, so the
 * generated files don't change between runs.
 */
const icons = new Map()
for (const file of (await readdir(new URL('art/icons', root))).sort()) {
  icons.set(file.replace('.svg', ''), (await readFile(new URL(`art/icons/${file}`, root), 'utf8')).trim())
}

const svg = ([width, height], body) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${body}</svg>`

async function writeIconClasses() {
  // The result stands inside double quotes, so the icon's own become single. A picture in a CSS
  // url can't see the page's text colour, hence a fixed one. A bare # would cut the address off
  // there; it becomes %23.
  const url = (icon) =>
    icon
      .replace(/"/g, "'")
      .replaceAll('currentColor', 'red')
      .replace(/[<>#%]/g, encodeURIComponent)
  const classes = [...icons].map(([name, icon]) => `.icon-${name}{--icon:url("data:image/svg+xml,${url(icon)}")}\n`)
  const names = [...icons.keys()].map((name) => `  | '${name}'\n`)
  await keep('src/components/icon/icons.css', `/* Made by art/draw.mjs. */\n${classes.join('')}`)
  await keep('src/components/icon/names.ts', `// Made by art/draw.mjs.\nexport type IconName =\n${names.join('')}`)
}

async function writeServerPictures() {
  const folders = { scenes, buyingPoints, people, animals }
  for (const [folder, drawings] of Object.entries(folders)) {
    for (const [name, drawing] of Object.entries(drawings)) {
      // A drawing is either an object with its own box or a bare string of SVG, which gets the box
      // of its folder.
      const { box, body } = drawing.body ? drawing : { box: folder === 'people' ? [100, 100] : [400, 300], body: drawing }
      await keep(`server/pictures/${folder}/${name}.svg`, svg(box, body))
    }
  }
}

const isFrame = (form) => form === 'tile' || form === 'wide'

/** An icon in its colour and form, as lines inside a box of their own. */
function shaped({ icon, colour, form }) {
  const width = form === 'wide' ? 160 : 100
  // Nests the icon as an svg within the svg: size 40 in a width of 160 lands at x 60, y 30. The
  // icon's root must not have x, y, width or height already, since a repeated attribute makes the
  // XML invalid.
  const inside = (size, paint) =>
    icons
      .get(icon)
      .replaceAll('currentColor', paint)
      .replace('<svg', `<svg x="${(width - size) / 2}" y="${50 - size / 2}" width="${size}" height="${size}"`)
  const round = (opacity) => `<circle cx="50" cy="50" r="48" fill="${colour}" opacity="${opacity}"/>`
  if (form === 'disc') return round(0.15) + inside(62, colour)
  if (form === 'solid') return round(1) + inside(62, '#fff')
  if (!isFrame(form)) return inside(100, colour)
  return `<rect x="2" y="2" width="${width - 4}" height="96" rx="8" fill="#f4f8fa" stroke="#c5d3dc" stroke-width="1.6" stroke-dasharray="5 4"/>${inside(40, colour)}`
}

/**
 * A real browser does the drawing, and also the JPEG and WebP encoding. `CHROMIUM` names another
 * program to start.
 */
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
const page = await browser.newPage()

/** The colours of a drawing, or the whole of it as a file of that type. */
async function paint({ width, height, box, body }, type) {
  // The inner function runs in the page and can't see this module's variables, so everything it
  // needs is passed in, and bytes come back as base64 text.
  const base64 = await page.evaluate(
    async ({ source, width, height, type }) => {
      const image = new Image(width, height)
      image.src = `data:image/svg+xml,${encodeURIComponent(source)}`
      // Without this wait the canvas could be read before the picture is on it.
      await image.decode()
      const canvas = Object.assign(document.createElement('canvas'), { width, height })
      const context = canvas.getContext('2d')
      context.drawImage(image, 0, 0, width, height)
      // JPEG has no transparency: what a drawing leaves uncovered turns black, so it needs a full
      // background.
      if (type) return canvas.toDataURL(type, 0.8).split(',')[1]
      const { data } = context.getImageData(0, 0, width, height)
      const parts = []
      // Taken in pieces because a call accepts a limited number of arguments. An image of 72 by 72
      // has 20736 bytes and makes three.
      for (let i = 0; i < data.length; i += 8192) parts.push(String.fromCharCode(...data.subarray(i, i + 8192)))
      return btoa(parts.join(''))
    },
    { source: svg(box, body).replace('<svg', `<svg width="${width}" height="${height}"`), width, height, type },
  )
  // The copy has a buffer of its own from offset 0, which suits the view of four-byte words in
  // `reduce`.
  return new Uint8Array(Buffer.from(base64, 'base64'))
}

const drawings = {
  ...pictures,
  ...emoji,
  ...Object.fromEntries(
    iconPictures.map((picture) => {
      // Frames come out 200 high, the rest 81. A wide one has the box 160 by 100 and so becomes
      // 320 by 200.
      const height = isFrame(picture.form) ? 200 : 81
      const box = picture.form === 'wide' ? [160, 100] : [100, 100]
      return [picture.path, { width: (height * box[0]) / 100, height, box, body: shaped(picture) }]
    }),
  ),
}

// These two write whole sets without looking at the word, so they run only when none is given.
if (!only) {
  await writeIconClasses()
  await writeServerPictures()
}
for (const [path, drawing] of Object.entries(drawings).filter(([path]) => path.includes(only))) {
  const { width, height } = drawing
  // Functions, so that just the one for the path's ending paints. An ending other than these three
  // throws.
  const files = {
    jpg: () => paint(drawing, 'image/jpeg'),
    gif: async () => gif(width, height, [await paint(drawing)]),
    png: async () => png(width, height, await paint(drawing)),
  }
  await keep(`src/static/${path}`, await files[path.slice(-3)]())
}
// Frames are painted in order, and the first one's size counts for the file, so the turns of a
// loop must be equally large.
for (const [path, turns] of Object.entries(loops).filter(([path]) => path.includes(only))) {
  const frames = []
  for (const turn of turns) frames.push(await paint(turn))
  await keep(`src/static/${path}`, gif(turns[0].width, turns[0].height, frames))
}
for (const [subject, takes] of Object.entries(photos)) {
  for (const [i, take] of takes.entries()) {
    const path = `server/pictures/photos/${subject}-${i + 1}.webp`
    // `take` is called only for a wanted path. Box and picture are both 4 to 3, so nothing is
    // stretched.
    if (path.includes(only)) await keep(path, await paint({ width: 640, height: 480, box: [400, 300], body: take() }, 'image/webp'))
  }
}
for (const file of await readdir(new URL('art/cards', root))) {
  const path = `server/pictures/cards/${file.replace('.svg', '.png')}`
  if (!path.includes(only)) continue
  const size = { width: 960, height: 600 }
  const source = await readFile(new URL(`art/cards/${file}`, root), 'utf8')
  // The card is a whole svg nested in another, so its file can't begin with an XML declaration.
  const colours = await paint({ ...size, box: [960, 600], body: source })
  // The local server can't read a picture: what stands on the card follows it.
  await keep(path, Buffer.concat([png(size.width, size.height, colours), Buffer.from(source)]))
}
// An open browser would keep the command from ending.
await browser.close()
