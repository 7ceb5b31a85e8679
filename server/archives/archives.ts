import type { Registry } from '../livestock/registry'
import type { Kind } from './kinds'

/** A plan that a pasture keeps for some of its animals: what is recorded for them. */
export interface LifeArchive {
  id: number
  ranchId: number
  title: string
  items: { id: number; type: Kind }[]
  /** Ids */
  animals: Set<number>
}

const plans: Record<number, [title: string, herds: string[], kinds: Kind[]][]> = {
  1: [
    ['大羊群日常', ['大羊群'], ['DRINKING_WATER', 'FEED', 'GRAZE', 'WEIGHT']],
    ['羔羊育肥', ['羔羊群'], ['FEED', 'FEEDING_GRASS', 'WEIGHT']],
    ['ᠬᠠᠪᠤᠷ ᠤᠨ ᠸᠠᠺᠼᠢᠨ', ['大羊群', '羔羊群', '奶牛群'], ['GROW_SEEDLINGS', 'TREATMENT']],
  ],
  2: [['东营地母羊', ['东营地母羊群'], ['DRINKING_WATER', 'FEED', 'SHEARER']]],
}

/** The id of an archive tells its pasture, that of an item its archive. */
const [span, items] = [1000, 100]

/** The archives of all pastures. Those of a pasture are made when they are first asked for. */
export class Archives {
  private readonly known = new Map<number, Map<number, LifeArchive>>()
  private readonly last = new Map<number, number>()

  constructor(private readonly registry: Registry) {}

  of(ranchId: number): Map<number, LifeArchive> {
    const known = this.known.get(ranchId)
    if (known) return known
    const archives = new Map<number, LifeArchive>()
    this.known.set(ranchId, archives)
    for (const [title, names, kinds] of plans[ranchId] ?? []) {
      const archive = this.create(ranchId, title)
      const herds = [...this.registry.of(ranchId).herds.values()].filter(({ groupName }) => names.includes(groupName))
      for (const herd of herds) for (const id of herd.rows.keys()) archive.animals.add(id)
      for (const kind of kinds) this.addItem(archive, kind)
    }
    return archives
  }

  private next(within: number, size: number) {
    const number = (this.last.get(within) ?? 0) + 1
    this.last.set(within, number)
    return within * size + number
  }

  create(ranchId: number, title: string): LifeArchive {
    const archive = { id: this.next(ranchId, span), ranchId, title, items: [], animals: new Set<number>() }
    this.of(ranchId).set(archive.id, archive)
    return archive
  }

  addItem(archive: LifeArchive, type: Kind) {
    archive.items.push({ id: this.next(archive.id, items), type })
  }

  get(id: number): LifeArchive | undefined {
    return this.of(Math.floor(id / span)).get(id)
  }

  ofItem(id: number): LifeArchive | undefined {
    return this.get(Math.floor(id / items))
  }
}
