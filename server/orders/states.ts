/** Where an order stands, and who has to move it on. */
export const orderStatus = {
  cancelled: 0,
  buyerConfirms: 1,
  pastureConfirms: 2,
  buyerPaysDeposit: 3,
  awaitsDelivery: 4,
  buyerAnswersCancelling: 5,
  pastureAnswersCancelling: 6,
  done: 7,
  buyerConfirmsPart: 8,
  pastureConfirmsPart: 9,
} as const
export type OrderStatus = (typeof orderStatus)[keyof typeof orderStatus]

/** Where a receipt stands: a collection request, a refusal or a refund. */
export const receiptStatus = {
  open: 0,
  agreed: 1,
  refused: 2,
  paid: 3,
  cancelled: 4,
  /** Paid outside the app; who gets the money has to confirm it */
  paidOutside: 5,
  arbitration: 6,
  decided: 7,
  decisionRefused: 8,
} as const
export type ReceiptStatus = (typeof receiptStatus)[keyof typeof receiptStatus]

const orderTexts: Record<OrderStatus, [cn: string, mn: string]> = {
  0: ['已取消', 'ᠦᠭᠡᠢᠰᠬᠡᠭᠰᠡᠨ'],
  1: ['松格待确认下单', 'ᠨᠥᠭᠥᠭᠡ ᠲᠠᠯ᠎ᠠ ᠶᠢᠨ ᠵᠠᠬᠢᠶᠠᠯᠭ᠎ᠠ ᠪᠠᠲᠤᠯᠠᠬᠤ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ'],
  2: ['牧场待确认下单', 'ᠲᠠᠨ ᠤ ᠵᠠᠬᠢᠶᠠᠯᠭ᠎ᠠ ᠶᠢ ᠪᠠᠲᠤᠯᠠᠬᠤ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ'],
  3: ['松格待支付订金', 'ᠨᠥᠭᠥᠭᠡ ᠲᠠᠯ᠎ᠠ ᠶᠢᠨ ᠤᠷᠢᠳᠴᠢᠯᠠᠭ᠎ᠠ ᠮᠥᠩᠭᠥ ᠲᠥᠯᠥᠬᠦ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ'],
  4: ['待出栏', 'ᠬᠠᠰᠢᠶᠠᠨ ᠠᠴᠠ ᠭᠠᠷᠭᠠᠬᠤ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ'],
  5: ['松格待确认取消', 'ᠨᠥᠭᠥᠭᠡ ᠲᠠᠯ᠎ᠠ ᠶᠢᠨ ᠦᠭᠡᠢᠰᠬᠡᠯᠲᠡ ᠪᠠᠲᠤᠯᠠᠬᠤ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ'],
  6: ['牧场待确认取消', 'ᠲᠠᠨ ᠤ ᠵᠠᠬᠢᠶᠠᠯᠭᠠᠨ ᠤ ᠦᠭᠡᠢᠰᠬᠡᠯᠲᠡ ᠶᠢ ᠪᠠᠲᠤᠯᠠᠬᠤ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ'],
  7: ['订单完成', 'ᠵᠠᠬᠢᠶᠠᠯᠭ᠎ᠠ ᠲᠡᠭᠦᠰᠦᠭᠰᠡᠨ'],
  8: ['松格待确认子订单', 'ᠨᠥᠭᠥᠭᠡ ᠲᠠᠯ᠎ᠠ ᠶᠢᠨ ᠰᠠᠯᠠᠭ᠎ᠠ ᠵᠠᠬᠢᠶᠠᠯᠭ᠎ᠠ ᠪᠠᠲᠤᠯᠠᠬᠤ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ'],
  9: ['牧场待确认子订单', 'ᠲᠠᠨ ᠤ ᠰᠠᠯᠠᠭ᠎ᠠ ᠵᠠᠬᠢᠶᠠᠯᠭ᠎ᠠ ᠶᠢ ᠪᠠᠲᠤᠯᠠᠬᠤ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ'],
}

/**
 * Where an animal stands in its order. The first number says what happens, the second what it is about:
 * 11 and 12 a loss, 21 and 22 a refusal to deliver, 31 a refusal to collect, 14, 25, 34 and 44 what customer service decided.
 */
export type Pair = `${number}-${number}`

const animalTexts: Record<Pair, [cn: string, mn: string]> = {
  '0-0': ['已取消', 'ᠦᠭᠡᠢᠰᠬᠡᠭᠰᠡᠨ'],
  '8-0': ['牧场已接受', 'ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠬᠦᠯᠢᠶᠡᠨ ᠠᠪᠤᠭᠰᠠᠨ'],
  '8-1': ['牧场未接受', 'ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠬᠦᠯᠢᠶᠡᠨ ᠠᠪᠤᠭ᠎ᠠ ᠦᠭᠡᠢ'],
  '9-0': ['松格要收购', 'ᠰᠣᠩᠭᠧ ᠬᠤᠳᠠᠯᠳᠤᠨ ᠠᠪᠤᠨ᠎ᠠ'],
  '9-1': ['松格不收购', 'ᠰᠣᠩᠭᠧ ᠬᠤᠳᠠᠯᠳᠤᠨ ᠠᠪᠬᠤ ᠦᠭᠡᠢ'],
  '4-4': ['正常', 'ᠬᠡᠪ ᠦᠨ'],
  '4-22': ['松格不同意拒绝出栏', 'ᠰᠣᠩᠭᠧ ᠲᠠᠲᠠᠭᠠᠯᠵᠠᠯᠲᠠ ᠶᠢ ᠵᠥᠪᠰᠢᠶᠡᠷᠡᠭᠡ ᠦᠭᠡᠢ'],
  '4-44': ['牧场已拒绝收栏请求', 'ᠮᠠᠯ ᠠᠪᠬᠤ ᠬᠦᠰᠡᠯᠲᠡ ᠶᠢ ᠲᠠᠲᠠᠭᠠᠯᠵᠠᠭᠰᠠᠨ'],
  '10-10': ['牲畜遗失', 'ᠮᠠᠯ ᠭᠡᠭᠡᠭᠳᠡᠭᠰᠡᠨ'],
  '10-12': ['牧场已拒绝退款方案', 'ᠮᠥᠩᠭᠥ ᠪᠤᠴᠠᠭᠠᠬᠤ ᠲᠥᠰᠥᠯ ᠢ ᠲᠠᠲᠠᠭᠠᠯᠵᠠᠭᠰᠠᠨ'],
  '20-20': ['牧场拒绝出栏，松格待确认', 'ᠬᠠᠰᠢᠶᠠᠨ ᠠᠴᠠ ᠭᠠᠷᠭᠠᠬᠤ ᠶᠢ ᠲᠠᠲᠠᠭᠠᠯᠵᠠᠭᠰᠠᠨ'],
  '30-30': ['松格拒绝收栏，牧场待确认', 'ᠰᠣᠩᠭᠧ ᠮᠠᠯ ᠠᠪᠬᠤ ᠶᠢ ᠲᠠᠲᠠᠭᠠᠯᠵᠠᠭᠰᠠᠨ'],
  '40-40': ['收栏请求待确定', 'ᠮᠠᠯ ᠠᠪᠬᠤ ᠬᠦᠰᠡᠯᠲᠡ ᠶᠢ ᠪᠠᠲᠤᠯᠠᠬᠤ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ'],
  '44-44': ['收栏请求已仲裁，牧场待确认', 'ᠮᠠᠯ ᠠᠪᠬᠤ ᠬᠦᠰᠡᠯᠲᠡ ᠶᠢ ᠳᠤᠮᠳᠠᠴᠢᠯᠠᠨ ᠰᠢᠢᠳᠪᠦᠷᠢᠯᠡᠭᠰᠡᠨ'],
  '50-11': ['待支付遗失退款', 'ᠪᠤᠴᠠᠭᠠᠬᠤ ᠮᠥᠩᠭᠥ ᠲᠥᠯᠥᠬᠦ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ'],
  '50-14': ['待支付仲裁退款', 'ᠪᠤᠴᠠᠭᠠᠬᠤ ᠮᠥᠩᠭᠥ ᠲᠥᠯᠥᠬᠦ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ'],
  '50-21': ['待支付赔偿', 'ᠲᠥᠯᠥᠪᠥᠷᠢ ᠲᠥᠯᠥᠬᠦ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ'],
  '50-25': ['待支付仲裁赔偿', 'ᠲᠥᠯᠥᠪᠥᠷᠢ ᠲᠥᠯᠥᠬᠦ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ'],
  '50-31': ['待支付退款', 'ᠪᠤᠴᠠᠭᠠᠬᠤ ᠮᠥᠩᠭᠥ ᠲᠥᠯᠥᠬᠦ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ'],
  '50-34': ['待支付仲裁退款', 'ᠪᠤᠴᠠᠭᠠᠬᠤ ᠮᠥᠩᠭᠥ ᠲᠥᠯᠥᠬᠦ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ'],
  '51-51': ['已现金支付，松格待确认', 'ᠪᠡᠯᠡᠨ ᠮᠥᠩᠭᠥ ᠪᠡᠷ ᠲᠥᠯᠥᠭᠰᠡᠨ'],
  '52-52': ['松格未收到现金，请重新支付', 'ᠰᠣᠩᠭᠧ ᠮᠥᠩᠭᠥ ᠠᠪᠤᠭ᠎ᠠ ᠦᠭᠡᠢ᠂ ᠳᠠᠬᠢᠨ ᠲᠥᠯᠥᠭᠡᠷᠡᠢ'],
  '53-53': ['客服仲裁中', 'ᠳᠤᠮᠳᠠᠴᠢᠯᠠᠨ ᠰᠢᠢᠳᠪᠦᠷᠢᠯᠡᠵᠦ ᠪᠠᠢᠨ᠎ᠠ'],
  '55-55': ['已支付', 'ᠲᠥᠯᠥᠭᠰᠡᠨ'],
  '60-60': ['待松格支付尾款', 'ᠦᠯᠳᠡᠭᠰᠡᠨ ᠮᠥᠩᠭᠥ ᠲᠥᠯᠥᠬᠦ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ'],
  '61-61': ['待收款', 'ᠮᠥᠩᠭᠥ ᠠᠪᠬᠤ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ'],
  '70-70': ['已出栏', 'ᠬᠠᠰᠢᠶᠠᠨ ᠠᠴᠠ ᠭᠠᠷᠭᠠᠭᠰᠠᠨ'],
}

/**
 * The texts of orders come first: an order takes the first one with its status, an animal that of its pair, else the last one with
 * its status. No animal has the second status of an order's text, or it would take that for its own.
 */
export const statusTexts = (language: 0 | 1) => [
  ...Object.entries(orderTexts).map(([status, texts]) => ({ status: Number(status), secondStatus: -1, message: texts[language] })),
  ...Object.entries(animalTexts).map(([pair, texts]) => ({ ...numbersOf(pair as Pair), message: texts[language] })),
]

export function numbersOf(pair: Pair) {
  const [status = 0, secondStatus = 0] = pair.split('-').map(Number)
  return { status, secondStatus }
}

/** 10-10 and all that follows from it */
export const isLostAnimal = (pair: Pair) => /-1[0124]$/.test(pair)

/** What the registry of animals says of one that stands so in its order: 0 in stock, 1 held, 2 delivered, 3 lost. */
export function registryStatusOf(pair: Pair): 0 | 1 | 2 | 3 {
  if (isLostAnimal(pair)) return 3
  const [status] = pair.split('-')
  if (status === '70') return 2
  return status === '0' || status === '55' ? 0 : 1
}

/** One side has paid outside the app, and the other has not yet said whether the money came. */
export const isPaidFor = (pair: Pair) => /^(51|61)-/.test(pair)

/** Nothing can happen any more to an animal that was delivered, paid for or given back. */
export const isOver = (pair: Pair) => /^(0|55|70)-/.test(pair)
