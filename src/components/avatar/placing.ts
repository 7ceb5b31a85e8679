export interface Size {
  width: number
  height: number
}

/** How the picture lies under the frame: its centre off the frame's, pixels a picture pixel, quarter turns. */
export interface Placing {
  x: number
  y: number
  scale: number
  turns: number
}

const turned = ({ width, height }: Size, turns: number): Size => (turns % 2 ? { width: height, height: width } : { width, height })

/** The nearest placing at which the picture still fills the frame, magnified no more than four times that. */
export function fillFrame(picture: Size, frame: Size, { x, y, scale, turns }: Placing): Placing {
  const { width, height } = turned(picture, turns)
  const least = Math.max(frame.width / width, frame.height / height)
  const held = Math.min(Math.max(scale, least), 4 * Math.max(least, 0.25))
  const within = (offset: number, room: number) => Math.min(Math.max(offset, -room / 2), room / 2)
  return {
    x: within(x, Math.max(width * held - frame.width, 0)),
    y: within(y, Math.max(height * held - frame.height, 0)),
    scale: held,
    turns,
  }
}

export const quarterTurn = ({ x, y, scale, turns }: Placing): Placing => ({ x: -y, y: x, scale, turns: (turns + 1) % 4 })

export interface Point {
  x: number
  y: number
}

const middle = (points: Point[]): Point => ({
  x: points.reduce((sum, { x }) => sum + x, 0) / points.length,
  y: points.reduce((sum, { y }) => sum + y, 0) / points.length,
})

const span = ([a, b]: Point[]) => (b ? Math.hypot(a.x - b.x, a.y - b.y) : 1)

/** Moves the picture with one finger; two also draw it apart around the point between them. Points count from the frame's centre. */
export function drag(placing: Placing, from: Point[], to: Point[]): Placing {
  const grown = span(to) / Math.max(span(from), 1)
  const [start, end] = [middle(from), middle(to)]
  return {
    ...placing,
    x: end.x + (placing.x - start.x) * grown,
    y: end.y + (placing.y - start.y) * grown,
    scale: placing.scale * grown,
  }
}

/** As many pixels as the picture has under the frame, at most `most` on the longer side. */
export function outputSize(frame: Size, scale: number, most: number): Size {
  const factor = Math.min(1 / scale, most / Math.max(frame.width, frame.height))
  return { width: Math.round(frame.width * factor), height: Math.round(frame.height * factor) }
}
