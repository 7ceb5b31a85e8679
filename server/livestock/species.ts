/**
 * Turns a fixed table of livestock kinds into the species list of the world. Ids follow from the
 * places in the table, and each icon is a file id obtained through the picture function that the
 * caller passes in.
 */
export interface Species {
  id: number
  name: string
  nameMn: string
  /** File id */
  icon: number
  livestockVarietyEntitys: { id: number; name: string; nameMn: string }[]
}

type Row = [name: string, nameMn: string]

/**
 * The order is part of the data: prices, weights and flocks refer to species by number, so new
 * ones go at the end. A species has room for ten varieties; an eleventh under cattle would get 21,
 * the id of the first sheep variety.
 */
const rows: { species: Row; picture: string; varieties: Row[] }[] = [
  {
    species: ['牛', 'ᠦᠬᠡᠷ'],
    picture: 'cattle',
    varieties: [
      ['蒙古牛', 'ᠮᠣᠩᠭᠣᠯ ᠦᠬᠡᠷ'],
      ['西门塔尔牛', 'ᠰᠢᠮᠮᠧᠨᠲ᠋ᠠᠯ ᠦᠬᠡᠷ'],
      ['安格斯牛', 'ᠠᠩᠭᠤᠰ ᠦᠬᠡᠷ'],
      ['三河牛', 'ᠭᠤᠷᠪᠠᠨ ᠭᠣᠣᠯ ᠤᠨ ᠦᠬᠡᠷ'],
    ],
  },
  {
    species: ['绵羊', 'ᠬᠣᠨᠢ'],
    picture: 'sheep',
    varieties: [
      ['乌珠穆沁羊', 'ᠦᠵᠦᠮᠦᠴᠢᠨ ᠬᠣᠨᠢ'],
      ['苏尼特羊', 'ᠰᠥᠨᠢᠳ ᠬᠣᠨᠢ'],
      ['呼伦贝尔羊', 'ᠬᠥᠯᠥᠨ ᠪᠤᠢᠷ ᠬᠣᠨᠢ'],
      ['察哈尔羊', 'ᠴᠠᠬᠠᠷ ᠬᠣᠨᠢ'],
    ],
  },
  {
    species: ['山羊', 'ᠢᠮᠠᠭ᠎ᠠ'],
    picture: 'goat',
    varieties: [['阿尔巴斯绒山羊', 'ᠠᠷᠪᠠᠰ ᠢᠮᠠᠭ᠎ᠠ']],
  },
  {
    species: ['马', 'ᠮᠣᠷᠢ'],
    picture: 'horse',
    varieties: [['蒙古马', 'ᠮᠣᠩᠭᠣᠯ ᠮᠣᠷᠢ']],
  },
  {
    species: ['骆驼', 'ᠲᠡᠮᠡᠭᠡ'],
    picture: 'camel',
    varieties: [['阿拉善双峰驼', 'ᠠᠯᠠᠱᠠ ᠶᠢᠨ ᠬᠣᠶᠠᠷ ᠪᠥᠬᠥᠲᠦ ᠲᠡᠮᠡᠭᠡ']],
  },
]

/** Species 1 to 5; the varieties of species 2 are 21, 22 and on. */
export const makeSpecies = (picture: (name: string) => number): Species[] =>
  rows.map(({ species: [name, nameMn], picture: file, varieties }, i) => ({
    id: i + 1,
    name,
    nameMn,
    icon: picture(`animals/${file}.svg`),
    livestockVarietyEntitys: varieties.map(([name, nameMn], j) => ({ id: (i + 1) * 10 + j + 1, name, nameMn })),
  }))
