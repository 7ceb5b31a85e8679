/*
 * Serves the species and varieties that an animal can be of and, when a pasture is named, how many
 * animals of each species it has. The varieties are flattened once, when the routes are made; the
 * animals are counted anew for each request.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { isThere } from './find'

/** What every pasture chooses from: species and varieties. */
export const catalogue: Area = {
  main(routes, { species, registry }) {
    // `of` keeps the species' id, which a variety would lose outside its species' list.
    const varieties = species.flatMap((one) => one.livestockVarietyEntitys.map((variety) => ({ ...variety, of: one.id })))

    /** With a pasture, each species tells how many animals of it live there. */
    const counted = (call: Call) => {
      if (!call.has('ranchId')) return { list: species }
      // Includes delivered and lost animals, which isThere leaves out below: of five, with one in
      // status 2 and one in 3, three are counted.
      const animals = [...registry.of(call.needNumber('ranchId')).animals.values()]
      const list = species.map((one) => ({
        ...one,
        numberLivestockType: animals.filter((animal) => animal.livestockTypeId === one.id && isThere(animal)).length,
      }))
      return { list }
    }
    routes.get('livestock/livestocktype', (call) => pageOf(species, call))
    routes.get('livestock/livestocktype/', counted)
    routes.get('livestock/livestocktype/all/', counted)
    routes.get('livestock/livestocktype/:id', (call) => species.find(({ id }) => id === call.number('id')))
    routes.get('livestock/livestockvariety/', (call) => {
      const wanted = call.number('livestockTypeId')
      // Without a species, or with 0, all varieties come.
      return { list: varieties.filter(({ of }) => !wanted || of === wanted) }
    })
    routes.get('livestock/livestockvariety/:id', (call) => varieties.find(({ id }) => id === call.number('id')))
  },
}
