import { lineOf, ringOf, type Point, type Share } from './scale'

/** A drawing as a picture's address: it needs no canvas and no page code in the view, and is sharp on every screen. */
export const pictureOf = (width: number, height: number, body: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" preserveAspectRatio="none" viewBox="0 0 ${width} ${height}">${body}</svg>`)}`

/** Strong colours that also differ in lightness: they are told apart in the sun. */
export const colours = ['#0570c4', '#f08c00', '#237f3d', '#d0312a', '#5b3a9e', '#1f2a33']

const chartBox = { width: 300, height: 160 }
const rim = 6

export function linePicture(points: readonly Point[], marks: readonly number[]): string {
  const { width, height } = chartBox
  const { path, dots } = lineOf(points, marks, width - 2 * rim, height - 2 * rim)
  const grid = marks.map((_, at) => {
    const y = (at * (height - 2 * rim)) / (marks.length - 1)
    return `M0 ${y.toFixed(1)}h${width - 2 * rim}`
  })
  return pictureOf(
    width,
    height,
    `<g transform="translate(${rim} ${rim})" fill="none" stroke-linecap="round" stroke-linejoin="round">
<path d="${grid.join('')}" stroke="#b9c4cc"/><path d="${path}" stroke="${colours[0]}" stroke-width="3"/>
${dots.map(({ x, y }) => `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="4" fill="#fff" stroke="${colours[0]}" stroke-width="3"/>`).join('')}</g>`,
  )
}

export function ringPicture(shares: readonly Share[]): string {
  const round = 2 * Math.PI * 40
  const parts = ringOf(shares).map(({ start, length }, at) =>
    length
      ? `<circle cx="50" cy="50" r="40" stroke="${colours[at % colours.length]}" stroke-dasharray="${Math.max(length * round - (length < 1 ? 1 : 0), 0.5).toFixed(2)} ${round.toFixed(2)}" stroke-dashoffset="${(-start * round).toFixed(2)}"/>`
      : '',
  )
  return pictureOf(
    100,
    100,
    `<g transform="rotate(-90 50 50)" fill="none" stroke-width="18"><circle cx="50" cy="50" r="40" stroke="#e6ebef"/>${parts.join('')}</g>`,
  )
}
