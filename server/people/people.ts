import type { Files } from '../files/files'
import type { Regions } from '../regions/regions'
import { idNumber } from './idNumber'
import { accounts, buyers, herders, type Person } from './peopleNames'
import type { Session } from './sessions'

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
  /** 0 Chinese, 1 Mongolian: what his phone asked for last; messages to him are written in it. */
  language?: 0 | 1
  /** The code in the user's personal QR code */
  code: string
  /** Role ids: 3 information manager, 7 production help, 8 village manager, 9 herdsman */
  roles: number[]
  verification?: Verification
  cancelled?: true
}

export const PASSWORD = 'lanxi123'
export const SMS_CODE = '123456'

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
    code: ((id * 2654435761) % 4294967296).toString(16).padStart(8, '0'),
    roles: [],
    ...given,
  }
}

export class People {
  readonly list: User[] = []

  /** The many whom nobody takes for anything, such as the people of a village. They are made when somebody is not in the list. */
  others: () => readonly User[] = () => []

  private find(isWanted: (user: User) => boolean): User | undefined {
    return this.list.find(isWanted) ?? this.others().find(isWanted)
  }

  get(id: number): User | undefined {
    return this.find((user) => user.id === id)
  }

  withMobile(mobile: string): User | undefined {
    return mobile ? this.find((user) => user.mobile === mobile) : undefined
  }

  withCode(code: string): User | undefined {
    return this.find((user) => user.code === code)
  }

  remove(user: User) {
    this.list.splice(this.list.indexOf(user), 1)
  }

  /** The record stays for what others have from this user; no way in leads to it any more. */
  cancel(user: User) {
    Object.assign(user, { nickname: '已注销', mobile: '', headimage: 0, password: '', cancelled: true })
    delete user.thirdWeixin
    delete user.appleId
    delete user.verification
  }
}

/** What others see of a user. */
export function publicRecord(user: User) {
  const { id, nickname, mobile, headimage, profile, profileMn, regionName, regionNameMn, address, addressMn } = user
  return { id, nickname, mobile, headimage, profile, profileMn, regionName, regionNameMn, address, addressMn }
}

/** What users get of themselves, tokens included: the app keeps it as its login record. */
export function ownRecord({ user, token, odooToken }: Session) {
  const { city, coordinate, thirdWeixin } = user
  return { ...publicRecord(user), city, coordinate, thirdWeixin, token, odooToken }
}

function verify(id: number, person: Person, city: number, address: string): Verification {
  const banner = Number(String(city).slice(0, 6))
  const birthday = `${1962 + ((id * 7) % 38)}-${String((id % 12) + 1).padStart(2, '0')}-${10 + (id % 18)}`
  return {
    id,
    type: 0,
    status: 1,
    personalAuthEntity: {
      name: person.nickname,
      idCard: idNumber(banner, birthday, id * 2 + (person.sex === '男' ? 1 : 0)),
      gender: person.sex,
      birthday,
      nation: '蒙古',
      address,
      addressFull: address,
    },
  }
}

function settle(id: number, mobile: string, person: Person, regions: Regions, files: Files): User {
  const { nickname, city, roles = [9] } = person
  const centre = regions.centre(city)
  return newUser(id, {
    nickname,
    mobile,
    city,
    roles: [...roles],
    password: PASSWORD,
    headimage: city ? files.picture(`people/${person.sex === '男' ? 'man' : 'woman'}-${((id >> 1) % 6) + 1}.svg`) : 0,
    profile: person.profile[0],
    profileMn: person.profile[1],
    ...(centre && {
      regionName: regions.fullName(city),
      regionNameMn: regions.fullName(city, 1),
      address: `${id}号`,
      addressMn: `${id} ᠳ᠋ᠤᠭᠠᠷ`,
      coordinate: `(${(centre.lat + id / 500).toFixed(6)},${(centre.lng - id / 400).toFixed(6)})`,
    }),
    verification: person.verified === false ? undefined : verify(id, person, city, `${regions.fullName(city)}${id}号`),
  })
}

/** The ids of the accounts are 1 to 5, those of the other herders and of the buyers follow. */
export function makePeople(regions: Regions, files: Files): People {
  const people = new People()
  const groups = [
    { persons: accounts, firstMobile: 13800000001 },
    { persons: herders, firstMobile: 13900000001 },
    { persons: buyers, firstMobile: 13700000001 },
  ]
  for (const { persons, firstMobile } of groups) {
    persons.forEach((person, i) => {
      people.list.push(settle(people.list.length + 1, String(firstMobile + i), person, regions, files))
    })
  }
  // One account can be entered by WeChat and by Apple as well.
  people.get(2)!.thirdWeixin = { id: 1, nickname: '其其格', openId: 'known-wechat' }
  people.get(2)!.appleId = 'known-apple'
  return people
}
