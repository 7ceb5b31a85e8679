import { isMongolian } from '@/common/texts/script'
import { squaresOf } from './qr'

export interface Words {
  x: number
  y: number
  /** Height of the letters */
  size: number
  /** How long a line, or a Mongolian column, may become */
  long: number
  colour?: string
  bold?: boolean
}

/** What a drawn picture is made of; its measures are pixels of the finished picture. */
export interface Brush {
  fill(colour: string, x: number, y: number, width: number, height: number): void
  /** Writes lines, or columns from left to right when the text is Mongolian. Tells how much room they took across. */
  write(text: string, how: Words): number
  /** A picture from its file on the phone, see `pictureFile`. */
  picture(file: string, x: number, y: number, width: number, height: number): void
  code(text: string, x: number, y: number, size: number): void
}

/** The words of a text, broken into pieces that are no longer than allowed. Chinese breaks anywhere, a Mongolian suffix stays with its word. */
export function broken(text: string, long: number, lengthOf: (text: string) => number): string[] {
  const lines: string[] = []
  for (const paragraph of text.split('\n')) {
    let line = ''
    for (const word of paragraph.match(/[\u2E80-\uFFEF]|(?:[^\s\u2E80-\uFFEF]|\u202F)+ ?|\s/g) ?? []) {
      if (line && lengthOf((line + word).trimEnd()) > long) {
        lines.push(line.trimEnd())
        line = ''
      }
      line += word
    }
    lines.push(line.trimEnd())
  }
  return lines
}

export function brushOn(context: UniApp.CanvasContext): Brush {
  const fill: Brush['fill'] = (colour, x, y, width, height) => {
    context.setFillStyle(colour)
    context.fillRect(x, y, width, height)
  }
  return {
    fill,
    write(text, { x, y, size, long, colour = '#1f2a33', bold }) {
      context.font = `${bold ? 'bold' : 'normal'} ${size}px 'Noto Sans Mongolian', sans-serif`
      context.setFillStyle(colour)
      context.setTextBaseline('middle')
      const step = size * 1.5
      const lines = broken(text, long, (part) => context.measureText(part).width)
      lines.forEach((line, at) => {
        const across = step * (at + 0.5)
        context.save()
        // The letters of the font lie on their side; a quarter turn sets them upright.
        if (isMongolian(text)) {
          context.translate(x + across, y)
          context.rotate(Math.PI / 2)
        } else context.translate(x, y + across)
        context.fillText(line, 0, 0)
        context.restore()
      })
      return lines.length * step
    },
    picture: (file, x, y, width, height) => context.drawImage(file, x, y, width, height),
    code(text, x, y, side) {
      const { size, dark } = squaresOf(text)
      const step = Math.floor(side / (size + 6))
      const rim = Math.floor((side - step * size) / 2)
      fill('#fff', x, y, side, side)
      for (const [column, row] of dark) fill('#000', x + rim + column * step, y + rim + row * step, step, step)
    },
  }
}

/** Fetches a picture, so that it can be drawn. */
export const pictureFile = (url: string): Promise<string> =>
  new Promise((success, fail) => uni.getImageInfo({ src: url, success: ({ path }) => success(path), fail }))
