import type { Recorder, RecorderEvents } from '../recorder'

/** A browser asks its user the first time, and remembers a no. */
export async function browserMicrophone(): Promise<'granted' | 'off' | 'refused'> {
  try {
    const microphone = await navigator.mediaDevices.getUserMedia({ audio: true })
    microphone.getTracks().forEach((track) => track.stop())
    return 'granted'
  } catch (error) {
    return (error as Error).name === 'NotAllowedError' ? 'refused' : 'off'
  }
}

let events: RecorderEvents | undefined
let running: MediaRecorder | undefined

async function record(longest: number) {
  const microphone = await navigator.mediaDevices.getUserMedia({ audio: true })
  const parts: Blob[] = []
  const recording = (running = new MediaRecorder(microphone))
  const atLongest = setTimeout(() => recording.stop(), longest * 1000)
  running.ondataavailable = ({ data }) => parts.push(data)
  running.onstart = () => events?.onStart()
  running.onerror = (error) => fail(error)
  running.onstop = () => {
    clearTimeout(atLongest)
    microphone.getTracks().forEach((track) => track.stop())
    running = undefined
    // The encoder is large, so it comes only now that there is something to encode.
    import('./mp3')
      .then(({ toMp3 }) => toMp3(new Blob(parts)))
      .then((mp3) => events?.onStop({ tempFilePath: URL.createObjectURL(mp3) }), fail)
  }
  running.start()
}

function fail(error: unknown) {
  running = undefined
  events?.onError(error)
}

/** Records as a phone does: the clip is an mp3 file. */
export const browserRecorder: Recorder = {
  listen(all) {
    events = all
  },
  start: (longest) => void record(longest).catch(fail),
  stop: () => running?.stop(),
}
