import { inject, onUnmounted, provide, shallowReactive, type InjectionKey } from 'vue'

/** A field that sends files ahead of its form. */
interface SendingField {
  /** Whether it holds something that has not arrived. */
  unsent(): boolean
  /** Waits for what is under way. False, and said, when something did not arrive. */
  ready(): Promise<boolean>
}

const key: InjectionKey<Set<SendingField>> = Symbol('sendingFields')

/** The fields of this form that send files ahead: it is not complete before they are. */
export function useSendingFields(): SendingField {
  const fields = shallowReactive(new Set<SendingField>())
  provide(key, fields)
  return {
    unsent: () => [...fields].some((field) => field.unsent()),
    async ready() {
      for (const field of [...fields]) if (!(await field.ready())) return false
      return true
    },
  }
}

/** Has the form wait for this field. */
export function joinForm(field: SendingField) {
  const fields = inject(key, undefined)
  fields?.add(field)
  onUnmounted(() => fields?.delete(field))
}
