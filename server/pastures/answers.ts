import type { Area } from '../area'

/** The pastures of a user. */
export const pastures: Area = {
  main(routes, { pastures }) {
    routes.get('ranch/ranch/user', (call) => {
      const list = pastures.of(call.user)
      return { list, totalCount: list.length }
    })
    routes.get('ranch/ranch/:id', (call) => {
      const pasture = pastures.get(call.needNumber('id'))
      if (!pasture) throw call.refusal('牧场不存在', 'ᠲᠤᠰ ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠦᠭᠡᠢ')
      return pasture
    })
  },
}
