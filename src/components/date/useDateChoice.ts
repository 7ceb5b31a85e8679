import { computed, ref } from 'vue'
import { serverNow } from '@/common/client/serverTime'
import { useLang } from '@/common/language'
import { format } from '@/common/util'
import { readMoment, type DateKind } from './calendar'

/** What is being picked in a calendar: one day, or the first and the last of a range, with their times where the kind has them. */
export function useDateChoice(kind?: DateKind, start: string | string[] = []) {
  const { lang } = useLang()
  const range = !kind || kind === 'rangetime'
  const timed = kind === 'datetime' || kind === 'rangetime'
  const given = [start].flat().map((text) => readMoment(text, kind))
  const now = format(new Date(serverNow()), 'hh:mm')

  const days = ref(given.map(({ day }) => day).filter(Boolean))
  const times = ref([0, 1].map((i) => given[i]?.time || now))

  /** In a range the second tap ends it, wherever it falls, and a third begins anew. */
  function pick(day: string) {
    days.value = range && days.value.length === 1 ? [days.value[0]!, day].sort() : [day]
  }

  /** The days that count: a range of a single tap is one day long. */
  const ends = computed(() => {
    const [first, last = first] = days.value
    return !first || !last ? [] : range ? [first, last] : [first]
  })

  /** Chinese forms send a single day as the phone's own picker writes it. */
  const written = (day: string) => (lang === 'cn' && !range && !timed ? day.replace(/\//g, '-') : day)

  const value = computed(() => {
    const texts = ends.value.map((day, end) => (timed ? `${day} ${times.value[end]}` : written(day)))
    return range && texts.length ? texts.sort() : texts[0]
  })

  return { range, timed, times, ends, value, pick }
}
