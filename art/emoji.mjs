/*
 * Turns a list of short descriptions into SVG drawings, keyed by the image path each is to be
 * saved under. The list is cut at bars and line ends; `picture` looks at the first word of an
 * entry and passes the rest to a face, a hand, a thing or a herder, which put strings of markup
 * together from a few helpers for strokes, areas and dots. All of it happens once, while the
 * module loads, and gives no pixels: size, box and body go to whoever renders them. Helpers and
 * tables must stand above the tables that use them, as these are filled at once.
 */
import { sheep } from './animals.mjs'

/**
 * The default for strokes and dots, so features given no colour of their own change together here.
 */
const ink = '#5b3a22'
/**
 * Unfilled strokes with round ends. Because of the ends a line of no length still shows: M84 37h0
 * at width 6 is a dot 6 across, which is how question and exclamation marks get their points. With
 * flat ends those would vanish.
 */
const line = (d, colour = ink, width = 5) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
/**
 * Filled areas without an outline. Unlike `line` and `dot` it has no default colour, so each call
 * must name one.
 */
const shape = (d, colour) => `<path d="${d}" fill="${colour}"/>`
/**
 * The numbers only go into the markup, so strings do as well; the ladybird's spots are split from
 * text such as 34 46 and passed on without conversion.
 */
const dot = (x, y, r, colour = ink) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${colour}"/>`
/**
 * Letters and signs are strokes too, which makes them independent of the fonts on the machine that
 * renders them. The herders' marks also pass through here and so get the same blue and width.
 */
const text = (d) => line(d, '#18a5ff', 6)

/** Eyes, mouths and what else a face may have, on a round of 100 by 100. */
const looks = {
  dots: dot(34, 42, 5) + dot(66, 42, 5),
  happy: line('M26 44q8-11 16 0M58 44q8-11 16 0'),
  closed: line('M26 42q8 8 16 0M58 42q8 8 16 0'),
  wide: dot(33, 41, 11, '#fff') + dot(67, 41, 11, '#fff') + dot(33, 41, 4) + dot(67, 41, 4),
  side: dot(33, 41, 11, '#fff') + dot(67, 41, 11, '#fff') + dot(39, 42, 5) + dot(73, 42, 5),
  up: dot(33, 41, 11, '#fff') + dot(67, 41, 11, '#fff') + dot(33, 35, 5) + dot(67, 35, 5),
  half: line('M24 38h20M56 38h20') + dot(35, 43, 4) + dot(67, 43, 4),
  wink: dot(34, 42, 5) + line('M57 42h17'),
  squeezed: line('M27 34l13 8-13 8M73 34l-13 8 13 8'),
  crossed: line('M27 35l13 13M40 35L27 48M60 35l13 13M73 35L60 48'),
  dizzy: line('M34 42q3-4 5 1-2 7-9 4-5-8 4-13 12 0 12 10M66 42q3-4 5 1-2 7-9 4-5-8 4-13 12 0 12 10', ink, 3.5),
  hearts: ['34 52', '66 52'].map((at) => shape(`M${at}q-14-9-12-17 6-7 12 0 6-7 12 0 2 8-12 17z`, '#e8453c')).join(''),
  shades: shape('M18 34h64v6q-2 14-14 14-12 0-14-12h-8q-2 12-14 12-12 0-14-14z', '#2b3a4a'),
  pleading: dot(33, 43, 12) + dot(67, 43, 12) + dot(37, 38, 4, '#fff') + dot(71, 38, 4, '#fff'),

  cross: line('M23 28l17 7M77 28l-17 7'),
  worried: line('M23 33l15-7M77 33l-15-7'),
  raised: line('M58 24q9-6 17 1'),

  smile: line('M34 62q16 14 32 0'),
  grin: shape('M28 58h44q-3 24-22 24T28 58z', ink) + shape('M33 58h34v6H33z', '#fff'),
  teeth: `<rect x="30" y="59" width="40" height="16" rx="7" fill="#fff" stroke="${ink}" stroke-width="4"/>${line('M30 67h40M43 60v14M57 60v14', ink, 2.5)}`,
  frown: line('M35 72q15-14 30 0'),
  flat: line('M36 67h28'),
  slant: line('M36 68q18 2 28-8'),
  wavy: line('M30 68q5-7 10 0t10 0 10 0 10 0'),
  gasp: `<ellipse cx="50" cy="69" rx="9" ry="12" fill="${ink}"/>`,
  yawn: `<ellipse cx="50" cy="68" rx="14" ry="15" fill="${ink}"/>${shape('M39 76q11-10 22 0-11 12-22 0z', '#e8836a')}`,
  tongue: line('M32 61q18 12 36 0') + shape('M46 67h17v10q-8 13-17 0z', '#e8836a'),
  zip: line('M32 67h36') + line('M38 62v10M46 62v10M54 62v10M62 62v10', ink, 3),
  kiss: line('M47 60q9 2 2 7 9 3 0 8') + shape('M80 70q-14-9-11-17 6-5 11 1 5-6 11-1 3 8-11 17z', '#e8453c'),

  blush: dot(24, 58, 8, '#f79a7a') + dot(76, 58, 8, '#f79a7a'),
  tear: shape('M70 50q12 16 0 20-12-4 0-20z', '#53bcff'),
  tears: shape('M26 52h14v34q-8-2-14-8zM60 52h14v26q-6 6-14 8z', '#53bcff'),
  sweat: shape('M82 12q14 18 0 23-14-5 0-23z', '#53bcff'),
  drool: shape('M63 66q10 16 0 20-10-4 0-20z', '#53bcff'),
  sleep: text('M66 8h16L66 26h16M86 30h10L86 41h10'),
  asks: text('M72 12q2-10 12-9 11 2 9 11-2 6-9 9v5M84 37h0'),
  steam: line('M4 44q-6 8 0 16M96 44q6 8 0 16', '#9aa5ad', 4),
  curses: text('M70 6l16 16M86 6L70 22M94 6v10M94 23h0'),
  grass: line('M62 62q14 2 24-8M86 54l8-6M86 54l9 3', '#2f9e4f', 4),
  mask: shape('M20 54q30-8 60 0v16q-30 30-60 0z', '#fff') + line('M8 48l12 7M92 48l-12 7M32 64q18-4 36 0M32 73q18-4 36 0', '#b9d9ec', 3.5),
  sick: shape('M36 62h28l6 34H30z', '#8fcf7a') + line('M36 62h28'),
  star: shape('M76 2l5 11 12 1-9 8 3 12-11-6-11 6 3-12-9-8 12-1z', '#e8453c'),
  finger: line('M50 56v34', '#d98f4e', 11),
  horns: shape('M16 24Q10 8 16 0q6 10 18 12zM84 24Q90 8 84 0q-6 10-18 12z', '#7b5ea7'),
  hands: dot(12, 76, 13, '#f0a94a') + dot(88, 76, 13, '#f0a94a') + line('M6 70l8 5M94 70l-8 5', ink, 3),
}

/**
 * Builds a face from words that are keys of `looks`. Their order is the order of painting, so a
 * mask named after the eyes lies over them. A word that `looks` doesn't have leaves no trace,
 * because joining skips undefined values: a typing error shows only in the picture.
 */
function face(words) {
  // A first word that starts with # is the colour of the head, and the others are features. So
  // #ff8f6b cross dots frown gives a reddish head with three features, while dots smile keeps both
  // words as features on the usual yellow.
  const [colour, ...rest] = words.startsWith('#') ? words.split(' ') : ['#ffcf4d', ...words.split(' ')]
  // The shadow along the chin is black at 7 percent, so it darkens a head of any colour. It comes
  // before the features, which would otherwise be dimmed with it.
  return `${dot(50, 50, 46, colour)}<path d="M10 72q40 26 80 0-12 24-40 24T10 72z" fill="#000" opacity=".07"/>${rest.map((word) => looks[word]).join('')}`
}

/** A hand with the palm to us; one digit a finger from the thumb on, 1 stretched. */
function hand(fingers, turn = 0, flip = 1) {
  // Destructuring takes the string apart into characters: 01000 gives the thumb 0 and the others
  // 1, 0, 0, 0. They remain text, hence the comparisons with '1' and '0' further down. Five digits
  // are expected.
  const [thumb, ...others] = fingers
  const skin = '#f7bd74'
  // Fingers stand 10.5 apart, at x 36, 46.5, 57 and 67.5, and start at y 58, below the palm's
  // upper edge at 52, so no gap opens between them. A stretched one goes up to its own height, a
  // bent one stops at 46. For 01000 the first is M36 58V20 and the other three end at V46.
  const drawn = others
    .map((stretched, i) => line(`M${36 + i * 10.5} 58V${stretched === '1' ? [20, 14, 19, 28][i] : 46}`, skin, 10))
    .join('')
  // One bent finger is enough for the crease; the thumb doesn't count. So 01111 has none, and
  // 10000 has one.
  const knuckles = others.includes('0') ? line('M34 56h32', '#d98f4e', 2.5) : ''
  // A stretched thumb points out to the left in the colour of the skin. A bent one lies across the
  // palm, where that colour wouldn't show, so it is darker; it must also be painted after the
  // palm.
  const side = thumb === '1' ? line('M36 74L16 54', skin, 11) : line('M34 72q10-6 22-2', '#d98f4e', 4)
  // Transforms apply from right to left: mirror, push back into the box, then turn about the
  // centre. With flip -1 a thumb tip at x 16 goes to -16 and then to 84; without the push it would
  // lie outside the box. As the turn comes last, it isn't mirrored, and a matching pair needs
  // opposite turns, as in `clap` with -14 and 14.
  return `<g transform="rotate(${turn} 50 50) translate(${flip < 0 ? 100 : 0} 0) scale(${flip} 1)">${shape('M30 52h43v24q-4 16-20 17-18 0-23-18z', skin)}${drawn}${knuckles}${side}</g>`
}

/** A little herder: arms and legs as lines from the shoulders at 50,46 and the hips at 50,70. */
const herder = (arms, legs, more = '') =>
  `${line(legs, '#2b3a4a', 8)}${line(arms, '#0f7fc9', 8)}${shape('M38 42q12-6 24 0l5 34H33z', '#18a5ff')}${line('M36 64h28', '#f5c26b', 4)}${dot(50, 27, 13, '#f7bd74')}
${shape('M38 20q2-14 12-14t12 14z', '#c98a4b')}${line('M31 20h38', '#c98a4b', 5)}${dot(45, 28, 2)}${dot(55, 28, 2)}${line('M46 34q4 3 8 0', ink, 2)}${more}`

/**
 * Fills the box of 100 almost entirely; `couple` shrinks it, and `broken` and `arrow` draw their
 * lines on top of it.
 */
const heart = (colour = '#e8453c') => shape('M50 90Q8 62 10 36 14 14 33 14q12 0 17 12 5-12 17-12 19 0 23 22 2 26-40 54z', colour)
/**
 * One petal is turned five times in steps of 72 degrees about 50,32, and the yellow centre sits on
 * that same point. It comes last to cover the inner ends. There is no stem here: `flower` and
 * `withered` in `things` each add their own, and the second tilts and shrinks the bloom.
 */
const flower = (petals) =>
  [0, 72, 144, 216, 288].map((turn) => `<circle cx="50" cy="17" r="11" fill="${petals}" transform="rotate(${turn} 50 32)"/>`).join('') +
  dot(50, 32, 9, '#ffd65c')
/**
 * The lid is wider than the box and overlaps its top, from y 30 to 48 against a box that begins at
 * 44. The ribbon then runs over both, and the bow comes last.
 */
const gift = (box, ribbon) =>
  shape('M14 44h72v46H14z', box) +
  shape('M8 30h84v18H8z', box) +
  shape('M43 30h14v60H43z', ribbon) +
  line('M50 30q-26 0-24-14 14-8 24 14 10-22 24-14 2 14-24 14', ribbon, 6)
/**
 * The keys are the words that follow t in the list. Some entries call `face` and `hand` while this
 * table is being filled, so `looks` and the stroke helpers must already exist; moved above them,
 * the module would fail to load. The sheep is drawn around 0,0 and standing on it, so `animal`
 * moves it to 46,88 to bring it into the box. Combined pictures do the same with a scale: a face
 * at .56 is 56 wide, which leaves room for two that overlap slightly.
 */
const things = {
  skull:
    shape('M50 8q38 0 38 36 0 18-14 24v20H26V68Q12 62 12 44 12 8 50 8z', '#eef3f6') +
    dot(34, 46, 10) +
    dot(66, 46, 10) +
    line('M42 88V76M58 88V76M50 60v4'),
  cleaver: shape('M10 24h60v38H10z', '#cfd8de') + dot(58, 34, 4, '#fff') + line('M72 30h20', '#8a4526', 12),
  melon:
    shape('M8 34h84q-4 52-42 52T8 34z', '#2f9e4f') + shape('M16 34h68q-4 42-34 42T16 34z', '#f06a5a') + line('M36 48v4M50 56v4M64 48v4'),
  beer:
    shape('M18 30h46v58H18z', '#f5c242') +
    line('M66 42h10q8 0 8 8v14q0 8-8 8H66', '#cfd8de', 7) +
    shape('M14 32q-4-14 10-14 6-12 18-6 14-6 18 6 12 2 8 14z', '#fff') +
    line('M32 46v28M48 46v28', '#fff', 5),
  basketball: dot(50, 50, 42, '#f08c3c') + line('M50 8v84M8 50h84M20 20q24 30 0 60M80 20q-24 30 0 60', '#8a4526', 4),
  pingpong: line('M62 66l22 22', '#c98a4b', 13) + dot(42, 42, 32, '#e8453c') + dot(82, 24, 10, '#fff'),
  coffee:
    shape('M14 42h56v26q-4 20-28 20T14 68z', '#fff') +
    line('M70 50q18-2 16 10-4 10-18 10', '#fff', 7) +
    shape('M18 42h48v8H18z', '#8a4526') +
    line('M30 32q-6-8 0-16M46 32q-6-8 0-16', '#9aa5ad', 5),
  bowl:
    shape('M20 48q2-26 30-26t30 26z', '#fff') +
    shape('M8 46h84q-2 40-42 44Q10 86 8 46z', '#18a5ff') +
    line('M58 24L80 4M66 28L92 12', '#c98a4b', 5),
  animal: `<g transform="translate(46 88) scale(1.05)">${sheep}</g>`,
  flower: line('M50 44v46M50 74q-18 0-22-14M50 80q18-2 20-16', '#2f9e4f', 6) + flower('#f06a8a'),
  withered:
    line('M44 92q4-40 22-50M46 76q-16 2-22 14', '#a8914f', 6) +
    `<g transform="translate(18 28) rotate(60 50 32) scale(.9)">${flower('#c08a7a')}</g>`,
  lips: shape('M6 50q18-26 34-26l10 6 10-6q16 0 34 26-20 30-44 30T6 50z', '#e8453c') + line('M12 50q20-4 38 0 18-4 38 0', '#8f2a24', 4),
  heart: heart(),
  broken: heart() + line('M50 24L40 42l18 10-12 18 6 20', '#fff', 6),
  cake:
    shape('M12 54h76v36H12z', '#f7bd74') +
    shape('M12 50q0-8 10-8h56q10 0 10 8v12q-10 10-19 0-10 10-19 0-10 10-19 0-9 10-19 0z', '#fff') +
    line('M30 40V26M50 40V26M70 40V26', '#18a5ff', 6) +
    line('M30 16v-3M50 16v-3M70 16v-3', '#f08c00', 7),
  lightning: shape('M58 4L18 56h26l-10 40 48-56H54z', '#ffc02e'),
  bomb:
    dot(44, 58, 34, '#2b3a4a') +
    line('M64 32q10-18 22-8', '#c98a4b', 6) +
    shape('M88 6l3 10 8 3-8 4-3 9-5-8-9-1 6-8z', '#f08c00') +
    dot(32, 46, 6, '#7a8b99'),
  knife: shape('M20 62L74 10q12 22-8 42L42 74z', '#cfd8de') + line('M30 66L12 86', '#8a4526', 12),
  football:
    dot(50, 50, 42, '#fff') +
    line('M50 34V10M36 46l-24-8M40 64L26 84M60 64l14 20M64 46l24-8', '#2b3a4a', 4) +
    shape('M50 32l17 12-7 21H40l-7-21z', '#2b3a4a'),
  ladybird:
    dot(50, 26, 16, '#2b3a4a') +
    dot(50, 56, 34, '#e8453c') +
    line('M50 24v66M38 12L30 4M62 12l8-8', '#2b3a4a', 5) +
    ['34 46', '66 46', '30 64', '70 64', '40 78', '60 78'].map((at) => dot(...at.split(' '), 5, '#2b3a4a')).join(''),
  dung:
    shape('M50 6q18 10 10 22 18 4 12 22 20 4 16 24-4 16-22 16H34Q14 90 12 74q0-16 16-22-6-18 12-22 12-8 10-24z', '#a8713c') +
    dot(38, 60, 6, '#fff') +
    dot(62, 60, 6, '#fff') +
    dot(38, 60, 3) +
    dot(62, 60, 3) +
    line('M40 74q10 8 20 0', '#fff'),
  moon:
    shape('M62 8Q20 20 26 56q10 36 56 30-20 14-44 4Q4 74 10 40 22 6 62 8z', '#ffd65c') +
    shape('M74 26l4 9 9 1-7 7 2 10-8-5-9 5 2-10-7-7 10-1z', '#ffd65c'),
  sun:
    line('M50 4v10M50 86v10M4 50h10M86 50h10M18 18l7 7M75 75l7 7M18 82l7-7M75 25l7-7', '#f08c00', 7) +
    dot(50, 50, 27, '#ffc02e') +
    dot(41, 46, 4) +
    dot(59, 46, 4) +
    line('M40 57q10 9 20 0', ink, 4),
  gift: gift('#e8453c', '#ffd65c'),
  greenGift: gift('#2f9e4f', '#fff'),
  arrow: heart('#f06a8a') + line('M8 84L90 16M90 16H74M90 16v16M8 84l2-14M8 84h14', ink, 6),
  couple: `<g transform="translate(-2 34) scale(.56)">${face('happy smile blush')}</g><g transform="translate(46 34) scale(.56)">${face('happy smile blush')}</g><g transform="translate(35 0) scale(.3)">${heart()}</g>`,
  money:
    shape('M6 28h88v48H6z', '#5db85c') +
    dot(50, 52, 15, '#d5efcb') +
    line('M42 44l8 9 8-9M50 53v10M43 55h14', '#2f9e4f', 4) +
    line('M16 38h4M80 66h4', '#d5efcb', 6),
  ribbons:
    shape('M10 92l20-56 36 36z', '#f5c242') +
    line('M42 36q-4-18 8-28M58 50q10-18 32-12M66 66q12-4 22 8', '#18a5ff', 6) +
    line('M66 16h0M84 22h0M30 16h0M90 56h0M58 30h0', '#e8453c', 10),
  clap: `<g transform="translate(-8 14) scale(.8)">${hand('11111', -14)}</g><g transform="translate(28 14) scale(.8)">${hand('11111', 14, -1)}</g>${text('M50 4v10M34 6l4 9M66 6l-4 9')}`,
  bye: `${hand('11111', 12)}${text('M8 30q-6 12 0 24M92 24q6 10 3 22')}`,
  shake:
    line('M4 42L34 54', '#18a5ff', 24) +
    line('M96 42L66 54', '#2f9e4f', 24) +
    shape('M28 44l24-8 22 8 2 20-24 16-24-14z', '#f7bd74') +
    line('M46 60l8 8M54 54l8 8M38 62l8 8', '#d98f4e', 4),
  salute: `<g transform="translate(-10 10) scale(.86)">${hand('00000')}</g><g transform="translate(38 4) scale(.8)">${hand('01111', 12, -1)}</g>`,
  beckon: `${hand('01000', 40)}${text('M84 22q12 8 8 22M92 44l-9-5M92 44l6-8')}`,
  victory: line('M40 58L28 16M54 58L66 16', '#f7bd74', 10) + hand('00000'),
  ok: hand('00111') + `<circle cx="29" cy="46" r="12" fill="none" stroke="#f7bd74" stroke-width="9"/>`,
  pray: `<g transform="translate(-16 6) scale(.94)">${hand('01111', 5)}</g><g transform="translate(22 6) scale(.94)">${hand('01111', -5, -1)}</g>${line('M50 26v58', '#d98f4e', 3)}`,
  strong:
    shape('M14 88q-6-30 8-56l14-20q18-6 20 8-2 10-16 10l-4 22q22-22 46-6 16 18 4 42z', '#f7bd74') +
    line('M44 62q14-14 28-4M40 22l-6 10', '#d98f4e', 4),
}

/**
 * In the order of the chat's panel: a face's words, h and a hand's fingers, t and a thing, or p and a herder's
 * arms, legs and marks.
 */
const list = `dots smile|worried dots frown|hearts smile blush|wide flat|shades smile|closed frown tears|closed smile blush|dots zip
closed flat sleep|worried dots frown tear|worried squeezed gasp|#ff8f6b cross dots frown|wink tongue|happy teeth|wide gasp|dots frown
shades flat|dots flat sweat|crossed teeth|#c5dd7a squeezed sick|happy smile|happy grin|side raised smile|up slant
dots tongue drool|half yawn|#a9dbff wide wavy|happy smile sweat|happy grin blush|half slant grass|cross dots teeth sweat|#ff8f6b cross dots grin curses
dots slant asks|dots finger|dizzy wavy|dizzy tongue|worried closed frown tear|t skull|crossed wavy star|t bye
happy teeth sweat|half slant finger|t clap|worried wide wavy sweat|cross wink grin|half slant steam|side flat asks|closed yawn sleep
side flat|worried dots wavy|worried pleading wavy tear|cross half slant|closed kiss|#a9dbff wide gasp|worried pleading frown|t cleaver
t melon|t beer|t basketball|t pingpong|t coffee|t bowl|t animal|t flower
t withered|t lips|t heart|t broken|t cake|t lightning|t bomb|t knife
t football|t ladybird|t dung|t moon|t sun|t gift|happy smile blush hands|h 10000 90
h 10000 -90|t shake|t victory|t salute|t beckon|h 00000|h 00001|h 11000
h 01000|t ok|t couple|t arrow|p M40 48L22 28M60 48L78 28;M44 74L32 84M56 74L68 84|p M40 48L28 60M60 48L72 60;M46 74v18M54 74v18;M16 40q-6 8 0 16t0 16M84 40q6 8 0 16t0 16|p M40 50L62 58M60 50L38 58;M46 74v18M54 74v18;M78 10l14 12M92 10L78 22|p M40 48L20 40M60 48L78 22;M46 74L34 92M54 74l16 8-4 12
p M40 48L30 68M60 48L74 30 64 24;M46 74v18M54 74v18;M80 8h0M90 16h0|p M40 48L30 68M60 48L70 68;M46 74v18M54 74v18;M74 44q14 2 14 16t-14 16|p M40 48L30 68M60 48L90 44;M46 74v18M54 74v18|p M40 48L30 62 40 66M60 48L76 36 68 20;M46 74L38 92M54 74l8 18;M84 12l4 8 8 4-8 4-4 8
happy smile blush|half mask|closed frown tears|squeezed tongue|dizzy flat|cross wide flat|#a9dbff wide yawn|worried half frown
raised wink slant|closed smile|side slant|#9aa5ad cross half flat|#b79be0 cross dots grin horns|t gift|t pray|t strong
t money|t cake|t ribbons|t greenGift`

/**
 * Chooses the drawer by the first word of an entry. The letters t, h and p are reserved, so no
 * feature of a face may have one of them as its name.
 */
function picture(words) {
  const [kind, ...rest] = words.split(' ')
  // The word must be a key of `things`; a missing one gives undefined here and not an error.
  if (kind === 't') return things[rest[0]]
  // The digits and the turn are passed as text: h 10000 -90 becomes a hand with the thumb out,
  // turned a quarter to the left. An entry without a turn, such as h 00000, gets the default of 0,
  // and none of these hands is mirrored.
  if (kind === 'h') return hand(...rest)
  // For a face the first word is itself a feature or a colour, so the whole entry is passed on and
  // not `rest`.
  if (kind !== 'p') return face(words)
  // The paths contain spaces, so the split into words is no use here. The two characters of the
  // letter and its space are cut off, and semicolons separate arms, legs and marks.
  const [arms, legs, marks] = words.slice(2).split(';')
  // An entry that ends after the legs leaves `marks` undefined. That value is passed on as it is
  // and makes `herder` use its default for `more`, so the word undefined doesn't get into the
  // markup.
  return herder(arms, legs, marks && text(marks))
}

/**
 * The place in the list is the file's number: the first entry is 100.gif, the hundredth 199.gif
 * and the next 200.png. An entry put in or taken out renumbers those after it and can push one
 * across the border between the two formats, so add new ones at the end. Two equal entries do no
 * harm, as the path comes from the place and not from the words.
 */
export const emoji = Object.fromEntries(
  list
    .split(/[|\n]/)
    .map((words, i) => [
      `img/emoji/${100 + i}.${i < 100 ? 'gif' : 'png'}`,
      { width: 72, height: 72, box: [100, 100], body: picture(words) },
    ]),
)
