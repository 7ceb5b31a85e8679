import type { Area } from '../area'

/** What a user told the operators about somebody. */
export interface Complaint {
  userId: number
  type: string
  targetId: string
  content: string
  /** File ids */
  images: number[]
}

/** Reports of users, and what is noted of readers and publishers. */
export const reports: Area = {
  main(routes, { posts, complaints, contacts, shielded }) {
    routes.post('complaint/complaint', (call) => {
      const images = call.list<{ fileId: number | string }>('complaintImageEntities').map(({ fileId }) => Number(fileId))
      const [type, targetId, content] = [call.need('type'), call.need('targetId'), call.need('content')]
      complaints.push({ userId: call.user.id, type, targetId, content, images })
    })

    // Who called or wrote to a publisher.
    routes.post('release/releaseuser', (call) => {
      const part = posts.withPart(call.needNumber('releaseInfoId'))?.part
      if (part) contacts.push({ userId: call.user.id, partId: part.id })
    })

    routes.get('release/releaseshieldscore/:sellerId', (call) => (shielded.has(`${call.user.id} ${call.needNumber('sellerId')}`) ? 1 : 0))
    routes.post('release/releaseshieldscore', (call) => {
      const pair = `${call.user.id} ${call.needNumber('sellerId')}`
      if (call.needNumber('status') === 1) shielded.add(pair)
      else shielded.delete(pair)
    })
  },
}
