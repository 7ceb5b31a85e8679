/*
 * Packs raw RGBA pixels into PNG or GIF files that have at most 256 colours. Both formats go
 * through `reduce`, which gives a palette and one index for each pixel. `png` deflates the indexes
 * row by row; `gif` first reduces its frames together, so they share one palette, then packs each
 * frame by itself. Nothing is kept between calls.
 */
import { crc32, deflateSync } from 'node:zlib'

/** The 256 most frequent colours of some RGBA pixels, and for each pixel the nearest of them. */
export function reduce(pixels) {
  // Views the same bytes as one number a pixel, so colours can be counted as keys. The offset has
  // to be a multiple of four.
  const words = new Uint32Array(pixels.buffer, pixels.byteOffset, pixels.length / 4)
  const counts = new Map()
  for (const word of words) counts.set(word, (counts.get(word) ?? 0) + 1)
  const palette = [...counts.keys()].sort((a, b) => counts.get(b) - counts.get(a)).slice(0, 256)
  const places = new Map(palette.map((word, i) => [word, i]))
  const parts = (word) => [word & 255, (word >> 8) & 255, (word >> 16) & 255, word >>> 24]
  const colours = palette.map(parts)
  const nearest = (word) => {
    const [r, g, b, a] = parts(word)
    // A difference in opacity weighs three times as much as one in a colour: 10 counts 300 and not
    // 100.
    const far = ([r2, g2, b2, a2]) => (r - r2) ** 2 + (g - g2) ** 2 + (b - b2) ** 2 + 3 * (a - a2) ** 2
    return colours.reduce((best, colour, i) => (far(colour) < far(colours[best]) ? i : best), 0)
  }
  // A colour outside the palette is searched for once and then remembered in `places`.
  const indexes = Uint8Array.from(words, (word) => {
    if (!places.has(word)) places.set(word, nearest(word))
    return places.get(word)
  })
  return { colours, indexes }
}

/**
 * The length counts the data alone, while the checksum covers type and data.
 */
function chunk(type, data) {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data])
  const whole = Buffer.alloc(body.length + 8)
  whole.writeUInt32BE(data.length)
  body.copy(whole, 4)
  whole.writeUInt32BE(crc32(body), body.length + 4)
  return whole
}

export function png(width, height, pixels) {
  const { colours, indexes } = reduce(pixels)
  const head = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 8, 3, 0, 0, 0])
  head.writeUInt32BE(width)
  head.writeUInt32BE(height, 4)
  // Each row begins with a filter byte, which stays 0 for no filter; that is why pixels start one
  // further on.
  const rows = Buffer.alloc((width + 1) * height)
  for (let y = 0; y < height; y++) rows.set(indexes.subarray(y * width, (y + 1) * width), y * (width + 1) + 1)
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', head),
    chunk('PLTE', Buffer.from(colours.flatMap((colour) => colour.slice(0, 3)))),
    // Apple takes no icon that could be seen through.
    ...(colours.some(([, , , opaque]) => opaque < 255) ? [chunk('tRNS', Buffer.from(colours.map((colour) => colour[3])))] : []),
    chunk('IDAT', deflateSync(rows, { level: 9 })),
    chunk('IEND', Buffer.alloc(0)),
  ])
}

/** GIF's packing: codes for the runs seen so far, growing from 9 to 12 bits. */
function packed(indexes) {
  const bytes = []
  let bits = 0
  let filled = 0
  let size = 9
  const put = (code) => {
    // New bits go above those still waiting, at most 7 of them, so 19 bits are the most held here.
    bits |= code << filled
    for (filled += size; filled >= 8; filled -= 8, bits >>>= 8) bytes.push(bits & 255)
  }
  let runs = new Map()
  put(256)
  let run = indexes[0]
  for (const index of indexes.subarray(1)) {
    // An index is below 256, so each pair of run and index has its own number.
    const longer = run * 256 + index
    if (runs.has(longer)) {
      run = runs.get(longer)
      continue
    }
    put(run)
    const code = 258 + runs.size
    // The table restarts before codes outgrow 12 bits; the restart code itself still goes out at
    // the old size.
    if (code === 4095) {
      put(256)
      runs = new Map()
      size = 9
    } else {
      runs.set(longer, code)
      // The reader's table lags one entry behind, so codes grow to 10 bits once 512 is given out,
      // not before.
      if (code === 1 << size) size++
    }
    run = index
  }
  put(run)
  put(257)
  if (filled) bytes.push(bits & 255)
  const blocks = [8]
  for (let i = 0; i < bytes.length; i += 255) {
    const block = bytes.slice(i, i + 255)
    blocks.push(block.length, ...block)
  }
  return Buffer.from([...blocks, 0])
}

/** Frames of one size, shown `delay` hundredths of a second each; what is more than half see-through is clear. */
export function gif(width, height, frames, delay = 10) {
  const all = new Uint8Array(frames.length * width * height * 4)
  frames.forEach((pixels, i) => all.set(pixels, i * pixels.length))
  for (let i = 0; i < all.length; i += 4) {
    // GIF knows no half-transparency, so the rest is mixed with white: 100 at opacity 204 becomes
    // 80 + 51 = 131.
    const a = all[i + 3] < 128 ? 0 : all[i + 3] / 255
    for (let j = i; j < i + 3; j++) all[j] = a && all[j] * a + 255 * (1 - a)
    all[i + 3] = a && 255
  }
  const { colours, indexes } = reduce(all)
  const clear = colours.findIndex((colour) => colour[3] === 0)
  const palette = Buffer.alloc(768)
  colours.forEach((colour, i) => palette.set(colour.slice(0, 3), i * 3))
  const word = (number) => [number & 255, number >> 8]
  const parts = [Buffer.from('GIF89a'), Buffer.from([...word(width), ...word(height), 0xf7, 0, 0]), palette]
  if (frames.length > 1) parts.push(Buffer.from('\x21\xff\x0bNETSCAPE2.0\x03\x01\x00\x00\x00', 'latin1'))
  frames.forEach((_, i) => {
    // Both values wipe a frame before the next, so old parts don't show through clear ones; 9 also
    // marks a clear colour.
    parts.push(Buffer.from([0x21, 0xf9, 4, clear < 0 ? 8 : 9, ...word(delay), Math.max(clear, 0), 0]))
    parts.push(Buffer.from([0x2c, 0, 0, 0, 0, ...word(width), ...word(height), 0]))
    parts.push(packed(indexes.subarray(i * width * height, (i + 1) * width * height)))
  })
  return Buffer.concat([...parts, Buffer.from([0x3b])])
}
