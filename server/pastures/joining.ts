/*
 * Hands out and renews QR codes for users and pastures, and turns a scanned code into an
 * application to join. An application is either a request answered by the pasture's owner or an
 * invitation answered by the invited user; it is stored unread with status 0, and its receiver
 * gets a push message. Listing applications marks them read, and accepting one adds the
 * membership. Who may see or answer one is worked out from the pasture's current state and not
 * stored.
 */
import type { Area } from '../area'
import type { Call } from '../call'
import type { Application } from './pastures'
import { ownPasture, pastureAtWork } from './rights'

/** QR codes carry their text as hexadecimal digit pairs. */
const drawn = (text: string) => Buffer.from(text).toString('hex')

/**
 * Puts a fresh id in base 36 before the caller's present code; id 50, for example, adds "1e".
 * Lookups compare with the stored code only, so a replaced code stops matching.
 */
const newCode = (call: Call) => call.world.nextId().toString(36) + call.user.code

const badCode = (call: Call) => call.refusal('二维码无效', 'ᠡᠨᠡ ᠺᠣᠳ᠋ ᠬᠦᠴᠦᠨ ᠦᠭᠡᠢ')

/** Who has to answer an application; nobody while its pasture is deleted. */
function addressee({ world }: Call, { type, ranchId, userId }: Application) {
  const pasture = world.pastures.get(ranchId)
  // For a deleted pasture this is undefined, which matches no caller. Its applications leave the
  // inbox and come back if it is restored.
  return pasture && (type === 0 ? pasture.createUid : userId)
}

/**
 * Serves as the permission check as well: the answer handler searches only this list, so an
 * application addressed to somebody else is not found.
 */
const addressedTo = (call: Call) => call.world.pastures.applications.filter((application) => addressee(call, application) === call.user.id)

function applicationRecord(call: Call, { id, type, ranchId, userId, status }: Application, reader = call.user) {
  // Callers must make sure the pasture is live. addressedTo leaves out applications of deleted
  // pastures, and the handler that creates one has just found its pasture.
  const pasture = call.world.pastures.get(ranchId)!
  const sender = call.world.people.get(type === 0 ? userId : pasture.createUid)!
  const [cn, mn] =
    type === 0 ? ['申请加入牧场', 'ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠳᠤ ᠣᠷᠣᠬᠤ ᠶᠢ ᠭᠤᠶᠤᠴᠢᠯᠠᠪᠠ'] : ['邀请您加入牧场', 'ᠲᠠᠨ ᠢ ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠳᠤ ᠣᠷᠣᠬᠤ ᠶᠢ ᠤᠷᠢᠪᠠ']
  return {
    id,
    name: sender.nickname,
    headimage: sender.headimage,
    sourceMessage: `${reader.language ? mn : cn}《${pasture.name}》`,
    status,
  }
}

/** Personal and pasture QR codes, and joining a pasture by them. */
export const joining: Area = {
  main(routes, world) {
    const { pastures, people } = world

    routes.get('user/qrcode/herdsman', (call) => drawn(`user-${call.user.code}`))
    routes.post('user/qrcode/herdsman/refresh', (call) => {
      call.user.code = newCode(call)
      return drawn(`user-${call.user.code}`)
    })
    routes.get('user/qrcode/user/code', (call) => {
      const user = people.withCode(call.text('code').replace(/^user-/, ''))
      if (!user) throw badCode(call)
      return { id: user.id }
    })

    routes.get('ranch/qrcode/ranch', (call) => drawn(`ranch-${pastureAtWork(call, call.needNumber('ranch_id')).qrCode}`))
    routes.post('ranch/qrcode/ranch/refresh', (call) => {
      const pasture = ownPasture(call, call.needNumber('ranch_id'))
      pasture.qrCode = newCode(call)
      return drawn(`ranch-${pasture.qrCode}`)
    })

    routes.post('ranch/ranchapplication', (call) => {
      // Anything other than 1, a missing type included, counts as a request to join.
      const type = call.number('type') === 1 ? 1 : 0
      // The prefix is optional: "ranch-p1ab" and "p1ab" both give "p1ab".
      const code = call.text(type ? 'userQrCode' : 'ranchQrCode').replace(/^(user|ranch)-/, '')
      // The code stands for the side that is not calling. An inviting owner names his pasture by
      // id and the user by code; an applicant is the user himself and names the pasture by code.
      const pasture = type ? ownPasture(call, call.needNumber('ranchId')) : pastures.list.find((candidate) => candidate.qrCode === code)
      const user = type ? people.withCode(code) : call.user
      if (!pasture || !user) throw badCode(call)
      if (pastures.worksIn(pasture, user)) {
        throw call.refusal('已是该牧场成员', 'ᠨᠢᠭᠡᠨᠲᠡ ᠲᠤᠰ ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠶᠢᠨ ᠭᠡᠰᠢᠭᠦᠨ ᠪᠣᠯᠤᠭᠰᠠᠨ')
      }
      // The type is not compared, so a waiting invitation also blocks a request for the same
      // pasture and user. Answered applications do not block a new one.
      const waiting = pastures.applications.some((one) => one.ranchId === pasture.id && one.userId === user.id && !one.status)
      if (waiting) throw call.refusal('申请已提交，请等待答复', 'ᠭᠤᠶᠤᠴᠢᠯᠠᠯᠲᠠ ᠶᠢ ᠲᠤᠰᠢᠶᠠᠪᠠ᠂ ᠬᠦᠯᠢᠶᠡᠭᠡᠷᠡᠢ')

      const application: Application = { id: world.nextId(), type, ranchId: pasture.id, userId: user.id, status: 0, read: false }
      pastures.applications.push(application)
      const receiver = people.get(addressee(call, application)!)!
      // Written for the receiver, since the message must be in his language and not the caller's.
      const { name, sourceMessage } = applicationRecord(call, application, receiver)
      world.push.send(receiver, { type: 'ranchApply', title: name, message: sourceMessage })
    })
    routes.get('ranch/ranchapplication/user', (call) => {
      const list = addressedTo(call)
      for (const application of list) application.read = true
      // Applications are appended, so reversing puts the newest first. map has made a new array,
      // so the stored order stays.
      return { list: list.map((application) => applicationRecord(call, application)).reverse() }
    })
    routes.get('ranch/ranchapplication/user/num', (call) => ({
      unReadTotal: addressedTo(call).filter((application) => !application.read).length,
    }))
    routes.put('ranch/ranchapplication/:id', (call) => {
      const application = addressedTo(call).find((one) => one.id === call.number('id'))
      const status = call.needNumber('status')
      // An unknown id, somebody else's application, one already answered and a status other than 1
      // or 2 all get the same refusal.
      if (!application || application.status || (status !== 1 && status !== 2)) {
        throw call.refusal('申请已处理', 'ᠭᠤᠶᠤᠴᠢᠯᠠᠯᠲᠠ ᠶᠢ ᠨᠢᠭᠡᠨᠲᠡ ᠰᠢᠳᠬᠡᠭᠰᠡᠨ')
      }
      application.status = status
      const [pasture, user] = [pastures.get(application.ranchId)!, people.get(application.userId)!]
      // join adds a record without looking for an existing one, so this check prevents a second
      // membership.
      if (status === 1 && !pastures.worksIn(pasture, user)) pastures.join(pasture.id, user.id)
    })
  },
}
