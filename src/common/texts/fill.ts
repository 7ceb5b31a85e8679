import type { Bilingual } from './dictionary'

/** Puts the values in place of %1, %2, …: the first occurrence of each. */
export function fill(text: string, values: readonly (string | number)[]): string {
  return values.reduce<string>((filled, value, i) => filled.replace(`%${i + 1}`, () => String(value)), text)
}

export const fillBoth = ({ cn, mn }: Bilingual, ...values: (string | number)[]): Bilingual => ({
  cn: fill(cn, values),
  mn: fill(mn, values),
})

/** What failed, with the server's reason right behind it; for `failed`. */
export const withReason = (failed: Bilingual) => (reason: string) => ({ cn: failed.cn + reason, mn: failed.mn + reason })
