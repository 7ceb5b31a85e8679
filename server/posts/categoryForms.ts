/*
 * Builds the fields that a category's posts ask for. Constants and small makers describe single
 * fields, the makers fitting them to the unit, kinds and breeds of the goods; `forms` puts them
 * together in order. `propertiesOf` picks a form, adds title and details, and gives each field its
 * id, defaults and numbered options. The field constants are shared by all categories, so they are
 * copied and never changed.
 */
import type { Kind, Words } from './categoryRows'

export type PropertyType =
  | 'number'
  | 'text'
  | 'textarea'
  | 'checkbox'
  | 'radio'
  | 'select'
  | 'date_time'
  | 'time'
  | 'date_day'
  | 'date_month'
  | 'date_year'
  | 'voice'
  | 'picture'
  | 'picture_multiple'

export interface Option {
  id: number
  /** In Chinese */
  value: string
  valueMn: string
}

/** One field of a category's posts. */
export interface Property {
  /**
   * Category id times 100 plus the place in the form, counted from 1.
   */
  id: number
  /** What the market itself knows the field by. */
  code: string
  type: PropertyType
  nameCn: string
  nameMn: string
  descriptionCn?: string
  descriptionMn?: string
  isRequired: 0 | 1
  /**
   * Fixed at 1 to 4 for cover, title, details and price; the others get 10 plus their index and so
   * come after these.
   */
  sort: number
  /** 1: shown on cards, in the place that `titleSort` names: 0 cover, 1 title, 2 description, 4 price */
  isTitle: 0 | 1
  /**
   * 9 for fields that are not on cards, except `photo`, which keeps the 0 of the cover.
   */
  titleSort: number
  titlePrefixCn?: string
  titlePostfixCn?: string
  titlePrefixMn?: string
  titlePostfixMn?: string
  /** 1: means the same in both languages, so the other part may start with it */
  isSyncable: 0 | 1
  options: Option[]
}

/**
 * A field before `propertiesOf` completes it: it may lack whatever has a default, and its options
 * are bare pairs of words without ids.
 */
type Field = Partial<Omit<Property, 'options'>> & Pick<Property, 'code' | 'type' | 'nameCn' | 'nameMn'> & { options?: readonly Words[] }

export interface Goods {
  unit: Words
  /**
   * Read only by the forms `animals` and `breeding`.
   */
  breeds?: readonly Words[]
  kinds: readonly Kind[]
}

/**
 * `more` is spread last, so it can also override what the other arguments set.
 */
const field = (code: string, type: PropertyType, [nameCn, nameMn]: Words, more: Partial<Field> = {}): Field => ({
  code,
  type,
  nameCn,
  nameMn,
  ...more,
})

const REQUIRED = { isRequired: 1 } as const
const cover = field('cover', 'picture', ['封面图片', 'ᠲᠡᠷᠢᠭᠦᠨ ᠵᠢᠷᠤᠭ'], { sort: 1, isTitle: 1, titleSort: 0 })
const title = field('title', 'text', ['标题', 'ᠭᠠᠷᠴᠠᠭ'], {
  ...REQUIRED,
  sort: 2,
  isTitle: 1,
  titleSort: 1,
  isSyncable: 0,
  descriptionCn: '例如：出售羊200只',
  descriptionMn: '200 ᠬᠣᠨᠢ ᠬᠤᠳᠠᠯᠳᠤᠨ᠎ᠠ',
})
const details = field('details', 'textarea', ['详细内容', 'ᠳᠡᠯᠭᠡᠷᠡᠩᠭᠦᠢ ᠠᠭᠤᠯᠭ᠎ᠠ'], {
  sort: 3,
  isTitle: 1,
  titleSort: 2,
  isSyncable: 0,
})
/** In Mongolian animals are counted without a unit, but have their price by the head. */
const heads = ['只', '头', '匹', '峰']
const price = ({ unit: [cn, mn] }: Goods) => {
  // The row's own Mongolian unit wins. Without one, 只 gets the word for a head, while 张 is not in
  // `heads` and gives false, so the Mongolian price names no unit.
  const unitMn = mn || (heads.includes(cn) && 'ᠮᠠᠯ')
  // With the unit 斤 the hint is 元/斤, and the number 32 stands as ￥32/斤. Mongolian has no prefix:
  // currency and unit both follow the number.
  return field('price', 'number', ['价格', 'ᠦᠨ᠎ᠡ'], {
    descriptionCn: `元/${cn}`,
    descriptionMn: unitMn ? `ᠲᠥᠭᠥᠷᠢᠭ/${unitMn}` : 'ᠨᠢᠭᠡᠵᠢ ᠶᠢᠨ ᠦᠨ᠎ᠡ',
    sort: 4,
    isTitle: 1,
    titleSort: 4,
    titlePrefixCn: '￥',
    titlePostfixCn: `/${cn}`,
    titlePostfixMn: unitMn ? ` ᠲᠥᠭᠥᠷᠢᠭ/${unitMn}` : ' ᠲᠥᠭᠥᠷᠢᠭ',
  })
}

/**
 * Always required. Only `trade` shows its options as radio buttons.
 */
const choice = (code: string, name: Words, options: readonly Words[]) =>
  field(code, code === 'trade' ? 'radio' : 'select', name, { ...REQUIRED, options })
const trade = choice(
  'trade',
  ['供求', 'ᠠᠷᠠᠯᠵᠢᠶ᠎ᠠ'],
  [
    ['出售', 'ᠬᠤᠳᠠᠯᠳᠤᠬᠤ'],
    ['求购', 'ᠬᠤᠳᠠᠯᠳᠤᠨ ᠠᠪᠬᠤ'],
  ],
)
/**
 * Shares the code `trade`, so code that looks for that field finds it on land too. In both, the
 * offer is the first option and the request the second, which keeps their ids ending in 01 and 02.
 */
const lease = choice(
  'trade',
  ['供求', 'ᠠᠷᠠᠯᠵᠢᠶ᠎ᠠ'],
  [
    ['出租', 'ᠲᠦᠷᠢᠶᠡᠰᠦᠯᠡᠭᠦᠯᠬᠦ'],
    ['求租', 'ᠲᠦᠷᠢᠶᠡᠰᠦᠯᠡᠨ ᠠᠪᠬᠤ'],
  ],
)
/**
 * A kind carries numbers behind its two words; only the words become an option.
 */
const kind = ({ kinds }: Goods) =>
  choice(
    'kind',
    ['类型', 'ᠲᠥᠷᠥᠯ'],
    kinds.map(([cn, mn]) => [cn, mn]),
  )
const breed = ({ breeds = [] }: Goods) => choice('breed', ['品种', 'ᠡᠭᠦᠯᠳᠡᠷ'], breeds)
const amount = ({ unit: [cn] }: Goods) =>
  field('amount', 'number', ['数量', 'ᠲᠣᠭ᠎ᠠ'], { descriptionCn: `多少${cn}`, descriptionMn: 'ᠲᠣᠭ᠎ᠠ' })
const condition = field('condition', 'checkbox', ['牲畜状态', 'ᠮᠠᠯ ᠤᠨ ᠪᠠᠢᠳᠠᠯ'], {
  options: [
    ['已打疫苗', 'ᠸᠠᠺᠼᠢᠨ ᠲᠠᠷᠢᠭᠰᠠᠨ'],
    ['有耳标', 'ᠴᠢᠬᠢᠨ ᠦ ᠲᠡᠮᠳᠡᠭ ᠲᠡᠢ'],
    ['有检疫证明', 'ᠭᠡᠷᠡᠴᠢᠯᠡᠬᠦ ᠪᠢᠴᠢᠭ ᠲᠡᠢ'],
  ],
})
const leaves = field('leaves', 'date_day', ['出栏日期', 'ᠬᠠᠰᠢᠶᠠᠨ ᠠᠴᠠ ᠭᠠᠷᠭᠠᠬᠤ ᠡᠳᠦᠷ'])
const visit = field('visit', 'date_time', ['看畜时间', 'ᠮᠠᠯ ᠦᠵᠡᠬᠦ ᠴᠠᠭ'])
const call = field('call', 'time', ['联系时间', 'ᠬᠣᠯᠪᠣᠭᠳᠠᠬᠤ ᠴᠠᠭ'])
const month = field('month', 'date_month', ['生产月份', 'ᠪᠦᠲᠦᠭᠡᠭᠰᠡᠨ ᠰᠠᠷ᠎ᠠ'])
const year = field('year', 'date_year', ['购买年份', 'ᠬᠤᠳᠠᠯᠳᠤᠨ ᠠᠪᠤᠭᠰᠠᠨ ᠣᠨ'])
const voice = field('voice', 'voice', ['语音介绍', 'ᠳᠠᠭᠤᠨ ᠲᠠᠨᠢᠯᠴᠠᠭᠤᠯᠭ᠎ᠠ'], { isSyncable: 0 })
const album = field('album', 'picture_multiple', ['更多照片', 'ᠪᠤᠰᠤᠳ ᠭᠡᠷᠡᠯ ᠵᠢᠷᠤᠭ'])
/**
 * Keeps the code, type and first place of the cover, but stays off the cards.
 */
const photo: Field = { ...cover, isTitle: 0, nameCn: '照片', nameMn: 'ᠭᠡᠷᠡᠯ ᠵᠢᠷᠤᠭ' }
const remark = field('remark', 'text', ['备注', 'ᠲᠡᠮᠳᠡᠭᠯᠡᠯ'], { isSyncable: 0 })

/**
 * Still has the code `year`, as `mated` below keeps `month` and `lost` keeps `visit`. A form must
 * therefore not hold both a field and its variant, or two fields would share one code.
 */
const born = { ...year, nameCn: '出生年份', nameMn: 'ᠲᠥᠷᠥᠭᠰᠡᠨ ᠣᠨ' }
const mated = { ...month, nameCn: '配种月份', nameMn: 'ᠬᠡᠭᠡᠯᠲᠦᠭᠦᠯᠬᠦ ᠰᠠᠷ᠎ᠠ' }
const lost = { ...visit, ...REQUIRED, nameCn: '丢失时间', nameMn: 'ᠭᠡᠭᠡᠭᠳᠡᠭᠰᠡᠨ ᠴᠠᠭ' }

/** What each form asks besides the title and the description. */
const forms = {
  // The order in these lists decides the ids, and the sort where none is fixed. A field put in the
  // middle renumbers all after it, including title and details.
  animals: (goods: Goods) => [cover, price(goods), trade, breed(goods), kind(goods), amount(goods), condition, leaves, voice],
  /** Every type of field there is */
  breeding: (goods: Goods) => [
    cover,
    price(goods),
    trade,
    breed(goods),
    kind(goods),
    amount(goods),
    condition,
    born,
    mated,
    leaves,
    visit,
    call,
    remark,
    voice,
    album,
  ],
  goods: (goods: Goods) => [cover, price(goods), trade, kind(goods), amount(goods), month, remark],
  land: (goods: Goods) => [cover, price(goods), lease, kind(goods), amount(goods), remark, album],
  machines: (goods: Goods) => [cover, price(goods), trade, kind(goods), year, album],
  services: (goods: Goods) => [photo, price(goods), kind(goods), call, voice],
  lost: (goods: Goods) => [cover, kind(goods), amount(goods), lost, voice],
}

export type FormName = keyof typeof forms | 'none'

export function propertiesOf(form: FormName, goods: Goods, categoryId: number): Property[] {
  // Has to come before the lookup, as `forms` has no such key. These categories get no title or
  // details either.
  if (form === 'none') return []
  // Title and details stand last and take the last ids, but their sort of 2 and 3 brings them up
  // behind the cover.
  const fields = [...forms[form](goods), title, details]
  return fields.map(({ options = [], ...given }, i) => {
    // In category 1101 with the form `animals`, `trade` is the third field: id 110103, sort 12,
    // and its first option is 11010301. Beyond 99 fields the ids would run into those of the next
    // category.
    const id = categoryId * 100 + i + 1
    return {
      id,
      isRequired: 0,
      sort: 10 + i,
      isTitle: 0,
      titleSort: 9,
      isSyncable: 1,
      ...given,
      options: options.map(([value, valueMn], k) => ({ id: id * 100 + k + 1, value, valueMn })),
    }
  })
}
