/*
 * Pins how typed or pasted text is read as weights, amounts, counts, phone numbers and search
 * words. The main table runs one text through the three number readers and through what the field
 * of yuan shows afterwards. The smaller tables cover the other kinds of field, search words and
 * mobile numbers.
 */
import { expect, it } from 'vitest'
import { amountIn, asLeft, countIn, numberIn, plain, soughtIn, weightIn } from './number'

/** What was written, and what a weight, yuan and a number of animals are read as; what the field of yuan shows in the end */
it.each([
  ['200', 200, 200, 200],
  ['007', 7, 7, 7, '7'],
  [' 45.50 ', 45.5, 45.5, undefined, '45.50'],
  ['.5', 0.5, 0.5, undefined, '0.5'],
  ['45.', 45, 45, 45, '45'],
  ['32。5', 32.5, 32.5, undefined, '32.5'],
  ['１２．５', 12.5, 12.5, undefined, '12.5'],
  ['\u200e１２\u202c', 12, 12, 12, '12'],
  ['12.345', 12.345, 12.34, undefined, '12.34'],
  ['1 200', 1200, 1200, 1200, '1200'],
  ['1 200 000.5', undefined, 1200000.5, undefined, '1200000.5'],
  ['0', undefined, 0, 0],
  ['0.00', undefined, 0, 0],
  ['123456789', undefined, 123456789, 123456789],
  ['1234567890', undefined, undefined, 1234567890],
  ...['', '.', '0.', '1,200', '32,5', '32 5', '1.2.3', '1..2', '45元', '45公斤', '-3', '1e3', '12a', '三十'].map((text) => [text]),
] as [string, number?, number?, number?, string?][])(
  'reads "%s" as %s kg, ￥%s, %s animals',
  (text, weight, amount, count, left = text) => {
    // The limits count signs, the point included: 1200000.5 has nine, too many for a weight but
    // not for an amount. 12.345 is cut to 12.34 for yuan, not rounded.
    expect([weightIn(text), amountIn(text), countIn(text)]).toEqual([weight, amount, count])
    expect(asLeft.amount(text)).toBe(left)
    // What is shown is what is sent.
    expect(amountIn(left)).toBe(amount)
  },
)

it('takes no more figures than a field has room for', () =>
  expect([numberIn('99999', 5), numberIn('100000', 5)]).toEqual([99999, undefined]))

// From the text message come the digits 1234565, of which the first six are kept, so the code must
// stand before other figures.
it.each([
  ['tel', '138 ００００\u202c 0001', '13800000001'],
  ['tel', '0479-8222222', '0479-8222222'],
  ['sms', '验证码123456，5分钟内有效', '123456'],
  ['sms', '123-456', '123456'],
  ['idcard', '150102 19800101-001x', '15010219800101001X'],
  ['code', 'NM １５２ 0001', 'NM1520001'],
  ['digit', '012.345', '12.345'],
] as const)('leaves in a field of the kind "%s" of "%s" "%s"', (kind, text, left) => expect(asLeft[kind](text)).toBe(left))

// Blanks vanish only when nothing but figures remains; a name keeps its inner blank.
it.each([
  ['１５２ 0001', '1520001'],
  [' Sarnai 2 ', 'Sarnai 2'],
])('looks for "%s" as "%s"', (text, sought) => expect(soughtIn(text)).toBe(sought))

// Wide signs are narrowed and hyphens dropped before the country prefix is matched at the start.
it.each(['+86 138-0000-0001', '0086 138‑0000–0001', '＋８６１３８－００００－０００１'])('calls "%s" as the server knows it', (mobile) =>
  expect(plain(mobile)).toBe('13800000001'),
)
