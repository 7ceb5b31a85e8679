import type { Action } from '@/common/forms/useActing'
import { accept, reject, type Application } from '@/model/village/applications'
import { deleteVillager, sendAccount, type Villager } from '@/model/village/villagers'
import { applicationTexts, villagerTexts } from './texts'

/** What a manager does with somebody in his register. */
export const villagerActions = {
  sendAccount: (villager: Villager): Action => ({ send: () => sendAccount(villager), done: villagerTexts.sent }),
  remove: ({ id }: Villager): Action => ({
    ask: { text: villagerTexts.askRemove, title: villagerTexts.remove, danger: true },
    send: () => deleteVillager(id),
    done: villagerTexts.removed,
    leave: 1,
  }),
}

/** What he answers to somebody who wants to be in it. */
export const applicationActions = {
  accept: (application: Application): Action => ({ send: () => accept(application), done: applicationTexts.accepted, leave: 1 }),
  reject: (application: Application, reason: string): Action => ({
    send: () => reject(application, reason),
    done: applicationTexts.rejected,
    leave: 1,
  }),
}
