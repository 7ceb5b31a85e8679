interface Point {
  longitude: number
  latitude: number
}

/** Where a pasture hands over its animals, out of "(<longitude>,<latitude>)". */
export function supplyPointOf(text = ''): Point | undefined {
  const [longitude, latitude] = text.slice(1, -1).split(',').map(Number)
  return longitude && latitude ? { longitude, latitude } : undefined
}

export const supplyPointText = ({ longitude, latitude }: Point) => `(${longitude},${latitude})`
