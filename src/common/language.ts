import { getCurrentInstance, inject, provide, ref, type InjectionKey } from 'vue'
import type { Bilingual } from './texts/dictionary'
import { fill } from './texts/fill'

export type Lang = 'cn' | 'mn'

/** The language the user chose. It decides which twin of a page opens; a page itself never changes its language. */
export const systemLanguage = ref<Lang>('cn')

const screenLang: InjectionKey<Lang> = Symbol('lang')

/** What a component provides reaches those in it, but not the composables that it calls itself. */
const ownLangs = new WeakMap<object, Lang>()

/**
 * The language of a screen and its texts. A screen hands in its own first of all, which also reaches every widget in it, and
 * every composable that it calls; these call this without.
 */
export function useLang(own?: Lang) {
  const self = getCurrentInstance()
  const around = () => (self ? (ownLangs.get(self) ?? inject(screenLang, systemLanguage.value)) : systemLanguage.value)
  const lang = own ?? around()
  if (own) {
    provide(screenLang, own)
    if (self) ownLangs.set(self, own)
  }
  return {
    lang,
    cn: lang === 'cn',
    t: (text: Bilingual, ...values: (string | number)[]) => fill(text[lang], values),
  }
}

/** How the servers number a language. */
export const languageNumber = (lang: Lang) => (lang === 'cn' ? 0 : 1)

/** The `sys_lang` of requests and uploads: a record's own `language` decides before the user's. */
export function sysLang(language?: unknown): string {
  if (language === undefined || language === null) return systemLanguage.value === 'mn' ? 'mn' : 'zh_CN'
  return { 0: 'zh_CN', 1: 'mn' }[Number(language)] ?? ''
}
