import { computed } from 'vue'
import { becoming } from '@/common/client/becoming'
import { changes } from '@/common/client/changes'
import { makeNew } from '@/common/client/makeNew'
import { $api, noSuchRecord, reported, type Page } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { sameText } from '@/common/client/sameText'
import { open } from '@/common/page/pages'
import { useUserinfoStore, type CurrentPasture } from '@/store/userinfoStore'
import { useWebsocketStore } from '@/store/websocketStore'
import { applicationType } from './applications'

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
export const readOwnPastures = () => $api.GET<Page<Pasture>>('ranch/ranch/user', { limit: 999 })

/** For `becoming`: whether a pasture is one of these */
const has =
  (id: number) =>
  ({ list }: { list: Pasture[] }) =>
    list.some((pasture) => sameId(pasture.id, id))

export const readPasture = (id: number) => $api.GET<Pasture>(`ranch/ranch/${id}`)

/** Makes pastures, each once: when the answer to its making is lost, it is looked for. */
export const pastureMaker = () =>
  makeNew<Pasture, string>({
    make: (name) => changes('pastures', $api.POST<Pasture>('ranch/ranch', { name }, 'JSON')),
    rows: readOwnPastures,
    isMadeFrom: (pasture, name) => sameText(pasture.name, name),
    correct: ({ id }, name) => savePasture(id, { name }),
  })

type Changeable = 'name' | 'headimage' | 'introduction' | 'introductionMn' | 'supplyPoint' | 'address' | 'farmingUserId' | 'salesUserId'

/** Changes what is named and leaves the rest. Only the owner may; the pasture that is worked in follows. */
export async function savePasture(id: number, changed: Partial<Pick<Pasture, Changeable>>) {
  const answer = await changes('pastures', $api.PUT(`ranch/ranch/${id}`, { ...changed }, 'JSON'))
  const now = answer.code === 0 ? { ...useUserinfoStore().pasture, ...changed, id } : (await readPasture(id).catch(reported))?.result
  if (now) renewCurrentPasture(now)
  return answer
}

/**
 * A deleted pasture waits in the recycle bin. Whoever has entered it last has entered none, also where the answer is lost or
 * the app ends before it; only a refusal leaves it to him.
 */
export async function deletePasture(id: number) {
  const users = useUserinfoStore()
  const last = users.pasture
  if (sameId(last.id, id)) users.setPasture({})
  const answer = await changes('pastures', becoming($api.DELETE(`ranch/ranch/${id}`), readDeletedPastures, has(id)))
  if (answer.code > 0 && answer.code !== noSuchRecord && !users.pasture.id) users.setPasture(last)
  return answer
}

export const readDeletedPastures = () => $api.GET<{ list: Pasture[] }>('ranch/ranch/user/deleted')

export const restorePasture = (id: number) =>
  changes('pastures', becoming($api.POST(`ranch/ranch/${id}/restore`), readOwnPastures, has(id)))

/** From now on the user works in this pasture. Its owner writes in its name: nobody else has a list of its messages. */
export function workIn(pasture: CurrentPasture) {
  const users = useUserinfoStore()
  users.setPasture(pasture)
  users.setCurrentUseType('pasture')
  useWebsocketStore().WEBSOCKET_SET_FROMRANCHID(useCurrentPasture().isOwner.value ? (pasture.id ?? 0) : 0)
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

/** The pasture that is worked in, and whether it is the user's own. */
export function useCurrentPasture() {
  const users = useUserinfoStore()
  return {
    pasture: computed(() => users.pasture as Partial<Pasture>),
    ranchId: computed(() => users.pasture.id ?? 0),
    isOwner: computed(() => sameId(users.pasture.createUid, users.userInfo.id)),
  }
}

/** Takes the newer record of the pasture that is worked in. One of another pasture came too late and changes nothing. */
export function renewCurrentPasture(record: CurrentPasture) {
  const users = useUserinfoStore()
  if (sameId(users.pasture.id, record.id)) users.setPasture(record)
}

/** Reads the pasture that is worked in anew, for what shows it or is decided by it. */
export async function readCurrentPasture() {
  const answer = await readPasture(useUserinfoStore().pasture.id ?? 0).catch(reported)
  if (answer?.code === 0 && answer.result) renewCurrentPasture(answer.result)
  return answer
}

/** Asks the owner of the pasture with this QR code to let the user in. */
export const askToJoin = (ranchQrCode: string) =>
  $api.POST('ranch/ranchapplication', { type: applicationType.fromUser, ranchQrCode }, 'JSON')
