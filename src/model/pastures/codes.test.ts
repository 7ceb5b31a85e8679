/*
 * Checks that scans are decoded from hexadecimal pairs and kept when the text starts with the
 * wanted kind.
 */
import { expect, test } from 'vitest'
import { scannedCode, type CodeKind } from './codes'

const hex = (text: string) => Buffer.from(text).toString('hex')

test.each<[string, string, CodeKind, string | undefined]>([
  ['a pasture', hex('ranch-p1abc'), 'ranch', 'ranch-p1abc'],
  ['capital digits', hex('ranch-p1abc').toUpperCase(), 'ranch', 'ranch-p1abc'],
  ['a person where a pasture is wanted', hex('user-17'), 'ranch', undefined],
  ['a person', hex('user-17'), 'user', 'user-17'],
  ['an odd last digit', `${hex('user-1')}7`, 'user', 'user-1\u0007'],
  ['another app’s form', '?app=lanxi&biz=ranch&val=p1', 'ranch', undefined],
  ['nothing', '', 'ranch', undefined],
])('reads the code of %s', (_, scanned, kind, text) => expect(scannedCode(scanned, kind)).toBe(text))
