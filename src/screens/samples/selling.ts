/*
 * Fills the Chinese pages for selling and supplying with fixed content. Two paths run alike:
 * Selladdock and Supply each lead through a choice of species and a page of herds to the animals
 * of one herd. Pages that show the same thing share one object, so an edit to saleManagement
 * changes three routes, and one to tasks or ofHerd changes two.
 */
import { choice, herds, many, noPicture, search, speciesRows, type Card, type Part, type Samples } from './parts'

/**
 * Has no number of its own; Selladdock and Supply put one more fact in front by spreading it. The
 * price fits the weight and the unit price in offer: 48 × 34 = 1632.
 */
const animal: Card['facts'] = [
  ['品种：', '乌珠穆沁羊'],
  ['岁数：', '2岁'],
  ['性别：', '公'],
  ['档案：', '1.2次/日'],
  ['当前体重：', '48KG'],
  ['当前价格：', '1632元'],
]
/**
 * Used whole by Sellply. Selladdock spreads it and sets facts afterwards; in the other order these
 * facts would win.
 */
const toSell: Card = { title: '编号：SU001', picture: noPicture, facts: animal }

/** An animal as it is offered. */
const offer: Card['facts'] = [
  ['编号：', 'SU001'],
  ['当前体重：', '48KG'],
  ['品种：', '乌珠穆沁羊'],
  ['单价：', '34元/KG'],
  ['岁数：', '2岁'],
  ['当前价格：', '1632元'],
  ['性别：', '公'],
  ['订金：', '100元'],
  ['档案率：', '1.2次/日'],
  ['出售日期：', '2021-09-15', true],
]

/** What a pasture could change of an offer. */
const saleManagement: Part[] = [
  { cards: [{ title: '浏览：26  9月15日', picture: '/static/pasture/pasture-yzs.png', facts: offer }] },
  {
    rows: [
      { label: '单价', value: '34元/KG' },
      { label: '订金', value: '100元/头' },
      { label: '出售时间', value: '2021-09-15' },
    ],
  },
  { buttons: [{ text: '查看档案' }, { text: '上架/下架' }, { text: '删除', danger: true }] },
]

/**
 * The added fact is a name without a value, which makes eleven facts on each of the seven cards.
 */
const tasks: Part[] = [search, { cards: many(7, { facts: [...offer, ['锡林郭勒牧业公司']] }) }]
/**
 * Title and action for the herd pages too, which spread it and add their own parts.
 */
const cattle = { title: '选择牛（76）', action: '提交' }
const ofHerd = { ...cattle, parts: [search, choice(...many(7, 'SU001'))] }

/** Choosing animals to sell or to supply, and what becomes of an offer. */
export const selling: Samples = {
  '/pages/pasture/cn/Sell/Selladdock': {
    parts: [
      { cards: many(3, { ...toSell, facts: [['编号：', 'SU001'], ...animal] }) },
      { buttons: [{ text: '+', leads: '/pages/pasture/cn/Sell/Sellchoice' }] },
    ],
  },
  '/pages/pasture/cn/Sell/Sellchoice': { parts: [speciesRows('/pages/pasture/cn/Sell/Sellcattle')] },
  '/pages/pasture/cn/Sell/Sellcattle': {
    ...cattle,
    parts: [search, herds('/pages/pasture/cn/Sell/Sellcattlegroup'), choice(...many(4, 'SU001'))],
  },
  '/pages/pasture/cn/Sell/Sellcattlegroup': ofHerd,
  '/pages/pasture/cn/Sell/Sellply': { parts: [{ cards: many(3, toSell) }, { buttons: [{ text: '+' }] }] },
  '/pages/pasture/cn/Sell/tration': { parts: saleManagement },
  '/pages/pasture/cn/Hase/Saletube': { parts: saleManagement },
  '/pages/pasture/cn/My/myorderto': { parts: saleManagement },
  '/pages/pasture/cn/Hase/task': { parts: tasks },
  '/pages/pasture/cn/My/mission': { parts: tasks },
  '/pages/pasture/cn/Hase/Supply': {
    parts: [
      { cards: many(3, { picture: noPicture, facts: [['品种：', '绵羊'], ...animal] }) },
      { buttons: [{ text: '+', leads: '/pages/pasture/cn/Hase/Choice' }] },
    ],
  },
  '/pages/pasture/cn/Hase/Choice': { parts: [speciesRows('/pages/pasture/cn/Hase/Choosecattle')] },
  '/pages/pasture/cn/Hase/Choosecattle': {
    ...cattle,
    parts: [search, herds('/pages/pasture/cn/Hase/Choosecattlegroup'), choice(...many(4, 'SU001'))],
  },
  '/pages/pasture/cn/Hase/Choosecattlegroup': ofHerd,
}
