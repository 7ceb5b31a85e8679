import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { makeNew } from '@/common/client/makeNew'
import { resultAs, rowsAs } from '@/common/client/readAs'
import { $api, existing, type ApiResponse, type Page } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { otherThanSeen } from '@/common/forms/asSeen'
import { plain } from '@/common/number'

/** What the manager writes down of a herdsman. The numbers are secrets: they stand in no address. */
interface VillagerFields {
  name: string
  idNumber: string
  mobile: string
  remarks?: string
}

/** A herdsman in the register of his village. */
export interface Villager extends VillagerFields {
  id: number
  /** His account; who has one is verified */
  userId?: number
  isVerified: boolean
}

const path = 'village/villageherdsman'

/** As it is kept: without the gaps that people leave to read long numbers. */
const tidy = ({ name, idNumber, mobile, remarks = '' }: VillagerFields) => ({
  name: name.trim(),
  idNumber: plain(idNumber),
  mobile: plain(mobile),
  remarks,
})

/** Other programs write into the register too, and leave fields empty. */
type Kept = Partial<VillagerFields> & { id: number; userId?: number }

const villagerOf = ({ name = '', idNumber = '', mobile = '', remarks = '', ...kept }: Kept): Villager => ({
  ...kept,
  name,
  idNumber,
  mobile,
  remarks,
  isVerified: Boolean(kept.userId),
})

const read = (fields: { page: number; limit: number; name?: string }) => rowsAs($api.GET<Page<Kept>>(`${path}/manager`, fields), villagerOf)

/** What a register begins with: it is there at once. */
export const readFirstVillagers = () => read({ page: 1, limit: 20 })

/** The whole register. Who comes on two pages, as somebody was deleted between them, is in it once. */
export async function readAllVillagers(): Promise<ApiResponse<Villager[]>> {
  const found = new Map<number, Villager>()
  for (let page = 1; ; page += 1) {
    const { result, ...answer } = await read({ page, limit: 1000 })
    if (answer.code !== 0) return answer
    for (const one of result?.list ?? []) found.set(one.id, one)
    if (!result?.list.length || page * 1000 >= result.totalCount) return { ...answer, result: Array.from(found.values()) }
  }
}

export const readVillager = (id: number) => resultAs(readAllVillagers(), (all) => all.find((one) => sameId(one.id, id)))

/** Adds somebody to the register, once for all tries. Who stood there before was not added by them. */
export function villagerMaker() {
  const create = makeNew<Villager, VillagerFields>({
    make: (villager) => $api.POST(path, { ...villager }, 'JSON'),
    rows: ({ name }) => read({ page: 1, limit: 1000, name }),
    isMadeFrom: (villager, { idNumber }) => villager.idNumber === idNumber,
    correct: ({ id }, villager) => saveVillager(id, villager),
  })
  return (villager: VillagerFields) => changes('villagers', create(tidy(villager)))
}

/** The server takes the whole: what is changed goes over what it has now. Gives him as he stands there then. */
export async function saveVillager(id: number, changed: Partial<VillagerFields>): Promise<ApiResponse<VillagerFields>> {
  const { result, ...answer } = await existing(readVillager(id))
  if (!result) return answer
  const villager = tidy({ ...result, ...changed })
  return { ...(await changes('villagers', $api.PUT(`${path}/${id}`, villager, 'JSON'))), result: villager }
}

export const deleteVillager = (id: number) =>
  changes(
    'villagers',
    ending($api.DELETE(`${path}/${id}`), () => readVillager(id)),
  )

/** Tells a herdsman by text message that he is in the register now. */
export function sendWelcome(villager: VillagerFields) {
  const { name, idNumber, mobile } = tidy(villager)
  return $api.POST('notice/notice/SMS/addnomads', { mobile, name, idNumber }, 'JSON')
}

/** Tells a herdsman by text message how he signs in, unless a colleague has given him another number since. */
export const sendAccount = async (villager: Villager) => {
  const { mobile, name, idNumber, remarks } = villager
  return (
    (await otherThanSeen(
      'villagers',
      villager,
      () => readVillager(villager.id),
      (one) => [one.mobile, one.name],
    )) ?? $api.POST('notice/notice/SMS/confirmation', { mobile, name, id_number: idNumber, remarks }, 'JSON')
  )
}
