import { androidPermission, callAndroid } from './native'
// #ifdef H5
import { browserMicrophone, browserRecorder } from './browser/recorder'
// #endif

export interface Recording {
  /** Where the file lies */
  tempFilePath: string
}

export interface RecorderEvents {
  onStart(): void
  onStop(recording: Recording): void
  onError(error: unknown): void
}

/** The phone's one voice recorder. */
export interface Recorder {
  listen(events: RecorderEvents): void
  /** The recording ends by itself after so many seconds. A browser records mp3 whatever is asked for. */
  start(longest: number, format?: 'mp3' | 'aac'): void
  stop(): void
}

const folder = '_doc/recordings/'

/** In milliseconds, from the stop until the clip is there */
const patience = 5000

let events: RecorderEvents
let stop = () => {}

/** uni-app's own recorder takes no stop while it starts, and a late clip for that of the next recording. */
const phoneRecorder: Recorder = {
  listen(all) {
    events = all
    // What an earlier run of the app has recorded
    plus.io.resolveLocalFileSystemURL(folder, (old) => old.removeRecursively())
  },
  start(longest, format = 'mp3') {
    const device = plus.audio.getRecorder()
    let waiting = setTimeout(() => stop(), longest * 1000)
    let over = false
    function end(tell: () => void) {
      if (over) return
      over = true
      clearTimeout(waiting)
      stop = () => {}
      tell()
    }
    const fail = (error: unknown) => end(() => events.onError(error))
    stop = () => {
      clearTimeout(waiting)
      waiting = setTimeout(() => fail(new Error('no clip')), patience)
      stop = () => {}
      device.stop()
    }
    device.record({ format, filename: folder }, (tempFilePath) => end(() => events.onStop({ tempFilePath })), fail)
    events.onStart()
  },
  stop: () => stop(),
}

function theRecorder(): Recorder {
  // #ifdef H5
  return browserRecorder
  // #endif
  // #ifdef APP-PLUS
  return phoneRecorder
  // #endif
}

export const recorder = theRecorder()

/** Whether the app may record: `off` when the phone itself has the microphone switched off. */
export async function microphone(): Promise<'granted' | 'off' | 'refused'> {
  // #ifdef H5
  return browserMicrophone()
  // #endif
  // #ifdef APP-PLUS
  if (plus.os.name === 'iOS') {
    // Not asked yet: the system asks when the recording starts.
    return uni.getAppAuthorizeSetting().microphoneAuthorized === 'denied' ? 'refused' : 'granted'
  }
  if (!(await androidPermission('android.permission.RECORD_AUDIO'))) return 'refused'
  const sound = callAndroid(plus.android.runtimeMainActivity(), 'getSystemService', 'audio')
  return callAndroid<boolean>(sound, 'isMicrophoneMute') ? 'off' : 'granted'
  // #endif
}
