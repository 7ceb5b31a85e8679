import { expect, it, vi } from 'vitest'
import { reactive } from 'vue'
import '../../../tests/uni'
import { useForm } from './useForm'

it('sends what its user has changed, emptied fields too, and leaves the others to his colleagues', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const form = reactive<{ name: string; sexId?: number; earTag: string; files: number[] }>({
    name: '',
    sexId: undefined,
    earTag: '',
    files: [],
  })
  const sent: object[] = []
  const { begin, submit } = useForm({
    written: () => form,
    async send(edited) {
      sent.push(edited)
      return { code: 0, msg: '' }
    },
  })
  Object.assign(form, { name: '巴图', sexId: 1, earTag: 'A7', files: [3] })
  begin()
  Object.assign(form, { sexId: 2, earTag: '' })
  await submit()
  expect(sent).toEqual([{ sexId: 2, earTag: '' }])
})
