interface Point {
  longitude: number
  latitude: number
}

const radius = 6378245
const eccentricity = 0.00669342162296594323
const wave = (value: number, cycles: number) => Math.sin(value * cycles * Math.PI)

/** The part of the shift that both directions share: small ripples along the longitude. */
const ripples = (x: number) => ((20 * wave(x, 6) + 20 * wave(x, 2)) * 2) / 3

function shiftNorth(x: number, y: number): number {
  const slope = -100 + 2 * x + 3 * y + 0.2 * y * y + 0.1 * x * y + 0.2 * Math.sqrt(Math.abs(x))
  const hills = ((20 * wave(y, 1) + 40 * wave(y, 1 / 3)) * 2) / 3
  return slope + ripples(x) + hills + ((160 * wave(y, 1 / 12) + 320 * wave(y, 1 / 30)) * 2) / 3
}

function shiftEast(x: number, y: number): number {
  const slope = 300 + x + 2 * y + 0.1 * x * x + 0.1 * x * y + 0.1 * Math.sqrt(Math.abs(x))
  const hills = ((20 * wave(x, 1) + 40 * wave(x, 1 / 3)) * 2) / 3
  return slope + ripples(x) + hills + ((150 * wave(x, 1 / 12) + 300 * wave(x, 1 / 30)) * 2) / 3
}

/** Browsers tell positions as satellites do (WGS-84); maps of China are shifted by some hundred metres. */
export function toGcj02({ longitude, latitude }: Point): Point {
  const [x, y] = [longitude - 105, latitude - 35]
  const angle = (latitude / 180) * Math.PI
  const flattening = 1 - eccentricity * Math.sin(angle) ** 2
  const metresNorth = (radius * (1 - eccentricity)) / flattening ** 1.5
  const metresEast = (radius / Math.sqrt(flattening)) * Math.cos(angle)
  const degrees = 180 / Math.PI
  return {
    longitude: longitude + (shiftEast(x, y) / metresEast) * degrees,
    latitude: latitude + (shiftNorth(x, y) / metresNorth) * degrees,
  }
}
