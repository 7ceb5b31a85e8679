import { onLoad } from '@dcloudio/uni-app'
import { reported } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { onReturn, onShow, onUnload } from '@/common/page/hooks'
import type { Message } from '@/common/page/messages'
import { openInstead } from '@/common/page/pages'
import { usePage } from '@/common/page/usePage'
import { useUserinfoStore } from '@/store/userinfoStore'
import { leavePasture, readOwnPastures, renewCurrentPasture, useCurrentPasture, workIn } from './pasture'
import { texts } from './texts'

/** Leads to the list of pastures where there is no pasture to work in. */
function useWayToPastures() {
  const { leaveSoon, say } = usePage()
  return (why: Message = texts.expired) => {
    say(why)
    leaveSoon(() => openInstead('/pages/pasture/cn/mypasture'))
  }
}

/**
 * As `useCurrentPasture`, for the pages that nobody can use without one: they lead to the list of pastures. One that first
 * `opens` another page does so when its user comes back from there.
 */
export function useNeededPasture(why?: Message, opens = false) {
  const current = useCurrentPasture()
  const toPastures = useWayToPastures()
  const lead = () => void (current.ranchId.value || toPastures(why))
  if (opens) onReturn(lead)
  else lead()
  return { ...current, toPastures }
}

/** The homes of the pasture that are open, one above the other */
let homes = 0

/**
 * For the pages that are a home of the pasture. The user works in the pasture as long as the lowest of them is there, also
 * when a link or a restart opened it; whichever way he leaves it, he writes in his own name again. Who was removed from the
 * pasture, or whose pasture was deleted, is led out.
 */
export function useHomeOfPasture(useType: 'default' | 'herdsman' = 'herdsman', isHome = () => true) {
  const users = useUserinfoStore()
  const toPastures = useWayToPastures()
  let counted = false

  onLoad(() => {
    if (!isHome()) return
    if (!users.pasture.id) return toPastures()
    counted = true
    homes += 1
    workIn(users.pasture)
  })

  onShow(async () => {
    if (!counted) return
    const { id } = users.pasture
    const answer = await readOwnPastures().catch(reported)
    if (!counted || answer?.code !== 0 || !answer.result || !sameId(id, users.pasture.id)) return
    const { list, totalCount } = answer.result
    const own = list.find((pasture) => sameId(pasture.id, id))
    if (own) return renewCurrentPasture(own)
    // It may be one of those that the server has kept back.
    if (list.length < totalCount) return
    leavePasture(useType)
    toPastures()
  })

  onUnload(() => {
    if (counted && --homes === 0) leavePasture(useType)
    counted = false
  })
}
