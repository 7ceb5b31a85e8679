import { onUnmounted, ref } from 'vue'
import { onHide } from '@/common/page/hooks'
import { usePage } from '@/common/page/usePage'
import { texts } from '@/components/audio/texts'
import { useMicrophone } from '@/components/audio/useMicrophone'
import { recorder } from '@/platform/recorder'
import { useRecordStore, type RecordingField } from '@/store/recordStore'

/** How far up the finger has to move to drop the clip, in rpx */
const far = 100

/** Records while the finger rests on the pad. Every press is a recording of its own, which its release or a cancel ends. */
export function useHoldToTalk(send: (path: string, seconds: number) => void) {
  const { say } = usePage()
  const mayRecord = useMicrophone()
  const store = useRecordStore()
  const recording = ref(false)
  const willStop = ref(false)
  const recordLength = ref(0)
  let press: { from: number; field?: RecordingField; end(drop: boolean): void } | undefined

  function newPress(from: number) {
    let counting: ReturnType<typeof setInterval> | undefined
    let [started, ended, dropped, seconds] = [false, false, false, 0]

    const field: RecordingField = {
      format: 'aac',
      onStart() {
        started = true
        uni.$emit('stopAudio')
        recording.value = true
        recordLength.value = 0
        counting = setInterval(() => (recordLength.value = seconds += 1), 1000)
      },
      onStop({ tempFilePath }) {
        end(false)
        if (seconds && !dropped) send(tempFilePath, seconds)
      },
      onError() {
        end(true)
        say(texts.notRecorded)
      },
    }

    function end(drop: boolean) {
      if (ended) return
      ended = true
      dropped = drop
      clearInterval(counting)
      if (press?.field === field) recording.value = willStop.value = false
      if (started) recorder.stop()
      else store.LEAVE_RECORD(field)
    }
    return { from, field, end }
  }

  async function voiceBegin({ touches }: TouchEvent) {
    if (touches.length !== 1) return
    press?.end(true)
    const mine = (press = newPress(touches[0]!.clientY))
    if ((await mayRecord()) && press === mine) store.START_RECORD(mine.field)
  }

  function voiceIng({ touches: [touch] }: TouchEvent) {
    if (press && touch && recording.value) willStop.value = press.from - touch.clientY >= uni.upx2px(far)
  }

  function finish(drop: boolean) {
    press?.end(drop)
    press = undefined
  }
  const voiceCancel = () => finish(true)

  // Where the user does not see that it records, it does not.
  onHide(voiceCancel)
  onUnmounted(voiceCancel)

  return { recording, willStop, recordLength, voiceBegin, voiceIng, voiceEnd: () => finish(willStop.value), voiceCancel }
}
