/** A word with its shape: what it is looked up by. */
export type Listed = [shape: string, word: string]

/** Words that look or sound alike share a shape, so that a word begun with ᠤ for ᠣ still leads to its right spelling. */
function shapeOf(word: string) {
  return word
    .replace(/[\u180B-\u180E]/g, '')
    .replace(/([ᠠᠡᠣᠤᠥᠦ])ᠶᠢ/g, '$1ᠢ')
    .replace(/ᠤ/g, 'ᠣ')
    .replace(/ᠦ/g, 'ᠥ')
    .replace(/ᠳ/g, 'ᠲ')
    .replace(/ᠭ/g, 'ᠬ')
    .replace(/ᠱ/g, 'ᠰ')
}

export const list = (words: string): Listed[] => words.split(/\s+/).map((word) => [shapeOf(word), word])

/** Words that go on from what was typed, frequent ones first; those spelt as typed before those that only look alike. */
export function suggest(listed: Listed[], typed: string, count = 12): string[] {
  if (!typed) return []
  const shape = shapeOf(typed)
  const found = listed.filter(([key, word]) => key.startsWith(shape) && word !== typed).map(([, word]) => word)
  const same = found.filter((word) => word.startsWith(typed))
  return [...same, ...found.filter((word) => !word.startsWith(typed))].slice(0, count)
}
