import { Mp3Encoder } from '@breezystack/lamejs'
import type { Sound } from './mp3'

const kilobits = 64
/** What the encoder takes in one go: whole mp3 frames. */
const step = 1152 * 50

/** Runs beside the page, which a clip of some minutes would hold up for as long as it takes. */
onmessage = ({ data: { values, sampleRate } }: MessageEvent<Sound>) => {
  const samples = Int16Array.from(values, (value) => Math.max(-1, Math.min(1, value)) * 32767)
  const encoder = new Mp3Encoder(1, sampleRate, kilobits)
  const parts: Uint8Array[] = []
  for (let at = 0; at < samples.length; at += step) parts.push(encoder.encodeBuffer(samples.subarray(at, at + step)))
  parts.push(encoder.flush())
  postMessage(new Blob(parts, { type: 'audio/mpeg' }))
}
