/*
 * Keeps the regions in one map and derives their hierarchy from the ids alone: cutting the last
 * two digits gives the parent, as 152526 leads to 1525 and then 15. The constructor fills the map
 * from the top down, and the lookups only read it afterwards. Centres stand in a separate list,
 * since not every row needs to have one. Apart from tree(), the lookups return the stored region
 * objects, which other code compares by identity.
 */
import { banners, sumus, type RegionRow } from './regionNames'

export interface Region {
  id: number
  /** 1 autonomous region, 2 league or city, 3 banner or county, 4 sumu or town, 5 gacha */
  level: number
  name: string
  nameMn: string
  /** The ids from the top down to this region, as "-15-1525-". */
  path: string
  status: 'ENABLED'
  createTime: number
  updateTime: number
}

export interface RegionTree extends Region {
  children: RegionTree[]
}

const FOUNDED = 1640966400000

export class Regions {
  private readonly byId = new Map<number, Region>()
  private readonly centres: { region: Region; lng: number; lat: number }[] = []

  constructor(rows: RegionRow[]) {
    // The root comes first: 15 cut by two digits is 0, which is not in the map, so it gets level
    // 1.
    this.add(15, '内蒙古自治区', 'ᠥᠪᠥᠷ ᠮᠣᠩᠭᠣᠯ ᠤᠨ ᠥᠪᠡᠷᠲᠡᠭᠡᠨ ᠵᠠᠰᠠᠬᠤ ᠣᠷᠣᠨ')
    for (const [id, name, nameMn, lng, lat] of rows) {
      const region = this.add(id, name, nameMn)
      // A row without coordinates, or with a 0 in them, is left out of the search by position.
      if (lng && lat) this.centres.push({ region, lng, lat })
    }
  }

  /**
   * Level and path build on the parent, which must have been added before. With 15 and 1525
   * present, 152526 gets level 3 and "-15-1525-152526-"; without its parent it would count as
   * level 1.
   */
  private add(id: number, name: string, nameMn: string): Region {
    const parent = this.byId.get(Math.floor(id / 100))
    const region: Region = {
      id,
      level: parent ? parent.level + 1 : 1,
      name,
      nameMn,
      path: `${parent?.path ?? '-'}${id}-`,
      status: 'ENABLED',
      createTime: FOUNDED,
      updateTime: FOUNDED,
    }
    this.byId.set(id, region)
    return region
  }

  get root(): Region {
    return this.byId.get(15)!
  }

  get(id: number): Region | undefined {
    return this.byId.get(id)
  }

  get all(): Region[] {
    return [...this.byId.values()]
  }

  /**
   * Each call goes through all regions, and tree() calls it once for each node.
   */
  children(id: number): Region[] {
    return this.all.filter((region) => Math.floor(region.id / 100) === id)
  }

  /** The region itself first, the autonomous region last. */
  parents(id: number): Region[] {
    // The recursion ends at the first id that is not in the map, which above 15 is 0.
    const region = this.byId.get(id)
    return region ? [region, ...this.parents(Math.floor(id / 100))] : []
  }

  /** Whether `id` is the region `within` or lies in it. */
  contains(within: number, id: number): boolean {
    // The dashes on both sides keep 15 from matching inside 1525. An unknown id lies nowhere.
    return this.byId.get(id)?.path.includes(`-${within}-`) ?? false
  }

  tree(id: number): RegionTree | undefined {
    const region = this.byId.get(id)
    // The spread makes a copy, so the stored regions never gain a children field.
    return region && { ...region, children: this.children(id).map((child) => this.tree(child.id)!) }
  }

  /** The region whose centre is nearest to the position. */
  near(lng: number, lat: number): Region {
    // Degrees of longitude shrink with the cosine of the latitude: at 60 degrees the factor is
    // 0.5, so two of them weigh as one degree of latitude.
    const width = Math.cos((lat * Math.PI) / 180)
    const distance = (place: { lng: number; lat: number }) => Math.hypot((place.lng - lng) * width, place.lat - lat)
    return this.centres.reduce((best, place) => (distance(place) < distance(best) ? place : best)).region
  }

  centre(id: number): { lng: number; lat: number } | undefined {
    const chain = this.parents(id)
    // The chain starts at the region itself, so its own centre wins over that of a region above
    // it; regions without one drop out.
    return chain.flatMap((region) => this.centres.find((place) => place.region === region) ?? [])[0]
  }

  /** "锡林郭勒盟西乌珠穆沁旗…", without the autonomous region. */
  fullName(id: number, language: 0 | 1 = 0): string {
    // The root is dropped unless it is the region asked for, which would otherwise have no name at
    // all.
    const names = this.parents(id)
      .filter((region) => region.level > 1 || id === region.id)
      .reverse()
    return names.map((region) => (language ? region.nameMn : region.name)).join(language ? ' ' : '')
  }
}

/**
 * Order matters here, because add() finds a parent only among the rows before it.
 */
export const makeRegions = () => new Regions([...banners, ...sumus])
