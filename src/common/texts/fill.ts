/** Puts the values in place of %1, %2, …: the first occurrence of each. */
export function fill(text: string, values: readonly (string | number)[]): string {
  return values.reduce<string>((filled, value, i) => filled.replace(`%${i + 1}`, () => String(value)), text)
}
