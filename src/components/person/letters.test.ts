/*
 * Checks grouping by letter, search and the layout of lines on one small list of people, whose ids
 * are their positions in it.
 */
import { expect, it } from 'vitest'
import { byLetter, linesOf, named, type Listed } from './letters'

const letters: Record<string, string> = { 白: 'B', 巴: 'B', 乌: 'W', 欧: 'O' }
const listed = (name: string, at: number): Listed => ({ id: at, name, mobile: `1390000000${at}`, isVerified: true })
const people = ['乌云', '欧日格', '巴雅尔', 'Bat', '白玉山', 'ᠪᠠᠭᠠᠲᠤᠷ', ''].map(listed)
/**
 * 欧 gives O, which has no group, and "Bat", the Mongolian and the empty name give an empty letter:
 * all four land under #.
 */
const groups = byLetter(people, (name) => letters[name.charAt(0)] ?? '')

it('files everybody under a letter, and who has none last', () => {
  expect(groups.map(({ letter, people }) => [letter, people.map(({ name }) => name)])).toEqual([
    ['B', ['巴雅尔', '白玉山']],
    ['W', ['乌云']],
    ['#', ['欧日格', 'Bat', 'ᠪᠠᠭᠠᠲᠤᠷ', '']],
  ])
})

// The last case is spelt with other letters that look alike, plus a variation selector; both
// spellings fold to the same text.
it.each([
  ['云', [0]],
  ['1390000000', [0, 1, 2, 3, 4, 5, 6]],
  ['0003', [3]],
  ['云南', []],
  ['bat', [3]],
  ['139 0000 0003', [3]],
  ['ᠪᠡᠭᠡᠳᠦ\u180bᠷ', [5]],
])('finds %s by name or number', (words, ids) => {
  expect(named(people, words).map(({ id }) => id)).toEqual(ids)
})

// Four people under # need two rows of 70 after a heading of 30: 200 to 230, 300 and 370.
it('lays people under their letters, two beside each other', () => {
  const lines = linesOf(groups, { heading: 30, row: 70, inRow: 2 })
  expect(lines.map(({ at, end, letter, people }) => [at, end, letter ?? people.length])).toEqual([
    [0, 30, 'B'],
    [30, 100, 2],
    [100, 130, 'W'],
    [130, 200, 1],
    [200, 230, '#'],
    [230, 300, 2],
    [300, 370, 2],
  ])
})
