/*
 * Builds the registry and describes what each pasture holds. The flocks table gives herds and
 * counts by pasture id; the callback handed to the registry turns an entry into animals, herds and
 * memberships when that pasture is first asked for. Random draws vary the animals, while the
 * counts stay as the table gives them.
 */
import { Chance } from '../common/chance'
import { day } from '../common/time'
import type { Files } from '../files/files'
import { grown } from './growth'
import { toCents, usualPrice } from './prices'
import { Registry } from './registry'
import type { Species } from './species'

interface Flock {
  species: number
  herds: [name: string, count: number][]
  /** Animals in no herd */
  loose: number
  /** Others in no herd, all of them on sale */
  onSale?: number
}

const camps = ['东营地', '西营地', '南坡', '北坡', '河边', '敖包前', '冬营地', '夏营地']
/**
 * Five kinds in each of eight camps make 40 herds. The index i * 5 + j gives the first four, all
 * in the first camp, 1500, 50, 41 and 41; the other 36 get 38, and 1632 + 1368 = 3000.
 */
const kinds = ['母羊群', '羔羊群', '公羊群', '二岁羊群', '羯羊群']

/** 3,000 sheep in 40 herds: one of 1,500, one of 50, and 38 others. */
const manyHerds = camps.flatMap((camp, i) =>
  kinds.map((kind, j): [string, number] => [camp + kind, [1500, 50, 41, 41][i * kinds.length + j] ?? 38]),
)

const flocks: Record<number, Flock[]> = {
  1: [
    {
      species: 2,
      herds: [
        ['大羊群', 46],
        ['羔羊群', 18],
        ['种公羊', 4],
      ],
      loose: 6,
    },
    {
      species: 1,
      herds: [
        ['奶牛群', 12],
        ['育肥牛', 7],
      ],
      loose: 2,
    },
    { species: 4, herds: [], loose: 3 },
  ],
  2: [
    { species: 2, herds: manyHerds, loose: 0 },
    { species: 3, herds: [['绒山羊群', 40]], loose: 0, onSale: 1500 },
  ],
  3: [
    {
      species: 2,
      herds: [
        ['母羊群', 180],
        ['羔羊群', 110],
      ],
      loose: 10,
    },
  ],
  4: [
    { species: 4, herds: [['马群', 34]], loose: 1 },
    { species: 5, herds: [['驼群', 15]], loose: 0 },
  ],
  5: [
    { species: 2, herds: [['大羊群', 80]], loose: 0 },
    { species: 1, herds: [['牛群', 24]], loose: 0 },
  ],
}

/**
 * Bounds in kg by species id, scaled by age when an animal is made. The low one also serves as the
 * weight of an animal on sale that has none.
 */
const weights: Record<number, [low: number, high: number]> = { 1: [180, 620], 2: [22, 85], 3: [18, 60], 4: [210, 420], 5: [320, 610] }
const photos: Record<number, string> = { 1: 'cattle', 2: 'sheep', 3: 'goat', 4: 'horse', 5: 'camel' }

/** The registry with the animals of the little world's pastures. */
export function makeRegistry(species: Species[], files: Files): Registry {
  // Looked up once for all pastures, three photos to a species, so animals share file ids.
  const covers = new Map(species.map(({ id }) => [id, [1, 2, 3].map((n) => files.picture(`photos/${photos[id]}-${n}.webp`))]))
  // The registry stores the empty stock before it calls this, so adding animals here finds that
  // stock instead of starting the filling again.
  return new Registry(species, (registry, ranchId) => {
    const chance = new Chance(ranchId)
    const today = Math.floor(Date.now() / day) * day
    const addOne = (kind: Species) => {
      const animal = registry.addAnimal(ranchId, kind)
      registry.setVariety(animal, kind.livestockVarietyEntitys[0]!.id)
      animal.sexId = chance.percent(25) ? 201 : 202
      const age = chance.between(60, 2600)
      animal.birthday = today - age * day
      if (chance.percent(85)) animal.weight = Math.round(chance.between(...weights[kind.id]!) * grown(age) * 10) / 10
      animal.dataRate = chance.between(0, 30) / 10
      if (chance.percent(70)) animal.earTagCode = `1525${String(animal.id).padStart(11, '0')}`
      // Only a weighed animal can be put on sale, because its price is weight times the price of a
      // kg. Sheep 200002 costs 34 + 2 - 2 + 0.7 = 34.7 a kg, so 1735 at 50 kg.
      animal.status = animal.weight && chance.percent(6) ? 4 : chance.percent(3) ? 3 : 0
      if (animal.status === 4) animal.price = toCents(animal.weight! * usualPrice(animal))
      if (chance.percent(60)) registry.addPicture(animal, chance.pick(covers.get(kind.id)!), today - chance.between(1, 50) * day)
      return animal
    }
    // A pasture without an entry stays empty. A species id used in the table must exist, since the
    // lookup below assumes a match.
    for (const { species: id, herds, loose, onSale = 0 } of flocks[ranchId] ?? []) {
      const kind = species.find((one) => one.id === id)!
      for (const [name, count] of herds) {
        const herd = registry.addHerd(ranchId, id, name)
        for (let i = 0; i < count; i++) registry.join(herd, addOne(kind).id)
      }
      for (let i = 0; i < loose; i++) addOne(kind)
      for (let i = 0; i < onSale; i++) {
        const animal = addOne(kind)
        // About 15 in 100 animals come without a weight, and the price below needs one.
        animal.weight ??= weights[id]![0]
        // Overrides whatever status was drawn, so that exactly onSale of these loose animals are
        // on sale, all with a price.
        Object.assign(animal, { status: 4, price: toCents(animal.weight * usualPrice(animal)) })
      }
    }
  })
}
