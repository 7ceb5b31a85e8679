import { becoming } from '@/common/client/becoming'
import { changes } from '@/common/client/changes'
import { $api, type Page } from '@/common/client/request'
import { otherThanSeen } from '@/common/forms/asSeen'
import { readRowWithId } from '@/common/records/readRowWithId'
import { villageApplyStatus } from '../people/profile'

/** Somebody asks to be a herdsman of the village. */
export interface Application {
  id: number
  name: string
  mobile: string
  idNumber: string
  /** See `villageApplyStatus` */
  status: number
  /** Why it was refused */
  rejectReason?: string
}

const { granted, refused, givenUp } = villageApplyStatus
const path = 'village/villageherdsmanapply'

export const readApplications = (page: number, limit = 20) => $api.GET<Page<Application>>(`${path}/manager`, { page, limit })

export const readApplication = (id: number) => readRowWithId(id, readApplications)

/** What the manager reads before he answers. Whoever is accepted stands in the register so from then on. */
export const standing = ({ name, mobile, idNumber, status }: Application) => [name, mobile, idNumber, status].join()

/** The applicant may have corrected himself since, and a colleague may have answered him. */
async function answer(application: Application, status: number, how: string, body?: { reason: string }) {
  const { id } = application
  const read = () => readApplication(id)
  return (
    (await otherThanSeen('villagers', application, read, standing)) ??
    changes(
      'villagers',
      becoming($api.PUT(`${path}/${id}/${how}`, body, 'JSON'), read, (now) => now.status === status),
    )
  )
}

export const accept = (application: Application) => answer(application, granted, 'pass')
export const reject = (application: Application, reason: string) => answer(application, refused, 'reject', { reason })

/** Whether it can still be decided on: the server has the last word. */
export const isOpen = ({ status }: Application) => ![granted, refused, givenUp].includes(status)
