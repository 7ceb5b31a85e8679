import type { Point } from '@/platform/mapPick'
import { pictureOf } from '../chart/svg'

/** Degrees from one line of the net to the next, and how many lines there are each way. */
const step = 0.02
const lines = 8
const side = 800

/** The land around a point as a net of coordinates, each line with its degrees. */
export function mapPicture({ longitude, latitude }: Point): string {
  const gap = side / lines
  const marks = Array.from({ length: lines + 1 }, (_, place) => place - lines / 2)
  const nearest = (value: number) => Math.round(value / step) * step
  const net = marks.flatMap((place) => {
    const [east, north] = [nearest(longitude) + place * step, nearest(latitude) + place * step]
    const x = side / 2 + ((east - longitude) / step) * gap
    const y = side / 2 - ((north - latitude) / step) * gap
    const lines = `<path stroke="#b7c79a" d="M${x.toFixed(1)} 0V${side}M0 ${y.toFixed(1)}H${side}"/>`
    // Each line is named where it crosses the middle of the picture, which is always in sight.
    return [lines, name(x + 4, side / 2 + 84, `${east.toFixed(2)}°E`), name(side / 2 - 100, y - 4, `${north.toFixed(2)}°N`)]
  })
  return pictureOf(side, side, `<path fill="#e9efdd" d="M0 0h${side}v${side}H0z"/>${net.join('')}`)
}

const name = (x: number, y: number, text: string) =>
  `<text x="${x.toFixed(1)}" y="${y.toFixed(1)}" fill="#5b6872" font-size="12" font-family="sans-serif">${text}</text>`

/** Where another point lies on it; nowhere when it is too far. */
export function placeOn(centre: Point, { longitude, latitude }: Point) {
  const left = 50 + ((longitude - centre.longitude) / step / lines) * 100
  const top = 50 - ((latitude - centre.latitude) / step / lines) * 100
  return [left, top].every((part) => part > 0 && part < 100) ? { left: `${left}%`, top: `${top}%` } : undefined
}
