/*
 * Decodes a clip at 44100 samples a second and has a worker of its own encode the first channel.
 */
import Encoder from './mp3Encoder?worker'

export interface Sound {
  values: Float32Array
  sampleRate: number
}

const sampleRate = 44100

/** Turns whatever the browser recorded into an mp3 file. */
export async function toMp3(clip: Blob): Promise<Blob> {
  // Nothing is rendered here, so one frame is enough: decoding takes only the rate from the
  // context.
  const sound = await new OfflineAudioContext(1, 1, sampleRate).decodeAudioData(await clip.arrayBuffer())
  const encoder = new Encoder()
  try {
    return await new Promise((done, fail) => {
      encoder.onmessage = ({ data }: MessageEvent<Blob>) => done(data)
      encoder.onerror = fail
      encoder.postMessage({ values: sound.getChannelData(0), sampleRate } satisfies Sound)
    })
  } finally {
    encoder.terminate()
  }
}
