/** Animals as a camera sees them: they look to the right and stand at 0,0, a cow about 130 wide. */

const shape = (d, fill) => `<path fill="${fill}" d="${d}"/>`
/**
 * The white glint grows with `r` and stays inside the eye: its centre is half of `r` away and its
 * radius is 0.3 of `r`. For 1.7 it moves 0.51 right and 0.68 up.
 */
const eye = (x, y, r = 1.3) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#120c09"/><circle cx="${x + r * 0.3}" cy="${y - r * 0.4}" r="${r * 0.3}" fill="#fff"/>`

/**
 * After each M the steps are relative, so `dx` is needed only there. With 6 the legs start at -20
 * and 22; their heights add up to end at y 0 either way.
 */
const sheepLegs = (dx, colour) => shape(`M${-26 + dx}-30l2 16-1 14h5l1-14 5-16zM${16 + dx}-28l3 14-1 14h5l0-14 4-14z`, colour)
/**
 * Belongs between the two pairs of legs: it covers the tops of the far ones, and the near ones are
 * drawn over it.
 */
const fleece = (wool) => shape('M-37-36C-40-50-28-58-12-57 2-61 18-59 26-52 33-45 33-33 26-26 14-17-20-17-31-22-37-25-37-30-37-36z', wool)

/** `face` and `wool` are colours; one that grazes holds its head down. */
export function sheep({ wool = '#e9e1d0', face = '#3a2c24', grazing = false } = {}) {
  const tail = shape('M-36-48C-43-44-43-30-37-26-32-31-32-42-36-48z', wool)
  // Both poses are drawn in the order neck, face, ear, because the neck would otherwise cover the
  // back of the head. The points are absolute, so the poses share nothing and a new shape has to
  // be drawn twice.
  const head = grazing
    ? shape('M16-50C30-52 40-40 43-26L33-18C28-26 20-30 14-32z', wool) +
      shape('M33-28C39-32 46-27 48-19L52-5C52-1 47 0 44-3L35-14C31-19 31-24 33-28z', face) +
      shape('M35-27C30-32 24-31 22-27 26-23 32-23 36-24z', face)
    : shape('M14-50C20-62 27-67 34-66L42-56C38-46 32-36 24-32z', wool) +
      shape('M30-68C34-75 42-75 46-70L57-58C60-54 58-50 54-50L46-50C38-52 32-58 30-68z', face) +
      shape('M33-67C26-70 19-68 17-63 22-59 30-60 35-63z', face)
  // Eyes are handed out apart from the coat, here and in the other animals. A caller has to place
  // both, the eyes last, since the face would hide them. Grazing lowers the eye from y -64 to -19
  // along with the head.
  return {
    coat: sheepLegs(6, '#3b2f28') + tail + fleece(wool) + sheepLegs(0, face) + head,
    eyes: grazing ? eye(42, -19) : eye(43, -64),
  }
}

/**
 * Takes no `grazing`, because the horn is drawn for the raised head alone.
 */
export const ram = ({ wool = '#e6dcc6', face = '#4a382d' } = {}) => {
  const body = sheep({ wool, face })
  // One path is stroked twice: 6.5 wide in the dark colour, then 4 wide in the light one, which
  // leaves a dark edge of 1.25 on each side. The gaps of 1.4 between the dashes let the dark
  // through as ridges.
  const horn = 'M33-70C22-78 13-68 16-58 19-49 31-49 33-57 34-62 28-64 26-60'
  return {
    coat: `${body.coat}<path d="${horn}" fill="none" stroke="#8d7350" stroke-width="6.5" stroke-linecap="round"/><path d="${horn}" fill="none" stroke="#c0a377" stroke-width="4" stroke-dasharray="2 1.4"/>`,
    eyes: body.eyes,
  }
}

/**
 * Borrows the sheep's legs, so a change there shows here too. The near legs have a fixed colour
 * and don't follow `coat`; the far ones take `shade`.
 */
export function goat({ coat = '#efe9de', shade = '#b8ab98' } = {}) {
  return {
    coat:
      sheepLegs(7, shade) +
      shape('M-38-56C-44-62-46-60-45-55-43-50-40-48-36-48z', coat) +
      sheepLegs(0, '#d8cebd') +
      shape(
        'M-38-50C-30-56-14-54 0-54 12-55 22-58 28-54 33-44 32-30 28-20L22-14 17-19 11-12 5-18-1-11-7-18-13-11-19-18-25-12-31-19C-37-26-40-40-38-50z',
        coat,
      ) +
      shape('M16-54C20-64 25-72 32-74L42-64C38-54 33-44 26-38z', coat) +
      shape('M29-76C33-82 40-81 44-76L55-62C57-58 54-55 50-56L42-58C34-62 30-68 29-76z', coat) +
      shape('M45-57C46-50 49-46 50-42 53-47 53-53 51-57z', shade) +
      shape('M31-74C24-75 17-72 16-68 21-65 29-67 33-70z', shade) +
      '<path d="M34-79C32-92 24-99 14-101M38-80C38-94 32-103 23-107" fill="none" stroke="#6f604e" stroke-width="4.4" stroke-linecap="round"/>',
    eyes: eye(41, -72),
  }
}

/**
 * The hind leg moves by `dx`, the foreleg by half of it, so the far pair stands unevenly behind
 * the near one: 9 gives -37 and 20.5. The hind leg uses absolute curves, so each of its x values
 * must carry `dx`.
 */
const cowLegs = (dx, colour) =>
  shape(
    `M${-46 + dx}-44C${-47 + dx}-32 ${-38 + dx}-26 ${-41 + dx}-14L${-40 + dx}-3 ${-41 + dx} 0h8l1-14C${-29 + dx}-25 ${-24 + dx}-30 ${-22 + dx}-40zM${16 + dx / 2}-38l5 20-1 15-1 3h8l0-18 5-22z`,
    colour,
  )

/**
 * `face` falls back to `patch` and must stand after it in the list, as a default can only read
 * earlier parameters. With `patch` equal to `hide` the patches are left out and the face, unless
 * given, takes the hide's colour too.
 */
export function cow({ hide = '#8a4a2a', dark = '#5d301b', patch = '#efe6d8', face = patch, horned = true } = {}) {
  return {
    coat:
      cowLegs(9, dark) +
      `<path d="M-46-62C-56-56-55-38-53-26" fill="none" stroke="${dark}" stroke-width="3" stroke-linecap="round"/>${shape('M-55-28C-58-20-56-13-53-10-50-14-49-22-51-28z', dark)}` +
      cowLegs(0, hide) +
      shape('M-47-62C-40-69-20-66 0-66 14-67 26-71 35-66 40-57 37-43 31-34 18-25-10-24-30-27-41-30-47-38-48-48-49-54-49-58-47-62z', hide) +
      (patch === hide
        ? ''
        : shape(
            'M-14-66C-16-54-8-46 2-48 12-50 12-60 8-66zM-47-52C-38-54-30-46-32-36-36-30-42-33-45-38-47-42-48-48-47-52zM12-28C14-38 24-42 31-36 26-30 20-28 12-28z',
            patch,
          )) +
      shape('M24-66C32-75 42-81 52-80L59-62C50-50 42-40 31-36z', hide) +
      shape('M47-82C52-88 62-87 66-80L78-63C81-57 77-53 71-54L60-57C51-62 47-72 47-82z', face) +
      shape('M70-66C76-68 80-62 79-58 78-53 74-53 70-54 66-57 66-63 70-66z', '#b98d7c') +
      (horned
        ? '<path d="M52-85C49-92 53-97 60-98M59-87C62-94 67-96 73-95" fill="none" stroke="#cdbb95" stroke-width="3.4" stroke-linecap="round"/>'
        : '') +
      shape('M49-80C41-84 34-80 32-75 38-71 47-72 52-75z', hide),
    eyes: eye(59, -75, 1.7),
  }
}

/**
 * Works as `cowLegs` does, with 8 giving -37 and 21 as starts. The camel walks on these legs as
 * well, so check both animals after a change.
 */
const horseLegs = (dx, colour) =>
  shape(
    `M${-45 + dx}-50C${-46 + dx}-38 ${-34 + dx}-32 ${-38 + dx}-18L${-36 + dx}-5 ${-37 + dx} 0h7l1-5-2-13C${-27 + dx}-30 ${-23 + dx}-36 ${-21 + dx}-44zM${17 + dx / 2}-46l5 24-1 17-2 5h8l-1-5 1-17 5-24z`,
    colour,
  )

/**
 * The tail stands between the far and the near legs. Trunk, neck and head overlap in one colour,
 * which hides their seams; the mane comes after them, and the ear is laid over the mane.
 */
export function horse({ coat = '#7b4a2c', dark = '#4e2d1a', mane = '#22150e' } = {}) {
  return {
    coat:
      horseLegs(8, dark) +
      shape('M-43-66C-55-58-56-34-51-14-44-16-39-36-41-56z', mane) +
      horseLegs(0, coat) +
      shape('M-46-58C-42-72-24-69-6-66 10-64 22-69 31-70 38-61 36-48 29-41 14-33-8-35-24-38-39-38-47-46-46-58z', coat) +
      shape('M12-64C24-76 32-91 42-101L55-91C52-76 46-58 32-45z', coat) +
      shape('M40-102C43-109 51-108 55-102L70-82C73-77 70-72 65-73L58-76C50-79 43-88 40-102z', coat) +
      shape('M43-108C31-100 22-84 8-64 20-66 28-75 32-84 36-93 42-99 47-103z', mane) +
      shape('M42-105L43-115 48-107z', coat),
    eyes: eye(53, -96, 1.5),
  }
}

/**
 * The dark hump caps follow the trunk and trace its upper edge, so the two outlines have to change
 * together. The neck comes later and covers the front of the trunk.
 */
export function camel({ coat = '#a87a45', dark = '#6e4a26' } = {}) {
  return {
    coat:
      horseLegs(8, dark) +
      `<path d="M-44-60C-51-52-50-40-48-32" fill="none" stroke="${dark}" stroke-width="3.4" stroke-linecap="round"/>` +
      horseLegs(0, coat) +
      shape(
        'M-46-58C-44-67-38-69-33-70-31-84-25-93-18-91-11-89-10-77-8-72L1-72C3-85 8-95 15-93 23-91 22-78 27-70 36-63 36-50 29-43 14-34-10-35-28-38-41-41-48-48-46-58z',
        coat,
      ) +
      shape(
        'M-30-80C-28-90-22-94-17-91-12-88-11-80-10-76-17-72-25-74-30-80zM4-82C6-92 11-96 16-93 21-90 21-82 22-77 15-74 8-76 4-82z',
        dark,
      ) +
      shape('M20-62C30-44 40-48 44-64 46-76 43-87 46-96L57-92C58-76 58-56 47-43 38-32 26-36 20-46z', coat) +
      shape('M24-44C34-34 46-42 52-56 54-48 50-36 42-32 34-29 27-34 24-44z', dark) +
      shape('M44-99C48-106 57-104 61-100L75-92C78-88 76-84 71-84L58-85C50-86 44-90 44-99z', coat) +
      shape('M46-101L44-108 51-104z', dark),
    eyes: eye(59, -96, 1.4),
  }
}
