import type { Call } from '../call'
import { day } from './time'

/** Whether a value lies between two bounds of a request. Either may be missing; without both every value does. */
export function range(call: Call, lower: string, upper: string, read: (text: string) => number = Number, width = 0) {
  const [from, to] = [call.text(lower), call.text(upper)]
  const [least, most] = [from ? read(from) : -Infinity, to ? read(to) + width : Infinity]
  return (value?: number) => (!from && !to) || (value !== undefined && value >= least && value <= most)
}

/** What is added to the upper bound of a range of days, so that its last day counts. */
export const wholeDay = day - 1
