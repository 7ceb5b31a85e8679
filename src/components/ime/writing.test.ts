import { describe, expect, test } from 'vitest'
import { suffixesFor } from './endings'
import { formsBefore } from './forms'
import { list, suggest } from './suggestions'
import { words } from './words'
import { erase, stepBack, stepOn, takeWord, typeLastVowel, typeLetter, typeMark, typeOther, typeSuffix, type Writing } from './writing'

/** A text with | for the cursor; invisible signs as _ (U+180E), - (U+202F) and ¹ (U+180B). */
const signs = { _: '\u180E', '-': '\u202F', '¹': '\u180B' }
function read(text: string): Writing {
  // Without a | the second half is missing and becomes empty: the cursor stands at the end.
  const [before, after = ''] = text.replace(/[_\-¹]/g, (sign) => signs[sign as keyof typeof signs]).split('|')
  return { before, after }
}

describe('case endings', () => {
  test.each([
    ['ᠮᠣᠷᠢ', 'ᠶᠢᠨ ᠶᠢ ᠳᠤ ᠠᠴᠠ ᠪᠠᠷ ᠲᠠᠢ ᠪᠠᠨ ᠳᠠᠭᠠᠨ ᠠᠴᠠᠭᠠᠨ ᠳᠠᠬᠢ ᠨᠤᠭᠤᠳ ᠯᠤᠭ_ᠠ'],
    ['ᠬᠥᠮᠦᠨ', 'ᠦ ᠢ ᠳᠦ ᠡᠴᠡ ᠢᠶᠡᠷ ᠲᠡᠢ ᠢᠶᠡᠨ ᠳᠡᠭᠡᠨ ᠡᠴᠡᠭᠡᠨ ᠳᠡᠬᠢ ᠦᠳ ᠯᠦᠭᠡ'],
    ['ᠭᠠᠵᠠᠷ', 'ᠤᠨ ᠢ ᠲᠤ ᠠᠴᠠ ᠢᠶᠠᠷ ᠲᠠᠢ ᠢᠶᠠᠨ ᠲᠠᠭᠠᠨ ᠠᠴᠠᠭᠠᠨ ᠲᠠᠬᠢ ᠤᠳ ᠯᠤᠭ_ᠠ'],
    ['ᠨᠡᠷ_ᠡ', 'ᠶᠢᠨ ᠶᠢ ᠳᠦ'],
    ['ᠰᠢᠰᠲ¹ᠧᠮ', 'ᠦᠨ ᠢ ᠳᠦ'],
    ['2025', 'ᠤᠨ ᠢ ᠳᠤ'],
  ])('after %s', (word, forms) => {
    // A row may name only the first endings. The joined result is cut to the row's length, so
    // three endings in a row check three of the twelve, and their order with them.
    const { before } = read(forms)
    expect(suffixesFor(read(word).before).join(' ').slice(0, before.length)).toBe(before)
  })
})

describe('a press of a key', () => {
  // Name, text before, press, text after. Both texts go through read, so a cursor in the wrong
  // place or a missing space fails as well. An ending is chosen by its index in suffixesFor: 0
  // gives ᠶᠢᠨ after a vowel and ᠤᠨ after ᠳ.
  test.each<[string, string, (writing: Writing) => Writing, string]>([
    ['a letter joins', 'ᠮᠣ|', (w) => typeLetter(w, 'ᠷ'), 'ᠮᠣᠷ|'],
    ['a letter keeps off a number', '50|', (w) => typeLetter(w, 'ᠬ'), '50 ᠬ|'],
    ['a letter closes up the vowel that stood apart', 'ᠬᠠᠰᠢᠶ_ᠠ|', (w) => typeLetter(w, 'ᠨ'), 'ᠬᠠᠰᠢᠶᠠᠨ|'],
    ['a number keeps off a word', 'ᠬᠣᠨᠢ|', (w) => typeOther(w, '5'), 'ᠬᠣᠨᠢ 5|'],
    ['the last vowel stands apart', 'ᠰᠠᠷ|', typeLastVowel, 'ᠰᠠᠷ_ᠠ |'],
    ['the last vowel typed joined moves off', 'ᠨᠡᠷᠡ|', typeLastVowel, 'ᠨᠡᠷ_ᠡ |'],
    ['the last vowel joins after a front k', 'ᠡᠷᠬ|', typeLastVowel, 'ᠡᠷᠬᠡ |'],
    ['an ending takes the place of the space', 'ᠮᠣᠷᠢ |ᠪᠠ', (w) => typeSuffix(w, 0), 'ᠮᠣᠷᠢ-ᠶᠢᠨ |ᠪᠠ'],
    ['an ending follows another', 'ᠭᠠᠵᠠᠷ-ᠤᠳ |', (w) => typeSuffix(w, 0), 'ᠭᠠᠵᠠᠷ-ᠤᠳ-ᠤᠨ |'],
    ['an ending needs a word', '|', (w) => typeSuffix(w, 0), '|'],
    ['a mark closes up to the word', 'ᠮᠣᠷᠢ | ᠪᠠ', (w) => typeMark(w, '᠂'), 'ᠮᠣᠷᠢ᠂ |ᠪᠠ'],
    ['an opening mark keeps off it', 'ᠮᠣᠷᠢ|', (w) => typeMark(w, '《'), 'ᠮᠣᠷᠢ 《|'],
    ['a line break', 'ᠮᠣᠷᠢ |', (w) => typeMark(w, '\n'), 'ᠮᠣᠷᠢ\n|'],
    ['a whole word', 'ᠬᠣᠨᠢ ᠮᠣ|ᠷ', (w) => takeWord(w, 'ᠮᠣᠷᠢ'), 'ᠬᠣᠨᠢ ᠮᠣᠷᠢ |'],
    ['a word that takes the place of another keeps its ending', 'ᠮᠣ|ᠷᠢ-ᠶᠢᠨ', (w) => takeWord(w, 'ᠬᠣᠨᠢ'), 'ᠬᠣᠨᠢ|-ᠶᠢᠨ'],
    ['delete a letter with its sign', 'ᠺᠣᠳ¹|', erase, 'ᠺᠣ|'],
    ['delete a vowel that stands apart', 'ᠰᠠᠷ_ᠠ|', erase, 'ᠰᠠᠷ|'],
    ['delete a whole ending', 'ᠮᠣᠷᠢ-ᠶᠢᠨ|', erase, 'ᠮᠣᠷᠢ|'],
    ['delete a face', '好😀|', erase, '好|'],
    ['delete nothing', '|ᠠ', erase, '|ᠠ'],
    ['step back over an ending', 'ᠮᠣᠷᠢ-ᠶᠢᠨ| ᠪᠠ', stepBack, 'ᠮᠣᠷᠢ|-ᠶᠢᠨ ᠪᠠ'],
    ['step on over an ending', 'ᠮᠣᠷᠢ|-ᠶᠢᠨ ᠪᠠ', stepOn, 'ᠮᠣᠷᠢ-ᠶᠢᠨ| ᠪᠠ'],
    ['step on over a letter and its sign', 'ᠺᠣ|ᠳ¹', stepOn, 'ᠺᠣᠳ¹|'],
  ])('%s', (_, from, press, to) => expect(press(read(from))).toEqual(read(to)))
})

test('a word begun with look-alike letters leads to its spelling', () => {
  const listed = list(words)
  // Both sides are compared by shape: ᠤ becomes ᠣ and ᠭ becomes ᠬ, so ᠮᠣᠩᠬ begins ᠮᠣᠩᠬᠣᠯ. The word
  // must also be among the first twelve found, which depends on the order of the word list.
  expect(suggest(listed, 'ᠮᠤᠩᠭ')).toContain('ᠮᠣᠩᠭᠣᠯ')
  expect(suggest(listed, 'ᠪᠠᠶᠢᠨ')).toContain(read('ᠪᠠᠢᠨ_ᠠ').before)
  expect(suggest(listed, '')).toEqual([])
})

test('forms are offered for the place of the letter', () => {
  const offered = (text: string) => formsBefore(read(text)).map(({ sign }) => sign)
  // ᠳ ends the word here, and its last place in the table holds 1, which is U+180B. The plain form
  // comes before it, and U+180C after it for a word that still grows.
  expect(offered('ᠺᠣᠳ|')).toContain('\u180B')
  // ᠮ has no entry in the table, so not even its plain form is offered.
  expect(offered('ᠺᠣᠮ|')).toEqual([])
  expect(offered('|')).toEqual([])
})
