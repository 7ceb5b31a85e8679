/*
 * Holds the wording for verifying a person by name, number and face, and the reasons for a failed
 * face check. `useFaceOutcome` looks a reason up by the number in the answer's `remark`: 204 gives
 * the text about faces that do not match, and a code without an entry, such as 208, gives an empty
 * text. Codes 200 and 210 are handled before the lookup, so they need no entry.
 */
import type { Bilingual } from '@/common/texts/dictionary'
import { herdsman } from '@/common/texts/herdsman'

/**
 * These groups are read while the module loads, so a missing one fails on import.
 */
const { common, herdsmanMineMn: mine, tips } = herdsman

/**
 * The Mongolian title joins two dictionary words with a dash, where the Chinese has the one word
 * for a person.
 */
export const texts = {
  title: { cn: '个人', mn: `${mine.realNameCertify.mn} - ${common.individuals.mn}` },
  type: { cn: '认证类型', mn: common.verifyType.mn },
  person: { cn: '个人', mn: common.individuals.mn },
  name: { cn: '姓名', mn: common.idCardNm.mn },
  number: { cn: '身份证号', mn: common.idCardNum.mn },
  asOnCard: { cn: '与身份证一致', mn: 'ᠪᠡᠶ᠎ᠡ ᠶᠢᠨ ᠦᠨᠡᠮᠯᠡᠬᠦ ᠲᠡᠢ ᠠᠳᠠᠯᠢ' },
  verify: { cn: '认证', mn: common.submit.mn },
  incomplete: { cn: '请填写完整哦! ', mn: 'ᠪᠦᠷᠢᠨ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ！' },
  wrongNumber: { cn: '请填写正确的身份证号! ', mn: 'ᠵᠥᠪ ᠪᠡᠶ᠎ᠡ ᠶᠢᠨ ᠦᠨᠡᠮᠯᠡᠬᠦ ᠶᠢᠨ ᠨᠣᠮᠧᠷ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ！' },
  submitted: { cn: '提交成功!', mn: tips.submitOk.mn },
  notSubmitted: { cn: '提交失败! ', mn: `${tips.submitFail.mn} ` },
  passed: { cn: '认证通过了! ', mn: 'ᠠᠮᠵᠢᠯᠲᠠ ᠲᠠᠢ ᠭᠡᠷᠡᠴᠢᠯᠡᠪᠡ！' },
}

/** Why a face check failed, by the verification service's code. */
export const failures: Record<number, Bilingual> = {
  201: { cn: '姓名和身份证不一致! ', mn: 'ᠣᠪᠣᠭ ᠨᠡᠷ᠎ᠡ ᠪᠡᠶ᠎ᠡ ᠶᠢᠨ ᠦᠨᠡᠮᠯᠡᠬᠦ ᠲᠡᠢ ᠲᠠᠭᠠᠷᠠᠬᠤ ᠦᠭᠡᠢ ᠪᠠᠢᠨ᠎ᠠ！' },
  202: { cn: '查询不到身份信息! ', mn: 'ᠪᠡᠶ᠎ᠡ ᠶᠢᠨ ᠦᠨᠡᠮᠯᠡᠬᠦ ᠶᠢᠨ ᠮᠡᠳᠡᠭᠡ ᠣᠯᠳᠠᠬᠤ ᠦᠭᠡᠢ ᠪᠠᠢᠨ᠎ᠠ！' },
  203: { cn: '查询不到照片或照片不可用! ', mn: 'ᠭᠡᠷᠡᠯ ᠵᠢᠷᠤᠭ ᠣᠯᠳᠠᠬᠤ ᠦᠭᠡᠢ᠂ ᠡᠰᠡᠪᠡᠯ ᠬᠡᠷᠡᠭᠯᠡᠵᠦ ᠪᠣᠯᠬᠤ ᠦᠭᠡᠢ ᠪᠠᠢᠨ᠎ᠠ！' },
  204: { cn: '人脸比对不一致! ', mn: 'ᠴᠢᠷᠠᠢ ᠲᠠᠭᠠᠷᠠᠬᠤ ᠦᠭᠡᠢ ᠪᠠᠢᠨ᠎ᠠ！' },
  205: { cn: '活体检测存在风险! ', mn: 'ᠠᠮᠢᠳᠤ ᠬᠥᠮᠦᠨ ᠮᠥᠨ ᠡᠰᠡᠬᠦ ᠶᠢ ᠪᠠᠲᠤᠯᠠᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ！' },
  206: { cn: '业务策略限制! ', mn: 'ᠦᠢᠯᠡᠴᠢᠯᠡᠭᠡᠨ ᠦ ᠳᠦᠷᠢᠮ ᠶᠣᠰᠤᠭᠠᠷ ᠭᠡᠷᠡᠴᠢᠯᠡᠵᠦ ᠪᠣᠯᠬᠤ ᠦᠭᠡᠢ！' },
  207: { cn: '人脸与身份证人脸比对不一致! ', mn: 'ᠴᠢᠷᠠᠢ ᠪᠡᠶ᠎ᠡ ᠶᠢᠨ ᠦᠨᠡᠮᠯᠡᠬᠦ ᠶᠢᠨ ᠭᠡᠷᠡᠯ ᠵᠢᠷᠤᠭ ᠲᠠᠢ ᠲᠠᠭᠠᠷᠠᠬᠤ ᠦᠭᠡᠢ ᠪᠠᠢᠨ᠎ᠠ！' },
  209: { cn: '权威比对源异常! ', mn: 'ᠬᠠᠷᠢᠴᠠᠭᠤᠯᠬᠤ ᠠᠯᠪᠠᠨ ᠶᠣᠰᠤᠨ ᠤ ᠲᠣᠭ᠎ᠠ ᠪᠠᠷᠢᠮᠲᠠ ᠬᠡᠪ ᠦᠨ ᠪᠤᠰᠤ ᠪᠠᠢᠨ᠎ᠠ！' },
}
