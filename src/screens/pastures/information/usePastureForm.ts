import { computed, ref } from 'vue'
import { fileOf } from '@/common/client/files'
import { uploadFile } from '@/common/client/upload'
import { useForm } from '@/common/forms/useForm'
import { useSending } from '@/common/forms/useSending'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import { withReason } from '@/common/texts/fill'
import { general } from '@/common/texts/general'
import { useFace } from '@/components/person/useFace'
import { useNeededPasture } from '@/model/pastures/atWork'
import { readPasture, savePasture, type Pasture } from '@/model/pastures/pasture'
import { texts } from './texts'

type Field = 'name' | 'introductionMn'

/** What is known of the pasture that is worked in, under what its owner has changed and not saved yet. */
export function usePastureForm() {
  const { say, whileWaiting } = usePage()
  const { ranchId, isOwner } = useNeededPasture()
  const { record, state, load } = useRecord(() => readPasture(ranchId.value), { of: () => ranchId.value })

  const edited = ref<Partial<Pick<Pasture, Field | 'headimage'>>>({})
  const pasture = () => ({ ...record.value, ...edited.value })
  const face = useFace(pasture)
  const wholeFace = () => fileOf(pasture().headimage)?.url || face.value
  const field = (name: Field) =>
    computed({
      get: () => edited.value[name] ?? record.value?.[name] ?? '',
      set: (text) => (edited.value = { ...edited.value, [name]: text }),
    })

  const { send } = useSending()

  /** Sends a new picture ahead. It is the pasture's only once the rest is saved. */
  async function upload(path: string) {
    await send(() => whileWaiting(uploadFile('image', path)), {
      done({ id }) {
        edited.value = { ...edited.value, headimage: id }
        say(texts.uploaded)
      },
      failed: withReason(texts.notUploaded),
    })
  }

  const { begin, submit } = useForm({
    written: () => edited.value,
    // Nothing is saved over a record that could not be read.
    wrong: () => !record.value && general.loading,
    send: () => whileWaiting(savePasture(ranchId.value, edited.value)),
    done: texts.saved,
    leave: 1,
    failed: withReason(texts.notSaved),
    repeatable: true,
    savesChanges: true,
  })
  begin()

  return { isOwner, state, load, face, wholeFace, field, upload, submit }
}
