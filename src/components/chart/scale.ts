export interface Point {
  label: string
  /** Nothing where nothing was measured: the line has a gap there. */
  value?: number
}

/** Round marks from below the lowest to above the highest value, four or so of them. */
export function marksOf(values: readonly number[]): number[] {
  if (!values.length) return [0, 1]
  const low = Math.min(...values)
  const high = Math.max(...values)
  const rough = (high - low || Math.abs(high) || 1) / 3
  const power = 10 ** Math.floor(Math.log10(rough))
  const step = [1, 2, 2.5, 5, 10].map((one) => one * power).find((one) => one >= rough * 0.999)!
  const first = Math.floor(low / step)
  const last = Math.max(Math.ceil(high / step), first + 1)
  return Array.from({ length: last - first + 1 }, (_, at) => Number(((first + at) * step).toPrecision(12)))
}

/** The line through the points in a box of this size, and where each one lies. */
export function lineOf(points: readonly Point[], marks: readonly number[], width: number, height: number) {
  const [low, high] = [marks[0]!, marks[marks.length - 1]!]
  const places = points.map(({ value }, at) =>
    value === undefined
      ? undefined
      : {
          x: points.length > 1 ? (at * width) / (points.length - 1) : width / 2,
          y: height - ((value - low) / (high - low)) * height,
        },
  )
  const path = places.map((place, at) => (place ? `${places[at - 1] ? 'L' : 'M'}${place.x.toFixed(1)} ${place.y.toFixed(1)}` : '')).join('')
  return { path, dots: places.filter((place) => place !== undefined) }
}

export interface Share {
  label: string
  value: number
}

/** Which part of the ring each share takes: where it begins and how long it is, of 1. */
export function ringOf(shares: readonly Share[]): { start: number; length: number }[] {
  const sum = shares.reduce((all, { value }) => all + Math.max(value, 0), 0)
  let start = 0
  return shares.map(({ value }) => {
    const length = sum ? Math.max(value, 0) / sum : 0
    start += length
    return { start: start - length, length }
  })
}
