import type { Species } from './species'

interface AnimalPicture {
  id: number
  livestockId: number
  fileId: number
  createTime: number
}

export interface Animal {
  id: number
  code: string
  name: string
  ranchId: number
  livestockTypeId: number
  livestockTypeName: string
  livestockVarietyId?: number
  livestockVarietyName?: string
  livestockVarietyNameMn?: string
  sexId?: number
  birthday?: number
  weight?: number
  dataRate: number
  earTagCode: string
  earTagID?: string
  /** 0 in stock, 1 held by an order, 2 another state, 3 lost, 4 on sale */
  status: number
  price?: number
  /** The newest first */
  livestockPictureEntityList: AnimalPicture[]
  /** Orders go on naming it. */
  deleted?: true
}

export interface Herd {
  id: number
  groupCode: string
  groupName: string
  ranchId: number
  livestockTypeId: number
  /** The membership row of each animal, by the animal's id */
  rows: Map<number, number>
}

interface Stock {
  animals: Map<number, Animal>
  herds: Map<number, Herd>
}

/** Ids tell the pasture they belong to, so that its animals need not exist before someone asks for one of them. */
const span = 100000

/** The animals and herds of all pastures. Those of a pasture are made when they are first asked for. */
export class Registry {
  private readonly stocks = new Map<number, Stock>()
  private readonly lastIds = new Map<number, number>()

  constructor(
    readonly species: Species[],
    private readonly fill: (registry: Registry, ranchId: number) => void,
  ) {}

  of(ranchId: number): Stock {
    const known = this.stocks.get(ranchId)
    if (known) return known
    const stock: Stock = { animals: new Map(), herds: new Map() }
    this.stocks.set(ranchId, stock)
    this.fill(this, ranchId)
    return stock
  }

  idIn(ranchId: number): number {
    const id = (this.lastIds.get(ranchId) ?? ranchId * span) + 1
    this.lastIds.set(ranchId, id)
    return id
  }

  animal(id: number): Animal | undefined {
    return this.of(Math.floor(id / span)).animals.get(id)
  }

  herd(id: number): Herd | undefined {
    return this.of(Math.floor(id / span)).herds.get(id)
  }

  /** A membership row of each animal that is in a herd, whichever that is */
  rowsIn(ranchId: number) {
    return new Map([...this.of(ranchId).herds.values()].flatMap((one) => [...one.rows]))
  }

  herdOfRow(row: number): { herd: Herd; animalId: number } | undefined {
    for (const herd of this.of(Math.floor(row / span)).herds.values()) {
      for (const [animalId, id] of herd.rows) if (id === row) return { herd, animalId }
    }
    return undefined
  }

  addAnimal(ranchId: number, species: Species): Animal {
    const id = this.idIn(ranchId)
    const animal: Animal = {
      id,
      code: `${species.id}${String(ranchId).padStart(3, '0')}${String(id % span).padStart(5, '0')}`,
      name: '',
      ranchId,
      livestockTypeId: species.id,
      livestockTypeName: species.name,
      dataRate: 0,
      earTagCode: '',
      status: 0,
      livestockPictureEntityList: [],
    }
    this.of(ranchId).animals.set(id, animal)
    return animal
  }

  setVariety(animal: Animal, id: number) {
    const variety = this.species.find((one) => one.id === animal.livestockTypeId)?.livestockVarietyEntitys.find((one) => one.id === id)
    if (!variety) return false
    Object.assign(animal, { livestockVarietyId: id, livestockVarietyName: variety.name, livestockVarietyNameMn: variety.nameMn })
    return true
  }

  addHerd(ranchId: number, livestockTypeId: number, groupName: string): Herd {
    const id = this.idIn(ranchId)
    const herd = { id, groupCode: `Q${id}`, groupName, ranchId, livestockTypeId, rows: new Map<number, number>() }
    this.of(ranchId).herds.set(id, herd)
    return herd
  }

  join({ ranchId, rows }: Herd, animalId: number) {
    if (!rows.has(animalId)) rows.set(animalId, this.idIn(ranchId))
  }

  addPicture(animal: Animal, fileId: number, createTime = Date.now()) {
    animal.livestockPictureEntityList.unshift({ id: this.idIn(animal.ranchId), livestockId: animal.id, fileId, createTime })
  }

  delete(animal: Animal) {
    const { id, ranchId } = animal
    const { animals, herds } = this.of(ranchId)
    animal.deleted = true
    animals.delete(id)
    for (const { rows } of herds.values()) rows.delete(id)
  }
}
