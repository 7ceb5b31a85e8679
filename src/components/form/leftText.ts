/**
 * What stands in a field as it is left. uni-app hands on what is typed up to a tenth of a second late, so that a
 * quick tap on a button would send less than was written.
 */
export const leftText = (event: Event) => (event as CustomEvent<{ value: string }>).detail.value

/**
 * Until that is handed on. A tap that keeps the keyboard open leaves no field, and waits for this before it sends: not at all
 * when the text has long stood as it `changed` last.
 */
export const handedOn = (changed = Date.now()) => new Promise((resolve) => setTimeout(resolve, changed + 150 - Date.now()))
