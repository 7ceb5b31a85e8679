import type { Files } from '../files/files'
import type { People, User } from '../people/people'
import type { Regions } from '../regions/regions'
import { rows } from './pastureRows'

export interface Pasture {
  id: number
  name: string
  /** File id, 0 = none */
  headimage: number
  introduction: string
  introductionMn: string
  /** The owner */
  createUid: number
  createTime: number
  regionId: number
  /** The code in the QR code that asks to join */
  qrCode: string
  /** Who looks after the animals, and who sells them; the owner's id where he does it himself */
  farmingUserId: number
  salesUserId: number
  /** "(<longitude>,<latitude>)" or empty */
  supplyPoint: string
  address: string
  mobile: string
  totalScore: number
  totalComment: number
}

interface Membership {
  id: number
  ranchId: number
  userId: number
}

/** A request to join (type 0) waits for the owner, an invitation (type 1) for the invited user. */
export interface Application {
  id: number
  type: 0 | 1
  ranchId: number
  userId: number
  /** 0 waiting, 1 accepted, 2 refused, 3 ignored */
  status: number
  read: boolean
}

export class Pastures {
  readonly list: Pasture[] = []
  /** Deleted pastures, which their owners can restore */
  readonly deleted: Pasture[] = []
  readonly members: Membership[] = []
  readonly applications: Application[] = []

  constructor(private readonly nextId: () => number) {}

  get(id: number): Pasture | undefined {
    return this.list.find((pasture) => pasture.id === id)
  }

  /** Those the user owns or belongs to. */
  of(user: User): Pasture[] {
    return this.list.filter((pasture) => this.worksIn(pasture, user))
  }

  worksIn(pasture: Pasture, user: User): boolean {
    return pasture.createUid === user.id || this.isMember(pasture, user)
  }

  isMember(pasture: Pasture, user: User): boolean {
    return this.members.some((member) => member.ranchId === pasture.id && member.userId === user.id)
  }

  join(ranchId: number, userId: number) {
    this.members.push({ id: this.nextId(), ranchId, userId })
  }

  create(owner: User, name: string): Pasture {
    const pasture: Pasture = {
      id: this.nextId(),
      name,
      headimage: 0,
      introduction: '',
      introductionMn: '',
      createUid: owner.id,
      createTime: Date.now(),
      regionId: owner.city,
      qrCode: `p${this.nextId().toString(36)}${owner.code}`,
      farmingUserId: owner.id,
      salesUserId: owner.id,
      supplyPoint: '',
      address: '',
      mobile: owner.mobile,
      totalScore: 0,
      totalComment: 0,
    }
    this.list.push(pasture)
    return pasture
  }

  remove(pasture: Pasture) {
    this.list.splice(this.list.indexOf(pasture), 1)
    this.deleted.push(pasture)
  }

  restore(pasture: Pasture) {
    this.deleted.splice(this.deleted.indexOf(pasture), 1)
    this.list.push(pasture)
  }
}

export function makePastures(nextId: () => number, regions: Regions, people: People, files: Files): Pastures {
  const pastures = new Pastures(nextId)
  for (const { members, deleted, ...row } of rows) {
    const owner = people.get(row.createUid)!
    const centre = regions.centre(owner.city)!
    const pasture = {
      ...pastures.create(owner, row.name),
      ...row,
      headimage: files.picture(`photos/pasture-${((row.id - 1) % 3) + 1}.webp`),
      qrCode: `p${row.id}${owner.code}`,
      supplyPoint: `(${(centre.lng + row.id / 90).toFixed(6)},${(centre.lat - row.id / 120).toFixed(6)})`,
      address: owner.regionName,
    }
    pastures.list.splice(-1, 1, pasture)
    if (deleted) pastures.remove(pasture)
    for (const userId of members) pastures.join(row.id, userId)
  }
  return pastures
}
