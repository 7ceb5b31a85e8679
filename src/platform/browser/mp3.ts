import { Mp3Encoder } from '@breezystack/lamejs'

const sampleRate = 44100
const kilobits = 64
/** What the encoder takes in one go: whole mp3 frames. */
const step = 1152 * 50

/** Turns whatever the browser recorded into an mp3 file. */
export async function toMp3(clip: Blob): Promise<Blob> {
  const sound = await new OfflineAudioContext(1, 1, sampleRate).decodeAudioData(await clip.arrayBuffer())
  const samples = Int16Array.from(sound.getChannelData(0), (value) => Math.max(-1, Math.min(1, value)) * 32767)
  const encoder = new Mp3Encoder(1, sampleRate, kilobits)
  const parts: Uint8Array[] = []
  for (let at = 0; at < samples.length; at += step) parts.push(encoder.encodeBuffer(samples.subarray(at, at + step)))
  parts.push(encoder.flush())
  return new Blob(parts, { type: 'audio/mpeg' })
}
