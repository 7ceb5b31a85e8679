/** Asks the local servers to do what only a phone can. */
export async function askLocal<T>(what: string, fields: object): Promise<T> {
  const response = await fetch(`/local/${what}`, { method: 'POST', body: JSON.stringify(fields) })
  const answer = (await response.json()) as T & { msg?: string }
  if (!response.ok) throw new Error(answer.msg)
  return answer
}

/** Tells this browser from others, as its push client id tells a phone. */
export function browserId(): string {
  const kept = localStorage.getItem('browserId')
  const id = kept ?? `browser-${Math.random().toString(36).slice(2)}`
  if (!kept) localStorage.setItem('browserId', id)
  return id
}
