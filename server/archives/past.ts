import { Chance } from '../common/chance'
import { day } from '../common/time'
import { grown } from '../livestock/growth'
import type { Animal } from '../livestock/registry'
import type { Kind } from './kinds'
import type { LifeRecord } from './records'

/** What herdsmen write down, how many days lie between two times, and for how long back they did so. */
const habits: Partial<Record<Kind, { data: string[]; every: number; since: number; species?: number[] }>> = {
  DRINKING_WATER: { data: ['井水', '河水'], every: 2, since: 50 },
  FEED: { data: ['玉米 0.5kg', '精料 0.4kg', '青贮 1.5kg'], every: 3, since: 120 },
  FEEDING_GRASS: { data: ['干草 1.5kg', '苜蓿 1kg'], every: 5, since: 150 },
  GRAZE: { data: ['南坡草场', '河边草场', '北坡草场'], every: 4, since: 90 },
  GROW_SEEDLINGS: { data: ['口蹄疫疫苗', '布病疫苗', '羊痘疫苗'], every: 170, since: 700 },
  SHEARER: { data: ['2.1kg', '1.8kg', '2.4kg'], every: 365, since: 1100, species: [2, 3] },
  TREATMENT: { data: ['驱虫', '药浴', '消炎'], every: 210, since: 700 },
}

/** Young animals grow; all are heaviest in October and lightest in April. */
const shape = (age: number, time: number) => grown(age) * (1 + 0.05 * Math.cos(((new Date(time).getMonth() - 9) * Math.PI) / 6))

function* weighings({ birthday = 0, weight }: Animal, chance: Chance, today: number) {
  const last = today - chance.between(2, 20) * day
  const now = shape((last - birthday) / day, last)
  const times = [...Array(9).keys()].map((back) => last - back * 30 * day).filter((time) => time - birthday > 20 * day)
  for (const time of times.reverse()) {
    const light = time === last ? 1 : (shape((time - birthday) / day, time) / now) * (1 + chance.between(-10, 10) / 1000)
    yield { type: 'WEIGHT' as const, data: String(Math.round(weight! * light * 10) / 10), createTime: time }
  }
}

/** What was written down about an animal before the little world began. One that was just added has no past. */
export function* pastOf(animal: Animal): Generator<Pick<LifeRecord, 'type' | 'data' | 'createTime'>> {
  const { birthday, id, livestockTypeId, ranchId } = animal
  if (!birthday) return
  const today = Math.floor(Date.now() / day) * day + 8 * 3600000
  const common = new Chance(ranchId * 10 + livestockTypeId)
  for (const [type, { data, every, since, species }] of Object.entries(habits)) {
    if (species && !species.includes(livestockTypeId)) continue
    for (let back = since - common.between(0, every); back > 0; back -= every) {
      const createTime = today - back * day
      const entry = common.pick(data)
      if (createTime > birthday) yield { type: type as Kind, data: entry, createTime }
    }
  }
  if (animal.weight) yield* weighings(animal, new Chance(id), today)
}
