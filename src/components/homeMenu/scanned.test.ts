/*
 * Checks which texts count as the app's own codes: those with lanxi, a known kind and a value
 * behind the first question mark. Of a repeated name the last counts, cut at its next equals sign.
 */
import { expect, it } from 'vitest'
import { scanned } from './scanned'

it.each([
  ['https://lanxi.example/d?app=lanxi&biz=ranch&val=p1ab', { kind: 'ranch', code: 'p1ab' }],
  ['?biz=herdsman&val=u%261&app=lanxi', { kind: 'herdsman', code: 'u%261' }],
  ['?app=lanxi&biz=ranch&val=a=b&val=c=d', { kind: 'ranch', code: 'c' }],
  ['?app=lanxi&biz=ranch&val=a?b', { kind: 'ranch', code: 'a?b' }],
  ['?app=other&biz=ranch&val=p1', undefined],
  ['?app=lanxi&biz=toString&val=p1', undefined],
  ['?app=lanxi&biz=ranch', undefined],
  ['app=lanxi&biz=ranch&val=p1', undefined],
  ['6901234567892', undefined],
])('reads %s', (text, found) => expect(scanned(text)).toEqual(found))
