/*
 * Lets somebody trying out the server play the other side: the system or the administrator sends
 * something, or villagers read it. The sending triggers build a record with nobody having read it
 * and hand it to the world's notices or announcements, as a request would. Their texts come from
 * `writtenAt` with 12n + 1, which leaves 1 when divided by 3, 4 or 6, so pictures and a clip are
 * assured and the subject stays the same: n = 500 gives 6001.
 */
import { refuse } from '../answer'
import type { Trigger } from '../area'
import { homeVillage } from '../regions/regionNames'
import type { World } from '../world'
import type { Parts } from './parts'
import { writtenAt } from './subjects'

/** The administrator of the first accounts' village */
const [administrator, village] = [3, homeVillage]

/**
 * Any other value counts as not told and gives both.
 */
const languages = { language: 'cn or mn; both unless told' }
/** With pictures and a clip */
const written = (language: unknown, { files, nextId }: World) =>
  writtenAt(
    Date.now(),
    12 * nextId() + 1,
    files,
    language === 'cn' || language === 'mn' ? [language] : (['cn', 'mn'] satisfies (keyof Parts)[]),
  )

/** What the system, the administrator of the village and its people do. */
export const triggers: Trigger[] = [
  {
    name: 'systemNotice',
    does: 'has the system tell a user something',
    fields: { mobile: 'the user', title: 'its title in Chinese', content: 'what it says in Chinese' },
    // There is a Chinese part only and no `sendUserId`, so the notice appears in no
    // administrator's list of sent ones.
    run: ({ mobile, title = '系统维护通知', content = '今晚 23:00 至 24:00 系统维护，期间可能无法使用。' }, { people, notices }) => {
      const user = people.withMobile(String(mobile)) ?? refuse('no such user')
      const cn = { title: String(title), content: String(content), voiceId: null }
      notices.send({ type: 1, cn, fileList: [], receivers: new Map([[user.id, false]]) })
    },
  },
  {
    name: 'notice',
    does: 'has the administrator of the village send a notice, with pictures and a clip',
    fields: { ...languages, mobile: 'its only receiver; all of the village unless told' },
    // Writing the text uses up one id and sending takes another; the id returned is that of the
    // notice.
    run: ({ language, mobile }, world) => {
      const { people, notices, villagers } = world
      const { photos, ...parts } = written(language, world)
      const receivers = mobile ? [people.withMobile(String(mobile)) ?? refuse('no such user')] : villagers.accountsIn(village)
      const { id } = notices.send({
        type: 2,
        sendUserId: administrator,
        ...parts,
        fileList: photos,
        receivers: new Map(receivers.map((user) => [user.id, false])),
      })
      return { id }
    },
  },
  {
    name: 'announcement',
    does: 'has him announce something, which pushes it to all',
    fields: languages,
    // An announcement holds its pictures as objects with a `fileId`, where a notice has bare ids.
    run: ({ language }, world) => {
      const { photos, ...parts } = written(language, world)
      const images = photos.map((fileId) => ({ fileId }))
      const { id } = world.announcements.publish({
        userId: administrator,
        regionId: village,
        typeId: 1,
        ...parts,
        images,
        startTime: null,
        endTime: null,
        regionList: [],
      })
      return { id }
    },
  },
  {
    name: 'readNotice',
    does: 'has villagers read a notice',
    fields: { id: 'the notice; his last one unless told', people: 'how many of them; one unless told' },
    // The list runs from oldest to newest, so `pop` takes the latest match. Notices from the
    // system are left out, even when their id is given. With 5 unread and `people` 2, the first
    // two receivers are marked and 3 is returned; with 8, all five are marked and the result stops
    // at 0.
    run: ({ id, people = 1 }, { notices }) => {
      const { receivers } =
        notices.list.filter((one) => one.type === 2 && (id === undefined || one.id === Number(id))).pop() ?? refuse('no such notice')
      const unread = Array.from(receivers.keys()).filter((one) => !receivers.get(one))
      for (const one of unread.slice(0, Number(people))) receivers.set(one, true)
      return { unread: Math.max(0, unread.length - Number(people)) }
    },
  },
]
