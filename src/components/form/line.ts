import { getCurrentInstance, inject, provide, ref, watchEffect, type ComponentInternalInstance, type InjectionKey, type Ref } from 'vue'

interface Line {
  self: ComponentInternalInstance
  /** Its answer is short: two such lines share the height of a Mongolian page. */
  isShort: Ref<boolean>
}
const around: InjectionKey<Line> = Symbol('line')

export function provideLine(self: ComponentInternalInstance) {
  const isShort = ref(false)
  provide(around, { self, isShort })
  return isShort
}

/** A widget whose answers are mostly short tells the line of each. */
export function answerShortly(answer: () => string) {
  const line = inject(around, undefined)
  if (line) watchEffect(() => (line.isShort.value = answer().length < 40))
}

/** Whether a widget stands in a line itself, not in something that opens from it: then it may have the class `whole-line`. */
export function isAnswer() {
  let parent = getCurrentInstance()?.parent
  // In browsers each view is a component of its own.
  while (parent?.type.name === 'View') parent = parent.parent
  return Boolean(parent) && inject(around, undefined)?.self === parent
}
