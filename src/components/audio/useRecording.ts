import { computed, onUnmounted, ref, watch } from 'vue'
import { ask, say } from '@/common/messages'
import { joinForm } from '@/common/sendingFields'
import { uploadFile, waitingTime } from '@/common/upload'
import { microphone, recorder } from '@/platform/recorder'
import { openAppSettings } from '@/platform/system'
import { useRecordStore } from '@/store/recordStore'
import { texts } from './texts'
import { useClip } from './useClip'

/**
 * `sending` lasts from the end of the recording until the server has answered; `unsent` is a clip that did not arrive
 * and can be sent again.
 */
type ClipState = 'empty' | 'recording' | 'sending' | 'unsent' | 'stored'

/** The clip of one voice field: recorded, sent, heard and deleted. `changed` tells the form its file id, 0 for none. */
export function useRecording(audioId: number, changed: (fileId: number) => void) {
  const store = useRecordStore()
  const fileId = ref(audioId)
  const state = ref<ClipState>(audioId ? 'stored' : 'empty')
  const recordTime = ref(0)
  const clip = useClip(() => fileId.value)
  let path = ''
  let counting: ReturnType<typeof setInterval> | undefined
  let closed = false

  const field = {
    onStart() {
      uni.$emit('stopAudio')
      state.value = 'recording'
      recordTime.value = 0
      counting = setInterval(() => (recordTime.value += 1), 1000)
    },
    onStop({ tempFilePath }: { tempFilePath: string }) {
      clearInterval(counting)
      path = tempFilePath
      clip.load(path)
      void send()
    },
    onError() {
      clearInterval(counting)
      state.value = 'empty'
      say(texts.notRecorded)
    },
  }

  async function start() {
    const access = await microphone()
    if (closed || state.value !== 'empty') return
    if (access === 'granted') return store.START_RECORD(field)
    if (access === 'off') return ask(texts.microphoneOff, undefined, { yes: texts.understood, no: false })
    if (await ask(texts.microphoneRefused, undefined, { yes: texts.settings })) openAppSettings()
  }

  function finish() {
    state.value = 'sending'
    clearInterval(counting)
    recorder.stop()
  }

  async function send() {
    state.value = 'sending'
    const { code, msg, result } = await uploadFile('audio', path, { timeout: waitingTime })
    if (closed) return
    if (code !== 0 || !result) {
      state.value = 'unsent'
      return say(texts.notUploaded + msg, 2000)
    }
    fileId.value = result.id
    state.value = 'stored'
    changed(result.id)
  }

  function clear() {
    clip.stop()
    fileId.value = recordTime.value = clip.length.value = 0
    state.value = 'empty'
    changed(0)
  }

  const busy = computed(() => state.value === 'recording' || state.value === 'sending')

  /** The form is sent: a recording that still runs ends, and the form waits for the clip. */
  async function ready() {
    if (state.value === 'empty') return true
    if (state.value === 'recording') finish()
    if (busy.value) await new Promise<void>((idle) => watch(busy, () => idle(), { once: true }))
    else if (state.value === 'unsent') say(texts.notUploaded)
    return state.value === 'stored'
  }
  joinForm({ unsent: () => busy.value || state.value === 'unsent', ready })

  if (audioId) void clip.find()
  onUnmounted(() => {
    closed = true
    clearInterval(counting)
    store.LEAVE_RECORD(field)
  })

  return { state, recordTime, clip, start, finish, send, clear }
}
