/*
 * Gives the identity routes the account and the query that their pages need. Where a query depends
 * on the data it is a function that takes the world, so the ids of the profession and of the vet's
 * application are looked up there instead of being written out.
 */
import type { World } from '../../server/world'
import type { Openings } from '../openings'

const real = '/pages/herdsman/cn/my/Realname'
const photos = '/pages/herdsman/cn/my/realNameAuthentication'
const own = '/pages/herdsman/cn/my/myQualifications'
const newcomer = { as: '13800000005' }

/** Who gives production help is a vet. */
const vet = '13800000004'
/**
 * Relies on user 4 having applied: without such a record the search gives undefined, and reading
 * its id throws.
 */
const applyId = ({ qualificationApplications }: World) => qualificationApplications.find(({ userId }) => userId === 4)!.id
const professionId = ({ categories }: World) => categories.professions[0]!.id

export const openings: Openings = {
  [`${real}/realName`]: {},
  [`${real}/peopleadopt`]: {},
  [`${photos}/realNameProgress`]: {},
  '/pages/herdsman/mn/my/realNameAuthentication/realNameProgress': {},
  [`${own}/myQualifications`]: {},
  [`${own}/applicationQualification`]: { query: (world) => ({ id: professionId(world) }) },
  [`${own}/squalification`]: {
    // This page takes one object under `item`, not separate fields.
    query: (world) => ({
      item: { applyId: 1, professionNameCn: '执业兽医', professionNameMn: 'ᠮᠠᠯ ᠤᠨ ᠡᠮᠴᠢ', professionId: professionId(world) },
    }),
  },
  '/pages/herdsman/mn/my/myQualifications/myQualificationList': {},
  [`${own}/checkQualifications`]: { as: vet, query: (world) => ({ applyId: applyId(world) }) },
  [`${real}/modifyreal`]: newcomer,
  [`${real}/modifyrealpeople`]: newcomer,
  [`${real}/modifyrealtrade`]: newcomer,
  [`${real}/tradedopt`]: newcomer,
  [`${photos}/realNameAuthenticationBank`]: newcomer,
  [`${photos}/realNameAuthPhoto`]: newcomer,
  [`${photos}/realNameAuthentication`]: newcomer,
}
