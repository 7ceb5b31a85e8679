/*
 * Turns the species into a catalogue of animal types with their varieties, adds two fixed farming
 * methods, and answers three read routes from it. Both levels of ids are shifted on the way, so
 * species 3 becomes type 103 and variety 12 becomes 1012, and requests have to send the shifted
 * ids.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import type { Species } from '../livestock/species'

interface Named {
  id: number
  name: string
  nameMn: string
}

/** What traces, herd information and offers choose from. It names the species as the registry does, under ids of its own. */
export interface RanchCatalogue {
  types: (Named & { icon: number; varieties: Named[] })[]
  methods: Named[]
}

export const makeCatalogue = (species: Species[]): RanchCatalogue => ({
  types: species.map(({ id, name, nameMn, icon, livestockVarietyEntitys }) => ({
    id: 100 + id,
    name,
    nameMn,
    icon,
    varieties: livestockVarietyEntitys.map((variety) => ({ ...variety, id: 1000 + variety.id })),
  })),
  methods: [
    { id: 1, name: '草原放牧', nameMn: 'ᠲᠠᠯ᠎ᠠ ᠳᠤ ᠪᠡᠯᠴᠢᠭᠡᠬᠦ' },
    { id: 2, name: '圈养', nameMn: 'ᠬᠠᠰᠢᠶᠠᠨ ᠳᠤ ᠲᠡᠵᠢᠭᠡᠬᠦ' },
  ],
})

export const catalogue: Area = {
  main(routes, { ranchCatalogue: { types, methods } }) {
    // The type list goes out without varieties, which are asked for type by type below.
    const shown = types.map(({ varieties: _, ...type }) => type)
    routes.get('ranch/livestocktype', (call) => pageOf(shown, call))
    // An unknown type gives an empty list, not an error.
    routes.get('ranch/livestockvariety', (call) => types.find(({ id }) => id === call.number('livestock_type_id'))?.varieties ?? [])
    routes.get('ranch/farmingmethod', (call) => pageOf(methods, call))
  },
}
