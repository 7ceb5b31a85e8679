import type { Files } from './files'
import type { Regions } from './regions'

/** A real-name verification. `type` 0 person, 1 enterprise; `status` 0 under review, 1 verified, 2 refused. */
export interface Verification {
  id: number
  type: 0 | 1
  status: 0 | 1 | 2
  personalAuthEntity?: Record<string, unknown>
  companyAuthEntity?: Record<string, unknown>
}

export interface User {
  id: number
  nickname: string
  /** Empty until an account made by WeChat or Apple gets its number. */
  mobile: string
  /** File id, 0 = none */
  headimage: number
  /** Region id, 0 = none chosen */
  city: number
  regionName: string
  regionNameMn: string
  address: string
  addressMn: string
  /** "(<lat>,<lng>)" or empty */
  coordinate: string
  profile: string
  profileMn: string
  thirdWeixin?: { id: number; nickname: string; openId: string }
  appleId?: string
  password: string
  openPush: 0 | 1
  /** The code in the user's personal QR code */
  code: string
  /** Role ids: 3 information manager, 7 production help, 8 village manager, 9 herdsman */
  roles: number[]
  verification?: Verification
}

export const PASSWORD = 'lanxi123'
export const SMS_CODE = '123456'

const accounts = [{ id: 1, nickname: '巴雅尔', mobile: '13800000001', city: 1525260201, roles: [9] }]

export function newUser(id: number, given: Partial<User> = {}): User {
  return {
    id,
    nickname: `牧民${id}`,
    mobile: '',
    headimage: 0,
    city: 0,
    regionName: '',
    regionNameMn: '',
    address: '',
    addressMn: '',
    coordinate: '',
    profile: '',
    profileMn: '',
    password: '',
    openPush: 1,
    code: (id * 2654435761 % 4294967296).toString(16).padStart(8, '0'),
    roles: [],
    ...given,
  }
}

export class People {
  readonly list: User[] = []

  get(id: number): User | undefined {
    return this.list.find((user) => user.id === id)
  }

  withMobile(mobile: string): User | undefined {
    return mobile ? this.list.find((user) => user.mobile === mobile) : undefined
  }
}

export function makePeople(regions: Regions, files: Files): People {
  const people = new People()
  for (const account of accounts) {
    people.list.push(
      newUser(account.id, {
        ...account,
        regionName: regions.fullName(account.city),
        regionNameMn: regions.fullName(account.city, 1),
        headimage: files.picture(`people/${account.id}.svg`),
        password: PASSWORD,
      }),
    )
  }
  return people
}
