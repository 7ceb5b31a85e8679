/*
 * Builds pictures as strings of SVG elements, without an svg element around them, for a canvas of
 * 400 by 300. A scene is a sum of strings, and their order is the paint order: the opaque land or
 * table comes first, since it would cover whatever stood before it. Parts are drawn around their
 * own 0,0, and at and herd scale them about that point before moving it to its place, so a part
 * keeps its footing at any size. herd defines its part under the fixed id a, so a scene can hold
 * one herd, and scenes inlined into the same page would share that id.
 */
import { camel, cattle, goat, horse, ram, sheep } from './animals.mjs'
import * as thing from './things.mjs'

/**
 * Colours by position: sky, far hill, near hill, sun. land takes them apart in this order, so a
 * new season needs all four, and a season that is not listed here throws there.
 */
const seasons = {
  spring: ['#cfeeff', '#b9dea0', '#98cd76', '#ffe08a'],
  summer: ['#a9e0ff', '#93d07f', '#74c064', '#ffd65c'],
  autumn: ['#d8ebf5', '#e5c27a', '#dba955', '#ffc45c'],
  winter: ['#cfe3f1', '#e6f1f8', '#fbfdff', '#fff3cf'],
  evening: ['#ffd9ad', '#b7a86a', '#8f9f56', '#ff9d5c'],
}

/**
 * Both hills run down to y 300 and lie over the sky, the near one over the far one, so no gap
 * shows between them. The sun stays at height 62 and moves only sideways: the default 322 keeps it
 * right of both clouds, while 60, as in ger, puts it partly behind the left one.
 */
const land = (season, sunX = 322) => {
  const [sky, far, near, sun] = seasons[season]
  return `<path fill="${sky}" d="M0 0h400v300H0z"/><circle cx="${sunX}" cy="62" r="25" fill="${sun}"/><path fill="${far}" d="M0 168q90-58 190-18 110-48 210-4v154H0z"/><path fill="${near}" d="M0 206q120-34 240-8 90-14 160 2v100H0z"/>`
}

/** A part at its place; a negative width turns it to the left. */
const at = (x, y, part, size = 1, wide = size) => `<g transform="translate(${x} ${y}) scale(${wide} ${size})">${part}</g>`

/** One part many times: places are [x, y, size, width]. */
const herd = (part, ...places) =>
  `<defs><g id="a">${part}</g></defs>${places
    .map(([x, y, size, wide = size]) => `<use href="#a" transform="translate(${x} ${y}) scale(${wide} ${size})"/>`)
    .join('')}`

/**
 * Placed for the whole canvas, at x 50 to 112 and 196 to 244, so they are added straight after
 * land and not through at.
 */
const clouds = '<path fill="#fff" opacity=".9" d="M50 74q2-14 18-12 10-16 26-4 18-2 18 16zM196 46q2-10 14-9 8-12 20-3 14-1 14 12z"/>'
const tufts = (colour) =>
  `<path d="M40 262l-5-12M40 262v-15M40 262l5-12M176 284l-5-12M176 284v-15M176 284l5-12M352 254l-5-12M352 254v-15M352 254l5-12" stroke="${colour}" stroke-width="3" stroke-linecap="round"/>`
/**
 * Rises just below the crest of the near hill and widens from 32 units there to 70 at the lower
 * edge, which makes it seem to come nearer. A changed near hill in land needs a changed source
 * here.
 */
const brook = '<path fill="#6cc5f7" d="M196 197q50 16 10 34-50 24 20 69h70q-70-50-24-72 34-20-44-32z"/>'
const table =
  '<path fill="#ffe9c7" d="M0 0h400v300H0z"/><path fill="#d9a566" d="M0 214h400v86H0z"/><path fill="#c48f50" d="M0 214h400v8H0z"/>'

/** The categories', 400 by 300 each. */
export const scenes = {
  sheep: land('summer') + clouds + tufts('#4f9d45') + at(190, 262, sheep, 2.1),
  ram: land('autumn') + tufts('#b58333') + at(195, 264, ram, 2.1),
  cattle: land('summer', 70) + tufts('#4f9d45') + at(190, 264, cattle, 2),
  goat: land('spring') + clouds + at(200, 266, goat, 1.9),
  horse: land('evening', 90) + at(200, 268, horse, 1.9),
  camel: land('autumn') + tufts('#b58333') + at(195, 270, camel, 1.85),
  ger: land('summer', 60) + clouds + at(215, 240, thing.yurt, 1.6) + at(70, 270, sheep, 0.7) + tufts('#4f9d45'),
  tractor: land('autumn', 70) + '<path d="M0 262h400M0 282h400" stroke="#b9833a" stroke-width="5"/>' + at(190, 268, thing.tractor, 1.6),
  hay: land('autumn') + herd(thing.bale, [180, 214, 0.5], [330, 216, 0.6], [70, 252, 1.2], [230, 276, 2]),
  pasture: land('summer') + clouds + brook + at(10, 286, thing.fence(160), 1) + herd(cattle, [80, 224, 0.45], [330, 226, 0.5, -0.5]),
  summer: land('summer') + clouds + tufts('#4f9d45') + at(120, 214, thing.yurt, 0.6) + herd(horse, [280, 250, 0.9], [210, 226, 0.6, -0.6]),
  wool: table + at(200, 242, thing.wool, 2.1),
  hides: table + at(120, 236, thing.hide('#b5613a', '#fff8ea'), 1.7) + at(284, 236, thing.hide('#fff8ea', '#4a3b33'), 1.7),
  dairy:
    table +
    at(110, 248, thing.can, 2.3) +
    at(220, 254, thing.bucket, 1.8) +
    '<path fill="#f7d774" d="M276 256v-34l70-18 26 18v34z"/><path fill="#ffe9a3" d="M276 222l70-18 26 18z"/><path d="M300 240h0M340 238h0M322 228h0" stroke="#dcb544" stroke-width="11" stroke-linecap="round"/>',
  meat: table + at(200, 254, thing.meat, 2),
  fodder: land('autumn') + herd(thing.sack, [110, 262, 1.7], [290, 262, 1.7], [200, 276, 1.9]),
  crops:
    land('summer') +
    herd(thing.corn, [50, 236, 1], [150, 230, 1], [250, 230, 1], [350, 236, 1], [100, 282, 1.5], [200, 288, 1.6], [300, 282, 1.5]),
  vet: land('spring') + at(130, 264, sheep, 1.6) + at(310, 270, thing.bag, 1.2),
}

/** Of the buying points of the little world, by their ids. */
export const buyingPoints = {
  19: land('summer') + at(170, 226, thing.shed, 1.3) + at(300, 272, thing.scales, 1.2) + at(290, 262, sheep, 0.9) + at(90, 270, sheep, 0.9),
  20: land('autumn') + at(110, 218, thing.shed, 0.9) + at(230, 270, thing.truck, 1.4),
  21: land('spring') + at(290, 222, thing.shed, 1) + at(130, 274, thing.scales, 1.9) + at(110, 260, cattle, 1.2),
}
