/** Chance that falls the same way at every start. */
export class Chance {
  constructor(private seed: number) {}

  /** From 0 to just under 1. */
  next(): number {
    this.seed = (this.seed + 0x6d2b79f5) | 0
    let t = Math.imul(this.seed ^ (this.seed >>> 15), 1 | this.seed)
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296
  }

  /** A whole number; both ends are possible. */
  between(low: number, high: number): number {
    return low + Math.floor(this.next() * (high - low + 1))
  }

  /** True so many times out of a hundred. */
  percent(share: number): boolean {
    return this.next() * 100 < share
  }

  pick<T>(list: readonly T[]): T {
    return list[Math.floor(this.next() * list.length)]!
  }

  /** So many different ones, in their order. */
  some<T>(list: readonly T[], count: number): T[] {
    const left = list.map((_, i) => i)
    while (left.length > count) left.splice(this.between(0, left.length - 1), 1)
    return left.map((i) => list[i]!)
  }
}
