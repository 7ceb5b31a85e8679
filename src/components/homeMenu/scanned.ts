/** What the app's own QR codes name. */
interface Scanned {
  kind: 'ranch' | 'herdsman'
  /** Exactly as it was read */
  code: string
}

/** Reads the text of a scanned code; nothing when it is none of ours. */
export function scanned(text: string): Scanned | undefined {
  const query = text.split('?').slice(1).join('?')
  const values: Record<string, string | undefined> = {}
  for (const pair of query.split('&')) {
    const [name, value] = pair.split('=')
    values[name!] = value
  }
  const { app, biz: kind, val: code } = values
  return app === 'lanxi' && code && (kind === 'ranch' || kind === 'herdsman') ? { kind, code } : undefined
}
