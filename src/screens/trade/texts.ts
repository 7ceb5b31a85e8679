/*
 * Holds the wording of the trade screens as constants, in Chinese (`cn`) and Mongolian (`mn`).
 * Many entries set their own Chinese beside Mongolian from the shared dictionaries, others take a
 * shared pair whole, so a change in a dictionary shows here too. The groups are built once, from
 * top to bottom: `prices` and `aKilogram` have to stand before `presale`, which uses both while it
 * is built. The composables of this folder pick entries by code, state or action and put them into
 * the current language.
 */
import type { Bilingual } from '@/common/texts/dictionary'
import { label } from '@/common/texts/fill'
import { herdsman } from '@/common/texts/herdsman'
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'
import type { OrderAction, TradeState } from '@/model/trade/orders'

/**
 * Some entries are alternatives for one line: `useGoods` picks `adult` or `lamb` and `herding` or
 * `penned` by a code, and `useOrderRows` shows `purchaseTime` for a requested order but `outTime`
 * for an offered one.
 */
export const goods = {
  type: label('畜种', pasture.typeId),
  breed: label('品种', pasture.breedId),
  method: label('养殖方式', words.ranch.breedingMode),
  age: label('畜龄', pasture.age),
  purchaseTime: label('采购时间', words.ranch.purchaseTime),
  outTime: label('出栏时间', pasture.outTime),
  wanted: label('采购数量', pasture.count),
  count: label('数量', pasture.count),
  unitPrice: label('单价', pasture.unitPrice),
  adult: words.ranch.adultSheep,
  lamb: words.ranch.lamb,
  herding: words.ranch.grasslandShepherd,
  penned: words.ranch.captiveBreeding,
  published: label('发布时间', herdsman.homeProductList.releaseTime),
  created: label('创建时间', pasture.createdTime),
  views: label('浏览', words.views),
  source: label('来源', pasture.orderSource),
}

/**
 * These names carry no unit, because `useGoods` writes it into the value, as in "￥52/kg". The
 * form's labels need it in the name instead, see `aKilogram`.
 */
export const prices = {
  carcass: { cn: '白条价格(保市场价)', mn: words.ranch.whiteBarPriceGuaranteedMarketPrice.mn },
  traced: { cn: '溯源价格', mn: words.ranch.traceablePrice.mn },
  male: { cn: '公畜加价', mn: words.ranch.priceIncreaseOfMaleLivestock.mn },
}

/**
 * Adds the unit to both languages, so that '溯源价格' becomes '溯源价格(￥/kg)'.
 */
const aKilogram = ({ cn, mn }: Bilingual) => ({ cn: `${cn}(￥/kg)`, mn: `${mn}(￥/kg)` })

/**
 * `requests`, `presales`, `orders` and `reminders` are bare Chinese strings. They have no `cn` or
 * `mn` and can't be passed where a `Bilingual` is expected.
 */
export const tabs = {
  title: { cn: '牲畜交易', mn: pasture.purchasingPlatform.mn },
  requests: '商家采购',
  presales: '我的预售',
  orders: '订单管理',
  reminders: '出栏提醒',
  wantPresale: words.ranch.wantPresale,
}

/**
 * `noUser` covers three outcomes in `useMerchant`: the lookup failed without giving a reason, the
 * partner found has no id to chat with, or he has no phone number.
 */
export const request = {
  title: { cn: '详情', mn: pasture.purchasingPlatform.mn },
  merchant: pasture.seller,
  factory: words.ranch.processingFactory,
  count: { cn: '采购数量', mn: pasture.count.mn },
  plannedTime: { cn: '计划采购时间', mn: words.ranch.purchaseTime.mn },
  write: { cn: '发消息', mn: words.onlineContact.mn },
  call: { cn: '打电话', mn: herdsman.detail.call.mn },
  provide: words.ranch.wantToSupplyLivestock,
  noUser: { cn: '获取用户信息失败', mn: pasture['failedToGetUserInformation!'].mn },
}

/**
 * The title and the submit button share their Mongolian, so a change to `words.submitOrder`
 * reaches both.
 */
export const offer = {
  title: { cn: '确认订单', mn: words.submitOrder.mn },
  count: { cn: '卖畜数量', mn: pasture.count.mn },
  submit: words.submitOrder,
  none: words.ranch.quantityCannotBeZero,
  done: words.submitSuccess,
  failed: words.submitFail,
}

/**
 * `useOrderRows` borrows the labels of type, breed, method, age and count, so rewording them
 * changes the order page as well. `carcass` takes only its Mongolian from `aKilogram`: its Chinese
 * name already ends in a bracket, and the helper would make '白条价格(保市场价)(￥/kg)' of it, where here
 * the unit stands inside the one bracket.
 */
export const presale = {
  title: { cn: '我的预售信息', mn: words.ranch.myPreSaleInformation.mn },
  edit: herdsman.common.edit,
  delete: herdsman.common.delete,
  sure: words.ruSureUWantToDelete,
  deleted: words.deleteSuccess,
  newTitle: { cn: '发布预售信息', mn: words.ranch.wantPresale.mn },
  editTitle: { cn: '编辑发布信息', mn: 'ᠨᠡᠢᠲᠡᠯᠡᠭᠰᠡᠨ ᠮᠡᠳᠡᠭᠡ ᠨᠠᠢᠷᠠᠭᠤᠯᠬᠤ' },
  type: { cn: '畜种', mn: pasture.typeId.mn },
  breed: { cn: '品种', mn: pasture.breedId.mn },
  method: { cn: '养殖方式', mn: words.ranch.breedingMode.mn },
  age: { cn: '畜龄', mn: pasture.age.mn },
  count: { cn: '数量', mn: pasture.count.mn },
  outTime: { cn: '计划出栏时间', mn: pasture.outTime.mn },
  carcass: { cn: '白条价格(保市场价￥/kg)', mn: aKilogram(prices.carcass).mn },
  traced: aKilogram(prices.traced),
  male: aKilogram(prices.male),
  published: words.publishSuccess,
  changed: words.modifiedSuccessfully,
  notPublished: words.publishFailed,
  notChanged: words.modifiedFailed,
  submit: words.submit,
}

/**
 * `typeFirst` is what `findBreeds` says when breeds are wanted before a type is chosen. It differs
 * from `type` in its Chinese only if the dictionary's does, since both have the same Mongolian.
 */
export const missing = {
  type: words.ranch.PleaseSelectAnimalSpecies,
  breed: words.ranch.PleaseSelectAVariety,
  method: { cn: '请选择养殖方式', mn: 'ᠲᠡᠵᠢᠭᠡᠬᠦ ᠠᠷᠭ᠎ᠠ ᠰᠣᠩᠭᠣᠭᠠᠷᠠᠢ' },
  typeFirst: { cn: '请先选择畜种', mn: words.ranch.PleaseSelectAnimalSpecies.mn },
  count: words.ranch.PleaseEnterTheQuantity,
  outTime: { cn: '请选择计划出栏时间', mn: words.ranch.PleaseSelectTheTimeOfListing.mn },
  carcass: words.ranch.PleaseEnterThePriceOfTheWhiteSlip,
  traced: words.ranch.PleaseEnterTheTraceabilityPrice,
  male: words.ranch.PleaseEnterThePriceIncreaseOfMaleAnimals,
}

/**
 * `unpaid` is no member of `states`: `useOrderRows` shows it in place of the state while a payment
 * is processing. `reason` ends in a colon and a space because `noteOf` appends the given reason
 * directly to it.
 */
export const order = {
  title: pasture.merchantOrders,
  detail: { cn: '订单详情', mn: words.ranch.viewOrder.mn },
  state: { cn: '状态', mn: pasture.orderStatus.orderStatus.mn },
  source: pasture.orderSource,
  merchant: pasture.seller,
  unpaid: { cn: '待支付', mn: 'ᠲᠥᠯᠥᠬᠦ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ' },
  requested: { cn: '牧场采购平台', mn: pasture.purchasingPlatform.mn },
  offered: { cn: '牧场预售平台', mn: pasture.sellThePlatform.mn },
  reason: { cn: '理由: ', mn: `${words.reason.mn}᠄ ` },
  giveReason: { cn: '请输入理由...', mn: '' },
  factory: { cn: '屠宰厂', mn: words.ranch.processingFactory.mn },
  factoryNumber: { cn: '入厂号', mn: words.ranch.incomingNumber.mn },
  sentTime: { cn: '送屠宰厂时间', mn: words.ranch.deliveryTime.mn },
  undetermined: words.undetermined,
  slaughterTime: words.ranch.slaughteringTime,
  paidPrice: words.ranch.transactionPrice,
  maleWeight: words.ranch.weightOfMaleWhiteStripe,
  femaleWeight: words.ranch.weightOfFemaleWhiteStripe,
  total: words.ranch.totalSales,
}

/**
 * The `Record` type makes a state without words a compile error. That holds for the declared
 * states only, so `useOrderRows` still allows for an unknown one at run time.
 */
export const states: Record<TradeState, Bilingual> = {
  ranch_pending: words.ranch_pending,
  merchant_pending: words.merchant_pending,
  ordered: words.ordered,
  delivery_pending: words.delivery_pending,
  done: { cn: '完成', mn: pasture.orderStatus.orderCompleted.mn },
  cancel: pasture.cancel,
}

/** What the buttons of an order say, ask and report. */
export const actions: Record<OrderAction, Record<'name' | 'sure' | 'done' | 'failed', Bilingual>> = {
  accept: {
    name: pasture.accept,
    sure: { cn: '您确定要接受吗？', mn: words.ruSureUWantToAccept.mn },
    done: { cn: '接受成功', mn: words.acceptSuccess.mn },
    failed: { cn: '接受失败', mn: words.acceptFailed.mn },
  },
  reject: { name: pasture.refuse, sure: words.ruSureUWantToReject, done: words.rejectSuccess, failed: words.rejectFailed },
  cancel: {
    name: { cn: '取消交易', mn: pasture.cancelAnOrder.mn },
    sure: words.ruSureUWantToCancel,
    done: { cn: '取消成功', mn: pasture['cancelSuccessfully!'].mn },
    failed: pasture.cancellationFailed,
  },
  delete: { name: words.delete, sure: words.ruSureUWantToDelete, done: words.deleteSuccess, failed: words.deleteFailed },
}

/**
 * `received` and `receiveDone` share their Mongolian, while `receiveFailed` borrows that of a
 * failed submission.
 */
export const reminder = {
  title: { cn: '出栏提醒', mn: words.ranch.columnReminder.mn },
  notice: words.ranch.factoryNotification,
  factory: label('屠宰厂', words.ranch.processingFactory),
  number: label('入厂编号', words.ranch.incomingNumber),
  sentTime: label('送屠宰厂时间', words.ranch.deliveryTime),
  order: words.ranch.viewOrder,
  call: words.ranch.contactFactory,
  receive: words.ranch.confirmReceived,
  received: words.ranch.received,
  receiveDone: { cn: '收到成功', mn: words.ranch.received.mn },
  receiveFailed: { cn: '收到失败', mn: words.submitFail.mn },
}

/**
 * `%1` marks where the number goes, so it has to stay in both languages. For 12 reviews the
 * Chinese total reads '评论:12'.
 */
export const review = {
  title: { cn: '用户评价', mn: pasture.userReviews.mn },
  total: { cn: '评论:%1', mn: 'ᠦᠨᠡᠯᠡᠯᠲᠡ ᠶᠢᠨ ᠲᠣᠭ᠎ᠠ᠄ %1' },
  average: { cn: '总评价:%1分', mn: 'ᠶᠡᠷᠦᠩᠬᠡᠢ ᠣᠨᠣᠭ᠎ᠠ᠄ %1' },
}
