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

const phoneRecorder: Recorder = {
  listen({ onStart, onStop, onError }) {
    const manager = uni.getRecorderManager()
    manager.onStart(onStart)
    manager.onStop(onStop)
    manager.onError((error: unknown) => {
      // Without this uni-app goes on taking the failed recording for a running one, and starts no other.
      manager.stop()
      onError(error)
    })
  },
  start(longest, format = 'mp3') {
    const manager = uni.getRecorderManager()
    // After a failure uni-app believes that it still records, and would only say so again.
    manager.stop()
    manager.start({ format, duration: longest * 1000 })
  },
  stop: () => uni.getRecorderManager().stop(),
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
