import { inject, provide, type InjectionKey, type Ref } from 'vue'
import type { Message } from '@/common/page/messages'
import type { Offset } from '@/common/page/sideStrip'

/** A line of the form: what is wrong with its answer, and where it stands. */
export interface Line {
  wrong(): Message | false | undefined
  place(): Promise<Offset>
  show(place: Offset): void
}

interface FormAround {
  lines: Set<Line>
  /** Whether what is wrong is marked: from the first try to send on. */
  checked: Ref<boolean>
  sending: Ref<boolean>
  submit(): void
}

const key: InjectionKey<FormAround> = Symbol('form')

export const provideForm = (form: FormAround) => provide(key, form)

/** The form that a widget stands in, if any. */
export const useFormAround = () => inject(key, undefined)
