import pinyin from 'js-pinyin'

/** The letter that a Chinese name begins with in pinyin; nothing for other names. */
export function letterOf(name: string): string {
  const first = name.trim().charAt(0)
  return /[\u4e00-\u9fa5]/.test(first) ? pinyin.getCamelChars(first) : ''
}

/** "WuLanTuGa" */
export const pinyinOf = (name: string): string => pinyin.getFullChars(name)
