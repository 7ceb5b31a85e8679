/*
 * Holds the reports herders send in and serves them back to their writers. Samples fill the
 * world's array at the start; the routes then add, change and remove entries in it. Anything sent
 * in passes through one function that checks type and date before the array is touched.
 */
import { pageOf, refuse } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { day } from '../common/time'
import type { Files } from '../files/files'
import { homeVillage } from '../regions/regionNames'

/** The server writes one of them so. */
const types = ['case', 'disaster', 'epidemik', 'charitable'] as const
type ReportType = (typeof types)[number]

/** What a herder has reported to the government. */
export interface Report {
  id: number
  userId: number
  type: ReportType
  title: string
  name: string
  phone: string
  /** Region, 0 = none chosen */
  regionId: number
  address: string
  coordinate: string
  date: number | null
  content: string
  voiceFileId: number
  images: number[]
  /** Of cases alone */
  caseId?: number
  departmentId?: number
  createTime: number
}

/**
 * The counts add up to 25 reports.
 */
const samples: [type: ReportType, count: number, title: string, content: string, photos: string[]][] = [
  ['disaster', 12, '大雪压塌棚圈', '昨晚大雪，西边的棚圈塌了一半，有两只羊受伤，需要帮助清理。', ['winter-1', 'pen-2', 'winter-3']],
  ['case', 6, '马群走失', '五匹枣红马从夏季草场走失，左后腿有烙印。', ['horses-1']],
  ['epidemik', 4, '羊群发热', '有十几只羊不吃草，发热，已经分开圈养。', ['vet-1', 'sheep-2']],
  ['charitable', 3, '给邻居捐草', '邻居家草料不够，我家可以捐三十捆。', []],
]

/** The oldest first */
export function makeReports(files: Files): Report[] {
  // The first of a kind keeps the bare title and the others are numbered from 2, so twelve
  // disasters end with 12 in brackets.
  const rows = samples.flatMap(([type, count, title, content, photos]) =>
    Array.from({ length: count }, (_, at) => ({ type, title: at ? `${title}（${at + 1}）` : title, content, photos, at })),
  )
  // Reports lie two days apart, from 60 days ago for the first to 60 - 48 = 12 for the last, each
  // created a quarter of a day after its date. More than 30 rows would put a creation time in the
  // future.
  return rows.map(({ type, title, content, photos, at }, order) => ({
    id: order + 1,
    userId: 1,
    type,
    title,
    name: '巴雅尔',
    phone: '13800000001',
    regionId: homeVillage,
    address: '乌珠穆沁,乌兰哈拉嘎苏木',
    coordinate: '(44.95, 118.45)',
    date: Date.now() - (60 - order * 2) * day,
    content,
    voiceFileId: at % 3 ? 0 : files.picture('clips/greeting.wav', 'audio'),
    images: photos.map((name) => files.picture(`photos/${name}.webp`)),
    ...(type === 'case' && { caseId: 241, departmentId: 251 }),
    createTime: Date.now() - (60 - order * 2) * day + day / 4,
  }))
}

/**
 * Reads the fields a herder may set; id, owner and creation time are not among them.
 */
function written(call: Call) {
  const type = types.find((one) => one === call.text('type')) ?? refuse('没有这种上报')
  const date = call.text('date')
  // An empty date passes and is stored as null. A given one needs minutes and seconds, and the
  // seconds must be 00.
  if (date && !/^\d{4}-\d\d-\d\d \d\d:\d\d:00$/.test(date)) refuse('时间格式错误')
  // Building the object from entries loses the names of its keys for the type checker, hence the
  // cast below.
  const texts = Object.fromEntries(['title', 'name', 'phone', 'address', 'coordinate', 'content'].map((name) => [name, call.text(name)]))
  return {
    ...(texts as Pick<Report, 'title' | 'name' | 'phone' | 'address' | 'coordinate' | 'content'>),
    type,
    regionId: call.number('regionId') ?? 0,
    date: date ? new Date(date.replace(/-/g, '/')).getTime() : null,
    voiceFileId: call.number('voiceFileId') ?? 0,
    images: call.list('images'),
    // Who has chosen none sends an empty list.
    ...(type === 'case' && { caseId: call.number('caseId') || undefined, departmentId: call.number('departmentId') || undefined }),
  }
}

/** What herders report to the government: each sees his own. */
export const reports: Area = {
  main(routes, { reports, nextId }) {
    // Filtering copies, so the reversal for newest first does not disturb the shared array.
    const ownOf = ({ user }: Call) => reports.filter(({ userId }) => userId === user.id).reverse()
    function own(call: Call) {
      // The search covers all types, as an id is enough to find a report.
      const found = ownOf(call).find(({ id }) => id === call.number('id'))
      if (!found) throw call.missing('上报不存在', 'ᠲᠤᠰ ᠮᠡᠳᠡᠭᠦᠯᠡᠯᠲᠡ ᠦᠭᠡᠢ')
      return found
    }

    const path = 'report/situationreport'
    // An unknown type gets an empty page here, whereas sending one in is refused.
    routes.get(`${path}/:type/mine`, (call) =>
      pageOf(
        ownOf(call).filter(({ type }) => type === call.text('type')),
        call,
      ),
    )
    // The void drops the new length that push returns, so it does not become the answer.
    routes.post(
      `${path}/:type`,
      (call) => void reports.push({ id: nextId(), userId: call.user.id, createTime: Date.now(), ...written(call) }),
    )
    // Both arguments are worked out before anything is assigned, so a missing report or a refused
    // date leaves the stored one unchanged.
    routes.put(`${path}/:type`, (call) => void Object.assign(own(call), written(call)))
    routes.delete(`${path}/:id`, (call) => void reports.splice(reports.indexOf(own(call)), 1))
  },
}
