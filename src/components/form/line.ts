import { inject, onBeforeUnmount, provide, reactive, watchEffect, type InjectionKey } from 'vue'

/** What a widget tells the line that it stands in. */
interface Answer {
  /** Two such lines share the height of a Mongolian page. */
  isShort: boolean
  isNoNumber: boolean
  /** Begins to write in the field that stands there. */
  write?: () => void
}
const key: InjectionKey<Answer> = Symbol('line')

export function provideLine() {
  const answer = reactive<Answer>({ isShort: false, isNoNumber: false })
  provide(key, answer)
  return answer
}

/** Whether a widget is the answer of a line: then it may have the class `whole-line`. */
export const isAnswer = () => Boolean(inject(key, undefined))

/** A widget whose answers are mostly short tells the line of each. In a column a Chinese character is as long as three letters. */
export function answerShortly(answer: () => string) {
  const line = inject(key, undefined)
  if (line) watchEffect(() => (line.isShort = answer().replace(/[\u3000-\u9fff]/g, '   ').length < 40))
}

/** A field to write in tells how to begin. */
export function answerWriting(write: () => void) {
  const line = inject(key, undefined)
  if (!line) return
  line.write = write
  onBeforeUnmount(() => (line.write = undefined))
}

/** A field for a number tells whether something else is written in it. */
export function answerNumber(isNone: () => boolean) {
  const line = inject(key, undefined)
  if (!line) return
  watchEffect((onCleanup) => {
    line.isNoNumber = isNone()
    onCleanup(() => (line.isNoNumber = false))
  })
}
