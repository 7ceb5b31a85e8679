/** This list speaks both languages at once. */
export const propertyTexts = {
  region: 'ᠭᠠᠵᠠᠷ ᠣᠷᠤᠨ',
  allRegions: '全部地区',
  filter: 'ᠰᠢᠭ᠍ᠰᠢᠨ ᠰᠤᠩᠭᠤᠬᠤ',
}

export const propertyOrders = [
  { text: 'ᠣᠶᠤᠨᠴᠢ ᠳᠠᠷᠠᠭᠠᠯᠠᠯ', orderby: 'id' },
  { text: '发布时间', orderby: 'create_time' },
  { text: '浏览量', orderby: 'pageviews' },
]
