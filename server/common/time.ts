/** A day in milliseconds */
export const day = 86400000

/** Milliseconds of a day's 00:00 UTC, from its text or from milliseconds. */
export const dayOf = (value: string) =>
  /^-?\d+$/.test(value) ? Number(value) : Date.parse(value.trim().slice(0, 10).replace(/[./]/g, '-'))

const two = (value: number) => String(value).padStart(2, '0')

/** "2024-05-01" */
export const formatDay = (date: Date) => [date.getFullYear(), two(date.getMonth() + 1), two(date.getDate())].join('-')

/** The server's own day that a time falls on, as `dayOf` gives days. */
export const dayAt = (time: number) => dayOf(formatDay(new Date(time)))

/** "2024-05-01 08:30:00" */
export const formatTime = (date: Date) => `${formatDay(date)} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join(':')}`
