/** What is recorded about animals, with the names that Chinese screens show, in their order. */
export const kinds = {
  DRINKING_WATER: '饮水',
  FEED: '喂料',
  FEEDING_GRASS: '喂草',
  GRAZE: '放牧',
  GROW_SEEDLINGS: '疫苗',
  SHEARER: '剪羊毛',
  TREATMENT: '治病',
  WEIGHT: '体重',
}

export type Kind = keyof typeof kinds

export const isKind = (text: string): text is Kind => Object.hasOwn(kinds, text)
