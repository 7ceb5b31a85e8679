/**
 * The keyboard's wording for a finished copy, in both languages.
 */
export const texts = {
  copied: { cn: '已复制', mn: 'ᠬᠠᠭᠤᠯᠪᠠ' },
}
