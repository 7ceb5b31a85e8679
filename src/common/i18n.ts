import type { Lang } from './language'
import { fill } from './texts/fill'
import { herdsman } from './texts/herdsman'
import { herdsmanHelp } from './texts/herdsmanHelp'
import { pasture } from './texts/pasture'
import { villageAdmin } from './texts/villageAdmin'
import { words } from './texts/words'

export const notTranslated = 'This word Not translated !'

type Values = (string | number)[]

function own(node: unknown, name: string): unknown {
  return typeof node === 'object' && node !== null && Object.prototype.hasOwnProperty.call(node, name)
    ? (node as Record<string, unknown>)[name]
    : undefined
}

function find(root: unknown, names: string[], lang: Lang | undefined, values: Values): string {
  let node = root
  for (const name of names) node = own(node, name)
  if (node === undefined) return notTranslated
  const text = lang && own(node, lang)
  return typeof text === 'string' ? fill(text, values) : ''
}

const dictionaries = { herdsman, herdsmanHelp, pasture, villageAdmin }

let storedLang: Lang | undefined

/**
 * Texts by the name of their dictionary and a dotted key: `m` Mongolian, `h` Chinese, `t` in the stored language,
 * which is read once. Screens that know their texts take them from the dictionaries directly.
 */
export const $i18n = {
  m: (dictionary: string, key?: string, ...values: Values) => lookup('mn', dictionary, key, values),
  h: (dictionary: string, key?: string, ...values: Values) => lookup('cn', dictionary, key, values),
  t(dictionary: string, key?: string, ...values: Values) {
    if (key !== undefined && !storedLang) {
      uni.getStorage({
        key: 'systemLanguage',
        success: ({ data }) => (storedLang = data as Lang),
        fail: () => (storedLang = 'mn'),
      })
    }
    return lookup(storedLang, dictionary, key, values)
  },
}

function lookup(lang: Lang | undefined, dictionary: string, key: string | undefined, values: Values) {
  return key === undefined ? '' : find(own(dictionaries, dictionary), key.split('.'), lang, values)
}

let wordLang: Lang = 'mn'

function word(lang: Lang, key?: string) {
  if (key === undefined) return ''
  wordLang = lang
  return find(words, [key], lang, [])
}

/** The shared word list by key. It keeps a language of its own: the one that `mn` or `cn` last asked for. */
export const $translation = {
  t: (key?: string, ...values: Values) => (key === undefined ? '' : find(words, key.split('.'), wordLang, values)),
  mn: (key?: string) => word('mn', key),
  cn: (key?: string) => word('cn', key),
}
