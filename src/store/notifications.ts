import { announce } from '@/common/client/changes'
import { sameId } from '@/common/client/sameId'
import { askInTurn } from '@/common/page/messages'
import { open } from '@/common/page/pages'
import type { Route } from '@/common/page/route'
import { keep, keptText } from '@/common/storage'
import { general } from '@/common/texts/general'
import { notificationsEnabled, openNotificationSettings } from '@/platform/notificationSettings'
import { listenToPush, showNotification } from '@/platform/push'
import { leadOn } from './deepLinks'
import { texts } from './texts'
import { useUserinfoStore } from './userinfoStore'

const pagesOfTypes = new Map<string, Route>([
  ['ranchApply', '/pages/msg/ranchApplicationList'],
  ['publish', '/pages/msg/public'],
])

/** Opens a notification's page, for the user who has got it. */
function navTo(page?: Route) {
  const users = useUserinfoStore()
  const { id } = users.userInfo
  if (page && id) leadOn(() => sameId(users.userInfo.id, id) && open(page))
}

export function listenToNotifications() {
  listenToPush({
    receive({ title, payload: { isCreateNotice, type, message = '', extrasparam } }) {
      // An order speaks for itself: whatever shows orders looks again.
      if (type === 'order') announce('orders')
      else if (isCreateNotice) showNotification(title, message, extrasparam)
    },
    click: ({ type = '' }) => navTo(pagesOfTypes.get(type)),
  })
}

/** Asks for the right to show notifications, until the user wants to hear no more of it. */
export async function getPush() {
  if (notificationsEnabled()) return keep('isTipPush', 0)
  if (Number(keptText('isTipPush')) !== 0) return
  const isWanted = await askInTurn(texts.allowNotifications, general.tips, { no: texts.neverAgain })
  if (isWanted) openNotificationSettings()
  else if (isWanted === false) keep('isTipPush', -1)
}
