import { camel, cattle, dog, goat, horse, ram, sheep } from './animals.mjs'
import * as thing from './things.mjs'

const seasons = {
  spring: ['#cfeeff', '#b9dea0', '#98cd76', '#ffe08a'],
  summer: ['#a9e0ff', '#93d07f', '#74c064', '#ffd65c'],
  autumn: ['#d8ebf5', '#e5c27a', '#dba955', '#ffc45c'],
  winter: ['#cfe3f1', '#e6f1f8', '#fbfdff', '#fff3cf'],
  evening: ['#ffd9ad', '#b7a86a', '#8f9f56', '#ff9d5c'],
}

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

const clouds = '<path fill="#fff" opacity=".9" d="M50 74q2-14 18-12 10-16 26-4 18-2 18 16zM196 46q2-10 14-9 8-12 20-3 14-1 14 12z"/>'
const tufts = (colour) =>
  `<path d="M40 262l-5-12M40 262v-15M40 262l5-12M176 284l-5-12M176 284v-15M176 284l5-12M352 254l-5-12M352 254v-15M352 254l5-12" stroke="${colour}" stroke-width="3" stroke-linecap="round"/>`
const flowers = (colour) =>
  `<path d="M30 250h0M74 276h0M140 262h0M212 284h0M262 250h0M330 278h0M376 246h0" stroke="${colour}" stroke-width="9" stroke-linecap="round"/><path d="M52 232h0M110 286h0M300 262h0M352 292h0" stroke="#fff" stroke-width="8" stroke-linecap="round"/>`
const snow =
  '<path d="M40 40h0M96 92h0M150 30h0M210 80h0M262 36h0M380 110h0M24 130h0M300 130h0M180 130h0" stroke="#fff" stroke-width="7" stroke-linecap="round"/>'
const brook = '<path fill="#6cc5f7" d="M196 197q50 16 10 34-50 24 20 69h70q-70-50-24-72 34-20-44-32z"/>'
const table = '<path fill="#ffe9c7" d="M0 0h400v300H0z"/><path fill="#d9a566" d="M0 214h400v86H0z"/><path fill="#c48f50" d="M0 214h400v8H0z"/>'

/** 400 by 300 each. */
export const scenes = {
  sheep: land('summer') + clouds + tufts('#4f9d45') + at(190, 262, sheep, 2.1),
  ram: land('autumn') + tufts('#b58333') + at(195, 264, ram, 2.1),
  cattle: land('summer', 70) + tufts('#4f9d45') + at(190, 264, cattle, 2),
  goat: land('spring') + clouds + at(200, 266, goat, 1.9),
  horse: land('evening', 90) + at(200, 268, horse, 1.9),
  camel: land('autumn') + tufts('#b58333') + at(195, 270, camel, 1.85),
  dog: land('summer') + tufts('#4f9d45') + at(190, 264, dog, 2.2) + herd(sheep, [330, 205, 0.4], [290, 200, 0.35, -0.35]),
  flock: land('spring', 80) + flowers('#ffd65c') + herd(sheep, [80, 214, 0.55], [150, 206, 0.5, -0.5], [250, 212, 0.55], [320, 222, 0.6], [120, 252, 0.85], [240, 262, 0.95, -0.95], [340, 284, 1]),
  cows: land('summer') + clouds + herd(cattle, [90, 224, 0.7], [300, 218, 0.65, -0.65], [190, 276, 1.15]),
  horses: land('evening') + herd(horse, [100, 222, 0.8], [186, 216, 0.7], [290, 264, 1.2]),
  camels: land('winter', 70) + herd(camel, [90, 226, 0.8], [190, 234, 0.95], [306, 252, 1.15]),
  ger: land('summer', 60) + clouds + at(215, 240, thing.yurt, 1.6) + at(70, 270, sheep, 0.7) + tufts('#4f9d45'),
  tractor: land('autumn', 70) + '<path d="M0 262h400M0 282h400" stroke="#b9833a" stroke-width="5"/>' + at(190, 268, thing.tractor, 1.6),
  hay: land('autumn') + herd(thing.bale, [180, 214, 0.5], [330, 216, 0.6], [70, 252, 1.2], [230, 276, 2]),
  pasture: land('summer') + clouds + brook + at(10, 286, thing.fence(160), 1) + herd(cattle, [80, 224, 0.45], [330, 226, 0.5, -0.5]),
  steppe: land('summer', 80) + clouds + brook + flowers('#ffd65c'),
  spring: land('spring') + clouds + brook + flowers('#f59ac0') + herd(sheep, [90, 226, 0.6], [124, 232, 0.35]),
  summer: land('summer') + clouds + tufts('#4f9d45') + at(120, 214, thing.yurt, 0.6) + herd(horse, [280, 250, 0.9], [210, 226, 0.6, -0.6]),
  autumn: land('autumn', 90) + tufts('#b58333') + at(120, 262, thing.bale, 1.1) + at(290, 256, cattle, 1, -1),
  winter: land('winter') + at(120, 226, thing.yurt, 0.8) + herd(sheep, [250, 240, 0.7], [320, 262, 0.85, -0.85]) + snow,
  wool: table + at(200, 242, thing.wool, 2.1),
  hides: table + at(120, 236, thing.hide('#b5613a', '#fff8ea'), 1.7) + at(284, 236, thing.hide('#fff8ea', '#4a3b33'), 1.7),
  dairy: table + at(110, 248, thing.can, 2.3) + at(220, 254, thing.bucket, 1.8) + '<path fill="#f7d774" d="M276 256v-34l70-18 26 18v34z"/><path fill="#ffe9a3" d="M276 222l70-18 26 18z"/><path d="M300 240h0M340 238h0M322 228h0" stroke="#dcb544" stroke-width="11" stroke-linecap="round"/>',
  meat: table + at(200, 254, thing.meat, 2),
  fodder: land('autumn') + herd(thing.sack, [110, 262, 1.7], [290, 262, 1.7], [200, 276, 1.9]),
  crops: land('summer') + herd(thing.corn, [50, 236, 1], [150, 230, 1], [250, 230, 1], [350, 236, 1], [100, 282, 1.5], [200, 288, 1.6], [300, 282, 1.5]),
  saddle: table + at(200, 256, thing.saddle, 1.9),
  vet: land('spring') + at(130, 264, sheep, 1.6) + at(310, 270, thing.bag, 1.2),
  work: land('summer') + at(60, 264, thing.bale, 1.5) + at(270, 268, thing.tools, 1.5),
  truck: land('summer', 80) + '<path fill="#b9aa92" d="M0 250h400v34H0z"/>' + herd(sheep, [80, 198, 0.8], [160, 198, 0.8]) + at(190, 270, thing.truck, 1.7),
  water: land('summer') + clouds + at(200, 268, thing.trough, 1.5) + at(90, 240, cattle, 0.9) + at(320, 240, sheep, 0.9, -0.9),
  pen: land('spring', 70) + at(220, 222, thing.shed, 1.1) + herd(sheep, [90, 256, 0.8], [180, 262, 0.85], [300, 258, 0.8, -0.8]) + at(0, 290, thing.fence(400), 1.2),
}

/** Of the pastures and buying points of the little world, by their ids. */
export const pastures = {
  1: land('summer', 70) + clouds + at(210, 232, thing.yurt, 1.1) + herd(sheep, [70, 250, 0.8], [320, 262, 0.9, -0.9]) + at(0, 294, thing.fence(400), 1),
  2: land('evening') + at(110, 226, thing.yurt, 0.8) + herd(horse, [220, 240, 0.8], [300, 266, 1.1]),
  3: land('spring') + brook + at(100, 232, thing.shed, 0.8) + herd(sheep, [70, 266, 0.8], [330, 240, 0.7, -0.7], [340, 276, 0.9, -0.9]),
}
export const nodes = {
  19: land('summer') + at(170, 226, thing.shed, 1.3) + at(300, 272, thing.scales, 1.2) + at(290, 262, sheep, 0.9) + at(90, 270, sheep, 0.9),
  20: land('autumn') + at(110, 218, thing.shed, 0.9) + at(230, 270, thing.truck, 1.4),
  21: land('spring') + at(290, 222, thing.shed, 1) + at(130, 274, thing.scales, 1.9) + at(110, 260, cattle, 1.2),
}
