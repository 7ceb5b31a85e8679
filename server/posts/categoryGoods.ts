/*
 * Describes the classes of animal products, feed and farm crops as plain data, with no logic of
 * its own. Each row names a form, and that form takes the unit and the words of the kinds to make
 * the fields of a post. The import is for types only, so nothing is loaded for it at run time.
 */
import type { ClassRow, Words } from './categoryRows'

/**
 * Shared by the rows sold by this weight. The annotation keeps it a pair; the Chinese word ends up
 * in 元/斤 and 多少斤.
 */
const jing: Words = ['斤', 'ᠵᠢᠩ']

/**
 * Category ids come from the order of the rows: in class 11 the third would be 1103. New rows
 * belong at the end, or the ids of those behind them change, and with them the ids of their fields
 * and options. 皮张 has no Mongolian unit, so its Mongolian price is written without one.
 */
export const produce: ClassRow = {
  name: ['畜产品', 'ᠮᠠᠯ ᠤᠨ ᠪᠦᠲᠦᠭᠡᠭᠳᠡᠬᠦᠨ'],
  categories: [
    {
      name: ['肉类', 'ᠮᠢᠬ᠎ᠠ'],
      form: 'goods',
      pictures: ['meat'],
      unit: jing,
      amounts: [50, 100, 200, 300, 500],
      posts: 35,
      kinds: [
        ['羊肉', 'ᠬᠣᠨᠢᠨ ᠤ ᠮᠢᠬ᠎ᠠ', 32, 45],
        ['牛肉', 'ᠦᠬᠡᠷ ᠦᠨ ᠮᠢᠬ᠎ᠠ', 35, 48],
        ['驼肉', 'ᠲᠡᠮᠡᠭᠡᠨ ᠦ ᠮᠢᠬ᠎ᠠ', 28, 40],
      ],
    },
    {
      name: ['奶食品', 'ᠴᠠᠭᠠᠨ ᠢᠳᠡᠭᠡ'],
      form: 'goods',
      pictures: ['dairy'],
      unit: jing,
      amounts: [5, 10, 20, 30, 50],
      posts: 35,
      kinds: [
        ['奶豆腐', 'ᠬᠤᠷᠤᠳ', 28, 45],
        ['奶皮子', 'ᠥᠷᠥᠮᠡ', 40, 70],
        ['黄油', 'ᠰᠢᠷ᠎ᠠ ᠲᠣᠰᠤ', 50, 80],
      ],
    },
    {
      name: ['绒毛', 'ᠨᠣᠣᠰᠤ ᠨᠣᠣᠯᠣᠭᠤᠷ'],
      form: 'goods',
      pictures: ['wool'],
      unit: jing,
      amounts: [100, 200, 300, 500, 800],
      posts: 30,
      kinds: [
        ['羊毛', 'ᠬᠣᠨᠢᠨ ᠤ ᠨᠣᠣᠰᠤ', 3, 9],
        ['山羊绒', 'ᠢᠮᠠᠭᠠᠨ ᠤ ᠨᠣᠣᠯᠣᠭᠤᠷ', 130, 190],
        ['驼毛', 'ᠲᠡᠮᠡᠭᠡᠨ ᠦ ᠨᠣᠣᠰᠤ', 18, 32],
      ],
    },
    {
      name: ['皮张', 'ᠠᠷᠠᠰᠤ'],
      form: 'goods',
      pictures: ['hides'],
      unit: ['张', ''],
      amounts: [10, 20, 50, 100],
      posts: 12,
      kinds: [
        ['羊皮', 'ᠬᠣᠨᠢᠨ ᠤ ᠠᠷᠠᠰᠤ', 15, 40],
        ['牛皮', 'ᠦᠬᠡᠷ ᠦᠨ ᠠᠷᠠᠰᠤ', 90, 220],
      ],
    },
  ],
}

/**
 * Both categories count in 吨, which has a Mongolian word too, so the price names the unit in both
 * languages.
 */
export const feed: ClassRow = {
  name: ['草料', 'ᠡᠪᠡᠰᠦ ᠲᠡᠵᠢᠭᠡᠯ'],
  categories: [
    {
      name: ['干草', 'ᠬᠠᠭᠤᠷᠠᠢ ᠡᠪᠡᠰᠦ'],
      form: 'goods',
      pictures: ['hay'],
      unit: ['吨', 'ᠲᠣᠨ'],
      amounts: [5, 10, 20, 30, 50, 100],
      posts: 50,
      kinds: [
        ['天然牧草', 'ᠲᠠᠯ᠎ᠠ ᠶᠢᠨ ᠡᠪᠡᠰᠦ', 900, 1400],
        ['羊草', 'ᠬᠢᠶᠠᠭ ᠡᠪᠡᠰᠦ', 1200, 1700],
        ['玉米秸秆', 'ᠡᠷᠳᠡᠨᠢ ᠰᠢᠰᠢ ᠶᠢᠨ ᠢᠰᠢ', 450, 700],
      ],
    },
    {
      name: ['饲料', 'ᠲᠡᠵᠢᠭᠡᠯ'],
      form: 'goods',
      pictures: ['fodder'],
      unit: ['吨', 'ᠲᠣᠨ'],
      amounts: [1, 2, 5, 10, 20],
      posts: 30,
      kinds: [
        ['玉米', 'ᠡᠷᠳᠡᠨᠢ ᠰᠢᠰᠢ', 2300, 2800],
        ['混合饲料', 'ᠬᠣᠯᠢᠮᠠᠭ ᠲᠡᠵᠢᠭᠡᠯ', 2800, 3600],
        ['麸皮', 'ᠬᠢᠪᠡᠭ', 1700, 2200],
      ],
    },
  ],
}

/**
 * The category shows the first of its two pictures, `crops`. 玉米 is a kind under 饲料 as well, yet
 * the two never share an option id, since that is built from the category id.
 */
export const crops: ClassRow = {
  name: ['农产品', 'ᠲᠠᠷᠢᠶᠠᠯᠠᠩ ᠤᠨ ᠪᠦᠲᠦᠭᠡᠭᠳᠡᠬᠦᠨ'],
  categories: [
    {
      name: ['粮食', 'ᠠᠮᠤ ᠲᠠᠷᠢᠶ᠎ᠠ'],
      form: 'goods',
      pictures: ['crops', 'fodder'],
      unit: jing,
      amounts: [100, 200, 500, 1000],
      posts: 15,
      kinds: [
        ['玉米', 'ᠡᠷᠳᠡᠨᠢ ᠰᠢᠰᠢ', 1, 2],
        ['炒米', 'ᠮᠣᠩᠭᠣᠯ ᠪᠤᠳᠠᠭ᠎ᠠ', 6, 12],
      ],
    },
  ],
}
