/*
 * Holds the two-language wording for verifying a person by identity card, from the photographs of
 * its two sides to the outcome of the face check, and the ordered labels of what is shown of a
 * card. The Chinese is written here, while most of the Mongolian is picked out of the shared
 * dictionaries. That picking happens once, on import, so a key taken out of a dictionary makes the
 * import throw instead of leaving one label blank. The keys in `facts` are checked against
 * `PersonalAuth` at compile time.
 */
import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'
import type { PersonalAuth } from '@/model/identity/verification'

const { common, herdsmanMineMn: mine, tips } = herdsman
const { auth } = words

/**
 * Equal Chinese does not mean equal Mongolian: `name` here uses `common.name`, while the name
 * among the facts uses `words.IDCardName`, though both read 姓名. The other way round, `number` and
 * the fact `idCard` differ in Chinese but share `common.idCardNum`. Compare both languages before
 * merging entries.
 */
export const texts = {
  title: { cn: '实名认证', mn: mine.realNameCertify.mn },
  type: { cn: '认证类型', mn: common.verifyType.mn },
  person: { cn: '个人', mn: words.personal.mn },
  photos: { cn: '请上传身份证', mn: common.idCardPhotos.mn },
  portraitSide: { cn: '上传身份证人像面', mn: 'ᠪᠡᠶ᠎ᠡ ᠶᠢᠨ ᠦᠨᠡᠮᠯᠡᠬᠦ ᠶᠢᠨ ᠭᠡᠷᠡᠯ ᠵᠢᠷᠤᠭ ᠲᠠᠢ ᠲᠠᠯ᠎ᠠ ᠶᠢ ᠳᠠᠮᠵᠢᠭᠤᠯᠬᠤ' },
  emblemSide: { cn: '上传身份证国徽面', mn: 'ᠪᠡᠶ᠎ᠡ ᠶᠢᠨ ᠦᠨᠡᠮᠯᠡᠬᠦ ᠶᠢᠨ ᠤᠯᠤᠰ ᠤᠨ ᠰᠦᠯᠳᠡ ᠲᠡᠢ ᠲᠠᠯ᠎ᠠ ᠶᠢ ᠳᠠᠮᠵᠢᠭᠤᠯᠬᠤ' },
  portraitMissing: { cn: '请上传身份证人像面', mn: auth.plsUploadSz.mn },
  emblemMissing: { cn: '请上传身份证国徽面', mn: auth.plsUploadSf.mn },
  unreadable: { cn: '身份证解析失败，请重新上传身份证', mn: 'ᠪᠡᠶ᠎ᠡ ᠶᠢᠨ ᠦᠨᠡᠮᠯᠡᠬᠦ ᠶᠢ ᠲᠠᠨᠢᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ᠂ ᠳᠠᠬᠢᠨ ᠳᠠᠮᠵᠢᠭᠤᠯᠤᠭᠠᠷᠠᠢ' },
  verify: { cn: '认证', mn: common.submit.mn },
  verified: { cn: '已认证', mn: common.authed.mn },
  firmFirst: {
    cn: '发布信息需要个人认证，请先撤回企业认证',
    mn: 'ᠮᠡᠳᠡᠭᠡ ᠨᠡᠢᠲᠡᠯᠡᠬᠦ ᠳᠦ ᠬᠤᠪᠢ ᠬᠥᠮᠦᠨ ᠦ ᠭᠡᠷᠡᠴᠢᠯᠡᠯᠲᠡ ᠬᠡᠷᠡᠭᠲᠡᠢ᠂ ᠡᠬᠢᠯᠡᠭᠡᠳ ᠠᠵᠤ ᠠᠬᠤᠢᠯᠠᠯ ᠤᠨ ᠭᠡᠷᠡᠴᠢᠯᠡᠯᠲᠡ ᠪᠡᠨ ᠪᠤᠴᠠᠭᠠᠨ ᠠᠪᠤᠭᠠᠷᠠᠢ',
  },

  check: { cn: '请检查信息是否正确', mn: words.plsCheckInfo.mn },
  again: { cn: '重新上传', mn: words.reUpload.mn },
  confirm: { cn: '确认提交', mn: words.submit.mn },

  portrait: { cn: '请上传个人照片', mn: words.plsUploadPhoto.mn },
  takePortrait: { cn: '拍照上传个人照片', mn: 'ᠥᠪᠡᠷ ᠦᠨ ᠭᠡᠷᠡᠯ ᠵᠢᠷᠤᠭ ᠢᠶᠠᠨ ᠠᠪᠴᠤ ᠳᠠᠮᠵᠢᠭᠤᠯᠬᠤ' },
  done: { cn: '认证成功', mn: auth.authSuccess.mn },
  refused: { cn: '认证失败', mn: 'ᠭᠡᠷᠡᠴᠢᠯᠡᠵᠦ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ' },

  name: { cn: '姓名', mn: common.name.mn },
  address: { cn: '住址', mn: auth.address.mn },
  number: { cn: '公民身份号码', mn: common.idCardNum.mn },
  notBegun: { cn: '提交失败', mn: tips.submitFail.mn },
  progress: { cn: '实名认证进度', mn: 'ᠦᠨᠡᠨ ᠨᠡᠷ᠎ᠡ ᠶᠢᠨ ᠭᠡᠷᠡᠴᠢᠯᠡᠯᠲᠡ ᠶᠢᠨ ᠶᠠᠪᠤᠴᠠ' },
  faceDone: { cn: '人脸识别完成，请您耐心等待审核结果', mn: 'ᠴᠢᠷᠠᠢ ᠶᠢ ᠲᠠᠨᠢᠵᠤ ᠳᠠᠭᠤᠰᠪᠠ᠂ ᠰᠢᠯᠭᠠᠯᠲᠠ ᠶᠢᠨ ᠦᠷ᠎ᠡ ᠳᠦᠩ ᠢ ᠲᠡᠪᠴᠢᠶᠡᠷᠢ ᠲᠡᠢ ᠬᠦᠯᠢᠶᠡᠭᠡᠷᠡᠢ' },
}

/** What is shown of a card, in this order. */
export const facts = [
  ['name', { cn: '姓名', mn: words.IDCardName.mn }],
  ['gender', { cn: '性别', mn: words.gender.mn }],
  ['nation', { cn: '民族', mn: auth.nation.mn }],
  ['birthday', { cn: '出生日期', mn: words.birth.mn }],
  ['addressFull', { cn: '住址', mn: auth.address.mn }],
  ['idCard', { cn: '身份证号', mn: common.idCardNum.mn }],
] as const satisfies [keyof PersonalAuth, object][]
