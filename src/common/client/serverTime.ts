/** By how many milliseconds the main server's clock is ahead of this phone's, as of its last answer. */
let ahead = 0

/** Reads the server's time from the head of an answer. Phones and browsers write the header's name in different ways. */
export function readServerTime(headers: Record<string, string> = {}) {
  const time = Date.parse(headers.Date ?? headers.date ?? '')
  if (time) ahead = time - Date.now()
}

/** What time it is on the server: compare its times with this, since the clocks of phones are often wrong. */
export const serverNow = () => Date.now() + ahead
