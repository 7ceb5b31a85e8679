/** How old an animal is. */
export const ages = {
  years: { cn: '%1岁', mn: '%1 ᠨᠠᠰᠤ ᠲᠠᠢ' },
  months: { cn: '%1个月', mn: '%1 ᠰᠠᠷ᠎ᠠ ᠲᠠᠢ' },
}
