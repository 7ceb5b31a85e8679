/*
 * Gathers the wording of the sale and purchase screens, one object to a screen or task. An entry
 * is either taken whole from the shared dictionaries, with both languages, or pairs its own
 * Chinese with Mongolian from there or written here. %1 and %2 mark where values go: with 12, the
 * Chinese of selling.all reads 共12只牲畜. The objects are built in order as the module loads, and
 * later ones read earlier ones: onSale takes selling.title, and purchases takes the variety and
 * sex of onSale, so moving them up would throw at import.
 */
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

/**
 * Only purchases.price reads this livestock; the other unit prices come from pasture.unitPrice, a
 * separate entry. words.livestock in selling.all is a different text again.
 */
const { tips, livestock } = pasture

/**
 * Wording that belongs to no single task. Here write and call have Chinese of their own, and the
 * rest follows the dictionary in both languages, so a change there shows here too. Further down,
 * the failure texts end openly, the Chinese with a comma and the Mongolian with a space, so that a
 * reason can be joined on; keep those endings when rewording. The success texts are complete in
 * themselves.
 */
export const common = {
  menu: pasture.shortcuts,
  filter: pasture.Filter,
  search: pasture.searchInputHolder,
  orders: pasture.orderMessages,
  write: { cn: '发信息', mn: pasture.sendMsg.mn },
  call: { cn: '打电话', mn: pasture.call.mn },
  report: pasture.tipOff,
}

/** Animals go on sale. */
export const selling = {
  title: { cn: '添加出售', mn: pasture.increaseSale.mn },
  animals: pasture.saleLivestoce,
  all: { cn: '共%1只牲畜', mn: `${words.total.mn}%1${words.count.mn}${words.livestock.mn}` },
  holder: words.selectHolder,
  none: tips.noSelectedLivestoks,
  price: pasture.unitPrice,
  deposit: pasture.frontAmount,
  head: { cn: '头', mn: pasture.head.mn },
  leaves: pasture['pre-ColumnTime'],
  total: pasture.totalCount,
  incomplete: tips.isRequiredNull,
  submit: pasture.submit,
  askMany: { cn: '确定要提交吗', mn: tips.confirmSubmit.mn },
  askOne: { cn: '确定要上架吗', mn: tips.confirmSubmit.mn },
  doneMany: { cn: '提交成功!', mn: tips.submitOk.mn },
  doneOne: { cn: '上架成功!', mn: tips.submitOk.mn },
  failedMany: { cn: '提交失败,', mn: `${tips.submitFail.mn} ` },
  failedOne: { cn: '上架失败,', mn: `${tips.submitFail.mn} ` },
}

/** The animals on sale, and taking them off again. */
export const onSale = {
  title: pasture.mySale,
  sums: { cn: '出售额￥%1,订金￥%2', mn: 'ᠬᠤᠳᠠᠯᠳᠤᠬᠤ ᠨᠡᠢᠲᠡ ᠮᠥᠩᠭᠥ ￥%1᠂ ᠤᠷᠢᠳᠴᠢᠯᠠᠭ᠎ᠠ ᠮᠥᠩᠭᠥ ￥%2' },
  stock: pasture.livestockManage,
  add: selling.title,
  off: words.unrelease,
  takeOff: { cn: '下架牲畜', mn: pasture.unshelves.mn },
  askTakeOff: { cn: '您确定要下架选中的牲畜吗?', mn: pasture.askUnshelves.mn },
  takenOff: { cn: '下架成功', mn: pasture.successfullyRemovedFromTheShelf.mn },
  notTakenOff: { cn: '下架失败,', mn: `${pasture.failedToGetOffTheShelf.mn} ` },
  askSend: words.ruRureYouWantToSendThisLivestock,
  unknown: words.unknown,
  noBreed: pasture.noEntry,
  species: { cn: '畜种', mn: 'ᠮᠠᠯ ᠤᠨ ᠲᠥᠷᠥᠯ' },
  detail: { cn: '出售详情', mn: words.individualLivestockDetail.mn },

  variety: pasture.variety,
  sex: pasture.gender,
  birth: pasture.birth,
  weight: { cn: '重量', mn: pasture.weight.mn },
  rate: words.fileRate,
  isOut: { cn: '是否出栏', mn: words.whetherToSale.mn },
  yes: pasture.true,
  no: pasture.false,
}

/** What the buying points look for. */
export const purchases = {
  all: { cn: '松格采购', mn: pasture.purchasingInformation.mn },
  ofPoint: { cn: '采购信息', mn: words.purchaseInformation.mn },
  points: pasture.songges,

  type: { cn: '类型', mn: 'ᠲᠥᠷᠥᠯ' },
  variety: onSale.variety,
  count: pasture.count,
  left: words.remainingQuantity,
  price: livestock.unitPrice,
  deposit: pasture.deposit,
  age: words.age,
  sex: onSale.sex,
  records: { cn: '档案次数', mn: 'ᠡᠪᠬᠡᠮᠡᠯ ᠦᠨ ᠤᠳᠠᠭ᠎ᠠ' },
  created: pasture.createdTime,
}

/** One purchase post. */
export const purchase = {
  title: { cn: '采购详情', mn: pasture.purchasingInformation.mn },
  type: { cn: '畜种：', mn: pasture.typeId.mn },
  variety: { cn: '品种：', mn: pasture.breedId.mn },
  count: { cn: '数量：', mn: `${pasture.count.mn}᠄` },
  heads: { cn: '%1只', mn: '%1' },
  age: { cn: '畜龄：', mn: pasture.age.mn },
  sex: { cn: '性别：', mn: pasture.sex.mn },
  records: { cn: '饲养档案：', mn: `${pasture.breedingFiles.mn}᠄` },
  aDay: { cn: '%1/日', mn: `%1/${pasture.day.mn}` },
  deposit: { cn: '订金：', mn: `${pasture.frontMoney.mn}᠄` },
  price: { cn: '单价：', mn: `${pasture.unitPrice.mn}᠄` },
  aHead: { cn: '￥%1/只', mn: '￥%1/ᠮᠠᠯ' },
  leaves: { cn: '出栏时间：', mn: `${pasture.outTime.mn}᠄` },
  remarks: { cn: '备注：', mn: `${pasture.note.mn}᠄` },
  nothing: pasture.nothing,
  noEntry: pasture.noEntry,
  noLimit: pasture.noLimit,
  there: { cn: '已有', mn: 'ᠨᠢᠭᠡᠨᠲᠡ ᠪᠠᠢᠬᠤ' },
  lacking: { cn: '缺少', mn: 'ᠳᠤᠲᠠᠬᠤ' },
  score: { cn: '评分：', mn: `${pasture.score.mn}᠄` },
  write: { cn: '在线聊天', mn: words.onlineContact.mn },
  call: pasture.call,
  supply: pasture.iSupplyGoods,
}

/** The buying points and their favourites. */
export const points = {
  title: pasture.songges,
  mark: { cn: '收藏', mn: 'ᠬᠤᠷᠢᠶᠠᠨ ᠬᠠᠳᠠᠭᠠᠯᠠᠬᠤ' },
  marked: { cn: '收藏成功!', mn: tips.bookmarkedOk.mn },
  notMarked: { cn: '收藏失败,', mn: `${tips.bookmarkedFail.mn} ` },
  unmarked: { cn: '取消收藏成功!', mn: tips.unbookmarkedOk.mn },
  notUnmarked: { cn: '取消收藏失败,', mn: `${tips.unbookmarkedFail.mn} ` },
  home: { cn: '主页', mn: pasture.homePage.mn },
  purchases: pasture.purchasingMessages,
  orders: pasture.orderMessages,
}
