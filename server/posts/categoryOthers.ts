/*
 * Tables that describe what posts about land, equipment and services look like; there is no logic
 * here. Names come in pairs, Chinese first and Mongolian second, and a kind adds its low and high
 * price after the two names. categoryRows.ts takes the three constants into the classes of the
 * first industry, while this side imports nothing but a type from it, so no import cycle remains
 * at run time.
 */
import type { ClassRow } from './categoryRows'

/**
 * The three pictures stand in the order of the three kinds, so a kind that is added or moved needs
 * the same change in the pictures.
 */
export const land: ClassRow = {
  name: ['草场', 'ᠪᠡᠯᠴᠢᠭᠡᠷ'],
  categories: [
    {
      name: ['草场租赁', 'ᠪᠡᠯᠴᠢᠭᠡᠷ ᠲᠦᠷᠢᠶᠡᠰᠦᠯᠡᠬᠦ'],
      form: 'land',
      pictures: ['summer', 'winter', 'steppe'],
      unit: ['亩', 'ᠮᠦ᠋'],
      amounts: [500, 800, 1000, 1500, 2000, 3000, 5000],
      posts: 40,
      kinds: [
        ['夏营地', 'ᠵᠤᠰᠠᠯᠠᠩ', 6, 14],
        ['冬营地', 'ᠡᠪᠦᠯᠵᠢᠶ᠎ᠡ', 8, 16],
        ['打草场', 'ᠬᠠᠳᠤᠯᠠᠩ', 12, 25],
      ],
    },
  ],
}

/**
 * The tractor is listed twice in the first category so that the truck stays third, beside the
 * third kind, 货车.
 */
export const equipment: ClassRow = {
  name: ['设备', 'ᠲᠥᠬᠥᠭᠡᠷᠦᠮᠵᠢ'],
  categories: [
    {
      name: ['机械', 'ᠮᠠᠰᠢᠨ'],
      form: 'machines',
      pictures: ['tractor', 'tractor', 'truck'],
      unit: ['台', ''],
      amounts: [1],
      posts: 30,
      kinds: [
        ['打草机', 'ᠡᠪᠡᠰᠦ ᠬᠠᠳᠤᠬᠤ ᠮᠠᠰᠢᠨ', 3500, 12000],
        ['拖拉机', 'ᠲᠷᠠᠺᠲ᠋ᠣᠷ', 18000, 65000],
        ['货车', 'ᠠᠴᠢᠶᠠᠨ ᠤ ᠲᠡᠷᠭᠡ', 25000, 80000],
      ],
    },
    {
      name: ['生活用品', 'ᠠᠮᠢᠳᠤᠷᠠᠯ ᠤᠨ ᠬᠡᠷᠡᠭᠯᠡᠯ'],
      form: 'machines',
      pictures: ['ger', 'saddle'],
      unit: ['件', ''],
      amounts: [1],
      posts: 25,
      kinds: [
        ['蒙古包', 'ᠮᠣᠩᠭᠣᠯ ᠭᠡᠷ', 6000, 22000],
        ['马鞍', 'ᠡᠮᠡᠭᠡᠯ', 1200, 6000],
      ],
    },
  ],
}

/**
 * The rows differ in what they fill in. 兽医 and 配种 name a profession, which limits who may post;
 * lost animals have prices from 0 to 0; 其他 has neither kinds nor pictures, so a reader of the rows
 * can't count on a first element.
 */
export const services: ClassRow = {
  name: ['服务', 'ᠦᠢᠯᠡᠴᠢᠯᠡᠭᠡ'],
  categories: [
    {
      name: ['兽医', 'ᠮᠠᠯ ᠤᠨ ᠡᠮᠴᠢ'],
      form: 'services',
      pictures: ['vet'],
      unit: ['次', 'ᠤᠳᠠᠭ᠎ᠠ'],
      amounts: [1],
      posts: 6,
      profession: ['执业兽医', 'ᠮᠠᠯ ᠤᠨ ᠡᠮᠴᠢ'],
      kinds: [
        ['治病', 'ᠮᠠᠯ ᠡᠮᠴᠢᠯᠡᠬᠦ', 50, 200],
        ['打疫苗', 'ᠸᠠᠺᠼᠢᠨ ᠲᠠᠷᠢᠬᠤ', 30, 100],
      ],
    },
    {
      name: ['帮工', 'ᠲᠤᠰᠠᠯᠠᠮᠵᠢ'],
      form: 'services',
      pictures: ['wool', 'work', 'truck'],
      unit: ['天', 'ᠡᠳᠦᠷ'],
      amounts: [1],
      posts: 30,
      kinds: [
        ['剪羊毛', 'ᠨᠣᠣᠰᠤ ᠬᠢᠷᠭᠠᠬᠤ', 200, 350],
        ['打草', 'ᠡᠪᠡᠰᠦ ᠬᠠᠳᠤᠬᠤ', 250, 400],
        ['运输牲畜', 'ᠮᠠᠯ ᠲᠡᠭᠡᠬᠦ', 300, 900],
      ],
    },
    {
      name: ['寻找牲畜', 'ᠮᠠᠯ ᠡᠷᠢᠬᠦ'],
      form: 'lost',
      pictures: ['cattle', 'horse', 'camel'],
      unit: ['头', ''],
      amounts: [1, 2, 3, 4, 5],
      posts: 15,
      kinds: [
        ['牛', 'ᠦᠬᠡᠷ', 0, 0],
        ['马', 'ᠮᠣᠷᠢ', 0, 0],
        ['骆驼', 'ᠲᠡᠮᠡᠭᠡ', 0, 0],
      ],
    },
    {
      name: ['其他', 'ᠪᠤᠰᠤᠳ'],
      form: 'none',
      pictures: [],
      unit: ['件', ''],
      amounts: [1],
      posts: 5,
      kinds: [],
    },
    {
      name: ['配种', 'ᠬᠡᠭᠡᠯᠲᠦᠭᠦᠯᠬᠦ'],
      form: 'services',
      pictures: ['ram'],
      unit: ['次', 'ᠤᠳᠠᠭ᠎ᠠ'],
      amounts: [1],
      posts: 4,
      profession: ['配种员', 'ᠬᠡᠭᠡᠯᠲᠦᠭᠦᠯᠦᠭᠴᠢ'],
      kinds: [['配种', 'ᠬᠡᠭᠡᠯᠲᠦᠭᠦᠯᠬᠦ', 80, 300]],
    },
  ],
}
