/** How long and how great a number may become on the keypad. */
interface Limits {
  decimals: boolean
  maxLength: number
  pointLength: number
}

export const erase = '删除'

/** What stands in the field after a key: no leading zeros, one point, and no digit beyond the limits. */
export function press(typed: string, key: string, { decimals, maxLength, pointLength }: Limits): string {
  if (key === erase) return typed.slice(0, -1)
  const [whole = '', fraction] = typed.split('.')
  if (key === '.') {
    return decimals && whole && fraction === undefined && whole.length < maxLength ? `${typed}.` : typed
  }
  if (typed === '0') return key
  const full = fraction === undefined ? whole.length >= maxLength : fraction.length >= pointLength
  return full ? typed : typed + key
}
