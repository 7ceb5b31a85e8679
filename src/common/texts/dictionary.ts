/** One text in both languages. */
export interface Bilingual {
  readonly cn: string
  readonly mn: string
}

export interface Dictionary {
  readonly [name: string]: Bilingual | Dictionary
}
