/*
 * Wording for the ranch screens, grouped by screen, with one group of form texts for general use.
 * Each entry holds a Chinese and a Mongolian text or is a dictionary entry taken whole. Where a
 * dictionary word lacks the colon that a label needs, it is added here.
 */
import { general } from '@/common/texts/general'
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

/**
 * The first labels stand before a value and end in a colon in both languages; the entries from
 * animals on are titles without one.
 */
export const ranchTab = {
  settings: pasture.pastureInformation,
  inCharge: { cn: '负责人：', mn: 'ᠬᠠᠷᠢᠭᠤᠴᠠᠭᠴᠢ᠄' },
  builder: { cn: '创建人：', mn: `${pasture.builder.mn}᠄` },
  built: { cn: '创建时间：', mn: `${pasture.buildTime.mn}᠄` },
  animals: { cn: '牲畜管理', mn: pasture.livestockManage.mn },
  raising: { cn: '我的养殖', mn: 'ᠮᠢᠨᠦ ᠲᠡᠵᠢᠭᠡᠯᠲᠡ' },
  moments: { cn: '牧场风采', mn: words.ranch.ranchMoments.mn },
  reviews: { cn: '用户评价', mn: pasture.userReviews.mn },
  account: words.ranch.farmCollectionAccount,
  members: pasture.memberManage,
  qrCode: pasture.pastureQrcode,
  orders: pasture.songgeOrders,
  tradeOrders: pasture.merchantOrders,
}

/**
 * Labels for a herd in the tracing tab. They carry their colons, so a value can follow directly.
 */
export const traceTab = {
  title: { cn: '养殖溯源', mn: words.ranch.myBusiness.mn },
  add: words.ranch.addTraceability,
  breed: { cn: '主营品种:', mn: 'ᠭᠣᠣᠯ ᠡᠷᠬᠢᠯᠡᠬᠦ ᠡᠭᠦᠯᠳᠡᠷ᠄' },
  rate: { cn: '溯源完整率:', mn: 'ᠤᠭ ᠡᠬᠢ ᠶᠢ ᠮᠥᠰᠬᠢᠬᠦ ᠮᠡᠳᠡᠭᠡ ᠶᠢᠨ ᠪᠦᠷᠢᠨ ᠬᠤᠪᠢ᠄' },
  method: { cn: '养殖方式:', mn: `${words.ranch.breedingMode.mn}᠄` },
  price: { cn: '溯源价格:', mn: `${words.ranch.traceablePrice.mn}᠄` },
  count: { cn: '牲畜数量:', mn: 'ᠮᠠᠯ ᠤᠨ ᠲᠣᠭ᠎ᠠ᠄' },
  reminders: words.ranch.columnReminder,
  presales: words.ranch.myPreSaleInformation,
}

/**
 * The same terms as in traceTab, but without colons. Keep the two sets apart when changing a word,
 * as breed, method and count appear in both.
 */
export const herd = {
  title: { cn: '畜群信息', mn: 'ᠰᠦᠷᠦᠭ ᠮᠠᠯ ᠤᠨ ᠮᠡᠳᠡᠭᠡ' },
  breed: { cn: '主营品种', mn: 'ᠭᠣᠣᠯ ᠡᠷᠬᠢᠯᠡᠬᠦ ᠡᠭᠦᠯᠳᠡᠷ' },
  method: { cn: '养殖方式', mn: words.ranch.breedingMode.mn },
  count: { cn: '牲畜数量', mn: 'ᠮᠠᠯ ᠤᠨ ᠲᠣᠭ᠎ᠠ' },
  countWrong: words.ranch.PleaseEnterTheQuantity,
}

/**
 * Nothing here names a particular kind of record, so the texts suit different forms.
 */
export const form = {
  submit: words.submit,
  submitted: words.submitSuccess,
  enter: pasture.inputHolder,
  deleted: words.deleteSuccess,
  takePictures: { cn: '请拍摄照片', mn: 'ᠵᠢᠷᠤᠭ ᠠᠪᠤᠭᠠᠷᠠᠢ' },
  pictures: { cn: '照片', mn: 'ᠭᠡᠷᠡᠯ ᠵᠢᠷᠤᠭ' },
  name: pasture.name,
  nameMissing: { cn: '请输入名称', mn: 'ᠨᠡᠷ᠎ᠡ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ' },
  category: { cn: '分类', mn: 'ᠠᠩᠭᠢᠯᠠᠯ' },
  newCategory: { cn: '添加分类', mn: 'ᠠᠩᠭᠢᠯᠠᠯ ᠨᠡᠮᠡᠬᠦ' },
}

/**
 * In operator, %1 marks the place for a value and must stay in both languages. Type, breed, method
 * and the other labels of a herd end in a colon, while place and about are headings without one.
 * Deleting a record and deleting a category have separate questions, sure and sureCategory.
 */
export const trace = {
  title: { cn: '榆舟溯源', mn: 'ᠶᠦᠢᠵᠧᠦ ᠤᠭ ᠡᠬᠢ ᠶᠢ ᠮᠥᠰᠬᠢᠬᠦ' },
  newTitle: { cn: '添加追溯', mn: words.ranch.addTraceability.mn },
  preview: { cn: '预览', mn: 'ᠤᠷᠢᠳᠴᠢᠯᠠᠨ ᠦᠵᠡᠬᠦ' },
  operator: { cn: '【操作员  %1】', mn: '[ᠠᠵᠢᠯᠯᠠᠭᠤᠯᠤᠭᠴᠢ %1]' },
  place: { cn: '定位地址', mn: 'ᠪᠠᠢᠷᠢ ᠲᠣᠭᠲᠠᠭᠠᠭᠰᠠᠨ ᠬᠠᠶᠢᠭ' },
  zone: { cn: '来源生态区位:', mn: 'ᠢᠷᠡᠭᠰᠡᠨ ᠠᠮᠢ ᠠᠬᠤᠢ ᠶᠢᠨ ᠣᠷᠣᠨ᠄' },
  county: { cn: '旗县:', mn: 'ᠬᠣᠰᠢᠭᠤ ᠰᠢᠶᠠᠨ᠄' },
  type: { cn: '畜种:', mn: 'ᠮᠠᠯ ᠤᠨ ᠲᠥᠷᠥᠯ᠄' },
  breed: { cn: '品种:', mn: pasture.breedId.mn },
  method: { cn: '养殖方式:', mn: `${words.ranch.breedingMode.mn}᠄` },
  sure: { cn: '您确定要删除此条追溯吗?', mn: 'ᠲᠠ ᠤᠭ ᠡᠬᠢ ᠶᠢ ᠮᠥᠰᠬᠢᠬᠦ ᠡᠨᠡ ᠮᠡᠳᠡᠭᠡ ᠶᠢ ᠯᠠᠪᠲᠠᠢ ᠬᠠᠰᠤᠬᠤ ᠤᠤ？' },
  about: { cn: '其他说明', mn: 'ᠪᠤᠰᠤᠳ ᠲᠠᠢᠯᠪᠤᠷᠢ' },
  chooseCategory: { cn: '请选择分类', mn: 'ᠠᠩᠭᠢᠯᠠᠯ ᠰᠣᠩᠭᠣᠭᠠᠷᠠᠢ' },
  sureCategory: { cn: '您确定要删除此分类吗?', mn: 'ᠲᠠ ᠡᠨᠡ ᠠᠩᠭᠢᠯᠠᠯ ᠢ ᠯᠠᠪᠲᠠᠢ ᠬᠠᠰᠤᠬᠤ ᠤᠤ？' },
  noPosition: general.notLocated,
  noPlace: { cn: '定位失败', mn: 'ᠪᠠᠢᠷᠢ ᠲᠣᠭᠲᠠᠭᠠᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ' },
}

/**
 * One Mongolian question serves two Chinese ones below, which differ in what they call the record.
 */
const sureRecord = 'ᠲᠠ ᠡᠨᠡ ᠲᠡᠮᠳᠡᠭᠯᠡᠯ ᠢ ᠯᠠᠪᠲᠠᠢ ᠬᠠᠰᠤᠬᠤ ᠤᠤ？'

/**
 * Both sure and sureRecord take their Mongolian from the constant above; the property of the same
 * name doesn't shadow it.
 */
export const moment = {
  title: { cn: '牧场风采', mn: words.ranch.ranchMoments.mn },
  newTitle: { cn: '添加牧场风采', mn: 'ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠶᠢᠨ ᠵᠢᠷᠤᠭ ᠨᠡᠮᠡᠬᠦ' },
  editTitle: { cn: '修改牧场风采', mn: 'ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠶᠢᠨ ᠵᠢᠷᠤᠭ ᠵᠠᠰᠠᠬᠤ' },
  noIntroduction: {
    cn: '我很懒，未录入牧场简介',
    mn: 'ᠪᠢ ᠵᠠᠯᠬᠠᠭᠤ ᠲᠤᠯᠠ ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠶᠢᠨ ᠲᠠᠨᠢᠯᠴᠠᠭᠤᠯᠭ᠎ᠠ ᠪᠢᠴᠢᠭᠡ ᠦᠭᠡᠢ',
  },
  sure: { cn: '您确定要删除此条风采吗?', mn: sureRecord },
  sureRecord: { cn: '您确定要删除此条记录吗?', mn: sureRecord },
  about: { cn: '描述', mn: 'ᠳᠦᠷᠰᠦᠯᠡᠯᠲᠡ' },
  delete: { cn: '删除记录', mn: 'ᠲᠡᠮᠳᠡᠭᠯᠡᠯ ᠢ ᠬᠠᠰᠤᠬᠤ' },
}

/**
 * The title covers the whole information, while name and introduction head the change of a single
 * item; changed reports the success.
 */
export const information = {
  title: { cn: '修改牧场信息', mn: 'ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠶᠢᠨ ᠮᠡᠳᠡᠭᠡ ᠵᠠᠰᠠᠬᠤ' },
  name: { cn: '修改牧场名称', mn: 'ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠶᠢᠨ ᠨᠡᠷ᠎ᠡ ᠵᠠᠰᠠᠬᠤ' },
  introduction: { cn: '修改牧场简介', mn: 'ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠶᠢᠨ ᠲᠠᠨᠢᠯᠴᠠᠭᠤᠯᠭ᠎ᠠ ᠵᠠᠰᠠᠬᠤ' },
  changed: { cn: '修改成功!', mn: words.modifiedSuccessfully.mn },
}
