/*
 * Two-language wording for the screens that list collection accounts, mark one as current and add
 * another through a form. The labels also feed missing, which turns the label of an empty line
 * into the request to fill it in. states is looked up by an account's status and gives undefined
 * for a status without an entry, so a reader has to allow for that.
 */
import type { Bilingual } from '@/common/texts/dictionary'
import { herdsman } from '@/common/texts/herdsman'
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'
import { accountStatus } from '@/model/pastures/accounts'

/**
 * Entries taken whole from the shared dictionaries change with them in both languages; those with
 * their own cn follow the dictionary in mn alone. Given certType, missing yields 请填写证件类型.
 */
export const texts = {
  title: words.ranch.farmCollectionAccount,
  current: { cn: '当前', mn: 'ᠬᠡᠷᠡᠭᠯᠡᠵᠦ ᠪᠠᠢᠨ᠎ᠠ' },
  makeCurrent: { cn: '设置为当前收款账户', mn: 'ᠣᠳᠣᠬᠠᠨ ᠤ ᠮᠥᠩᠭᠥ ᠠᠪᠬᠤ ᠳᠠᠩᠰᠠ ᠪᠣᠯᠭᠠᠬᠤ' },
  set: words.setSuccessfully,
  add: { cn: '添加收款账户', mn: 'ᠮᠥᠩᠭᠥ ᠠᠪᠬᠤ ᠳᠠᠩᠰᠠ ᠨᠡᠮᠡᠬᠦ' },

  form: { cn: '资料填写', mn: 'ᠮᠡᠳᠡᠭᠡ ᠪᠥᠭᠯᠡᠬᠦ' },
  name: { cn: '姓名', mn: herdsman.common.name.mn },
  aliasName: { cn: '别名', mn: 'ᠥᠭᠡᠷ᠎ᠡ ᠨᠡᠷ᠎ᠡ' },
  certType: { cn: '证件类型', mn: 'ᠦᠨᠡᠮᠯᠡᠬᠦ ᠪᠢᠴᠢᠭ ᠦᠨ ᠲᠥᠷᠥᠯ' },
  identityCard: { cn: '个人身份证', mn: 'ᠪᠡᠶ᠎ᠡ ᠶᠢᠨ ᠦᠨᠡᠮᠯᠡᠬᠦ' },
  certNo: { cn: '身份证号', mn: words.IDCardNumber.mn },
  certHolder: { cn: '商户证件编号', mn: words.IDCardNumber.mn },
  contactName: { cn: '联系人名字', mn: 'ᠬᠣᠯᠪᠣᠭᠳᠠᠬᠤ ᠬᠥᠮᠦᠨ ᠦ ᠨᠡᠷ᠎ᠡ' },
  contactMobile: { cn: '联系人手机号', mn: 'ᠬᠣᠯᠪᠣᠭᠳᠠᠬᠤ ᠬᠥᠮᠦᠨ ᠦ ᠭᠠᠷ ᠤᠲᠠᠰᠤᠨ ᠤ ᠨᠣᠮᠧᠷ' },
  wrongMobile: { cn: '手机号有误', mn: herdsman.editrelease.phoneError.mn },
  alipayLogonId: { cn: '支付宝账号', mn: 'Alipay ᠳᠠᠩᠰᠠ' },
  noName: { cn: '请填写商户名称', mn: 'ᠣᠪᠣᠭ ᠨᠡᠷ᠎ᠡ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ' },
  submit: pasture.submit,
  submitted: { cn: '提交成功', mn: pasture.tips.submitOk.mn },
}

/** What an empty line is told. */
export const missing = ({ cn, mn }: Bilingual) => ({ cn: `请填写${cn}`, mn: `${mn} ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ` })

/** How far the review of an account is. Other states have no word. */
export const states: Record<string, Bilingual | undefined> = {
  [accountStatus.finished]: { cn: '已完结', mn: 'ᠲᠡᠭᠦᠰᠦᠭᠰᠡᠨ' },
  [accountStatus.failed]: { cn: '失败', mn: 'ᠠᠮᠵᠢᠯᠲᠠ ᠦᠭᠡᠢ' },
  [accountStatus.underReview]: { cn: '审核中', mn: words.underReview.mn },
}
