/*
 * Draws 400 by 300 scenes as SVG markup, where noise filters give flat shapes their texture and
 * light. A picture starts as field or table, which keep a seed and a list of actors made by put
 * and return a function; calling that runs outdoors or indoors, and these place each actor through
 * stand. An actor names its filter in cover, which must be one of the ids that tools defines in
 * the same picture. All chance comes from seeds, so the same seed and actors give the same markup
 * at each call.
 */
import { camel, cow, goat, horse, ram, sheep } from './beasts.mjs'
import * as thing from './things.mjs'

/** What herders photograph: 400 by 300, with real light, made of noise. Each subject comes in three pictures. */

const lights = {
  summer: {
    sky: ['#3b82c6', '#93c3e7', '#dfecf2'],
    cloud: '1 1 1',
    far: ['#8da8a4', '#a6b789'],
    land: ['#93ad57', '#7d9a44', '#4b6a28'],
    blades: ['#6f8f3a', '#86a64a', '#5b7a2d', '#a3b85c', '#4a6724', '#b7bd6e'],
    lamp: '#fff4e2',
  },
  spring: {
    sky: ['#6ca6d4', '#b4d5ea', '#eef4f3'],
    cloud: '1 1 1',
    far: ['#a3b9b8', '#b7c69a'],
    land: ['#abc06c', '#92ae52', '#67883a'],
    blades: ['#8aa64b', '#9fbd5b', '#75933c', '#b9cd77', '#5f7f31', '#d3d49a'],
    lamp: '#ffffff',
  },
  autumn: {
    sky: ['#4f8cc2', '#a9cbe2', '#f0ebdc'],
    cloud: '1 .98 .95',
    far: ['#a8a79c', '#bfae85'],
    land: ['#c9b06a', '#b3934a', '#7f6530'],
    blades: ['#b1924a', '#cbb069', '#9a7a38', '#ddc78b', '#86692f', '#e6d6a6'],
    lamp: '#ffedcc',
  },
  evening: {
    sky: ['#5a78a8', '#e3a97e', '#fbe0b4'],
    cloud: '1 .86 .74',
    far: ['#8d8390', '#a58f78'],
    land: ['#a9994f', '#83803a', '#4b4d24'],
    blades: ['#8a8436', '#a89a4a', '#6b6b2c', '#c9b063', '#55572a', '#d8c27a'],
    lamp: '#ffd9a6',
  },
  winter: {
    sky: ['#8fb0cc', '#c6d8e4', '#f1f4f5'],
    cloud: '1 1 1',
    far: ['#b9c7d2', '#d5dee4'],
    land: ['#eef3f6', '#e2eaf0', '#c6d4df'],
    blades: ['#b7a983', '#cfc3a0', '#a08f68', '#ddd5bd'],
    lamp: '#f4f8ff',
  },
}

/** Random numbers that fall the same way at every drawing. */
const dice = (seed) => () => (seed = (seed * 16807) % 2147483647) / 2147483647

/**
 * Spreads the colours evenly from top to bottom: three stand at 0, 0.5 and 1, two at 0 and 1. It
 * needs at least two, because a single colour would divide zero by zero.
 */
const gradient = (id, colours) =>
  `<linearGradient id="${id}" x2="0" y2="1">${colours.map((colour, i) => `<stop offset="${i / (colours.length - 1)}" stop-color="${colour}"/>`).join('')}</linearGradient>`

/** Gives a flat drawing a body under the light: `rough` is the size of its hair or wool, `round` how far its edge falls off. */
const solid = (
  id,
  lamp,
  { grain, shift = 0, rough, round = 9, height = 22 },
) => `<filter id="${id}" x="-.1" y="-.1" width="1.2" height="1.2">
<feTurbulence type="fractalNoise" baseFrequency="${grain}" numOctaves="4" seed="3" result="n"/>
<feDisplacementMap in="SourceGraphic" in2="n" scale="${shift}" xChannelSelector="R" yChannelSelector="G" result="s"/>
<feGaussianBlur in="s" stdDeviation="${round}" result="b"/><feColorMatrix in="n" values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 .9 0 0 0 0" result="a"/>
<feComposite in="b" in2="a" operator="arithmetic" k2=".8" k3="${rough}" result="h"/>
<feDiffuseLighting in="h" surfaceScale="${height}" diffuseConstant="1.35" lighting-color="${lamp}" result="l"><feDistantLight azimuth="240" elevation="42"/></feDiffuseLighting>
<feComposite in="s" in2="l" operator="arithmetic" k1="1.05" k2=".16" result="o"/><feComposite in="o" in2="s" operator="in"/></filter>`

/**
 * The ids are what cover, stand, finish and both scene functions point at, so a renamed id must
 * change there too. Two numbers in the grain option set the directions apart: '.04 .4' changes
 * slowly sideways and fast downwards, which draws the noise out into flat strands. The seed
 * reaches the film grain alone; the four materials keep the fixed one inside solid.
 */
const tools = (lamp, seed) => `${solid('fur', lamp, { grain: '.16 .3', shift: 1.2, rough: 0.03 })}
${solid('wool', lamp, { grain: '.13', shift: 5, rough: 0.26 })}
${solid('straw', lamp, { grain: '.04 .4', shift: 3, rough: 0.22, round: 6 })}
${solid('made', lamp, { grain: '.3', shift: 0.6, rough: 0.04, round: 3, height: 9 })}
<filter id="soft"><feGaussianBlur stdDeviation="3"/></filter><filter id="haze"><feGaussianBlur stdDeviation=".6"/></filter><filter id="blur"><feGaussianBlur stdDeviation="9"/></filter>
<filter id="grain" x="0" y="0" width="1" height="1"><feTurbulence type="fractalNoise" baseFrequency=".8" numOctaves="2" seed="${seed}"/><feColorMatrix values="0 0 0 0 .5 0 0 0 0 .5 0 0 0 0 .5 0 .4 0 0 -.12"/></filter>
<radialGradient id="edge" r=".75"><stop offset=".6" stop-opacity="0"/><stop offset="1" stop-color="#0b1a10" stop-opacity=".3"/></radialGradient>`

/**
 * Goes last in both kinds of picture, so that the grain and the dark corners lie over everything
 * else.
 */
const finish = '<rect width="400" height="300" filter="url(#grain)" opacity=".35"/><rect width="400" height="300" fill="url(#edge)"/>'

/** Grass between two heights of the picture, longer towards the viewer. */
function grass(roll, colours, from, to, count, size) {
  // Blades with the same pen are gathered into one path, which keeps thousands of blades down to a
  // few dozen elements. Paths come out in the order their pens were first rolled, so within a
  // strip a nearer blade may lie under a farther one.
  const strokes = new Map()
  // The count may be a fraction or zero: 37.44 gives 38 blades, and nothing is drawn between two
  // actors at the same height.
  for (let i = 0; i < count; i++) {
    // The power below one pushes values up, 0.5 to about 0.62, so more blades fall towards the
    // lower edge.
    const near = roll() ** 0.7
    const [x, y] = [roll() * 410 - 5, from + (to - from) * near]
    // With size 10, near 1 and a middle roll of 0.5 a blade is 10 × 1.3 × 1 = 13 high; at near 0
    // it would be 3.
    const long = size * (0.3 + near) * (0.6 + roll() * 0.8)
    // Taking away 0.4 and not 0.5 makes the grass lean right on the whole: a blade 13 high ends
    // between 3.6 left and 5.5 right of its root.
    const lean = (roll() - 0.4) * long * 0.7
    // The text closes the stroke attribute and opens the next one, so it drops into the path as it
    // is and also serves as the map key. Rounding leaves ten widths, 0.5 to 1.4, so six colours
    // make at most sixty paths.
    const pen = `${colours[Math.floor(roll() * colours.length)]}" stroke-width="${(0.5 + near * 0.9).toFixed(1)}`
    // The minus signs are part of the text, so the length must not fall below zero, or two signs
    // would meet and break the path data.
    const blade = `M${x.toFixed(1)} ${y.toFixed(1)}q${(lean * 0.2).toFixed(1)}-${(long * 0.6).toFixed(1)} ${lean.toFixed(1)}-${long.toFixed(1)}`
    strokes.set(pen, (strokes.get(pen) ?? '') + blade)
  }
  return [...strokes].map(([pen, d]) => `<path d="${d}" stroke="${pen}" fill="none" stroke-linecap="round"/>`).join('')
}

/** Hills: a few slow waves over each other. */
function ridge(roll, y, height) {
  // The start is a roll over about one full turn, and the division makes faster waves lower: at
  // height 44 they count 27.5, 15.2 and 9.4.
  const waves = [1, 2.3, 4.1].map((often) => ({ often, start: roll() * 6.3, high: height / (often + 0.6) }))
  const points = Array.from({ length: 41 }, (_, i) => {
    // Adding 1 to the sine keeps each wave at or above zero, so the hills do not dip under y.
    const up = waves.reduce((sum, { often, start, high }) => sum + high * (1 + Math.sin(start + (often * i) / 9)), 0)
    // Up is a smaller y in SVG, hence the subtraction. For y 160 and height 44 the crest can reach
    // 52 higher, to 108.
    return `${i * 10} ${(y - up / 2).toFixed(1)}`
  })
  return `M0 260L${points.join('L')}V260z`
}

/** Somebody or something in a landscape: where it stands, how large, and whether it looks to the left. */
const put = (x, y, size, one, left = false) => ({ x, y, size, one, left })

function stand({ x, y, size, one, left }) {
  // A bare string is taken as something made: no separate eyes, and a shadow 60 units to each
  // side. An object must bring its coat and may leave the other fields to their defaults.
  const { coat, eyes = '', cover = 'fur', wide = 46 } = typeof one === 'string' ? { coat: one, cover: 'made', wide: 60 } : one
  // The mirror sits inside the filtered group, so the drawing turns round but the light still
  // falls from the same side.
  const side = left ? ' transform="scale(-1 1)"' : ''
  // The shadow is painted first, a little to the right. Eyes come last and outside the filter,
  // which would otherwise roughen and shade them.
  return `<ellipse cx="${x + 4 * size}" cy="${y - 1}" rx="${wide * size}" ry="${5 * size}" fill="#1a2410" opacity=".55" filter="url(#soft)"/>
<g transform="translate(${x} ${y}) scale(${size})"><g filter="url(#${cover})"><g${side}>${coat}</g></g><g${side}>${eyes}</g></g>`
}

const woolly = (one) => ({ ...one, cover: 'wool' })
const strawy = (coat, wide) => ({ coat, cover: 'straw', wide })

function outdoors(light, seed, ...actors) {
  const { sky, cloud, far, land, blades, lamp } = lights[light]
  // One stream serves the whole picture, and the grass between the actors is rolled before the
  // hills. So moving an actor changes the number of blades and with it the shape of the hills. A
  // seed of 0 will not do, since dice would then return 0 for ever.
  const roll = dice(seed * 7919)
  const thin = light === 'winter' ? 0.12 : 1
  // The three numbers become the fixed red, green and blue of the clouds; the noise decides only
  // how opaque they are.
  const [r, g, b] = cloud.split(' ')
  // A larger y is nearer to the viewer and must be painted later. Actors at the same height keep
  // the order they were given in.
  const near = [...actors].sort((one, other) => one.y - other.y)
  let ground = 186
  // Each strip of grass goes behind its actor and in front of the one before. With feet at 264 and
  // 208, the first strip runs from 186 to 208 with 22 × 26 = 572 blades, the second from 208 to
  // 264 with 1456.
  const scene = near.map((actor) => {
    const before = grass(roll, blades, ground, actor.y, (actor.y - ground) * 26 * thin, 3 + (actor.y - 186) / 7)
    ground = actor.y
    return before + stand(actor)
  })
  // Must come after the scene is built, because ground now holds the lowest feet. The closing
  // strip begins three units above them so that some blades cross the feet, with (309 − 264) × 30
  // = 1350 blades for feet at 264. Without actors ground stays 186 and the strip fills the whole
  // field.
  return `<defs>${gradient('sky', sky)}${gradient('far', far)}${gradient('land', land)}${tools(lamp, seed)}
<filter id="clouds" x="0" y="0" width="1" height="1"><feTurbulence type="fractalNoise" baseFrequency=".007 .02" numOctaves="6" seed="${seed}"/><feColorMatrix values="0 0 0 0 ${r} 0 0 0 0 ${g} 0 0 0 0 ${b} 2.6 1.4 0 0 -1.75"/></filter>
<filter id="soil" x="0" y="0" width="1" height="1"><feTurbulence type="fractalNoise" baseFrequency=".012 .09" numOctaves="5" seed="${seed}"/><feColorMatrix values="0 0 0 0 .16 0 0 0 0 .2 0 0 0 0 .08 1.6 0 0 0 -.62" result="d"/><feComposite in2="SourceAlpha" operator="in" result="e"/><feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="e"/></feMerge></filter></defs>
<path fill="url(#sky)" d="M0 0h400v190H0z"/><rect width="400" height="175" filter="url(#clouds)"/>
<path fill="url(#far)" filter="url(#haze)" d="${ridge(roll, 160, 44)}"/><path fill="url(#land)" filter="url(#soil)" d="${ridge(roll, 180, 18)}"/>
<path fill="url(#land)" filter="url(#soil)" d="M0 188q140-12 400-2v116H0z"/>${scene.join('')}
${grass(roll, blades, ground - 3, 306, (309 - ground) * 30 * thin, 15)}${finish}`
}

/** Goods on a table in the light of a window. */
const indoors = (seed, wall, ...goods) => `<defs>${gradient('wood', ['#8d5f38', '#b07d4c', '#7a4f2c'])}${tools('#fff1da', seed)}
<filter id="veins" x="0" y="0" width="1" height="1"><feTurbulence type="fractalNoise" baseFrequency=".006 .16" numOctaves="5" seed="${seed}"/><feColorMatrix values="0 0 0 0 .2 0 0 0 0 .1 0 0 0 0 .04 1.8 0 0 0 -.7" result="d"/><feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="d"/></feMerge></filter></defs>
<path fill="${wall}" d="M0 0h400v300H0z"/><g filter="url(#blur)"><path fill="#fffbe9" opacity=".85" d="M${40 + (seed % 5) * 50} 10h70v96h-70z"/><path fill="#00000022" d="M0 130h400v60H0z"/></g>
<path fill="url(#wood)" filter="url(#veins)" d="M0 176h400v124H0z"/>${goods.map(stand).join('')}${finish}`

const bale = strawy(
  '<ellipse cx="26" cy="-24" rx="16" ry="24" fill="#a98443"/><path fill="#c7a35a" d="M0-48h26v48H0z"/><ellipse cy="-24" rx="16" ry="24" fill="#dcc07c"/><path d="M0-40q11 2 11 16t-11 14q-8-2-8-13t8-9q5 3 4 9" fill="none" stroke="#a98443" stroke-width="2"/>',
  34,
)
const haystack = strawy('<path fill="#c9a85f" d="M-60 0C-62-30-40-62-8-66 30-66 56-34 60 0z"/>', 70)

/**
 * x and y mark the lower left, but the rounding adds to the size: slab(-34, 0, 66, 30) reaches
 * from -34 to 35 across and from -38 to 4 down. The width must be at least 8, as the bottom edge
 * is written after a minus sign.
 */
const slab = (x, y, wide, high, colour) =>
  `<path fill="${colour}" d="M${x} ${y}v-${high}q0-5 5-6l${wide - 8}-2q6 0 6 6v${high + 2}q0 4-5 4h-${wide - 8}q-5 0-5-4z"/>`
const bowl = (inside) =>
  `<path fill="#e9e4da" d="M-44-34H44C42-10 26 0 0 0S-42-10-44-34z"/><path fill="#3f6fa8" d="M-43-27H43l-2 5h-82z"/><ellipse cy="-34" rx="44" ry="10" fill="#f6f2ea"/><ellipse cy="-33" rx="38" ry="7.5" fill="${inside}"/>`
/**
 * The last slab lies on the other two. Their tops are at -26 and -24 and its underside is at -18,
 * so the overlap leaves no gap.
 */
const cheese = slab(-50, 0, 46, 18, '#f0e2bd') + slab(4, 1, 44, 17, '#eedcaf') + slab(-26, -22, 48, 17, '#f5e9c9')
const butter = slab(-34, 0, 66, 30, '#efca5a') + slab(-8, -34, 30, 10, '#f4d674')
/**
 * Worked out once at load with a roll of its own, so the crumbs lie the same whatever the seed of
 * the picture.
 */
const curd = (() => {
  const roll = dice(77)
  return Array.from({ length: 60 }, (_, i) => {
    const [x, high] = [(roll() - 0.5) * 96, roll()]
    // The heap is a tent: in the middle a crumb can lie up to 37 above the ground, at the outer
    // ends little more than 4.
    const y = -3 - high * 34 * (1 - Math.abs(x) / 50)
    return `<ellipse cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" rx="10" ry="4.5" transform="rotate(${(roll() * 70 - 35).toFixed(0)} ${x.toFixed(0)} ${y.toFixed(0)})" fill="${['#f3e8cc', '#e9d8ae', '#f8f0dc'][i % 3]}"/>`
  }).join('')
})()

const board = '<path fill="#d6ab74" d="M-92-9H92q6 0 6 5t-6 5H-92q-6 0-6-5t6-5z"/>'
const fat = (d) => `<path d="${d}" fill="none" stroke="#f3dccb" stroke-width="2.4" stroke-linecap="round"/>`
const leg = `${board}<path fill="#e9d5bf" d="M40-40 84-66q2-10 11-6 8-1 7 7 6 6-1 11-6 3-11-1L52-22z"/><path fill="#f0ddcb" d="M-70-10C-84-44-50-68-14-62 20-60 46-46 58-30 50-12 20-8-10-8z"/><path fill="#a63a2f" d="M-64-12C-74-42-46-60-14-55 16-53 38-42 48-30 40-16 18-12-10-12z"/><ellipse cx="-44" cy="-30" rx="8" ry="7" fill="#f3e6d6"/>${fat('M-26-48Q-10-40 6-44M-20-34Q0-28 22-34M-30-20Q-8-16 14-20')}`
/**
 * Each rib stands 24 to the right of the last. The bone is painted before its meat, which leaves
 * only the upper part of the bone in view.
 */
const ribs = `${board}${[0, 1, 2, 3, 4, 5].map((i) => `<path fill="#efe2cf" d="M${-66 + i * 24}-14l5-52q4-5 7 0l-2 52z"/><path fill="#9c352b" d="M${-74 + i * 24}-8q-3-30 6-38 12-4 18 2 4 22 0 36z"/>${fat(`M${-68 + i * 24}-38q8 6 6 24`)}`).join('')}`
const steak = `${board}<path fill="#f0dccb" d="M-76-8C-86-34-58-52-24-48-2-60 40-58 62-40 78-26 70-10 58-8z"/><path fill="#b3423a" d="M-68-10C-76-32-52-46-24-42 0-53 36-50 56-36 68-26 62-13 52-11z"/>${fat('M-50-30Q-34-24-26-34M-10-40Q0-24 18-28M26-44Q34-30 48-28M-30-16Q0-20 30-16')}`

const heap = (colour) => ({
  coat: `<path fill="${colour}" d="M-80 0C-92-18-78-34-60-34-58-56-34-66-16-58 0-76 34-72 42-54 62-58 78-40 72-26 90-20 88-2 78 0z"/>`,
  cover: 'wool',
  wide: 86,
})
const hide = (colour, spot) => ({ coat: thing.hide(colour, spot), cover: 'fur', wide: 50 })
const fleecy = (colour) => ({ ...hide(colour, colour), cover: 'wool' })
const sack = (colour) => ({
  coat: `<path fill="${colour}" d="M-26 0C-36-20-32-36-24-50-30-58-26-64-20-64H20C26-64 30-58 24-50 32-36 36-20 26 0z"/><path d="M-22-50Q0-46 22-50" stroke="#7d6038" stroke-width="3" fill="none"/>`,
  cover: 'made',
  wide: 34,
})
const grains = (colour) => ({ coat: `<path fill="${colour}" d="M-62 0Q-20-44 0-44 20-44 62 0z"/>`, cover: 'wool', wide: 66 })
/**
 * Drawn upright with its base at the origin; turn is in degrees, clockwise, so about 90 lays the
 * cob down with its tip to the right.
 */
const maize = (turn) =>
  `<g transform="rotate(${turn})"><path fill="#e2ab32" d="M-8 0C-12-24-7-52 0-56 7-52 12-24 8 0z"/><path d="M-4-4V-44M0-4V-50M4-4V-44" stroke="#b67f1c" stroke-width="1.2" stroke-dasharray="2.4 1.2"/><path fill="#7f9a45" d="M-8 2C-20-14-16-30-12-36-10-22-4-12 0-8 4-12 10-22 12-36 16-30 20-14 8 2z"/></g>`
/**
 * Rows hold x, y and turn, from the lowest layer to the top one, which must be painted last.
 * Taking 24 from x allows for the length of a lying cob: the one at 4 has its base at -20 and its
 * tip near 36.
 */
const cobs = [
  [-64, -4, 82],
  [4, -6, 96],
  [60, -5, 80],
  [-44, -18, 70],
  [26, -19, 101],
  [-12, -31, 86],
]
  .map(([x, y, turn]) => `<g transform="translate(${x - 24} ${y})">${maize(turn)}</g>`)
  .join('')

const [grazer, brownSheep, lamb] = [sheep({ grazing: true }), sheep({ wool: '#c9b28e', face: '#7a5a3f' }), sheep({ face: '#e2d4bf' })].map(
  woolly,
)
const ewe = woolly(sheep())
const tup = woolly(ram())
const nanny = woolly(goat())
const darkGoat = woolly(goat({ coat: '#4d4038', shade: '#2e2621' }))
const simmental = cow()
const angus = cow({ hide: '#2b2522', dark: '#171312', patch: '#2b2522', horned: false })
const steppeCow = cow({ hide: '#a5713c', dark: '#704a25', patch: '#a5713c' })
const [bay, grey, black] = [
  horse(),
  horse({ coat: '#b9b2a6', dark: '#7f786d', mane: '#5f584f' }),
  horse({ coat: '#3b2a21', dark: '#20150f', mane: '#120b08' }),
]
const [bactrian, pale] = [camel(), camel({ coat: '#c8a778', dark: '#8d6d43' })]
/**
 * A replace with a plain string changes the first match alone, and a colour that is not found
 * passes without an error.
 */
const yurt = thing.yurt.replace('#efe6d6', '#ddd3c0').replace('#fffdf8', '#f0eadc').replace('#18a5ff', '#3f6fa8')
/**
 * Gives eight actors, far ones first, so a caller can cut out a range of depths: slice(3, 7) keeps
 * those with feet from 214 to 244.
 */
const scattered = (one, other, seed) => {
  const roll = dice(seed * 104729)
  // Each column from 0 to 7 comes once, and neighbours in depth are at least two columns apart, so
  // the sheep hide each other less.
  const places = [2, 5, 0, 6, 3, 1, 4, 7]
  // Size follows depth: about 0.31 at 198 and 1.11 at 258. About four in ten are the grazer; the
  // second roll shares out the rest, some 42 in a hundred to the first animal and 18 to the other.
  return [198, 203, 208, 214, 222, 232, 244, 258].map((y, i) =>
    put(30 + places[i] * 48 + roll() * 24, y, 0.28 + (y - 196) / 75, roll() < 0.4 ? grazer : roll() < 0.7 ? one : other, roll() < 0.5),
  )
}

/**
 * The actors are placed at load, but the markup with its many blades is made only when the
 * returned function is called, and anew each time.
 */
const field =
  (light, seed, ...actors) =>
  () =>
    outdoors(light, seed, ...actors)
/**
 * Goods are painted in the order given, unlike the actors of field, so whatever stands in front
 * must come last. The seed also moves the window light: 231 % 5 is 1, which starts it at 90.
 */
const table =
  (seed, wall, ...goods) =>
  () =>
    indoors(seed, wall, ...goods)

/** Three of each subject, drawn when they are asked for. */
export const photos = {
  sheep: [
    field('summer', 11, put(190, 264, 1.9, ewe), put(60, 212, 0.5, grazer), put(340, 208, 0.45, lamb, true)),
    field('spring', 23, put(95, 250, 1.15, lamb), put(265, 268, 1.6, ewe)),
    field('autumn', 5, put(200, 262, 1.7, grazer, true), put(330, 216, 0.6, ewe)),
  ],
  flock: [
    field('summer', 31, ...scattered(ewe, lamb, 3)),
    field('autumn', 12, ...scattered(ewe, brownSheep, 5)),
    field('evening', 8, ...scattered(lamb, ewe, 9)),
  ],
  pen: [
    field(
      'summer',
      41,
      put(110, 214, 0.9, thing.shed),
      put(70, 250, 0.9, ewe),
      put(190, 256, 1, lamb, true),
      put(310, 252, 0.95, ewe, true),
      put(0, 284, 1, thing.fence(400)),
    ),
    field(
      'winter',
      42,
      put(290, 214, 0.9, thing.shed),
      put(90, 250, 0.95, ewe),
      put(200, 258, 1.05, ewe, true),
      put(320, 254, 1, brownSheep),
      put(0, 286, 1, thing.fence(400)),
    ),
    field(
      'spring',
      43,
      put(200, 212, 0.8, thing.shed),
      put(120, 254, 1, lamb),
      put(250, 258, 1.05, grazer, true),
      put(0, 284, 1, thing.fence(400)),
    ),
  ],
  cattle: [
    field('summer', 51, put(190, 272, 1.6, simmental)),
    field('spring', 14, put(205, 272, 1.6, angus, true), put(60, 210, 0.4, angus)),
    field('autumn', 25, put(190, 272, 1.6, steppeCow), put(350, 208, 0.35, simmental, true)),
  ],
  cows: [
    field('summer', 61, put(60, 218, 0.55, simmental), put(350, 212, 0.45, simmental, true), put(215, 268, 1.3, simmental)),
    field('evening', 62, put(70, 214, 0.5, angus), put(180, 222, 0.6, angus, true), put(290, 264, 1.2, angus)),
    field('summer', 63, put(110, 256, 1.05, steppeCow), put(300, 266, 1.2, steppeCow), put(230, 212, 0.45, simmental)),
  ],
  water: [
    field('summer', 71, put(110, 238, 1, simmental), put(230, 274, 1.3, thing.trough)),
    field('spring', 73, put(90, 240, 1, angus), put(320, 232, 0.85, angus, true), put(210, 276, 1.3, thing.trough)),
    field('autumn', 72, put(300, 236, 1, steppeCow, true), put(180, 274, 1.3, thing.trough)),
  ],
  goat: [
    field('spring', 81, put(200, 268, 1.65, nanny)),
    field('autumn', 82, put(100, 246, 1.1, nanny), put(275, 266, 1.45, darkGoat)),
    field('summer', 83, put(80, 226, 0.75, nanny), put(170, 240, 0.95, nanny, true), put(300, 260, 1.25, nanny)),
  ],
  horse: [
    field('summer', 91, put(190, 274, 1.6, bay)),
    field('evening', 92, put(200, 274, 1.6, black, true)),
    field('autumn', 93, put(190, 274, 1.6, grey)),
  ],
  horses: [
    field('evening', 101, put(80, 222, 0.6, bay), put(180, 232, 0.75, black), put(300, 262, 1.15, bay)),
    field('summer', 102, put(100, 240, 0.85, grey, true), put(320, 226, 0.65, bay, true), put(210, 266, 1.2, bay, true)),
    field('winter', 103, put(90, 230, 0.7, bay), put(200, 244, 0.9, grey), put(320, 260, 1.1, black)),
  ],
  camel: [
    field('autumn', 111, put(180, 276, 1.6, bactrian)),
    field('winter', 112, put(215, 276, 1.6, bactrian, true)),
    field('evening', 113, put(180, 276, 1.6, pale)),
  ],
  camels: [
    field('winter', 121, put(80, 232, 0.75, bactrian), put(180, 242, 0.9, pale), put(300, 260, 1.1, bactrian)),
    field('autumn', 122, put(110, 250, 1, pale), put(280, 264, 1.2, bactrian, true)),
    field('summer', 123, put(70, 222, 0.6, bactrian), put(160, 230, 0.7, bactrian), put(290, 264, 1.15, pale)),
  ],
  ram: [
    field('autumn', 131, put(185, 268, 2, tup)),
    field('summer', 132, put(210, 266, 1.9, tup, true)),
    field('spring', 133, put(180, 264, 1.8, tup), put(340, 214, 0.55, ewe, true)),
  ],
  hay: [
    field('autumn', 143, put(210, 262, 1.7, haystack), put(60, 216, 0.5, haystack)),
    field('summer', 142, put(70, 226, 0.8, bale), put(330, 216, 0.6, bale), put(180, 266, 2, bale)),
    field('autumn', 141, put(70, 250, 1.4, bale), put(170, 252, 1.4, bale), put(270, 250, 1.4, bale)),
  ],
  summer: [
    field('summer', 151, put(110, 218, 0.7, yurt), put(310, 252, 0.9, bay, true), put(210, 218, 0.42, bay)),
    field('summer', 152, put(280, 220, 0.75, yurt), ...scattered(ewe, lamb, 21).slice(3, 7)),
    field('evening', 153, put(140, 226, 0.9, yurt), put(320, 240, 0.7, steppeCow, true)),
  ],
  winter: [
    field('winter', 161, put(110, 224, 0.85, yurt), put(235, 240, 0.8, ewe), put(340, 258, 1, ewe)),
    field('winter', 162, put(290, 216, 0.9, thing.shed), put(110, 250, 0.95, brownSheep), put(190, 244, 0.85, ewe, true)),
    field('winter', 163, put(200, 222, 0.8, yurt), put(80, 250, 0.8, bactrian)),
  ],
  steppe: [
    field('summer', 171),
    field('spring', 172, put(330, 204, 0.3, ewe), put(300, 206, 0.32, grazer, true)),
    field('autumn', 173, put(70, 206, 0.35, bay)),
  ],
  pasture: [
    field('summer', 301, put(210, 226, 1, yurt), put(70, 246, 0.85, ewe), put(330, 256, 1, lamb, true), put(0, 288, 1, thing.fence(400))),
    field('evening', 302, put(100, 222, 0.75, yurt), put(220, 240, 0.8, bay), put(310, 262, 1.1, black)),
    field('spring', 303, put(90, 216, 0.8, thing.shed), ...scattered(ewe, lamb, 33).slice(2)),
  ],
  tractor: [
    field('autumn', 181, put(190, 270, 1.5, thing.tractor)),
    field('summer', 182, put(220, 270, 1.5, thing.tractor, true), put(60, 226, 0.8, bale)),
    field('spring', 183, put(190, 268, 1.4, thing.tractor.replaceAll('#18a5ff', '#b9372b').replaceAll('#0f7fc9', '#8a2118'))),
  ],
  truck: [
    field('summer', 191, put(150, 210, 0.8, ewe), put(190, 268, 1.5, thing.truck)),
    field('autumn', 192, put(200, 268, 1.5, thing.truck, true)),
    field('winter', 193, put(190, 268, 1.5, thing.truck.replaceAll('#18a5ff', '#c4473a'))),
  ],
  ger: [
    field('summer', 201, put(200, 254, 1.6, yurt), put(350, 266, 0.8, ewe, true)),
    field('evening', 202, put(210, 252, 1.5, yurt), put(60, 246, 0.7, bay)),
    field('autumn', 203, put(190, 254, 1.6, yurt)),
  ],
  vet: [
    field('spring', 211, put(150, 262, 1.5, lamb), put(310, 270, 1.1, thing.bag)),
    field('summer', 212, put(150, 264, 1.2, simmental), put(320, 272, 1.1, thing.bag)),
    field('autumn', 213, put(240, 262, 1.5, ewe, true), put(70, 270, 1.1, thing.bag)),
  ],
  work: [
    field('autumn', 221, put(90, 262, 1.5, bale), put(290, 270, 1.5, thing.tools)),
    field('summer', 222, put(250, 258, 1.5, haystack), put(90, 270, 1.4, thing.tools)),
    field('spring', 223, put(200, 270, 1.6, thing.tools), put(330, 226, 0.6, ewe, true)),
  ],
  wool: [
    table(231, '#d9c7a8', put(200, 262, 1.7, heap('#f1e9d8'))),
    table(232, '#b7bfae', put(200, 262, 1.7, heap('#dccfba'))),
    table(233, '#c9b59a', put(200, 262, 1.7, heap('#a97c4a'))),
  ],
  hides: [
    table(242, '#b9b2a0', put(120, 266, 1.7, fleecy('#eee5d3')), put(284, 266, 1.7, fleecy('#d9c7a8'))),
    table(241, '#cdb994', put(120, 262, 1.6, hide('#8a4a2a', '#e9dfcf')), put(286, 262, 1.6, hide('#e9dfcf', '#4a3b33'))),
    table(243, '#c9a883', put(120, 262, 1.6, hide('#3d2b21', '#2a1d16')), put(286, 262, 1.6, hide('#a87a45', '#8a5f33'))),
  ],
  dairy: [
    table(251, '#d8c9ab', put(95, 258, 1.7, bowl('#fffdf6')), put(275, 268, 2.1, cheese)),
    table(253, '#d2b695', put(150, 268, 2.4, curd), put(325, 252, 1.9, thing.bucket)),
    table(252, '#b5c3c9', put(120, 268, 2.2, butter), put(300, 260, 1.6, bowl('#f7e7b4'))),
  ],
  meat: [
    table(261, '#b9ad9c', put(195, 262, 1.8, leg)),
    table(263, '#c4ab90', put(200, 262, 1.9, steak)),
    table(262, '#a9b3ad', put(200, 262, 1.9, ribs)),
  ],
  fodder: [
    table(272, '#b9b79a', put(120, 258, 2, sack('#e6e2d6')), put(285, 270, 1.6, grains('#d8a63c'))),
    table(271, '#c9b48d', put(110, 256, 1.9, sack('#d9c49a')), put(290, 256, 1.9, sack('#cdb688')), put(200, 274, 2.1, sack('#e3d0a8'))),
    table(273, '#d1bf9f', put(290, 258, 2, sack('#d9c49a')), put(125, 270, 1.6, grains('#c39a5a'))),
  ],
  crops: [
    table(281, '#c9bf95', put(210, 266, 2, cobs)),
    table(283, '#d4c6a1', put(140, 270, 1.8, grains('#dcb25a')), put(320, 256, 1.8, sack('#e3d0a8'))),
    table(282, '#b3bd93', put(120, 256, 1.8, sack('#d9c49a')), put(275, 270, 1.6, grains('#efe3c4'))),
  ],
  saddle: [
    table(291, '#c8b393', put(200, 264, 1.7, thing.saddle.replaceAll('#18a5ff', '#a8332a'))),
    table(292, '#a9b3ad', put(200, 264, 1.7, thing.saddle.replaceAll('#18a5ff', '#2f5d95'))),
    table(293, '#d0ad86', put(200, 264, 1.7, thing.saddle.replaceAll('#18a5ff', '#3f7a52'))),
  ],
}
