import { getCurrentInstance, inject, provide, type ComponentInternalInstance, type InjectionKey } from 'vue'

const around: InjectionKey<ComponentInternalInstance> = Symbol('line')

export const provideLine = (line: ComponentInternalInstance) => provide(around, line)

/** Whether a widget stands in a line itself, not in something that opens from it: then it may have the class `whole-line`. */
export function isAnswer() {
  let parent = getCurrentInstance()?.parent
  // In browsers each view is a component of its own.
  while (parent?.type.name === 'View') parent = parent.parent
  return Boolean(parent) && inject(around, undefined) === parent
}
