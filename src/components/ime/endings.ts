const vowels = 'ᠠᠡᠢᠣᠤᠥᠦᠧ'

/** Whether endings of the word take front vowels. Its last back or front vowel decides; i and ē alone count as front. */
export function isFront(word: string) {
  const deciding = word.match(/[ᠠᠣᠤᠡᠥᠦ]/g)?.pop()
  return deciding ? /[ᠡᠥᠦ]/.test(deciding) : /[ᠢᠧ]/.test(word)
}

/** The case endings in the form that the word asks for: the seven everyday ones first. */
export function suffixesFor(word: string): string[] {
  const last = word.replace(/[\u180B-\u180E]/g, '').slice(-1)
  const open = last !== '' && vowels.includes(last)
  const d = /[ᠪᠭᠷᠰᠱᠳᠲᠫᠬᠺ]/.test(last) ? 'ᠲ' : 'ᠳ'
  const back = [
    open ? 'ᠶᠢᠨ' : last === 'ᠨ' ? 'ᠤ' : 'ᠤᠨ',
    open ? 'ᠶᠢ' : 'ᠢ',
    `${d}ᠤ`,
    'ᠠᠴᠠ',
    open ? 'ᠪᠠᠷ' : 'ᠢᠶᠠᠷ',
    'ᠲᠠᠢ',
    open ? 'ᠪᠠᠨ' : 'ᠢᠶᠠᠨ',
    `${d}ᠠᠭᠠᠨ`,
    'ᠠᠴᠠᠭᠠᠨ',
    `${d}ᠠᠬᠢ`,
    open ? 'ᠨᠤᠭᠤᠳ' : 'ᠤᠳ',
    'ᠯᠤᠭ\u180Eᠠ',
  ]
  return isFront(word)
    ? back.map((suffix) =>
        suffix
          .replace(/\u180E/, '')
          .replace(/ᠠ/g, 'ᠡ')
          .replace(/ᠤ/g, 'ᠦ'),
      )
    : back
}

const known = new Set(['ᠠ', 'ᠠᠨ', 'ᠠᠷ', 'ᠡ', 'ᠡᠨ', 'ᠡᠷ'].flatMap(suffixesFor))

export const isSuffix = (text: string) => known.has(text)

/** Whether a final a or e stands apart from the word: never after a vowel, b, p, f, foreign k or front k and g. */
export function standsApart(word: string) {
  const last = word.slice(-1)
  return last !== '' && !`${vowels}ᠪᠫᠹᠺ${isFront(word) ? 'ᠬᠭ' : ''}`.includes(last)
}
