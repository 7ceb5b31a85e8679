import { PhotonImage, resize, watermark } from '@silvia-odwyer/photon-node'
import { imageSize } from 'image-size'

/** What a phone's camera takes, and what a phone can show */
const mostPoints = 25e6
const longestSide = 300

type Picture = ReturnType<typeof imageSize>

/** What the bytes of a file show, whatever it is called; nothing when it is no picture. One that hides its size has none. */
export function pictureIn(bytes: Uint8Array): Picture | undefined {
  try {
    return imageSize(bytes)
  } catch (error) {
    return /Invalid|Corrupt/.test(String(error)) ? { width: 0, height: 0 } : undefined
  }
}

export const isHuge = ({ width, height }: Picture) => width * height > mostPoints

/** Tells in a JPEG how its camera was held, by which it is shown upright. */
const held = (orientation = 1) =>
  Buffer.from(`ffe100224578696600004d4d002a0000000800010112000300000001000${orientation}000000000000`, 'hex')

/** A small JPEG for lists. There is none of what is not made of points: a drawing of 2 KB may take a phone hours. */
export function thumbnailOf(bytes: Uint8Array, picture: Picture): Uint8Array | undefined {
  if (!picture.width) return undefined
  const scale = Math.min(1, longestSide / Math.max(picture.width, picture.height))
  const [width, height] = [picture.width, picture.height].map((size) => Math.ceil(size * scale)) as [number, number]
  try {
    const whole = PhotonImage.new_from_byteslice(bytes)
    // A forged head tells another size than what is shown.
    if (whole.get_width() !== picture.width || whole.get_height() !== picture.height) return undefined
    const paper = new PhotonImage(new Uint8Array(width * height * 4).fill(255), width, height)
    watermark(paper, resize(whole, width, height, 2), 0n, 0n)
    whole.free()
    const jpeg = paper.get_bytes_jpeg(80)
    return Buffer.concat([jpeg.subarray(0, 2), held(picture.orientation), jpeg.subarray(2)])
  } catch {
    return undefined
  }
}
