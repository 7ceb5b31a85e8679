import type { Area } from '../area'
import { pageOf } from '../answer'

/** What every pasture chooses from: species, varieties and the purchasing platform's nodes. */
export const catalogue: Area = {
  main(routes, { species, nodes }) {
    const varieties = species.flatMap((one) => one.livestockVarietyEntitys.map((variety) => ({ ...variety, of: one.id })))

    routes.get('livestock/livestocktype', (call) => pageOf(species, call))
    routes.get('livestock/livestocktype/all', () => ({ list: species }))
    routes.get('livestock/livestocktype/:id', (call) => species.find(({ id }) => id === call.number('id')))
    routes.get('livestock/livestockvariety', (call) => {
      const wanted = call.number('livestockTypeId')
      return { list: varieties.filter(({ of }) => !wanted || of === wanted) }
    })
    routes.get('livestock/livestockvariety/:id', (call) => varieties.find(({ id }) => id === call.number('id')))

    routes.get('songge/songge', (call) => pageOf(nodes, call))
    routes.get('songge/songge/user', (call) => nodes.find(({ createUid }) => createUid === call.user.id) ?? null)
    routes.get('songge/songge/:id', (call) => nodes.find(({ id }) => id === call.number('id')))
  },
}
