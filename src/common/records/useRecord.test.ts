import { expect, it } from 'vitest'
import { useRecord } from './useRecord'

it('shows what was asked for last, though an earlier answer comes after it', async () => {
  const answers: ((result: string) => void)[] = []
  const { record, load } = useRecord<string>(() => new Promise((there) => answers.push((result) => there({ code: 0, msg: '', result }))))
  const loads = [load(), load()]
  answers[1]!('newer')
  await loads[1]
  answers[0]!('older')
  await loads[0]
  expect(record.value).toBe('newer')
})
