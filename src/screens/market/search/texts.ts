import { herdsman } from '@/common/texts/herdsman'

/** What the dictionaries lack. */
export const texts = {
  search: { cn: '搜索', mn: 'ᠬᠠᠢᠬᠤ' },
  holder: { cn: '请输入搜索内容', mn: herdsman.search.searchPlaceholder.mn },
}
