import type { Bilingual } from './dictionary'

/** Puts the values in place of %1, %2, …: the first occurrence of each. */
export function fill(text: string, values: readonly (string | number)[]): string {
  return values.reduce<string>((filled, value, i) => filled.replace(`%${i + 1}`, () => String(value)), text)
}

export const fillBoth = ({ cn, mn }: Bilingual, ...values: (string | number)[]): Bilingual => ({
  cn: fill(cn, values),
  mn: fill(mn, values),
})

/** What failed, with the server's reason right behind it; for `failed`. Two Mongolian words never stand together without a sign. */
export const withReason = (failed: Bilingual) => (reason: string) => ({
  cn: failed.cn + reason,
  mn: failed.mn + (reason && /[\u180b-\u18aa]$/.test(failed.mn) ? '᠂ ' : '') + reason,
})

/** The name of what stands behind it, with the colon of each script; some Mongolian words have theirs already. */
export const label = (cn: string, { mn }: Bilingual): Bilingual => ({ cn: `${cn}：`, mn: mn.endsWith('᠄') ? mn : `${mn}᠄` })
