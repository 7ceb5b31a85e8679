import { expect, it } from 'vitest'
import { roleRows } from './roles'

const roles = [3, 4, 5, 7, 8, 9].map((roleId) => ({ roleId, roleName: String(roleId) }))
const apply = (id: number, roleId: number, status: number) => ({ id, status, identityEntity: { roleId } })

it('sorts roles by how far the user is with each, and bears incomplete applications', () => {
  const applies = [apply(1, 4, 1), apply(2, 4, 0), { id: 3, status: 1 }, apply(4, 5, 1)]
  const rows = roleRows(roles, applies, 8)
  expect(rows.map(({ roleId, status, id }) => [roleId, status, id])).toEqual([
    [8, 4, undefined],
    [7, 3, undefined],
    [5, 1, 4],
    [4, 0, 2],
    [3, undefined, undefined],
    [9, undefined, undefined],
  ])
})
