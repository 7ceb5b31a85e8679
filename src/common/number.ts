/** Figures as the server reads them: typed on a Chinese keyboard they may be wide ones. */
export const plainDigits = (text: string) => text.normalize('NFKC').trim()

/** The number that a text is as a whole; none for "12kg", "1.2.3", "1e5" or an empty text. */
export function numberIn(text: string): number | undefined {
  const digits = plainDigits(text)
  return /^-?\d+(\.\d+)?$/.test(digits) ? Number(digits) : undefined
}

/** How many there are; none for half an animal. */
export function countIn(text: string): number | undefined {
  const number = numberIn(text)
  return Number.isInteger(number) ? number : undefined
}

/** A phone number as strangers see it: 138****0001. What is none stays as it is. */
export const maskedPhone = (number: string) => number.replace(/^(\w{3})\w{4}(\w{4})$/, '$1****$2')
