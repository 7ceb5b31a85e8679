import type { User } from '../people/people'
import { homeVillage } from '../regions/regionNames'
import { herdsman, type VillageApply } from '../roles/villageApplies'
import type { World } from '../world'
import { accountOf, stranger } from './strangers'

/** A herdsman in the register of his village. */
export interface Villager {
  id: number
  regionId: number
  name: string
  idNumber: string
  mobile: string
  remarks: string
  /** His account, if he has one */
  userId?: number
}

/** How many people a village has, and how many of them an account. In other villages they are those that the world knows. */
const sizes: [village: number, people: number, accounts: number][] = [
  [homeVillage, 2000, 1200],
  [1525260202, 50, 30],
]

/** The first strangers ask to become herdsmen, or work for the government. */
const villagersFrom = 100

/**
 * The registers of all villages. They agree with the accounts and the applications: whoever is accepted stands in one. They
 * are made when somebody first asks for one, or for an account that no other list has.
 */
export class Villagers {
  private made?: { list: Villager[]; accounts: User[] }
  private lastId = 200000

  constructor(private readonly world: World) {
    world.people.others = () => this.all.accounts
  }

  private get all() {
    return (this.made ??= this.make())
  }

  private make() {
    const { files, regions, villageApplies } = this.world
    const accepted = villageApplies.filter(({ roleId, status }) => roleId === herdsman && status === 2)
    const list = accepted.map((apply) => this.enter(apply, apply.userId))
    const accounts = Array.from({ length: villagersFrom }, (_, order) => accountOf(stranger(order), files))
    for (const [village, people, withAccount] of sizes) {
      const home = { city: village, regionName: regions.fullName(village), regionNameMn: regions.fullName(village, 1), roles: [herdsman] }
      let linked = list.filter(({ regionId }) => regionId === village).length
      for (let at = linked; at < people; at += 1) {
        const one = stranger(villagersFrom + (village % 10) * 10000 + at)
        // Those with an account stand among the others.
        const hasAccount = linked < ((at + 1) * withAccount) / people
        if (hasAccount) linked += 1
        list.push(this.enter({ ...one, regionId: village }, hasAccount ? one.userId : undefined))
        if (hasAccount) accounts.push(accountOf(one, files, home))
      }
    }
    return { list, accounts }
  }

  private enter({ regionId, name, idNumber, mobile }: Omit<Villager, 'id' | 'remarks'>, userId?: number): Villager {
    return { id: ++this.lastId, regionId, name, idNumber, mobile, remarks: '', userId }
  }

  /** The register of a village. */
  of(village: number | undefined): Villager[] {
    return this.all.list.filter(({ regionId }) => regionId === village)
  }

  withAccount({ id }: User): Villager | undefined {
    return this.all.list.find(({ userId }) => userId === id)
  }

  /** Everybody in a village whom something can be sent to. */
  accountsIn(village: number): User[] {
    const { people } = this.world
    return this.of(village)
      .flatMap(({ userId }) => people.get(userId ?? 0) ?? [])
      .filter(({ cancelled }) => !cancelled)
  }

  add(villager: Omit<Villager, 'id' | 'userId'>) {
    this.all.list.push({ ...this.enter(villager), remarks: villager.remarks })
  }

  /** Who stood in the register before he had an account is the same man now. His number may be another than when he applied. */
  accept(apply: VillageApply) {
    const mobile = this.world.people.get(apply.userId)?.mobile || apply.mobile
    const known = this.of(apply.regionId).find(({ idNumber, userId }) => userId === apply.userId || idNumber === apply.idNumber)
    if (known) Object.assign(known, { userId: apply.userId, mobile })
    else this.all.list.push(this.enter({ ...apply, mobile }, apply.userId))
  }

  /** Who leaves the register is no herdsman of the village any more, and gets none of its notices. */
  remove(villager: Villager) {
    this.all.list.splice(this.all.list.indexOf(villager), 1)
    const user = this.world.people.get(villager.userId ?? 0)
    if (user) user.roles = user.roles.filter((role) => role !== herdsman)
    for (const apply of this.world.villageApplies) {
      if (apply.userId === villager.userId && apply.roleId === herdsman && apply.status === 2) apply.status = 4
    }
  }
}
