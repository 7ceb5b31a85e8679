import pinyin from 'js-pinyin'

/** Signs that are read otherwise in names than in most words */
const inNames: Record<string, string> = { 曾: 'Z', 长: 'C', 单: 'S', 解: 'X', 仇: 'Q', 覃: 'Q', 尉: 'Y' }

/** The letter that a Chinese name begins with in pinyin; nothing for other names. */
export function letterOf(name: string): string {
  const first = name.trim().charAt(0)
  return inNames[first] ?? (/[\u4e00-\u9fa5]/.test(first) ? pinyin.getCamelChars(first) : '')
}

/** "WuLanTuGa" */
export const pinyinOf = (name: string): string => pinyin.getFullChars(name)
