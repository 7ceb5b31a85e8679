/*
 * Fills the trade records of a new world: partners, purchase requests, presales, one order in each
 * state, a reminder and reviews. An entry's position picks its animal, price and partner through
 * remainders, and dates are counted from today. Presales, orders and reviews belong to the first
 * pasture, so at least one has to exist. The orders are made before the reminder, which holds one
 * of them.
 */
import { Chance } from '../common/chance'
import { formatDay } from '../common/time'
import type { World } from '../world'
import { goodsOf, pairOf, type Partner, type Trade, type TradeOrder } from './records'

const day = 86_400_000
const inDays = (days: number) => formatDay(new Date(Date.now() + days * day))

const merchants = ['草原情肉业', '锡盟牧歌商贸', '赛罕塔拉肉食', '蒙之源牛羊贸易', '北疆鲜羊肉行', '额仁淖尔商行']
const factories = ['西乌旗天牧屠宰厂', '锡林浩特伊赫塔拉屠宰厂']

/** What buyers on the purchasing platform usually pay for a kilogram of carcass: sheep, cattle, goats, horses and camels. */
const prices = [58, 64, 52, 46, 50]

/** The purchasing platform's world: merchants who look for animals, and what the pastures of the little world trade with them. */
export function makeTrade({ nextId, people, pastures, ranchCatalogue, files }: World): Trade {
  const chance = new Chance(16)
  const buyers = people.list.slice(-3)
  const partners: Partner[] = [...merchants, ...factories].map((name, at) => {
    // The eight partners share the last three people in turn, so partners 0, 3 and 6 have the same
    // user; these are also the ones without a phone.
    const { id: userId, mobile } = buyers[at % buyers.length]!
    return { id: 9001 + at, name, userId, phone: at % 3 ? mobile : '', mobile }
  })
  // Merchants fill the first six places and factories follow: factory(3) is place 6 + 3 % 2 = 7.
  // The triggers rely on this order too.
  const factory = (at: number) => pairOf(partners[merchants.length + (at % factories.length)]!)
  const merchant = (at: number) => pairOf(partners[at % merchants.length]!)

  // Each request is a third of a day older than the one before, from today to 15 days back, so the
  // list runs from newest to oldest. Every fourth has no factory yet. Price and animal match only
  // while the catalogue has five types in the order of prices.
  const purchases = Array.from({ length: 46 }, (_, at) => ({
    id: nextId(),
    create_uid: merchant(at),
    ...goodsOf(ranchCatalogue, at, chance.between(2, 40) * 5, prices[at % 5]! + chance.between(-3, 4)),
    purchase_time: inDays(chance.between(5, 60)),
    start_production_time: inDays(-at / 3),
    factory_id: at % 4 ? factory(at) : (false as const),
    views: chance.between(3, 400),
  }))

  const [home] = pastures.list
  // The goods are spread first because a presale needs framing_method as a pair, which has to
  // replace their plain text. The counts are 20, 35, 50 and 65.
  const presales = Array.from({ length: 4 }, (_, at) => ({
    ...goodsOf(ranchCatalogue, at, 20 + at * 15, prices[at]!),
    id: nextId(),
    framing_method: pairOf(ranchCatalogue.methods[at % 2]!),
    planned_launch_time: inDays(30 + at * 9),
    ranch_id: home!.id,
    create_date: inDays(-at * 4),
    views: chance.between(5, 90),
  }))

  // Odd positions are presale orders with a planned launch, even ones purchase orders with a
  // purchase time. The given fields come last and override the rest.
  const orderOf = (at: number, more: Partial<TradeOrder>): TradeOrder => ({
    id: nextId(),
    userId: home!.createUid,
    ranch_id: home!.id,
    ...goodsOf(ranchCatalogue, at, 10 + at * 6, prices[at % 5]!),
    state: 'ordered',
    slaughter_state: 'pending',
    payment_state: 'done',
    platform: at % 2 ? 'presale_platform' : 'purchase_platform',
    merchant_id: merchant(at),
    [at % 2 ? 'planned_launch_time' : 'purchase_time']: inDays(10 + at),
    factory_id: false,
    factory_num: '',
    send_factory_time: '',
    create_date: inDays(-at * 2),
    ranch_reject_reason: '',
    merchant_reject_reason: '',
    ...more,
  })
  const sent = (at: number) => ({ factory_id: factory(at), factory_num: `TM2026-0${at}17`, send_factory_time: inDays(3 + at) })
  // The total of the finished order is written out but follows the sum in factoryTakesDelivery:
  // (412.5 + 380) × (51 + 2) + 412.5 × 1.5 = 42621.25. Change them together.
  const orders = [
    orderOf(0, { state: 'merchant_pending', payment_state: '' }),
    orderOf(1, { state: 'ranch_pending', payment_state: '' }),
    orderOf(2, { payment_state: 'processing' }),
    orderOf(3, { state: 'delivery_pending', ...sent(3) }),
    orderOf(4, {
      state: 'done',
      slaughter_state: 'done',
      ...sent(4),
      slaughter_time: inDays(-12),
      trade_gutted_livestock_price: 51,
      trade_male_livestock_weight: 412.5,
      trade_female_livestock_weight: 380,
      trade_totals: 42621.25,
    }),
    orderOf(5, { state: 'cancel', merchant_reject_reason: '数量与约定不符' }),
  ]

  // The hearts here are already ratings up to 10 and are stored undoubled. Between them the four
  // reviews give each filter something to show.
  const reviews = [
    { hearts: 10, text: '羊膘情好，交货准时，合作愉快。', picture: 'photos/flock-1.webp' },
    { hearts: 8, text: 'ᠬᠣᠨᠢ ᠨᠢ ᠲᠠᠷᠭᠤᠨ᠂ ᠴᠠᠭ ᠲᠤ ᠪᠠᠨ ᠬᠦᠷᠭᠡᠵᠦ ᠢᠷᠡᠪᠡ᠃', picture: '' },
    { hearts: 6, text: '个别羊偏瘦，价格还算公道。', picture: '' },
    { hearts: 4, text: '送货晚了两天。', picture: 'photos/truck-1.webp' },
  ].map(({ hearts, text, picture }, at) => ({
    id: nextId(),
    ranch_id: home!.id,
    author_id: merchant(at),
    date: inDays(-at * 11 - 2),
    rating_value: hearts,
    body: `<p>${text}</p>`,
    attachment_ids: picture ? [{ url: `/web/image/${files.picture(picture)}` }] : [],
  }))

  // Holds the order itself, not a copy, so the reminder follows its later changes.
  const reminders = [{ id: nextId(), order: orders[3]!, create_date: inDays(-1), state: false }]
  return { partners, purchases, presales, orders, reminders, reviews }
}
