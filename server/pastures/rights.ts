import type { Call } from '../call'
import type { Pasture } from './pastures'

export function pastureOf(call: Call, id: number): Pasture {
  const pasture = call.world.pastures.get(id)
  if (!pasture) throw call.missing('牧场不存在', 'ᠲᠤᠰ ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠦᠭᠡᠢ')
  return pasture
}

export const noRight = (call: Call) => call.refusal('没有权限', 'ᠡᠷᠬᠡ ᠦᠭᠡᠢ')

/** A pasture that is the caller's own. */
export function ownPasture(call: Call, id: number): Pasture {
  const pasture = pastureOf(call, id)
  if (pasture.createUid !== call.user.id) throw noRight(call)
  return pasture
}

/** A pasture that the caller owns or works in. */
export function pastureAtWork(call: Call, id: number): Pasture {
  const pasture = pastureOf(call, id)
  if (!call.world.pastures.worksIn(pasture, call.user)) throw noRight(call)
  return pasture
}
