export interface KeySign {
  sign: string
  /** The letter's name, which tells look-alikes apart. */
  name?: string
}

const keys = (signs: string, names = ''): KeySign[] => {
  const named = names.split(' ')
  return signs.split(' ').map((sign, at) => ({ sign, name: named[at] }))
}

/** The alphabet in its own order: seven vowels, then the consonants. */
export const vowels = keys('ᠠ ᠡ ᠢ ᠣ ᠤ ᠥ ᠦ', 'a e i o u ö ü')
export const consonants = keys('ᠨ ᠪ ᠫ ᠬ ᠭ ᠮ ᠯ ᠰ ᠱ ᠲ ᠳ ᠴ ᠵ ᠶ', 'n b p h g m l s sh t d ch j y')
export const lastLetters = keys('ᠷ ᠩ', 'r ng')

/** Letters of loanwords; they show in place of the consonants. */
export const foreign = keys('ᠧ ᠸ ᠹ ᠺ ᠻ ᠼ ᠽ ᠾ ᠿ ᡀ ᡁ ᡂ', 'ē w f k kh ts z h zr lh zh ch')

export const marks = ['？', '！', '᠄', '᠁', '《', '》', '(', ')', '\n']

export const numbers = keys('1 2 3 4 5 6 - 7 8 9 / . 0 X :')

const alphabet = 'a b c d e f g h i j k l m n o p q r s t u v w x y z'
export const latin = { small: keys(`${alphabet} @ .`), large: keys(`${alphabet.toUpperCase()} @ .`) }
export const latinMarks = keys('- _ / +')
