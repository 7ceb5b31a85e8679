/**
 * Builds portrait heads as SVG fragments in a 100 by 100 space, with no svg element round them.
 * The tables of hats, hairs and extras hold small drawing functions, and head picks from them by
 * the words it is given and stacks the results, since what is painted later covers what came
 * before. All portraits are put together once, when the module loads, so people holds finished
 * strings.
 */
const skins = ['#f2c9a0', '#e6b184', '#d99f70']

/**
 * head calls whichever entry it finds without a check, so even none has to be a function.
 */
const hats = {
  none: () => '',
  brim: (colour) =>
    `<path fill="${colour}" d="M31 30q-1-21 19-22 20 1 19 22z"/><path d="M31 27h38" stroke="#5b3a22" stroke-width="4"/><path d="M18 32q32 6 64 0" stroke="${colour}" stroke-width="6" stroke-linecap="round" fill="none"/>`,
  fur: (colour) =>
    `<path fill="${colour}" d="M32 26q2-16 18-22 16 6 18 22z"/><path fill="#8a5a2b" d="M25 36q-4-14 25-15 29 1 25 15-25-9-50 0z"/><circle cx="50" cy="5" r="4" fill="#e8453c"/>`,
  cap: (colour) =>
    `<path fill="${colour}" d="M29 32q0-23 21-23t21 23z"/><path d="M48 32h33" stroke="${colour}" stroke-width="6" stroke-linecap="round"/>`,
  scarf: (colour) =>
    `<path fill="${colour}" d="M26 50Q20 9 50 9t24 41q-2-20-10-25-14-6-28 0-8 5-10 25z"/><path fill="${colour}" d="M26 44l6 1q0 22 14 29l-12 8q-14-14-8-38zM74 44l-6 1q0 22-14 29l12 8q14-14 8-38z"/>`,
}

const hairs = {
  short: (colour) => `<path fill="${colour}" d="M28 46q-4-30 22-31 26 1 22 31-3-10-8-15-14 4-28 0-5 5-8 15z"/>`,
  long: (colour) => `<path fill="${colour}" d="M28 50q-5-35 22-35t22 35q-3-14-12-21-12 8-24 8-6 4-8 13z"/>`,
  grey: (colour) => `<path fill="${colour}" d="M28 48q-3-12 1-18l5 3-4 15zM72 48q3-12-1-18l-5 3 4 15z"/>`,
}

const extras = {
  braids: (hair) => `<path d="M29 46q-7 16-2 38M71 46q7 16 2 38" stroke="${hair}" stroke-width="8" stroke-linecap="round" fill="none"/>`,
  moustache: (hair) => `<path d="M42 57q8-5 16 0" stroke="${hair}" stroke-width="4" stroke-linecap="round" fill="none"/>`,
  beard: (hair) => `<path fill="${hair}" d="M31 54q8 6 12 2 7-4 14 0 4 4 12-2-2 22-19 23-17-1-19-23z"/>`,
  glasses: () =>
    '<g fill="none" stroke="#4a3b33" stroke-width="2"><circle cx="41" cy="46" r="7"/><circle cx="59" cy="46" r="7"/><path d="M48 45h4"/></g>',
  lines: () => '<path d="M32 52l-3 2M68 52l3 2M42 36h16" stroke="#b87f55" stroke-width="1.5" stroke-linecap="round"/>',
}

/** A herder's head on a ground of their own, 100 by 100: words name what belongs to the face. */
function head(ground, skin, robe, hair, words) {
  // The words have fixed places, so a bare head still needs a filler for its colour: 'none - long
  // braids' gives hat none, colour -, cut long and one extra. Without the dash, long would be
  // taken for the colour.
  const [hat, hatColour, cut, ...more] = words.split(' ')
  // Extras take the colour of the hair; glasses and lines ignore the argument and keep their own
  // strokes.
  const own = (part) => extras[part](hair)
  // Braids go over the robe but under neck, ears and face, which overlap their upper ends.
  const behind = more.filter((part) => part === 'braids')
  // The rest goes on the face before eyes and mouth are painted, so a beard cannot hide the mouth.
  const before = more.filter((part) => part !== 'braids')
  return `<path fill="${ground}" d="M0 0h100v100H0z"/>
<path fill="${robe}" d="M8 100q2-24 30-27h24q28 3 30 27z"/><path d="M40 73l10 14 24 2" stroke="#f5c26b" stroke-width="4" fill="none"/>
${behind.map(own).join('')}<path fill="${skins[skin]}" d="M41 62h18v13q-9 9-18 0z"/><circle cx="28" cy="48" r="5" fill="${skins[skin]}"/><circle cx="72" cy="48" r="5" fill="${skins[skin]}"/>
<path fill="${skins[skin]}" d="M29 42q0-22 21-22t21 22q0 28-21 29-21-1-21-29z"/>
<g fill="#e8836a" opacity=".45"><circle cx="36" cy="54" r="5"/><circle cx="64" cy="54" r="5"/></g>${before.map(own).join('')}
<path d="M41 46h0M59 46h0" stroke="#2b2320" stroke-width="5" stroke-linecap="round"/><path d="M44 61q6 5 12 0" stroke="#9c4a3a" stroke-width="2.5" stroke-linecap="round" fill="none"/>
${hairs[cut](hair)}${hats[hat](hatColour)}`
}

/**
 * Skin is an index from 0 to 2 into skins. A misspelt hat, cut or extra throws at load, as the
 * lookup gives nothing to call.
 */
export const people = {
  'man-1': head('#bfe6ff', 1, '#18a5ff', '#2f2724', 'brim #c98a4b short moustache'),
  'man-2': head('#ffe2b8', 2, '#8a4526', '#cfcac4', 'brim #6b574b grey moustache lines'),
  'man-3': head('#d3efc4', 0, '#2f9e4f', '#2f2724', 'none - short'),
  'man-4': head('#e4dcf5', 2, '#5d6f7c', '#e9e6e2', 'fur #18a5ff grey beard lines'),
  'man-5': head('#ffd9c9', 1, '#2b3a4a', '#2f2724', 'cap #e8453c short'),
  'man-6': head('#cfe3f1', 1, '#c8643b', '#4a3b33', 'none - short glasses'),
  'woman-1': head('#ffe2b8', 0, '#e86a8a', '#2f2724', 'none - long braids'),
  'woman-2': head('#bfe6ff', 1, '#c8643b', '#2f2724', 'scarf #2f9e4f long'),
  'woman-3': head('#d3efc4', 2, '#7b5ea7', '#cfcac4', 'scarf #f5c26b long lines'),
  'woman-4': head('#ffd9c9', 0, '#18a5ff', '#4a2f22', 'fur #e8453c long braids'),
  'woman-5': head('#e4dcf5', 1, '#2f9e4f', '#8d8580', 'none - long glasses lines'),
  'woman-6': head('#fff0c2', 0, '#c6503f', '#2f2724', 'cap #18a5ff long braids'),
}
