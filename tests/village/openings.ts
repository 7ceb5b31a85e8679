/*
 * Says as whom each village page is opened and which record it shows. Ids are looked up in the
 * world, so they fit its data.
 */
import type { World } from '../../server/world'
import type { Openings } from '../openings'

const manager = { as: '13800000003' }
/**
 * Somebody without an account, whose details the manager may still correct.
 */
const villager = ({ villagers }: World) => ({ id: villagers.of(1525260201).find(({ userId }) => !userId)!.id })
/**
 * Status 1 is an application not yet decided; 2 is accepted and 3 refused.
 */
const application = ({ villageApplies }: World) => ({ id: villageApplies.find(({ status }) => status === 1)!.id })
const home = '/pages/villageAdmin/cn/home'

export const openings: Openings = {
  '/pages/villageAdmin/cn/tab/villageAdminHome': manager,
  [`${home}/villageInfo`]: manager,
  [`${home}/villager`]: manager,
  [`${home}/villagerAdd`]: manager,
  [`${home}/villagerInfo`]: { ...manager, query: villager },
  [`${home}/villagerEdit`]: { ...manager, query: villager },
  [`${home}/applyherdsman`]: manager,
  [`${home}/herdsmandetails`]: { ...manager, query: application },
  [`${home}/herdsmandetailscancel`]: manager,
  '/pages/msg/contacts': manager,
  '/pages/herdsman/cn/my/Realname/alyadopt': [manager, {}],
  '/pages/herdsman/cn/my/Realname/alydopts': {},
}
