import { pageOf } from '../answer'
import type { Area } from '../area'
import { decide } from '../roles/villageApplies'
import { ownApplications, waitingApplication } from './rights'

/** What the manager of a village decides about those who ask to be its herdsmen. */
export const applications: Area = {
  main(routes, world) {
    const path = 'village/villageherdsmanapply'
    routes.get(`${path}/manager`, (call) => pageOf(ownApplications(call).reverse(), call))
    routes.put(`${path}/:id/pass`, (call) => decide(world, waitingApplication(call)))
    routes.put(`${path}/:id/reject`, (call) => decide(world, waitingApplication(call), call.text('reason')))
    routes.get(`${path}/:id/tips`, (call) => (call.language ? 'ᠭᠠᠴᠠᠭ᠎ᠠ ᠲᠣᠰᠬᠣᠨ ᠤ ᠬᠠᠮᠢᠶᠠᠷᠤᠭᠴᠢ ᠬᠢᠨᠠᠨ ᠰᠢᠯᠭᠠᠵᠤ ᠪᠠᠢᠨ᠎ᠠ' : '嘎查村管理员正在审核'))
  },
}
