const two = (value: number) => String(value).padStart(2, '0')

/** "2024-05-01" */
export const formatDay = (date: Date) => [date.getFullYear(), two(date.getMonth() + 1), two(date.getDate())].join('-')

/** "2024-05-01 08:30:00" */
export const formatTime = (date: Date) =>
  `${formatDay(date)} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join(':')}`
