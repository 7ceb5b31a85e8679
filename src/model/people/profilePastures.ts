import type { Lang } from '@/common/language'
import { open } from '@/common/pages'
import { $api, type Page } from '@/common/request'
import { useUserinfoStore, type CurrentPasture } from '@/store/userinfoStore'
import { useWebsocketStore } from '@/store/websocketStore'

export interface Pasture extends CurrentPasture {
  id: number
}

/** The pastures that the user owns or works in. */
export const ownPastures = () => $api.GET<Page<Pasture>>('ranch/ranch/user')

/** From now on the user works in this pasture and writes in its name. */
export function enterPasture(pasture: Pasture, lang: Lang) {
  const users = useUserinfoStore()
  users.setPasture(pasture)
  users.setCurrentUseType('pasture')
  useWebsocketStore().WEBSOCKET_SET_FROMRANCHID(pasture.id)
  open(`/pages/ranch/${lang}/tabBar/ranchIndex`)
}

/** Asks the owner of the pasture with this QR code to let the user in. */
export const askToJoin = (ranchQrCode: string) => $api.POST('ranch/ranchapplication', { type: 0, ranchQrCode }, 'JSON')
