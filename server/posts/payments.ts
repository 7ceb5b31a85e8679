import type { Part, Post } from './posts'

/** What a translation costs, as the settings of the main server hold it. */
export const AMOUNTS: Record<string, string> = {
  translation_service_original_amount: '20.00',
  translation_service_amount: '9.90',
}

/** The payment for the translation into one part of a post. */
export interface Payment {
  id: number
  post: Post
  part: Part
  amount: string
  /** 1 waiting, 2 paid, 3 closed without payment */
  status: 1 | 2 | 3
}

export class Payments {
  readonly list: Payment[] = []

  constructor(private readonly nextId: () => number) {}

  get(id: number): Payment | undefined {
    return this.list.find((payment) => payment.id === id)
  }

  /** The payment that waits for this part; a new one only when none does. */
  ask(post: Post, part: Part): Payment {
    if (part.payment?.status === 1) return part.payment
    part.payment = { id: this.nextId(), post, part, amount: AMOUNTS.translation_service_amount!, status: 1 }
    this.list.push(part.payment)
    return part.payment
  }

  /** The money has come: the translation starts. False when nothing was to be paid any more. */
  settle(payment: Payment): boolean {
    if (payment.status !== 1) return false
    payment.status = 2
    payment.part.translating = true
    payment.post.parts[payment.part.language ? 0 : 1].serviceOpen = true
    return true
  }

  /** Nobody needs the translation any more. */
  close(part: Part) {
    if (part.payment?.status === 1) part.payment.status = 3
  }
}
