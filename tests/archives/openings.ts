/*
 * Gives each archive page the pasture it opens on and, where needed, a query worked out from the
 * test world. The queries are functions, so ids are read from the world at the time of the call
 * and not when the module loads. The helpers take the first record of pasture 1, and the supply
 * case takes the first purchase. An empty collection there makes the query throw.
 */
import type { World } from '../../server/world'
import type { Opening, Openings } from '../openings'

const animal = ({ registry }: World) => Array.from(registry.of(1).animals.values())[0]!
const archive = ({ archives }: World) => Array.from(archives.of(1).values())[0]!
const item = (world: World) => {
  const { id, items } = archive(world)
  // The spread comes first, so the archive's id, the type name and the value set here win over
  // fields of the same name in the item.
  return { ...items[0]!, lifeDataId: id, typeName: '饮水', value: '井水' }
}

const ofArchive: Opening = { pasture: 1, query: (world) => ({ id: archive(world).id, lifeDataId: archive(world).id }) }
const ofItem: Opening = { pasture: 1, query: (world) => ({ item: item(world), entity: item(world) }) }
const ofAnimal: Opening = {
  pasture: 1,
  query: (world) => ({ livestock: animal(world), entity: animal(world), livestockId: animal(world).id }),
}
const ofRecords: Opening = {
  pasture: 1,
  query: (world) => {
    // One set of values feeds both the nested item and the flat parameters, so the two cannot
    // disagree.
    const [type, livestockId, name] = ['WEIGHT', animal(world).id, '体重']
    return { item: { type, livestockId, name }, lifeDataType: type, livestockId, recordName: name }
  },
}
const toSupply: Opening = {
  pasture: 1,
  query: ({ purchases }) => {
    const { id, livestockTypeId, remainingQty } = purchases[0]!
    return { type: 'supply', actionType: 'supply', id, typeId: livestockTypeId, livestockTypeId, varietyId: 0, remainingQty }
  },
}

export const openings: Openings = {
  '/pages/pasture/cn/Raise/lifearch': { pasture: 1 },
  '/pages/pasture/cn/Raise/implement': ofArchive,
  '/pages/pasture/cn/Raise/update': ofItem,
  '/pages/pasture/cn/Raise/impbreed': ofItem,
  '/pages/pasture/cn/Raise/impdock': [ofArchive, toSupply],
  '/pages/pasture/mn/Raise/impdock': ofArchive,
  '/pages/pasture/cn/Raise/animalArchives': ofAnimal,
  '/pages/pasture/cn/Raise/archiveDetail': ofRecords,
  '/pages/pasture/cn/Raise/inputWeight': ofAnimal,
  '/pages/pasture/cn/livestock/breedingArchivesDetail': ofAnimal,
  '/pages/pasture/cn/livestock/breedingArchivesUpdate': { pasture: 1, query: (world) => ({ list: [animal(world).id] }) },
  '/pages/pasture/cn/Raise/Phototock': {
    pasture: 1,
    query: ({ registry }) => {
      const { id, groupCode, groupName } = Array.from(registry.of(1).herds.values())[0]!
      return { livestockTypeId: 2, group: { id, groupCode, groupName } }
    },
  },
}
