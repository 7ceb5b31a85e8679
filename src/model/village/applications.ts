import { changes } from '@/common/client/changes'
import { $api, type Page } from '@/common/client/request'
import { otherThanSeen } from '@/common/forms/asSeen'
import { rowWithId } from '@/common/records/rowWithId'

/** Somebody asks to be a herdsman of the village: 0 cancelled, 1 waiting, 2 accepted, 3 refused, 4 ended, 5 given up. */
export interface Application {
  id: number
  name: string
  mobile: string
  idNumber: string
  status: number
  /** Why it was refused */
  rejectReason?: string
}

const path = 'village/villageherdsmanapply'

export const readApplications = (page: number, limit = 20) => $api.GET<Page<Application>>(`${path}/manager`, { page, limit })

export const readApplication = (id: number) => rowWithId(id, readApplications)

/** Whoever is accepted stands in the register from then on, with the name and the numbers that the manager has read. */
export const accept = async (application: Application) =>
  (await otherThanSeen('villagers', application, () => readApplication(application.id), ({ name, mobile, idNumber }) => [name, mobile, idNumber])) ??
  changes('villagers', $api.PUT(`${path}/${application.id}/pass`))
export const reject = ({ id }: Application, reason: string) => changes('villagers', $api.PUT(`${path}/${id}/reject`, { reason }, 'JSON'))

/** Whether it can still be decided on: the server has the last word. */
export const isOpen = ({ status }: Application) => ![2, 3, 5].includes(status)
