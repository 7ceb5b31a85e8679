/*
 * Keeps the announcements of all villages in one list, from oldest to newest. The constructor
 * fills it with samples for the home village, publish appends to it and notifies the village's
 * accounts, and a lookup by user picks what concerns him. Other code changes the list directly, so
 * it must stay the same array.
 */
import { day } from '../common/time'
import type { User } from '../people/people'
import { homeVillage } from '../regions/regionNames'
import { managedBy } from '../village/rights'
import type { World } from '../world'
import type { Part, Parts } from './parts'
import { writtenAt } from './subjects'

export interface Announcement extends Parts {
  id: number
  /** The administrator's account, and his village */
  userId: number
  regionId: number
  /** 0 public for a period, so that people can object; 1 an announcement */
  typeId: 0 | 1
  images: { fileId: number }[]
  startTime: number | null
  endTime: number | null
  regionList: unknown[]
  createTime: number
  updateTime?: number
  pageview: number
  /**
   * User ids; a set, so that opening an announcement again does not count the reader twice.
   */
  readers: Set<number>
}

/** What the administrators of villages have announced, the newest last. */
export class Announcements {
  readonly list: Announcement[]

  constructor(private readonly world: World) {
    this.list = Array.from({ length: 45 }, (_, at) => {
      // Samples lie eight days apart: the first is 352.5 days old, the last half a day.
      const createTime = Date.now() - (44 - at) * 8 * day - day / 2
      const { photos, cn, mn } = writtenAt(createTime, at + 4, world.files)
      // Every third one is of type 0, 15 of the 45. These carry a contact and a period of seven
      // days; the latest, at 42, began 16.5 days ago, so all the periods are over.
      const typeId = at % 3 ? 1 : 0
      const contacts = typeId ? {} : { contactPerson: '宝音', contactMobile: '13800000003' }
      // A language in which nothing was written stays undefined instead of becoming a part with
      // contacts alone.
      const part = (words?: Part) => words && { ...words, ...contacts }
      return {
        id: world.nextId(),
        userId: 3,
        regionId: homeVillage,
        typeId,
        cn: part(cn),
        mn: part(mn),
        images: photos.map((fileId) => ({ fileId })),
        startTime: typeId ? null : createTime,
        endTime: typeId ? null : createTime + 7 * day,
        regionList: [],
        createTime,
        pageview: (44 - at) * 17,
        readers: new Set(at < 43 ? [1, 2, 3] : []),
      }
    })
  }

  /** Tells everybody in the village who allows it. */
  publish(announcement: Omit<Announcement, 'id' | 'createTime' | 'pageview' | 'readers'>): Announcement {
    const { push, villagers, nextId } = this.world
    const published = { id: nextId(), createTime: Date.now(), pageview: 0, readers: new Set<number>(), ...announcement }
    this.list.push(published)
    for (const user of villagers.accountsIn(published.regionId)) {
      // Takes the user's language first and the other if that is missing, so an announcement in
      // Chinese alone still reaches Mongolian readers with its title.
      const { title = '' } = (user.language ? (published.mn ?? published.cn) : (published.cn ?? published.mn)) ?? {}
      push.send(user, { type: 'publish', title: user.language ? 'ᠵᠠᠷᠯᠠᠯ ᠬᠢᠭᠡᠳ ᠢᠯᠡ ᠵᠠᠷᠯᠠᠯ' : '公示公告', message: title })
    }
    return published
  }

  /** Those of the village in whose register he stands, or which he manages. */
  for(user: User): Announcement[] {
    // The register comes first: a manager who stands in another village's register sees that
    // village's announcements. If neither gives a region, nothing matches and the list is empty.
    const village = this.world.villagers.withAccount(user)?.regionId ?? managedBy(user, this.world)
    return this.list.filter(({ regionId }) => regionId === village).reverse()
  }
}
