import { defineStore } from 'pinia'
import { ref, shallowRef } from 'vue'
import { recorder, type Recording } from '@/platform/recorder'

/** In seconds */
export const longestRecording = 300

/** A voice field. Only the field that holds the recorder hears of it. */
export interface RecordingField {
  /** mp3 unless told */
  format?: 'aac'
  onStart(): void
  onStop(recording: Recording): void
  onError(): void
}

/** The phone's one recorder, handed from voice field to voice field so that no two recordings overlap. */
export const useRecordStore = defineStore('recordStore', () => {
  const recording = shallowRef<RecordingField>()
  const nextRecording = shallowRef<RecordingField>()
  const isStart = ref(false)
  /** The recorder was asked to start and has not said yet that it did. */
  let starting = false

  function start(field: RecordingField) {
    recording.value = field
    nextRecording.value = undefined
    if (starting) return
    // Said first: a phone tells that it records before the call is over.
    starting = true
    recorder.start(longestRecording, field.format)
  }

  function handOver() {
    if (nextRecording.value) start(nextRecording.value)
  }

  function RECORD_MANAGER_INIT() {
    recorder.listen({
      onStart() {
        starting = false
        isStart.value = true
        if (recording.value) recording.value.onStart()
        else recorder.stop()
      },
      onStop(result) {
        isStart.value = false
        recording.value?.onStop(result)
        handOver()
      },
      onError(error) {
        console.warn('recorder', error)
        starting = false
        isStart.value = false
        recording.value?.onError()
        handOver()
      },
    })
  }

  function START_RECORD(field: RecordingField) {
    if (!isStart.value) return start(field)
    if (!nextRecording.value) recorder.stop()
    nextRecording.value = field
  }

  /** A field that closes records no further, and hears of nothing any more. */
  function LEAVE_RECORD(field: RecordingField) {
    if (nextRecording.value === field) nextRecording.value = undefined
    if (recording.value !== field) return
    recording.value = undefined
    if (isStart.value && !nextRecording.value) recorder.stop()
  }

  RECORD_MANAGER_INIT()

  return { recording, nextRecording, isStart, START_RECORD, LEAVE_RECORD }
})
