import { expect, it, vi } from 'vitest'
import { reactive } from 'vue'
import '../../../tests/uni'
import { useForm } from './useForm'

it('sends what its user has changed, emptied fields too and what belongs to them, and leaves the others to his colleagues', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const form = reactive<{ name: string; sexId?: number; earTag: string; files: number[]; from: string; to: string }>({
    name: '',
    sexId: undefined,
    earTag: '',
    files: [],
    from: '',
    to: '',
  })
  const sent: object[] = []
  const { begin, submit } = useForm({
    written: () => form,
    together: [
      ['from', 'to'],
      ['name', 'files'],
    ],
    async send(edited) {
      sent.push(edited)
      return { code: 0, msg: '' }
    },
  })
  Object.assign(form, { name: '巴图', sexId: 1, earTag: 'A7', files: [3], from: '12-01', to: '12-20' })
  begin()
  Object.assign(form, { sexId: 2, earTag: '', to: '12-25' })
  await submit()
  expect(sent).toEqual([{ sexId: 2, earTag: '', from: '12-01', to: '12-25' }])
})
