import { computed, onUnmounted, ref, watch } from 'vue'
import { loginsEnded } from '@/common/client/request'
import { uploadFile } from '@/common/client/upload'
import { joinForm } from '@/common/forms/sendingFields'
import { onHide } from '@/common/page/hooks'
import { usePage } from '@/common/page/usePage'
import { fillBoth } from '@/common/texts/fill'
import { clipNotUploaded } from '@/common/texts/uploads'
import { recorder } from '@/platform/recorder'
import { useRecordStore } from '@/store/recordStore'
import { texts } from './texts'
import { useClip } from './useClip'
import { useMicrophone } from './useMicrophone'

/** `ending` lasts until the recorder hands the clip over; `unsent` is a clip that did not arrive and can be sent again. */
type ClipState = 'empty' | 'recording' | 'ending' | 'sending' | 'unsent' | 'stored'

/** The clip of one voice field: recorded, sent, heard and deleted. `changed` tells the form its file id, 0 for none. */
export function useRecording(audioId: number, changed: (fileId: number) => void) {
  const { say } = usePage()
  const mayRecord = useMicrophone()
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
    if ((await mayRecord()) && !closed && state.value === 'empty') store.START_RECORD(field)
  }

  function finish() {
    state.value = 'ending'
    clearInterval(counting)
    recorder.stop()
  }

  /** Within the first second it is the second tap of a double one. */
  const stop = () => state.value === 'recording' && recordTime.value && finish()

  // Where the user does not see that it records, it does not.
  onHide(() => state.value === 'recording' && finish())

  async function send() {
    state.value = 'sending'
    const sent = path
    const logins = loginsEnded()
    const { code, msg, result } = await uploadFile('audio', sent)
    if (closed || sent !== path) return
    if (code !== 0 || !result) {
      state.value = 'unsent'
      // Who was signed out meanwhile has been told so.
      return logins === loginsEnded() && say(fillBoth(clipNotUploaded, msg), 2000)
    }
    fileId.value = result.id
    state.value = 'stored'
    changed(result.id)
  }

  function clear() {
    clip.stop()
    path = ''
    fileId.value = recordTime.value = clip.length.value = 0
    state.value = 'empty'
    changed(0)
  }

  const busy = computed(() => ['recording', 'ending', 'sending'].includes(state.value))

  /** The form is sent: a recording that still runs ends, one that did not arrive is sent again, and the form waits for it. */
  async function ready() {
    if (state.value === 'empty') return true
    if (state.value === 'recording') finish()
    if (state.value === 'unsent') void send()
    if (busy.value) await new Promise<void>((idle) => watch(busy, () => idle(), { once: true }))
    return state.value === 'stored'
  }
  joinForm({ unsent: () => busy.value || state.value === 'unsent', ready })

  if (audioId) void clip.find()
  onUnmounted(() => {
    closed = true
    clearInterval(counting)
    store.LEAVE_RECORD(field)
  })

  return { state, recordTime, clip, start, stop, send, clear }
}
