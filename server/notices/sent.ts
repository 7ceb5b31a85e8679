import pinyin from 'js-pinyin'
import { pageOf } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { managedBy, ownVillage } from '../village/rights'
import type { World } from '../world'
import { unreadOf, type Notice } from './notices'
import { says, storedFile, writtenParts } from './parts'
import { noticeRecord } from './received'

const letters = [...'ABCDEFGHJKLMNOPQRSTWXYZ', 'well']
const letterOf = (name: string) => (/^[\u4e00-\u9fa5]/.test(name) ? pinyin.getCamelChars(name).charAt(0) : 'well')

/** The people of a village by letter, for its administrator to choose from: who has no account cannot be chosen. */
function choiceIn(village: number, { people, villagers }: World) {
  const groups = new Map(letters.map((key): [string, object[]] => [key, []]))
  for (const { id, userId = 0, name, mobile } of villagers.of(village)) {
    const user = people.get(userId)
    const hasAccount = user && !user.cancelled
    const row = { herdsmanId: hasAccount ? userId : id, name, mobile, fileId: user?.headimage || '', isAuthentication: hasAccount ? 1 : 0 }
    groups.get(letterOf(name))!.push(row)
  }
  return Array.from(groups, ([key, value]) => ({ key, value }))
}

/** Who has left the register since keeps his numbers to himself. */
function receiversOf({ receivers }: Notice, call: Call) {
  const { people, villagers } = call.world
  const register = new Map(villagers.of(managedBy(call.user, call.world)).map((one) => [one.userId, one]))
  return Array.from(receivers, ([receiveUserId, isRead]) => {
    const { nickname, headimage } = people.get(receiveUserId)!
    const { name, mobile, idNumber, remarks } = register.get(receiveUserId) ?? {}
    return { receiveUserId, isRead: isRead ? 1 : 0, nickname, headimage: headimage || '', name, mobile, idNumber, remarks }
  })
}

/** What the administrator of a village sends to its people. */
export const sent: Area = {
  main(routes, world) {
    const { notices, villagers } = world

    function own(call: Call): Notice {
      const notice = notices.sentBy(call.user).find(({ id }) => id === call.number('id'))
      if (!notice) throw call.missing('通知不存在', 'ᠡᠨᠡ ᠮᠡᠳᠡᠭᠳᠡᠯ ᠪᠠᠢᠬᠤ ᠦᠭᠡᠢ')
      return notice
    }

    /** Whom it reaches: people of the village who have an account. Who has read it before has read it. */
    function written(call: Call, before?: Notice) {
      const accounts = new Set(villagers.accountsIn(ownVillage(call)).map(({ id }) => id))
      const receivers = call.list('receiveUserIdList').filter((id) => accounts.has(id) || before?.receivers.has(id))
      if (!receivers.length) throw call.refusal('请选择接收人员', 'ᠬᠦᠯᠢᠶᠡᠨ ᠠᠪᠤᠭᠴᠢ ᠰᠣᠩᠭᠣᠭᠠᠷᠠᠢ')
      return {
        ...writtenParts(call),
        fileList: call.list('fileIdList').map((id) => storedFile(call, id)),
        receivers: new Map(receivers.map((id) => [id, before?.receivers.get(id) ?? false])),
      }
    }

    // A page for trying things out asks for the people of whoever opens it: most manage none.
    routes.get('permission/herdsmanuser/list', ({ user }) => {
      const village = managedBy(user, world)
      return village ? choiceIn(village, world) : []
    })
    routes.get('notice/notice/send/user', (call) => {
      const found = notices.sentBy(call.user).filter((notice) => says(notice, call.text('keyword')))
      const counted = (notice: Notice) => ({
        ...noticeRecord(notice),
        countNumber: notice.receivers.size,
        unreadNumber: unreadOf(notice).length,
      })
      return pageOf(found, call, counted)
    })
    routes.post('notice/notice', (call) => void notices.send({ type: 2, sendUserId: call.user.id, ...written(call) }))
    routes.get('notice/notice/:id', (call) => {
      const notice = own(call)
      return { ...noticeRecord(notice), noticeReceiveUserEntity: receiversOf(notice, call) }
    })
    routes.put('notice/notice/:id', (call) => {
      const notice = own(call)
      Object.assign(notice, written(call, notice), { updateTime: Date.now() })
    })
    routes.delete('notice/notice/:id', (call) => void notices.list.splice(notices.list.indexOf(own(call)), 1))
  },
}
