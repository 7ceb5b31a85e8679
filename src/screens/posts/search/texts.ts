/*
 * Wording for the search field: its button and its placeholder.
 */
import { herdsman } from '@/common/texts/herdsman'
import { herdsmanHelp } from '@/common/texts/herdsmanHelp'

export const texts = {
  search: herdsmanHelp.search,
  holder: { cn: '请输入搜索内容', mn: herdsman.search.searchPlaceholder.mn },
}
