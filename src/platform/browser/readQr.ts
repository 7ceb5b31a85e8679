import jsQR from 'jsqr'

/** Longer edges only cost time: a code is still sharp at this size. */
const longestEdge = 1200

/** The text of the QR code in a picture; empty when there is none. */
export async function readQr(path: string): Promise<string> {
  const picture = new Image()
  picture.src = path
  await picture.decode()
  const scale = Math.min(1, longestEdge / Math.max(picture.naturalWidth, picture.naturalHeight))
  const canvas = document.createElement('canvas')
  canvas.width = picture.naturalWidth * scale
  canvas.height = picture.naturalHeight * scale
  const paper = canvas.getContext('2d')!
  paper.drawImage(picture, 0, 0, canvas.width, canvas.height)
  const { data, width, height } = paper.getImageData(0, 0, canvas.width, canvas.height)
  return jsQR(data, width, height)?.data ?? ''
}
