import { figuresIn } from './number'

/** An amount in yuan, a weight or a count, as it comes; what is none counts as 0. */
type Amount = number | string | null | undefined

/** 12.50 is the whole number 1250 with two places: whole numbers are multiplied and added without a rest. */
function digitsOf(amount: Amount) {
  const [before = '', after = ''] = figuresIn(String(amount ?? ''))?.split('.') ?? []
  return { whole: Number(before + after), places: after.length }
}

/** A price times a weight or a count, exactly */
export function times(price: Amount, count: Amount): number {
  const [one, other] = [digitsOf(price), digitsOf(count)]
  return (one.whole * other.whole) / 10 ** (one.places + other.places)
}

export function sum(amounts: Amount[]): number {
  const all = amounts.map(digitsOf)
  const places = Math.max(0, ...all.map((one) => one.places))
  return all.reduce((total, one) => total + one.whole * 10 ** (places - one.places), 0) / 10 ** places
}

/** Yuan with two decimals: the one place where amounts are rounded, and half a cent counts as one. */
export function toCents(amount: Amount): string {
  const { whole, places } = digitsOf(amount)
  return ((Math.round(Math.abs(whole) / 10 ** (places - 2)) * Math.sign(whole)) / 100).toFixed(2)
}
