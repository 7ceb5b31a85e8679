/*
 * Keeps the recorded entries of each animal in memory and works out counts and statistics from
 * them. An animal's list starts with the past that pastOf makes up on first access, and `add`
 * appends to it. Readers and writers all go through `of`, so the past is in place before anything
 * new is added.
 */
import { day, formatDay } from '../common/time'
import type { Animal } from '../livestock/registry'
import type { Kind } from './kinds'
import { pastOf } from './past'

/** What was recorded about one animal at one time. */
export interface LifeRecord {
  id: number
  livestockId: number
  type: Kind
  data: string
  createTime: number
  fileId: number
  /** Of a weight: by which fraction it changed */
  ratio?: number
}

const rounded = (value: number, digits: number) => Number(value.toFixed(digits))

/** What was recorded about the animals, the latest last. An animal's past is made when someone first asks for it. */
export class LifeRecords {
  private readonly known = new Map<number, LifeRecord[]>()
  private last = 0

  of(animal: Animal, type?: Kind): LifeRecord[] {
    if (!this.known.has(animal.id)) {
      // The empty list has to be stored before the loop: `add` calls `of` again, which would
      // otherwise start the past over without end.
      this.known.set(animal.id, [])
      for (const record of pastOf(animal)) this.add(animal, { fileId: 0, ...record })
    }
    const records = this.known.get(animal.id)!
    return type ? records.filter((one) => one.type === type) : records
  }

  add(animal: Animal, record: Omit<LifeRecord, 'id' | 'livestockId'>) {
    // Without a type, `of` returns the stored list itself, so the push below is what saves the
    // record.
    const records = this.of(animal)
    const last = record.type === 'WEIGHT' && records.findLast(({ type }) => type === 'WEIGHT')
    // A weight of 55 after one of 50 gets 55 / 50 - 1 = 0.1; an animal's first weight gets 0.
    const ratio = record.type === 'WEIGHT' ? { ratio: last ? rounded(Number(record.data) / Number(last.data) - 1, 4) : 0 } : {}
    records.push({ ...record, ...ratio, id: ++this.last, livestockId: animal.id })
  }

  /** Whoever weighs an animal, its history goes on. */
  weigh(animal: Animal, weight: number, fileId = 0) {
    // Must come before the new weight is set: a past that is not made yet is derived from
    // `animal.weight`, and should end at the old one.
    this.add(animal, { type: 'WEIGHT', data: String(weight), createTime: Date.now(), fileId })
    animal.weight = weight
  }

  countsOf(animal: Animal) {
    const counts = new Map<Kind, number>()
    for (const { type } of this.of(animal)) counts.set(type, (counts.get(type) ?? 0) + 1)
    // The position makes the ids differ: animal 12 gets 120, 121 and so on. With eight kinds it
    // stays below 10, so the ids of two animals cannot meet.
    return [...counts].map(([type, count], at) => ({ id: animal.id * 10 + at, type, count, livestockId: animal.id }))
  }

  statisticsOf(animal: Animal, type: Kind) {
    const records = this.of(animal, type)
    const first = records[0]
    const last = records[records.length - 1]
    const days = first && last ? (last.createTime - first.createTime) / day : 0
    const points =
      type === 'WEIGHT'
        ? records.map(({ createTime, data }) => ({ time: formatDay(new Date(createTime)).slice(5), count: Number(data) }))
        : monthly(records)
    // `days` is the mean gap between records: 4 records over 90 days give 30. `years` is the
    // number per year, where a span under a year counts as a whole one: 6 records over 730 days
    // give 3.
    return {
      total: records.length,
      days: rounded(days / Math.max(records.length - 1, 1), 1),
      years: rounded(records.length / Math.max(days / 365, 1), 1),
      dateTableMapList: points,
      ...(type === 'WEIGHT' && last && growth(first!, last, days)),
    }
  }
}

/**
 * From 40 to 50 in 100 days is 0.25 percent a day; 4 days after the last weighing the estimate is
 * 50 * (1 + 0.0025 * 4) = 50.5. With less than a day between first and last, growth is 0 and the
 * estimate stays at the last weight.
 */
function growth(first: LifeRecord, last: LifeRecord, days: number) {
  const [before, weight] = [Number(first.data), Number(last.data)]
  /** Percent a day */
  const ratio = days >= 1 ? rounded(((weight - before) / before / days) * 100, 2) : 0
  const since = (Date.now() - last.createTime) / day
  return { weight, ratio, lastDate: last.createTime, estimatedWeight: rounded(weight * (1 + (ratio / 100) * since), 1) }
}

/** How often something was done in each month. */
function monthly(records: LifeRecord[]) {
  // A Map keeps the order in which months first appear, so the points follow the order of the
  // records. Months without a record are left out.
  const months = new Map<string, number>()
  for (const { createTime } of records) {
    const month = formatDay(new Date(createTime)).slice(2, 7)
    months.set(month, (months.get(month) ?? 0) + 1)
  }
  return [...months].map(([time, count]) => ({ time, count }))
}
