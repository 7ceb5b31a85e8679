let there: Promise<boolean | undefined> | undefined

/** Whether the local servers are there, which play what only a phone can: a real host has none. Without a line nobody knows yet. */
export const findLocalServers = () =>
  (there ??= fetch('/local').then(
    ({ ok, headers }) => ok && Boolean(headers.get('Content-Type')?.includes('json')),
    () => (there = undefined),
  ))

/** Asks the local servers to do what only a phone can. */
export async function askLocal<T>(what: string, fields: object): Promise<T> {
  const response = await fetch(`/local/${what}`, { method: 'POST', body: JSON.stringify(fields) })
  const answer = (await response.json()) as T & { msg?: string }
  if (!response.ok) throw new Error(answer.msg)
  return answer
}

let ownId = ''

/** Tells this browser from others, as its push client id tells a phone. */
export function browserId(): string {
  ownId = ownId || (localStorage.getItem('browserId') ?? `browser-${Math.random().toString(36).slice(2)}`)
  try {
    localStorage.setItem('browserId', ownId)
  } catch {
    // A full storage: the id lasts until the page is loaded again.
  }
  return ownId
}
