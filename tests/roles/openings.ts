/*
 * Gives the role pages the account and the parameters they are opened with, where an array holds
 * several openings of one page. The records at the top are shared between entries, some of which
 * spread `reviewer` and add an `id`.
 */
import type { Openings } from '../openings'

const own = '/pages/herdsman/cn/my/myRole'
const newcomer = { as: '13800000005' }
const reviewer = { roleId: 4, roleName: '案情审核人员' }
/**
 * A complete applicant for the same role id as `reviewer`.
 */
const certified = {
  roleId: 4,
  regionId: 152526,
  name: '图雅',
  mobile: '13800000005',
  idCard: '152526198611021284',
  workUnit: '西乌珠穆沁旗公安局',
  workDepart: '治安大队',
}

export const openings: Openings = {
  '/pages/herdsmanHelp/cn/tab/helpPost': {},
  '/pages/herdsmanHelp/cn/tab/helpMine': {},
  '/pages/villageAdmin/cn/tab/villageAdminMine': { as: '13800000003' },
  [`${own}/myRole`]: {},
  [`${own}/ApplicationRole`]: { query: () => ({ item: reviewer }) },
  [`${own}/InformationManager`]: { query: () => ({ item: reviewer }) },
  [`${own}/apply`]: [newcomer, { query: () => ({ item: { id: 40, nameCn: '案情审核人员', nameMn: '' } }) }],
  [`${own}/ViewApplication`]: { query: () => ({ item: { ...reviewer, id: 1 } }) },
  [`${own}/SwitchRoles`]: { query: () => ({ item: { ...reviewer, id: 1 } }) },
  [`${own}/SubmitAttachments`]: {
    // The same record goes out under both names, `item` and `params`, so the two cannot disagree.
    query: () => ({
      item: certified,
      params: certified,
    }),
  },
  [`${own}/ApplicationRoleapply`]: [{}, { as: '13800000003' }],
  [`${own}/herdsmanapply`]: [{}, newcomer],
  [`${own}/fillherdsman`]: [newcomer, { query: () => ({ type: 'Modify', id: 19, status: 2 }) }],
}
