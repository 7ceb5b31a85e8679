import { ref } from 'vue'
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { keep, keptRecord } from '@/common/storage'
import { words } from '@/common/texts/words'

/** What this phone has searched for in one language, the newest first. */
export function useSearchHistory() {
  const { ask, say } = usePage()
  const key = `search_cache_${useLang().lang}`
  const read = () => {
    const kept = keptRecord<string[]>(key)
    return Array.isArray(kept) ? kept : []
  }
  const keywords = ref(read())

  function remember(keyword: string) {
    keywords.value = [keyword, ...read().filter((old) => old !== keyword)]
    keep(key, keywords.value)
  }

  /** Forgets all, if the user means it. */
  async function clear(): Promise<boolean> {
    if (!(await ask(words.clearHistory, '', { danger: true }))) return false
    uni.removeStorageSync(key)
    keywords.value = []
    say(words.clearSuccess, 1000)
    return true
  }

  return { keywords, remember, clear }
}
