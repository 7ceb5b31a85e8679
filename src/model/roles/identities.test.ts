/*
 * Checks that sentRows puts answers in the order of their sort, and supplies a choice that was not
 * sent only where a single option leaves no doubt.
 */
import { expect, it } from 'vitest'
import { sentRows } from './identities'

const options = [
  { id: 11, value: '个人' },
  { id: 12, value: '企业' },
]
const entry = (sort: number, type: 'select' | 'checkbox' | 'text', sent: object, list = options) => ({
  sort,
  ...sent,
  // Not every server tells the id.
  identityPropertyEntity: {
    id: sort % 2 ? sort : undefined!,
    type,
    nameCn: '',
    nameMn: '',
    isRequired: 0,
    sort,
    identityPropertyOptionEntityList: list,
  },
})

it('shows the answers that were sent, and no others', () => {
  const rows = sentRows([
    entry(5, 'select', {}, options.slice(0, 1)),
    entry(4, 'select', {}),
    entry(3, 'checkbox', { value: '[11,12]' }),
    entry(2, 'select', { optionId: 12 }),
    entry(1, 'text', { value: '巴雅尔' }),
  ])
  // Sorts 1 to 5: the two selects without an answer differ, as the one with two options stays
  // empty and the one with only option 11 gives '11'.
  expect(rows.map(({ value }) => value)).toEqual(['巴雅尔', '12', '[11,12]', '', '11'])
})
