import { figuresIn } from '@/common/number'

/** An animal can also lose weight. */
const number = (text: string) => Number(figuresIn(text) ?? 0)

/** By how many percent an animal grows from one weight to another, with two decimals; 0 without either of them. */
export function growthRate(from: string, to: string): string {
  const [before, after] = [number(from), number(to)]
  return before && after ? (((after - before) / before) * 100).toFixed(2) : '0'
}

/** What it weighs once it has grown by so many percent; 0 when these are no number. */
export function grownWeight(from: string, percent: string): string {
  const [before, growth] = [number(from), figuresIn(percent || '0')]
  return before && growth ? (before * (1 + Number(growth) / 100)).toFixed(2) : '0'
}
