import { onLoad, onUnload } from '@dcloudio/uni-app'
import { computed } from 'vue'
import { systemLanguage } from '@/common/language'
import { open } from '@/common/pages'
import { $api, type Page } from '@/common/request'
import { inLanguage } from '@/common/routes'
import { sameId } from '@/store/chat/records'
import { useUserinfoStore, type CurrentPasture } from '@/store/userinfoStore'
import { useWebsocketStore } from '@/store/websocketStore'

/** A pasture as the main server keeps it. */
export interface Pasture extends CurrentPasture {
  id: number
  name: string
  /** A file; a pasture without one shows its owner's face */
  headimage?: number
  introduction?: string
  introductionMn?: string
  /** The owner */
  createUid: number
  createTime?: number
  regionId?: number
  /** Who does the farming and who the selling; the owner's id where he does it himself */
  farmingUserId?: number
  salesUserId?: number
  /** "(longitude,latitude)" */
  supplyPoint?: string
  address?: string
  mobile?: string
  totalScore?: number
  totalComment?: number
}

/** The pastures that the user owns or works in. */
export const ownPastures = () => $api.GET<Page<Pasture>>('ranch/ranch/user')

export const pastureOf = (id: number) => $api.GET<Pasture>(`ranch/ranch/${id}`)

/** From now on the user works in this pasture and writes in its name. */
function workIn(pasture: CurrentPasture) {
  const users = useUserinfoStore()
  users.setPasture(pasture)
  users.setCurrentUseType('pasture')
  useWebsocketStore().WEBSOCKET_SET_FROMRANCHID(pasture.id ?? 0)
}

export function enterPasture(pasture: Pasture) {
  workIn(pasture)
  open('/pages/ranch/cn/tabBar/ranchIndex')
}

/** The user writes in his own name again. */
export function leavePasture(useType: 'default' | 'herdsman') {
  useUserinfoStore().setCurrentUseType(useType)
  useWebsocketStore().WEBSOCKET_SET_FROMRANCHID(0)
}

/** The homes of the pasture that are open, one above the other */
let homes = 0

/**
 * For the pages that are a home of the pasture. The user works in the pasture as long as the lowest of them is there, also
 * when a link or a restart opened it; whichever way he leaves it, he writes in his own name again.
 */
export function useHomeOfPasture(useType: 'default' | 'herdsman' = 'herdsman', isHome = () => true) {
  let counted = false
  onLoad(() => {
    const { pasture } = useUserinfoStore()
    if (!pasture.id || !isHome()) return
    counted = true
    homes += 1
    workIn(pasture)
  })
  onUnload(() => {
    if (counted && --homes === 0) leavePasture(useType)
  })
}

/** The pasture that is worked in, and whether it is the user's own. */
export function useCurrentPasture() {
  const users = useUserinfoStore()
  return {
    pasture: computed(() => users.pasture as Partial<Pasture>),
    ranchId: computed(() => users.pasture.id ?? 0),
    isOwner: computed(() => sameId(users.pasture.createUid, users.userInfo.id)),
  }
}

/** Takes a newer record of the pasture that is worked in. One of another pasture came too late and changes nothing. */
export function renewCurrentPasture(record: Partial<Pasture> & { id: number }) {
  const users = useUserinfoStore()
  if (sameId(users.pasture.id, record.id)) users.setPasture({ ...users.pasture, ...record })
}

/** Asks the owner of the pasture with this QR code to let the user in. */
export const askToJoin = (ranchQrCode: string) => $api.POST('ranch/ranchapplication', { type: 0, ranchQrCode }, 'JSON')

/** Leads to the list of pastures, the only page then, where a page needs a pasture and there is none. */
export const toPastureList = () => uni.reLaunch({ url: inLanguage('/pages/pasture/cn/mypasture', systemLanguage.value) })
