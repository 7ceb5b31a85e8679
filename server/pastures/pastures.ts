import type { Files } from '../files/files'
import type { People, User } from '../people/people'
import type { Regions } from '../regions/regions'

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
  /** Who looks after the animals, and who sells them; 0 = nobody yet */
  farmingUserId: number
  salesUserId: number
  /** "(<longitude>,<latitude>)" or empty */
  supplyPoint: string
  address: string
  mobile: string
  totalScore: number
  totalComment: number
}

export interface Membership {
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

const rows = [
  {
    id: 1,
    name: '萨如拉牧场',
    introduction: '放牧乌珠穆沁羊和西门塔尔牛',
    introductionMn: 'ᠦᠵᠦᠮᠦᠴᠢᠨ ᠬᠣᠨᠢ ᠪᠠ ᠰᠢᠮᠮᠧᠨᠲ᠋ᠠᠯ ᠦᠬᠡᠷ ᠪᠡᠯᠴᠢᠭᠡᠵᠦ ᠪᠠᠢᠨ᠎ᠠ',
    createUid: 1,
    createTime: 1651363200000,
    farmingUserId: 2,
    members: [2, 6],
  },
  {
    id: 2,
    name: '阿拉坦敖包牧场',
    introduction: '',
    introductionMn: '',
    createUid: 1,
    createTime: 1685577600000,
    farmingUserId: 0,
    members: [],
  },
  {
    id: 3,
    name: '布和牧场',
    introduction: '养羊三百只',
    introductionMn: 'ᠭᠤᠷᠪᠠᠨ ᠵᠠᠭᠤᠨ ᠬᠣᠨᠢ ᠲᠠᠢ',
    createUid: 10,
    createTime: 1667260800000,
    farmingUserId: 0,
    members: [11],
  },
]

export class Pastures {
  readonly list: Pasture[] = []
  readonly members: Membership[] = []
  readonly applications: Application[] = []

  constructor(private readonly nextId: () => number) {}

  get(id: number): Pasture | undefined {
    return this.list.find((pasture) => pasture.id === id)
  }

  /** Those the user owns or belongs to. */
  of(user: User): Pasture[] {
    return this.list.filter((pasture) => pasture.createUid === user.id || this.isMember(pasture, user))
  }

  isMember(pasture: Pasture, user: User): boolean {
    return this.members.some((member) => member.ranchId === pasture.id && member.userId === user.id)
  }

  join(ranchId: number, userId: number) {
    this.members.push({ id: this.nextId(), ranchId, userId })
  }
}

export function makePastures(nextId: () => number, regions: Regions, people: People, files: Files): Pastures {
  const pastures = new Pastures(nextId)
  for (const { members, ...row } of rows) {
    const owner = people.get(row.createUid)!
    const centre = regions.centre(owner.city)!
    pastures.list.push({
      ...row,
      headimage: files.picture(`photos/pasture-${row.id}.webp`),
      regionId: owner.city,
      qrCode: `p${row.id}${owner.code}`,
      salesUserId: 0,
      supplyPoint: `(${centre.lng},${centre.lat})`,
      address: owner.regionName,
      mobile: owner.mobile,
      totalScore: 0,
      totalComment: 0,
    })
    for (const userId of members) pastures.join(row.id, userId)
  }
  return pastures
}
