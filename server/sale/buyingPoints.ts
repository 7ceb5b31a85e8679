/*
 * Makes the buying points from a table of places and lets users list them, open one and keep
 * favourites. Each point belongs to one person of the world, whose mobile becomes its phone and
 * whose id its createUid. Favourites are separate records that link a user to a point, so the
 * points themselves stay the same for everyone.
 */
import { missing, pageOf } from '../answer'
import type { Area } from '../area'
import type { Files } from '../files/files'
import type { People } from '../people/people'

/** A buying point of the purchasing platform; its manager talks to the herders in the chat. */
export interface BuyingPoint {
  id: number
  name: string
  /** File id, 0 = none */
  icon: number
  introduction: string
  phone: string
  address: string
  createUid: number
  score: number
}

/** A buying point that a user likes to deal with */
export interface Favourite {
  id: number
  userId: number
  songgeId: number
}

const both = '收购羊和牛，上门称重'
/**
 * A row's place in the table decides its id, manager, score and icon, so new rows belong at the
 * end. Even that moves the managers, as they are counted from the end of the people.
 */
const rows: [place: string, address: string, introduction: string][] = [
  ['锡林浩特', '锡林浩特市', both],
  ['西乌旗', '西乌珠穆沁旗巴拉嘎尔高勒镇', '收购羔羊和成羊'],
  ['通辽', '通辽市科尔沁区', '收购肉牛'],
  ['东乌旗', '东乌珠穆沁旗乌里雅斯太镇', '收购乌珠穆沁羊，当天付订金'],
  ['阿巴嘎', '阿巴嘎旗别力古台镇', '收购羊和马'],
  ['苏尼特左旗', '苏尼特左旗满都拉图镇', '收购苏尼特羊，自备运输车'],
  ['苏尼特右旗', '苏尼特右旗赛汉塔拉镇', ''],
  ['正蓝旗', '正蓝旗上都镇', '收购奶牛和肉牛'],
  ['正镶白旗', '正镶白旗明安图镇', both],
  ['镶黄旗', '镶黄旗新宝拉格镇', '收购羯羊，五十只起'],
  ['太仆寺旗', '太仆寺旗宝昌镇', ''],
  ['多伦', '多伦县多伦诺尔镇', '收购肉牛'],
  ['二连浩特', '二连浩特市', '收购骆驼和马'],
  ['克什克腾', '克什克腾旗经棚镇', both],
  ['巴林右旗', '巴林右旗大板镇', '收购羔羊'],
  ['巴林左旗', '巴林左旗林东镇', '收购山羊和绒山羊'],
  ['阿鲁科尔沁', '阿鲁科尔沁旗天山镇', both],
  ['翁牛特', '翁牛特旗乌丹镇', '收购肉牛和育肥羊'],
  ['扎鲁特', '扎鲁特旗鲁北镇', '收购西门塔尔牛'],
  ['奈曼', '奈曼旗大沁他拉镇', ''],
  ['库伦', '库伦旗库伦镇', '收购肉牛'],
  ['陈巴尔虎', '陈巴尔虎旗巴彦库仁镇', '收购呼伦贝尔羊和三河牛'],
  ['新巴尔虎左旗', '新巴尔虎左旗阿木古郎镇', both],
  ['新巴尔虎右旗', '新巴尔虎右旗阿拉坦额莫勒镇', '收购羔羊，秋季每天开秤'],
  ['鄂温克', '鄂温克族自治旗巴彦托海镇', '收购奶牛'],
  ['乌审', '乌审旗嘎鲁图镇', '收购细毛羊和绒山羊'],
  ['鄂托克', '鄂托克旗乌兰镇', '收购阿尔巴斯绒山羊'],
  ['杭锦', '杭锦旗锡尼镇', both],
  ['阿拉善左旗', '阿拉善左旗巴彦浩特镇', '收购骆驼，提供运输'],
  ['四子王旗', '四子王旗乌兰花镇', '收购杜蒙羊和羔羊'],
]

/** The managers are the last people of the world, one for each of them. */
export function makeBuyingPoints(people: People, files: Files): BuyingPoint[] {
  // There must be at least as many people as rows, or a manager is undefined and the next step
  // throws. People added to the end of the list later would not change points already made.
  const managers = people.list.slice(-rows.length)
  return rows.map(([place, address, introduction], i) => {
    const { id, mobile } = managers[i]!
    // Every seventh point goes without an icon, the others take 19, 20 and 21 in turn: i = 6 has
    // none and i = 7 gets 20.svg.
    const icon = i % 7 === 6 ? 0 : files.picture(`buyingPoints/${19 + (i % 3)}.svg`)
    // Ids run on from 19. Scores fall between 4.2 and 5.0: i = 4 gives 28 % 9 = 1 and so 4.9, i =
    // 5 gives 35 % 9 = 8 and so 4.2.
    return {
      id: 19 + i,
      name: `${place}收购点`,
      introduction,
      address,
      score: (50 - ((i * 7) % 9)) / 10,
      icon,
      phone: mobile,
      createUid: id,
    }
  })
}

export const buyingPoints: Area = {
  main(routes, world) {
    const { buyingPoints: points, favourites } = world

    routes.get('songge/songge', (call) => pageOf(points, call))
    // Most users manage no point, so null is an ordinary answer here and not a failure.
    routes.get('songge/songge/user', (call) => points.find(({ createUid }) => createUid === call.user.id) ?? null)
    routes.get('songge/songge/usersongge/user/', (call) => {
      const own = favourites.filter(({ userId }) => userId === call.user.id)
      // The id in each entry is that of the point; the favourite's own id goes along as
      // userSonggeId, which is the one that the delete route expects.
      return pageOf(
        own.map(({ id: userSonggeId, songgeId }) => ({ ...points.find(({ id }) => id === songgeId), userSonggeId })),
        call,
      )
    })
    routes.get('songge/songge/:id', (call) => points.find(({ id }) => id === call.number('id')) ?? missing('松格不存在'))

    routes.post('songge/usersongge/', (call) => {
      const songgeId = call.needNumber('songgeId')
      if (!points.some(({ id }) => id === songgeId)) missing('松格不存在')
      // Choosing the same point again ends quietly, which keeps one favourite per user and point.
      if (favourites.some((one) => one.userId === call.user.id && one.songgeId === songgeId)) return
      favourites.push({ id: world.nextId(), userId: call.user.id, songgeId })
    })
    routes.delete('songge/usersongge/:id', (call) => {
      // The user is compared as well, so nobody removes another's favourite. When nothing fits,
      // the request ends without an error, and repeating a delete does no harm.
      const at = favourites.findIndex(({ id, userId }) => id === call.number('id') && userId === call.user.id)
      if (at >= 0) favourites.splice(at, 1)
    })
  },
}
