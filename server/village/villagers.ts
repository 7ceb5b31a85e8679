import type { Area } from '../area'

const VILLAGE = 5
const MANAGER = 8
const HERDSMAN = 9

/** Who belongs to which village. */
export const villagers: Area = {
  main(routes, { people, regions, villageApplies }) {
    routes.get('village/villageherdsman/user', ({ user }) => {
      const own = villageApplies.filter(({ userId, roleId }) => userId === user.id && roleId === HERDSMAN)
      const granted = own.find(({ status }) => status === 2)
      if (granted) return { status: 1, regionId: granted.regionId }
      const waiting = own.find(({ status }) => status === 1)
      if (waiting) return { status: 2, regionId: waiting.regionId }
      const isVillager = user.roles.includes(HERDSMAN) && regions.get(user.city)?.level === VILLAGE
      return isVillager ? { status: 1, regionId: user.city } : null
    })
    routes.get('village/villagemanager/user/tips', (call) => {
      const village = call.number('region_id')
      const manager = people.list.find((user) => user.roles.includes(MANAGER) && user.city === village)
      if (!manager) return ''
      const title = call.language ? 'ᠭᠠᠴᠠᠭ᠎ᠠ ᠲᠣᠰᠬᠣᠨ ᠤ ᠬᠠᠮᠢᠶᠠᠷᠤᠭᠴᠢ' : '嘎查村管理员'
      return `${title}${call.language ? '᠄ ' : '：'}${manager.nickname}`
    })
  },
}
