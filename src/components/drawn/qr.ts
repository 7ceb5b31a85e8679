import { encode } from 'uqr'

/** The dark squares of a code, as [column, row], and how many it has to a side. */
export function squaresOf(text: string): { size: number; dark: [x: number, y: number][] } {
  const { data, size } = encode(text, { ecc: 'M', border: 0 })
  return { size, dark: data.flatMap((row, y) => row.flatMap((dark, x): [number, number][] => (dark ? [[x, y]] : []))) }
}
