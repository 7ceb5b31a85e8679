/*
 * Lets a manager read and change what his village says of itself, tells who manages a given
 * region, and lists officials to write to. Profiles lie in a map by region id, apart from the
 * regions, and a village without an entry has an empty profile.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import { homeVillage } from '../regions/regionNames'
import { manager } from '../roles/villageApplies'
import { ownVillage } from './rights'
import { stranger } from './strangers'

/** What a village says of itself, and its telephone number. */
export interface VillageProfile {
  contact?: string
  contactMn?: string
  introduction?: string
  introductionMn?: string
}

const fields = ['contact', 'contactMn', 'introduction', 'introductionMn'] as const

/** The people of the government whom managers can write to; the id is that of their account. */
const officials = ['党政办公室', '草原站', '兽医站', '民政办公室', '派出所', '卫生院'].map((workDepart, at) => {
  // Officials are strangers 50 to 55, just past the fifty that applyToVillage draws from, so none
  // of them turns up as its applicant.
  const { userId: id, name } = stranger(50 + at)
  return { id, name, workDepart, workUnit: '乌兰哈拉嘎苏木' }
})

/** The village itself, and whom it has to do with. */
export const village: Area = {
  main(routes, { people, regions, villageProfiles }) {
    const profileOf = (id: number) => villageProfiles.get(id) ?? {}

    routes.get('village/village/manager', (call) => {
      const { id, name, nameMn } = regions.get(ownVillage(call))!
      return { id, name, nameMn, ...profileOf(id) }
    })
    routes.put('village/village', (call) => {
      const id = ownVillage(call)
      // Only listed fields that the request contains are taken; the others keep their value.
      // Sending just contact leaves both introductions alone.
      const changed = fields.filter((field) => field in call.fields).map((field) => [field, call.text(field)])
      villageProfiles.set(id, { ...profileOf(id), ...(Object.fromEntries(changed) as VillageProfile) })
    })
    routes.get('village/villagemanager/user/tips', (call) => {
      const own = people.list.find((user) => user.roles.includes(manager) && user.city === call.number('region_id'))
      // A region without a manager gets an empty text, not an error.
      if (!own) return ''
      const title = call.language ? 'ᠭᠠᠴᠠᠭ᠎ᠠ ᠲᠣᠰᠬᠣᠨ ᠤ ᠬᠠᠮᠢᠶᠠᠷᠤᠭᠴᠢ' : '嘎查村管理员'
      return `${title}${call.language ? '᠄ ' : '：'}${own.nickname}`
    })
    routes.get('permission/roleapply/list/government', (call) => {
      ownVillage(call)
      return pageOf(officials, call)
    })
  },
}

/**
 * A function, so that each call gives a fresh map and changes made in one world do not reach the
 * next.
 */
export const makeProfiles = () =>
  new Map<number, VillageProfile>([
    [
      homeVillage,
      {
        contact: '13800000003',
        introduction: '本嘎查有草场三十二万亩，牧民以养殖乌珠穆沁羊和西门塔尔牛为主。',
        introductionMn: 'ᠮᠠᠯᠴᠢᠳ ᠦᠵᠦᠮᠦᠴᠢᠨ ᠬᠣᠨᠢ ᠪᠠ ᠰᠢᠮᠮᠧᠨᠲ᠋ᠠᠯ ᠦᠬᠡᠷ ᠲᠡᠵᠢᠭᠡᠵᠦ ᠪᠠᠢᠨ᠎ᠠ',
      },
    ],
  ])
