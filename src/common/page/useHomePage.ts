import { onHide, onShow } from '@dcloudio/uni-app'
import { ref } from 'vue'
import { systemLanguage } from '@/common/language'

/**
 * For homes, which stay while other pages come and go: the user's language, and a counter that rises each time he
 * comes back and tells the content to reload.
 */
export function useHomePage() {
  const lang = ref(systemLanguage.value)
  const refresh = ref(0)
  let away = false

  onHide(() => (away = true))
  onShow(() => {
    // Not earlier: a content that is built while another page is on top takes that page's title bar for its own.
    lang.value = systemLanguage.value
    if (away) refresh.value += 1
    away = false
  })

  return { lang, refresh }
}
