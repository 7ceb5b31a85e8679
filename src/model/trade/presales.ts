import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { makeNew } from '@/common/client/makeNew'
import { readRowWithId } from '@/common/records/readRowWithId'
import { useList } from '@/common/records/useList'
import { $odooApi, asPage, asRecord } from '@/odoo/request'
import { idOf, type Goods, type Pair } from './goods'

/** Animals that a pasture will have, offered to all merchants. */
export interface Presale extends Goods {
  id: number
  framing_method: Pair
  planned_launch_time?: string
  create_date?: string
  views?: number
}

/** What the server takes of an offer: the ids of what was chosen, and the rest as it was written. */
interface PresaleForm extends Omit<Goods, 'livestock_type' | 'livestock_variety'> {
  livestock_type: number
  livestock_variety: number
  framing_method: number
  planned_launch_time: string
  ranch_id: number
}

const readPresales = (ranch_id: number, page: number, page_size = 20) =>
  asPage<Presale>($odooApi.GET('/api/lx_ranch/presale_list', { page, page_size, ranch_id }))

export const usePresales = (ranchId: () => number) => useList((page) => readPresales(ranchId(), page), { shows: ['trade'], shared: true })

export const readPresale = (id: number) => asRecord($odooApi.GET<Presale>(`/api/lx_ranch/presale/${id}`))

/** The Mongolian calendar writes its days with slashes; an offer has them one way, whoever wrote it. */
function save(form: PresaleForm, id?: number) {
  const offer = { ...form, planned_launch_time: form.planned_launch_time.replace(/\//g, '-') }
  return changes('trade', asRecord($odooApi.POST<Presale>(`/api/lx_ranch/${id ? `update_presale/${id}` : 'create_presale'}`, offer)))
}

/** Saves offers, a new one once though its answer was lost, or with what was changed since. */
export function presaleMaker() {
  const create = makeNew<Presale, PresaleForm>({
    make: (form) => save(form),
    rows: ({ ranch_id }) => readPresales(ranch_id, 1),
    isMadeFrom: (row, form) =>
      idOf(row.livestock_variety) === form.livestock_variety && Number(row.livestock_count) === Number(form.livestock_count),
    correct: ({ id }, form) => save(form, id),
  })
  return (form: PresaleForm, id?: number) => (id ? save(form, id) : create(form))
}

export const deletePresale = (id: number, ranchId: number) =>
  changes(
    'trade',
    ending(asRecord($odooApi.POST(`/api/lx_ranch/delete_presale/${id}`, {})), () =>
      readRowWithId(id, (page, limit) => readPresales(ranchId, page, limit)),
    ),
  )
