import solarLunar from 'solarlunar'

/** The lunar day of a day that is written "yyyy/MM/dd"; the first of a month has the month's name. */
export function lunarOf(day: string) {
  const [year, month, date] = day.split('/').map(Number)
  const lunar = solarLunar.solar2lunar(year, month, date)
  if (lunar === -1) return ''
  return lunar.lDay === 1 ? lunar.monthCn : lunar.dayCn
}
