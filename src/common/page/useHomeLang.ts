import { ref } from 'vue'
import { systemLanguage } from '@/common/language'
import { onShow } from './hooks'

/** For homes, which stay while other pages come and go: the user's language, also when he has changed it meanwhile. */
export function useHomeLang() {
  const lang = ref(systemLanguage.value)
  // Not earlier: a content that is built while another page is on top takes that page's title bar for its own.
  onShow(() => (lang.value = systemLanguage.value))
  return lang
}
