/*
 * Fills the Mongolian pages for supplying, selling and closing an order with fixed content. Lists
 * of facts are written once and repeated on cards through many, and routes tie the pages into a
 * path: Close leads to Closedetails, then Operation, and from there to Payment or changePayment,
 * where it ends. Sellindex leads to its details in the same way.
 */
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'
import { many, noPicture, type Card, type Part, type Samples } from './parts'

/**
 * Not interchangeable with pasture itself: both have a weight and a unitPrice, and wanted takes
 * those two from pasture, while offer takes them from here.
 */
const { livestock } = pasture
/**
 * Serves both as the start of the page keys and of the links to them, so a renamed page must be
 * changed in both places.
 */
const management = '/pages/pasture/mn/share/management'

/**
 * many puts this same array on all five cards of Supply without copying it, so a change to one
 * card's facts would show on each.
 */
const animal: Card['facts'] = [
  [livestock.earTagCode.mn, '0000000'],
  [livestock.typeId.mn, '0000000'],
  [livestock.breedId.mn, '0000000'],
  [livestock.age.mn, '0000000'],
  [livestock.sex.mn, '0000000'],
  [livestock.archivesRate.mn, '0000000'],
  [livestock.weight.mn, '0000000'],
  [livestock.price.mn, '0000000'],
]

/**
 * A fact may be a name alone, as seven of these are. Its value may also be a number, like the 26
 * views; rows take only strings, which is why the details page passes its numbers through String.
 */
const offer: Card['facts'] = [
  [livestock.earTagCode.mn, '1000017'],
  [livestock.breedId.mn, pasture.sheep.mn],
  [livestock.age.mn],
  [livestock.sex.mn],
  [livestock.archivesRate.mn],
  [livestock.weight.mn],
  [livestock.price.mn],
  [livestock.unitPrice.mn],
  [pasture.frontMoney.mn],
  [livestock.preSaleTime.mn, '2021-09-15'],
  [pasture.views.mn, 26],
]

/**
 * The sums agree: 34 a kilo × 48 kilos = 1632, and 1532 is left after 100. Closedetails shows two
 * such cards, so its totals are 3264 and 3064, and 3064 returns on the pages up to payment. Change
 * one figure and the others must follow. The third element, true, makes the balance strong.
 */
const wanted: Card['facts'] = [
  [pasture.code.mn, 'SU001'],
  [pasture.unitPrice.mn, '￥34/KG'],
  [pasture.totalPrice.mn, '￥1632'],
  [pasture.weight.mn, '48KG'],
  [pasture.balancePayment.mn, '￥1532', true],
]

/** The two ways to pay. */
const payments = (cash?: string): Part => ({ rows: [{ label: pasture.cashPayment.mn, value: cash }, { label: pasture.onlinePayment.mn }] })

/** What a pasture sells, and how an order is collected and paid, in Mongolian alone. */
export const mongolian: Samples = {
  '/pages/pasture/mn/Hase/Supply': {
    title: pasture.iSupplyGoods.mn,
    parts: [{ cards: many(5, { picture: noPicture, facts: animal }) }, { buttons: [{ text: '+' }] }],
  },
  '/pages/pasture/mn/Sell/Sellindex': {
    title: pasture.mySale.mn,
    parts: [
      { text: `12 ${pasture.cow.mn}᠂ 36 ${pasture.sheep.mn}᠂ ${pasture.preSaleCount.mn} ￥58000᠂ ${pasture.frontMoney.mn} ￥4800` },
      { cards: many(7, { picture: noPicture, facts: offer }), leads: '/pages/pasture/mn/Sell/details' },
    ],
  },
  '/pages/pasture/mn/Sell/details': {
    title: pasture.mySale.mn,
    parts: [
      { pictures: [noPicture, noPicture] },
      {
        rows: [
          ...many(17, { label: pasture.views.mn, value: pasture.sheep.mn }),
          ...[12, 26, 31, 48].map((value) => ({ label: pasture.views.mn, value: String(value) })),
        ],
      },
    ],
  },
  [`${management}/Close`]: {
    title: pasture.orderManage.mn,
    parts: [{ cards: many(2, { title: pasture.closingRequest.mn, facts: wanted }), leads: `${management}/Closedetails` }],
  },
  [`${management}/Closedetails`]: {
    title: pasture.purchasingInformation.mn,
    parts: [
      { cards: many(2, { title: `${pasture.purchasingInformation.mn} (KG)`, picture: noPicture, facts: wanted }) },
      { text: `${pasture.sheep.mn} 2᠂ ${pasture.totalPrice.mn} ￥3264᠂ ${pasture.balancePayment.mn} ￥3064` },
      {
        buttons: [
          { text: pasture.collectBar.mn, leads: `${management}/Operation`, danger: true },
          { text: pasture.iAgree.mn },
          { text: pasture.refuse.mn },
        ],
      },
    ],
  },
  [`${management}/Operation`]: {
    title: pasture.collectBar.mn,
    parts: [
      { text: `${pasture.sheep.mn} 2` },
      { text: `${pasture.totalPrice.mn} ￥3264` },
      { text: `${pasture.balancePayment.mn} ￥3064`, strong: true },
      {
        buttons: [
          { text: words.pay.mn, leads: `${management}/Payment` },
          { text: pasture.changePayment.mn, leads: `${management}/changePayment` },
        ],
      },
    ],
  },
  [`${management}/Payment`]: { title: words.pay.mn, parts: [{ text: `${pasture.payPrice.mn} ￥3064` }, payments()] },
  [`${management}/changePayment`]: {
    title: words.changePaymentScheme.mn,
    parts: [{ text: `[${pasture.changePayment.mn}] ${pasture.payPrice.mn}` }, payments('￥3064')],
  },
}
