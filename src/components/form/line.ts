import { inject, provide, ref, watchEffect, type InjectionKey, type Ref } from 'vue'

/** The line that a widget stands in: whether its answer is short. Two such lines share the height of a Mongolian page. */
const key: InjectionKey<Ref<boolean>> = Symbol('line')

export function provideLine() {
  const isShort = ref(false)
  provide(key, isShort)
  return isShort
}

/** Whether a widget is the answer of a line: then it may have the class `whole-line`. */
export const isAnswer = () => Boolean(inject(key, undefined))

/** A widget whose answers are mostly short tells the line of each. In a column a Chinese character is as long as three letters. */
export function answerShortly(answer: () => string) {
  const isShort = inject(key, undefined)
  if (isShort) watchEffect(() => (isShort.value = answer().replace(/[\u3000-\u9fff]/g, '   ').length < 40))
}
