import { since } from '@/common/util'

/**
 * What stands in a field as it is left. uni-app hands on what is typed up to a tenth of a second late, so that a
 * quick tap on a button would send less than was written.
 */
export const leftText = (event: Event) => (event as CustomEvent<{ value: string }>).detail.value

/**
 * Ends when uni-app has handed on all that was typed; `changed` tells when that was last. A button that keeps the keyboard open
 * takes nobody out of the field: it waits for this before it sends.
 */
export const handedOn = (changed = Date.now()) => new Promise((resolve) => setTimeout(resolve, Math.max(0, 150 - since(changed))))
