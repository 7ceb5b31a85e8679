/** Signs that nobody sees, but that come along with a copied number */
const unseen = /[\u00ad\u200b-\u200f\u202a-\u202e\u2060-\u206f\ufeff]/g

/** A Chinese keyboard writes figures and letters also as wide ones, which lie this far behind those that the server reads. */
const wider = 0xfee0
/** By hand: `normalize` does nothing in an engine without Intl, such as that of apps on Android phones. */
const narrow = (text: string) =>
  text
    .replace(/[！-～]/g, (sign) => String.fromCharCode(sign.charCodeAt(0) - wider))
    .replace(unseen, '')
    .trim()

const hyphens = /[-\u2010-\u2015\u2212\ufe58\ufe63]/g

/**
 * The figures of the number that a text is as a whole, such as 0.5 for `.5`: a Chinese keyboard writes the point as `。`, and
 * a blank may part three figures from those before. None for `1,200`, `32 5`, `45kg`, or what was only begun.
 */
export function figuresIn(text: string): string | undefined {
  const written = narrow(text).replace(/[。｡]/, '.')
  const figures = /^-?\d{1,3}(\s\d{3})+(\.\d*)?$/.test(written) ? written.replace(/\s/g, '') : written
  if (!/^-?\d*\.?\d*$/.test(figures) || (!/\d$/.test(figures) && !Number(figures))) return undefined
  return figures
    .replace(/\.$/, '')
    .replace(/^(-?)0+(?=\d)/, '$1')
    .replace(/^-?(?=\.)/, '$&0')
}

/** The number that was written, not below 0 and in no more signs than the longest. */
export function numberIn(text: string, longest = Infinity): number | undefined {
  const figures = figuresIn(text) ?? ''
  return /^\d/.test(figures) && figures.length <= longest ? Number(figures) : undefined
}

/** How many there are; none for half an animal. */
export function countIn(text: string, longest?: number): number | undefined {
  const number = numberIn(text, longest)
  return Number.isInteger(number) ? number : undefined
}

/** In kg; nothing weighs 0. */
export const weightIn = (text: string) => numberIn(text, 8) || undefined

/** Without the figures after the second decimal */
const cut = (figures: string) => figures.replace(/(\.\d\d)\d+$/, '$1')

/** In yuan */
export const amountIn = (text: string) => numberIn(cut(figuresIn(text) ?? ''), 9)

/** A telephone number, a code or an ear tag: people part its figures to read them. */
export const codeIn = (text: string) => narrow(text).replace(/\s/g, '')

/** A mobile number as the server knows it: people part its figures to read them, and phones put the country before it. */
export const plain = (mobile: string) =>
  codeIn(mobile)
    .replace(hyphens, '')
    .replace(/^(\+|00)86/, '')

export const isMobile = (mobile: string) => /^1[3-9]\d{9}$/.test(plain(mobile))

/** Words to look for. Only when they are nothing but figures is it sure that no name is among them. */
export const soughtIn = (text: string) => (/^\d+$/.test(codeIn(text)) ? codeIn(text) : text.trim())

/** What a field shows of what was written in it as it is left, by its kind: what is no number stays, to be corrected. */
export const asLeft = {
  digit: (text: string) => figuresIn(text) ?? text,
  amount: (text: string) => cut(figuresIn(text) ?? text),
  tel: codeIn,
  code: codeIn,
  idcard: (text: string) => codeIn(text).replace(hyphens, '').toUpperCase(),
  /** Of a text message that was copied whole only the figures count. */
  sms: (text: string) => codeIn(text).replace(/\D/g, '').slice(0, 6),
}

/** A phone number as strangers see it: 138****0001. What is none stays as it is. */
export const maskedPhone = (number: string) => number.replace(/^(\w{3})\w{4}(\w{4})$/, '$1****$2')
