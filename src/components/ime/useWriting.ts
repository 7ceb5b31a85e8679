import { computed, shallowRef } from 'vue'
import { suffixesFor } from './endings'
import { formsBefore, type Form } from './forms'
import { list, suggest, type Listed } from './suggestions'
import { stemBefore, wordBefore, type Writing } from './writing'

/** The text under the keys, and what the keyboard offers for the word at the cursor. */
export function useWriting(text: string) {
  const writing = shallowRef<Writing>({ before: text, after: '' })
  const listed = shallowRef<Listed[]>([])
  // Without the list one types letter by letter.
  import('./words').then(({ words }) => (listed.value = list(words))).catch(() => {})

  /** Forms of the letter before the cursor, while the user chooses among them. */
  const forms = shallowRef<Form[]>([])

  return {
    writing,
    forms,
    write(next: Writing) {
      writing.value = next
      forms.value = []
    },
    offerForms: () => (forms.value = forms.value.length ? [] : formsBefore(writing.value)),
    words: computed(() => suggest(listed.value, wordBefore(writing.value.before))),
    /** As one text, so that the row is drawn anew only when a form changes. */
    suffixes: computed(() => suffixesFor(stemBefore(writing.value.before)).join(' ')),
  }
}
