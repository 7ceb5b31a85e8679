import type { Recorder, RecorderEvents } from '../recorder'

let events: RecorderEvents | undefined
let running: MediaRecorder | undefined

async function record() {
  const microphone = await navigator.mediaDevices.getUserMedia({ audio: true })
  const parts: Blob[] = []
  running = new MediaRecorder(microphone)
  running.ondataavailable = ({ data }) => parts.push(data)
  running.onstart = () => events?.onStart()
  running.onerror = (error) => fail(error)
  running.onstop = () => {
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
  start: () => void record().catch(fail),
  stop: () => running?.stop(),
}
