/** How old an animal is. */
export const yearsOld = { cn: '%1岁', mn: '%1 ᠨᠠᠰᠤ ᠲᠠᠢ' }
