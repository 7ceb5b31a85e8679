import { becoming } from '@/common/client/becoming'
import { changes } from '@/common/client/changes'
import { resultAs } from '@/common/client/readAs'
import { $api } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { otherThanSeen } from '@/common/forms/asSeen'

/** Who asks the other: a user to be let in, or a pasture to be joined. */
export const applicationType = { fromUser: 0, fromPasture: 1 }

export const applicationStatus = { open: 0, accepted: 1, refused: 2, ignored: 3 } as const
export type ApplicationAnswer = (typeof applicationStatus)['accepted' | 'refused']

/** Somebody wants to work in a pasture of the user's, or a pasture wants him. */
export interface Application {
  id: number
  /** The other party */
  name?: string
  headimage?: number
  /** What he asks for, in the server's words */
  sourceMessage?: string
  status: (typeof applicationStatus)[keyof typeof applicationStatus]
}

/** What the user has to answer, and has answered. */
export const readPastureApplications = () => $api.GET<{ list: Application[] }>('ranch/ranchapplication/user')

const readApplication = (id: number) => resultAs(readPastureApplications(), ({ list }) => list.find((one) => sameId(one.id, id)))

/** Answers an application as it was read. Who is accepted works in the pasture from then on. */
export async function answerApplication(application: Application, status: ApplicationAnswer) {
  const { id } = application
  const read = () => readApplication(id)
  return (
    (await otherThanSeen('members', application, read, ({ name, sourceMessage }) => [name, sourceMessage])) ??
    changes(
      'members',
      changes(
        'pastures',
        becoming($api.PUT(`ranch/ranchapplication/${id}`, { status }, 'JSON'), read, (now) => now.status === status),
      ),
    )
  )
}
