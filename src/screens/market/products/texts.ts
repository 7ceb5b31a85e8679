/** What the dictionaries lack. */
export const texts = {
  filter: { cn: '筛选', mn: 'ᠰᠢᠭᠰᠢᠨ ᠰᠣᠩᠭᠣᠬᠤ' },
}
