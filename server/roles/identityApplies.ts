/*
 * Lets users look at the forms of identities and file, read and withdraw applications for them.
 * The list of applications is shared through the world: certificates.ts adds to it as well, and
 * the trigger in roles/index.ts decides on what waits there. Nothing here grants a role, but
 * withdrawing a granted application takes the role away again. Requests for a single application
 * pass through own(), which finds only the caller's.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { identities, offeredRoles, type Identity } from './identities'

interface Answer {
  propertyId: number
  value?: string | number
  optionId?: number
}

/** An application for an identity. `status` 0 under review, 1 granted, 2 refused. */
export interface IdentityApply {
  id: number
  userId: number
  identity: Identity
  status: 0 | 1 | 2
  answers: Answer[]
}

/**
 * The field is a parameter because the id comes as "id" in one route and as "identityId" in the
 * other.
 */
function identityOf(call: Call, field: string): Identity {
  const found = identities.find(({ id }) => id === call.needNumber(field))
  if (!found) throw call.missing('身份不存在', 'ᠲᠤᠰ ᠳᠦᠷᠢ ᠦᠭᠡᠢ')
  return found
}

function own(call: Call): IdentityApply {
  // Somebody else's application gives the same answer as one that does not exist.
  const found = call.world.identityApplies.find(({ id, userId }) => id === call.number('id') && userId === call.user.id)
  if (!found) throw call.missing('申请不存在', 'ᠲᠤᠰ ᠭᠤᠶᠤᠴᠢᠯᠠᠯᠲᠠ ᠦᠭᠡᠢ')
  return found
}

/** The roles that reviewers grant to whoever proves what he is. */
export const identityApplies: Area = {
  main(routes, { identityApplies: applies, nextId }) {
    routes.get('permission/role/user', () => ({ list: offeredRoles }))
    routes.get('permission/identity', (call) =>
      pageOf(
        identities.filter(({ roleId }) => roleId === call.number('roleId')).map(({ id, nameCn, nameMn }) => ({ id, nameCn, nameMn })),
        call,
      ),
    )
    routes.get('permission/identity/:id', (call) => identityOf(call, 'id'))

    // The questions are left out of the list; the route for a single application gives them along
    // with the answers.
    routes.get('permission/identityapply/', ({ user }) => ({
      list: applies
        .filter(({ userId }) => userId === user.id)
        .map(({ id, status, identity: { identityPropertyEntityList: _, ...identityEntity } }) => ({ id, status, identityEntity })),
    }))
    routes.get('permission/identityapply/:id', (call) => {
      const { id, status, identity, answers } = own(call)
      const filled = answers.map((answer) => {
        // Property ids are turned into numbers here and on filing, because a request may have sent
        // them as strings. An answer to an unknown question keeps an undefined sort.
        const property = identity.identityPropertyEntityList.find((one) => one.id === Number(answer.propertyId))
        return { ...answer, sort: property?.sort, identityPropertyEntity: property }
      })
      // reverse() works on the fresh array from map(), so the stored answers keep their order.
      return { id, status, identityApplyPropertyEntityList: filled.reverse() }
    })
    routes.post('permission/identityapply/', (call) => {
      const identity = identityOf(call, 'identityId')
      const answers = call.list<Answer>('identityApplyPropertyEntityList')
      // An answer counts as filled when it has a value or an option that is not empty or 0. For
      // identity 30 that must hold for 3001 to 3004.
      const filled = new Set(answers.filter(({ value, optionId }) => value || optionId).map(({ propertyId }) => Number(propertyId)))
      if (identity.identityPropertyEntityList.some(({ id, isRequired }) => isRequired && !filled.has(id))) {
        throw call.refusal('请填写完整', 'ᠪᠦᠷᠢᠨ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ！')
      }
      // Waiting (0) and granted (1) applications block another for the same role; after a refusal
      // one may ask again.
      const earlier = applies.some((one) => one.userId === call.user.id && one.identity.roleId === identity.roleId && one.status < 2)
      if (earlier) throw call.refusal('您已申请该角色', 'ᠲᠠ ᠡᠨᠡ ᠳᠦᠷᠢ ᠶᠢ ᠨᠢᠭᠡᠨᠲᠡ ᠭᠤᠶᠤᠴᠢᠯᠠᠭᠰᠠᠨ')
      applies.push({ id: nextId(), userId: call.user.id, identity, status: 0, answers })
    })
    routes.delete('permission/identityapply/:id', (call) => {
      const apply = own(call)
      // Only a granted application has given the role, so one that waits or was refused leaves the
      // roles alone.
      if (apply.status === 1) call.user.roles = call.user.roles.filter((role) => role !== apply.identity.roleId)
      applies.splice(applies.indexOf(apply), 1)
    })
  },
}
