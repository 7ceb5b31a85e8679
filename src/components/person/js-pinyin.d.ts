declare module 'js-pinyin' {
  const pinyin: {
    /** The first letters of all characters, as capitals */
    getCamelChars(text: string): string
    /** "WuLan" */
    getFullChars(text: string): string
  }
  export default pinyin
}
