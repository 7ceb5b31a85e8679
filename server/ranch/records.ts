/*
 * Makes the records that the first pasture starts with: herds, traces under their categories, and
 * moments. They hang on that one pasture and on the first three types of the catalogue, whose
 * shifted ids they carry. Times are counted back from the moment of making, so the data looks
 * recent whenever the world is made, and each list runs from newest to oldest. Ids come from the
 * world's nextId as the records are built.
 */
import { Chance } from '../common/chance'
import type { World } from '../world'

interface Pictured {
  pictures: { fileId: number; pictureType: number }[]
}

/** How a pasture keeps the animals of one type */
export interface HerdInformation {
  ranchId: number
  typeId: number
  varietyId?: number
  methodId?: number
  qty?: number
}

/** What was done with the animals of one type, where, and how it looked */
export interface TraceRecord extends Pictured {
  id: number
  ranchId: number
  typeId: number
  categoryId: number
  description: string
  lng: number
  lat: number
  address: string
  createTime: number
}

export interface TraceCategory {
  id: number
  name: string
  ranchId: number
  typeId: number
}

export interface Moment extends Pictured {
  id: number
  ranchId: number
  description: string
  createTime: number
  updateUid: number
}

export interface RanchRecords {
  herds: HerdInformation[]
  traces: TraceRecord[]
  traceCategories: TraceCategory[]
  moments: Moment[]
  momentCategories: { id: number; name: string; ranchId: number }[]
}

const hour = 3_600_000

const doings = [
  ['放牧', '赶到北坡草场，草长得不错', 'photos/pasture-1.webp'],
  ['饮水', '', 'photos/water-1.webp'],
  ['防疫', '打了三联四防疫苗', 'photos/vet-1.webp'],
  ['剪毛', 'ᠬᠣᠨᠢ ᠪᠠᠨ ᠬᠢᠷᠭᠠᠪᠠ', 'photos/wool-1.webp'],
  ['补饲', '每只加半斤玉米', 'photos/fodder-1.webp'],
] as const

const moments = [
  ['夏营盘的早晨', ['photos/summer-1.webp', 'photos/ger-1.webp']],
  ['ᠨᠠᠮᠤᠷ ᠤᠨ ᠬᠣᠨᠢ ᠲᠠᠷᠭᠤᠨ ᠪᠠᠢᠨ᠎ᠠ', ['photos/flock-2.webp']],
  ['今年的羔羊长得真快', ['photos/sheep-1.webp', 'photos/sheep-2.webp', 'photos/pen-1.webp']],
  ['打草季节，邻居都来帮忙', ['photos/hay-1.webp', 'photos/tractor-1.webp']],
  ['冬天的棚圈', ['photos/winter-1.webp']],
] as const

/** The first pasture has a life of its own to show; the others begin with little. */
export function makeRanchRecords({ nextId, pastures, regions, files, ranchCatalogue }: World): RanchRecords {
  const chance = new Chance(15)
  const [home] = pastures.list
  // There must be at least one pasture, since an empty list makes this line throw.
  const ranchId = home!.id
  // The fixed position is used when neither the pasture's region nor one above it has a known
  // centre.
  const place = regions.centre(home!.regionId) ?? { lat: 44.6, lng: 117.6 }
  const pictured = (paths: readonly string[]) => paths.map((path) => ({ fileId: files.picture(path), pictureType: 0 }))

  const traceCategories: TraceCategory[] = []
  const traces: TraceRecord[] = []
  // The herds below take the same slice of three types, so that each type with traces also has a
  // herd.
  for (const { id: typeId } of ranchCatalogue.types.slice(0, 3)) {
    // Each type gets its own five categories in the order of doings, so one index serves both
    // arrays.
    const categories = doings.map(([name]) => ({ id: nextId(), name, ranchId, typeId }))
    traceCategories.push(...categories)
    // The 26 traces go round the five doings: at 7 gives 7 % 5 = 2, which is 防疫 with its text,
    // picture and category.
    for (let at = 0; at < 26; at += 1) {
      const [, description, picture] = doings[at % doings.length]!
      // Traces lie 31 hours apart, plus a draw from 0 to 9. The draw is smaller than the step, so
      // it cannot change their order: trace 2 is 62 to 71 hours old.
      traces.push({
        id: nextId(),
        ranchId,
        typeId,
        categoryId: categories[at % doings.length]!.id,
        description,
        pictures: pictured([picture]),
        lng: place.lng + chance.next() / 20,
        lat: place.lat + chance.next() / 20,
        address: regions.fullName(home!.regionId),
        createTime: Date.now() - (at * 31 + chance.between(0, 9)) * hour,
      })
    }
  }
  // Amounts go by position, 46, 820 and 130 for the three types. Each of these types needs at
  // least one variety, because the first is taken unchecked.
  return {
    herds: ranchCatalogue.types.slice(0, 3).map(({ id, varieties }, at) => ({
      ranchId,
      typeId: id,
      varietyId: varieties[0]!.id,
      methodId: 1,
      qty: [46, 820, 130][at],
    })),
    traces,
    traceCategories,
    moments: Array.from({ length: 23 }, (_, at) => {
      // The 23 moments reuse five texts, 53 hours apart: the last, at 22, shows text 2 and is 1166
      // hours old.
      const [description, pictures] = moments[at % moments.length]!
      return {
        id: nextId(),
        ranchId,
        description,
        pictures: pictured(pictures),
        createTime: Date.now() - at * 53 * hour,
        updateUid: home!.createUid,
      }
    }),
    momentCategories: [],
  }
}
