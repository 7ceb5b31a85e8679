/** Flat things of the steppe, standing at 0,0. */

export const yurt = `<path fill="#efe6d6" d="M-62 0v-44H62V0q-62 9-124 0z"/>
<path fill="#fffdf8" d="M-68-41q30-34 56-43h24q26 9 56 43-68 15-136 0z"/>
<path fill="#18a5ff" d="M-63-40q63 13 126 0v8q-63 12-126 0z"/><path fill="#8a5a2b" d="M-13-83q13-9 26 0z"/>
<path fill="#c8643b" d="M-15 4v-38h30V4q-15 2-30 0z"/><path fill="#f5c26b" d="M-10-28h20v12h-20z"/>`

/**
 * Starts at its first post, not at its middle. Posts stand every 40 units and the rails reach 8
 * beyond both ends: a width of 160 gives five posts, at 0 to 160, and rails from -8 to 168. With a
 * width of 100 the last post stands at 80 while the rails still run to 108.
 */
export const fence = (width) => {
  const posts = Array.from({ length: Math.floor(width / 40) + 1 }, (_, i) => `M${i * 40} 2v-36`).join('')
  return `<path d="M-8-27H${width + 8}M-8-12H${width + 8}" stroke="#b98550" stroke-width="4"/><path d="${posts}" stroke="#8f6238" stroke-width="7" stroke-linecap="round"/>`
}

/**
 * The far end, the side and the near end are painted in that order to make a roll. 0,0 lies under
 * the near end, so it reaches from -16 to 42. At size 1.2 its height of 48 becomes 57.6.
 */
export const bale = `<ellipse cx="26" cy="-24" rx="16" ry="24" fill="#d39a3c"/><path fill="#e3b04f" d="M0-48h26v48H0z"/>
<ellipse cy="-24" rx="16" ry="24" fill="#f2cf7c"/><path d="M0-38q9 2 9 14t-9 12q-6-2-6-11t6-8" fill="none" stroke="#d39a3c" stroke-width="3" stroke-linecap="round"/>`

/**
 * Faces right. Each wheel's centre lies as high as its radius, 30 and 17, so both touch the
 * ground; change the two numbers together. The wheels come last to cover the lower body.
 */
export const tractor = `<path fill="#18a5ff" d="M-12-62h62q10 0 10 12v26H-14z"/><path fill="#0f7fc9" d="M-12-36h72v12h-72z"/>
<path fill="#e6f5ff" d="M-44-98h36l8 40h-44z"/><path d="M-48-100h46M-44-98v46M-6-96l7 40" stroke="#0f7fc9" stroke-width="6" stroke-linecap="round"/>
<path d="M40-62v-24" stroke="#2b3a4a" stroke-width="6" stroke-linecap="round"/><path fill="#ffd86b" d="M52-52h8v9h-8z"/>
<circle cx="-28" cy="-30" r="30" fill="#2b3a4a"/><circle cx="-28" cy="-30" r="14" fill="#f5c26b"/>
<circle cx="44" cy="-17" r="17" fill="#2b3a4a"/><circle cx="44" cy="-17" r="7" fill="#f5c26b"/>`

/**
 * Faces right. The hubs repeat the centres of the tyres in a group of their own, so a wheel is
 * moved in both places.
 */
export const truck = `<path fill="#c98a4b" d="M-86-60H20v40H-86z"/><path d="M-86-46H20M-86-33H20" stroke="#a06a34" stroke-width="3"/>
<path fill="#18a5ff" d="M24-72h30q8 2 12 22l14 8v24H24z"/><path fill="#e6f5ff" d="M32-64h18q6 4 8 16H32z"/>
<path fill="#2b3a4a" d="M-90-22H82v6H-90z"/><g fill="#2b3a4a"><circle cx="-58" cy="-13" r="13"/><circle cx="54" cy="-13" r="13"/></g>
<g fill="#cfd8de"><circle cx="-58" cy="-13" r="5"/><circle cx="54" cy="-13" r="5"/></g>`

/**
 * The light strip repeats the left edge of the body, so both paths change together.
 */
export const can = `<path fill="#b9c6cf" d="M-18 0q-4-36 8-48h20q12 12 8 48z"/><path fill="#d9e2e8" d="M-18 0q-4-36 8-48h8q-9 12-6 48z"/><path fill="#93a4b0" d="M-13-58h26v11h-26z"/>`

/**
 * The handle comes first, so that the bucket hides its ends. The white ellipse is as wide as the
 * rim, 44 units.
 */
export const bucket = `<path d="M-20-34q20-32 40 0" fill="none" stroke="#8f6238" stroke-width="3"/><path fill="#c98a4b" d="M-22-36h44L16 0h-32z"/><path d="M-20-22h40" stroke="#8f6238" stroke-width="4"/><ellipse cy="-36" rx="22" ry="6" fill="#fff"/>`

/**
 * The cord lies at y -44, where the outline is narrowest below the mouth.
 */
export const sack = `<path fill="#e6cfa4" d="M-24 0q-8-28 4-44-6-8-3-12h46q3 4-3 12 12 16 4 44z"/><path d="M-19-44h38" stroke="#b98550" stroke-width="4" stroke-linecap="round"/><path d="M0-12v-18M0-20l8-7M0-20l-8-7" stroke="#5aa84f" stroke-width="4" stroke-linecap="round"/>`

/**
 * The rack is painted first and the saddle laid over it. The strap ends at y -26, where the ring
 * begins: its centre is at -18 and its radius 9.
 */
export const saddle = `<path d="M-70-40H70M-56-38l-8 38M56-38l8 38" stroke="#8f6238" stroke-width="8" stroke-linecap="round"/>
<path fill="#18a5ff" d="M-46-56h92q8 26-2 42h-88q-10-16-2-42z"/><path d="M-44-22h88" stroke="#f5c26b" stroke-width="4"/>
<path fill="#8a4526" d="M-46-52q-6-26 6-34 12 2 14 18 24 10 44-2 0-22 14-26 12 8 8 32-4 14-14 14h-58q-10 0-14-2z"/>
<path d="M2-52v26" stroke="#5b3a22" stroke-width="6"/><circle cx="2" cy="-18" r="9" fill="none" stroke="#dfe6ea" stroke-width="5"/>`

/**
 * The shade starts from the same corner as the fleece and follows its lower edge. The curls need
 * fill none, or SVG would fill the open arcs with black.
 */
export const wool = `<path fill="#fff8ea" d="M-56 0q-16-6-10-22 0-16 16-16 4-18 24-16 14-16 30-2 18-6 24 10 18 0 18 18 12 12 4 24-4 6-10 4z"/><path fill="#eadcc0" d="M-56 0q-8-4-10-12 60 14 114-10 6 10 0 18-4 6-10 4z"/><path d="M-34-20q8-12 16 0M0-34q8-10 16 0M16-12q8-10 16 0" fill="none" stroke="#dccaa6" stroke-width="4" stroke-linecap="round"/>`

/**
 * Both colours go into the markup as they are given. It reaches 54 units to either side, so the
 * two in the hides scene, at size 1.7 and 164 apart, overlap by about 20 at the legs, the later
 * one on top.
 */
export const hide = (colour, spot) =>
  `<path fill="${colour}" d="M-18-92h36l4 12 26-10 6 14-22 16v36l22 14-8 14-26-10-8 10h-24l-8-10-26 10-8-14 22-14v-36l-22-16 6-14 26 10z"/><path fill="${spot}" d="M-14-66q14-8 20 4 2 14-10 14-14-2-10-18zM2-34q14-4 14 8-6 10-16 4z"/>`

/**
 * Painted from the board upwards, each piece over the one before. The board reaches from y -10 to
 * 2, a little below the ground line.
 */
export const meat = `<path fill="#c98a4b" d="M-78-10H78V2H-78z"/><path fill="#c6503f" d="M-58-12q-16-30 12-46 34-16 52 10 10 22-8 36z"/><path fill="#e9a08c" d="M-44-20q-6-18 8-26 20-8 30 8 4 12-4 18z"/><path fill="#fff8ea" d="M-32-34q10-8 14 2-4 8-14 4zM4-46l32-22q4-10 12-6 10 2 6 10 8 2 4 10-6 6-12 0L16-30z"/><path fill="#5aa84f" d="M30-12q0-20 30-20 2 18-18 20z"/>`

/**
 * The legs go down to y 6, so 0,0 is the underside of the trough and not its feet.
 */
export const trough = `<path fill="#8f6238" d="M-66-26H66L58 0H-58z"/><path fill="#7fd0ff" d="M-60-26H60l-3 8H-57z"/><path d="M-52 0v6M52 0v6" stroke="#5b3a22" stroke-width="7"/>`

/**
 * The husks come after the cob to cover its sides. In a field the nearer plants have to be listed
 * last, as crops does.
 */
export const corn = `<path d="M0 0v-84" stroke="#5aa84f" stroke-width="5" stroke-linecap="round"/><path fill="#5aa84f" d="M0-20q-26-4-30-36 24 4 30 28zM0-30q24-6 28-38-24 6-28 28z"/><path fill="#f5c242" d="M-6-52q-4-30 8-36 12 10 6 36z"/><path fill="#8fcf7a" d="M-8-44q-6-20 0-28 8 12 8 28zM8-44q8-18 4-28-10 10-12 28z"/>`

/**
 * The cross and its white label share the centre 0,-23, so they move together.
 */
export const bag = `<path d="M-16-48q0-14 16-14t16 14" fill="none" stroke="#5b3a22" stroke-width="6"/><path fill="#8a4526" d="M-42-48h84q6 0 6 8V0h-96v-40q0-8 6-8z"/><path fill="#fff" d="M-14-32h28v18h-28z" opacity=".95"/><path d="M0-30v14M-7-23H7" stroke="#2f9e4f" stroke-width="6"/>`

/**
 * The blade reaches about 131 units up, nearly half the height of a scene at size 1.
 */
export const tools = `<path d="M-30 0l16-96M34 0L12-92" stroke="#b98550" stroke-width="6" stroke-linecap="round"/><path d="M-14-92l3-26M-25-96l4-24M-4-92l4-26M-27-97l24 5" stroke="#5d6f7c" stroke-width="4" stroke-linecap="round" fill="none"/><path fill="#5d6f7c" d="M2-94l18-5q6-22-14-32-14 14-4 37z"/>`

/**
 * The eaves stand out 12 units beyond the walls on both sides, and the roof covers the top 2 units
 * of the wall, so no seam shows.
 */
export const shed = `<path fill="#e9d3ae" d="M-80-60H80V0H-80z"/><path fill="#c8643b" d="M-92-58L-70-88H70l22 30z"/><path fill="#8f6238" d="M-20-42h40V0h-40z"/><path fill="#bfe6ff" d="M-64-44h28v20h-28zM36-44h28v20H36z"/>`

/**
 * The dial hides the top of the post, and the needle starts at its centre, 38,-80. The platform's
 * top is at y -8: placed at 272 with size 1.2 it lies at 262.4, which is why the sheep of point 19
 * stands at 262.
 */
export const scales = `<path fill="#5d6f7c" d="M-50-8H50V2H-50z"/><path d="M38-8v-70" stroke="#5d6f7c" stroke-width="6"/><circle cx="38" cy="-80" r="18" fill="#fff" stroke="#18a5ff" stroke-width="6"/><path d="M38-80l8-8" stroke="#e8453c" stroke-width="4" stroke-linecap="round"/>`
