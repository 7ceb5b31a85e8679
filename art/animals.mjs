/** Flat animals that look to the right and stand at 0,0, about 100 wide. */

const legs = (places, colour, height = 20, width = 7) =>
  `<path d="${places.map((x) => `M${x}-${height}V-3`).join('')}" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"/>`
/**
 * Colour and size are fixed dark and small, which suits a light head. `sheep` has a dark face and
 * therefore sets a white circle of its own instead.
 */
const eye = (x, y) => `<circle cx="${x}" cy="${y}" r="2.2" fill="#2b2320"/>`

/**
 * Later paths cover earlier ones, so the darker far legs come first, then the near legs, then the
 * fleece. `legs` turns -20 at height 20 into M-20-20V-3; the round cap adds half the width, 3,
 * which brings the foot to the ground at y 0.
 */
export const sheep = `${legs([-20, 18], '#4a3b33', 20, 6)}${legs([-10, 27], '#6b574b', 20, 6)}
<path fill="#fff8ea" d="M-30-20q-12-4-9-16-3-13 10-16 6-11 19-7 9-7 19 0 12-3 16 7 12 4 9 16 0 12-12 15-7 7-17 3-10 4-18 0-10 5-17-2z"/>
<path fill="#eadcc0" d="M-30-20q-6-2-8-8 20 10 38 6t33-8q-2 10-11 12-7 7-17 3-10 4-18 0-10 5-17-2z"/>
<path fill="#4a3b33" d="M24-58q8-9 18-3 9 8 14 19 1 8-8 8-16 0-22-10z"/>
<path fill="#332822" d="M30-54q-12-3-16 5 8 7 18 1z"/><circle cx="42" cy="-50" r="2.5" fill="#fff"/>`

/**
 * The horn is a stroke without fill, so the head shows inside the curl. It starts at the fixed
 * point 32,-60; whoever moves the sheep's head must move it too.
 */
export const ram = `${sheep}
<path d="M32-60q-14-10-20 2-2 13 12 12 9-2 6-9" fill="none" stroke="#c9a56b" stroke-width="6" stroke-linecap="round"/>`

/**
 * The belly lies at y -19 and the legs start at -24, so their tops are hidden behind it. The pale
 * patches must follow the body, or it would cover them.
 */
export const cattle = `${legs([-30, 24], '#8a4526', 24, 9)}${legs([-40, 34], '#b5613a', 24, 9)}
<path d="M-46-58q-10 8-7 32" fill="none" stroke="#8a4526" stroke-width="4" stroke-linecap="round"/>
<path fill="#b5613a" d="M-46-62h76q12 2 11 16v14q-2 13-14 13h-70q-9-2-9-14v-18q0-10 6-11z"/>
<path fill="#fff8ea" d="M-20-62h26q4 16-10 18-14 0-16-18zM-44-19q4-12 16-10 12 2 12 10zM14-19q2-14 18-12l6 4q-4 8-12 8z"/>
<path fill="#b5613a" d="M26-62l12-12h14l8 12-10 16H34z"/>
<path fill="#fff8ea" d="M42-74h12l14 16q2 11-9 12-12 0-15-8z"/><path fill="#efb8a0" d="M62-62l7 5q2 10-8 11-7-1-7-7z"/>
<path d="M40-74q-3-9 5-12M50-74q3-8 9-9" fill="none" stroke="#e8d3a8" stroke-width="4" stroke-linecap="round"/>
<path fill="#8a4526" d="M40-70q-12-2-15 5 9 5 16 1z"/>${eye(51, -64)}`

/**
 * The tail comes first and so lies behind legs and body. The last path repeats the leg places -27,
 * -36, 17 and 26 for the hooves: a leg that moves needs its hoof moved by hand.
 */
export const horse = `<path fill="#4a2f22" d="M-42-58q-18 4-16 40 12-6 14-28z"/>
${legs([-27, 17], '#6e4228', 32, 7)}${legs([-36, 26], '#8f5835', 36, 8)}
<path fill="#8f5835" d="M-44-50q0-14 14-14 20 6 40 0l16-28 10-8 6 6 16 18q2 8-7 8l-13-4-4 26q2 20-14 18-22-4-44 2-18 0-20-24z"/>
<path fill="#4a2f22" d="M36-102q-14 4-20 18-4 12-16 20 14 2 20-6 4-14 16-24z"/><path fill="#8f5835" d="M34-98l4-10 5 9z"/>${eye(44, -87)}
<path d="M-27-4v2M-36-4v2M17-4v2M26-4v2" stroke="#332822" stroke-width="8"/>`

/**
 * Body, neck and head are one outline. The dark hump caps are one curve drawn twice, 30 apart, and
 * fit only as long as that outline keeps its humps.
 */
export const camel = `${legs([-27, 20], '#a8763c', 32, 7)}${legs([-37, 30], '#c99452', 32, 8)}
<path d="M-46-54q-8 6-6 22" fill="none" stroke="#a8763c" stroke-width="4" stroke-linecap="round"/>
<path fill="#c99452" d="M-46-48q0-14 12-16 3-24 13-24 10 1 13 24h5q2-24 12-24 10 1 12 26 12 6 20-5-4-20 1-27 5-6 14-4l12 5q3 7-5 9l-9 1q4 36-16 50l-4 8q-30-6-62 0-16-2-18-23z"/>
<path fill="#8a5a2b" d="M-33-74q3-14 12-14 9 1 12 14-12 6-24 0zM-3-74q3-14 12-14 9 1 12 14-12 6-24 0zM42-66q0 12-8 22-8 2-12-4 10-2 16-18z"/>
<path fill="#a8763c" d="M46-97l-3-8 8 6z"/>${eye(55, -91)}`

/**
 * The shade repeats the zigzag of the belly 2 higher, the coat's point 6,-13 becoming 7,-15, so a
 * white rim stays below it. Change both edges together.
 */
export const goat = `${legs([-18, 18], '#b9ab97', 26, 6)}${legs([-26, 26], '#d9cebb', 26, 6)}
<path fill="#fff" d="M-36-50l-10-8 4 14q0 22 10 24l8 6 6-5 8 6 8-6 8 6 8-6 6 5q12-6 11-24l8-14-14-14-10 12q-24 6-51 4z"/>
<path fill="#e5dccb" d="M-38-26q30 8 68-2-2 10-9 12l-6-5-8 6-8-6-8 6-8-6-6 5-8-6q-5-1-7-4z"/>
<path fill="#fff" d="M26-70l8-4h8l14 16q0 8-8 7l-10-3-12 6z"/><path fill="#d9cebb" d="M42-53l4 14 5-12z"/>
<path d="M34-73q-2-16-18-18M40-74q0-18-14-24" fill="none" stroke="#8a7a66" stroke-width="4.5" stroke-linecap="round"/>
<path fill="#d9cebb" d="M33-69q-13 0-15 7 10 3 17-2z"/>${eye(43, -64)}`
