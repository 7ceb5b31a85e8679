/*
 * Gathers the labels for a person's details, for contact with him and for a report about him.
 * Several entries pair Chinese written here with Mongolian from the shared dictionaries, so a
 * change there shows here too.
 */
import { herdsman } from '@/common/texts/herdsman'
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

/**
 * Of `detail.call` only the Chinese is used below, of `tips.submitOk` only the Mongolian.
 */
const { detail, tips } = herdsman

/** Persons, and what is done about them. */
export const texts = {
  publisher: { cn: '商家信息', mn: 'ᠬᠤᠳᠠᠯᠳᠤᠭᠠᠴᠢᠨ ᠤ ᠮᠡᠳᠡᠭᠡ' },
  published: { cn: '发布信息', mn: 'ᠨᠡᠢᠲᠡᠯᠡᠭᠰᠡᠨ ᠮᠡᠳᠡᠭᠡ' },
  peer: { cn: '用户资料', mn: 'ᠬᠡᠷᠡᠭᠯᠡᠭᠴᠢ ᠶᠢᠨ ᠮᠡᠳᠡᠭᠡ' },
  chat: words.onlineContact,
  call: { cn: detail.call.cn, mn: words.call.mn },
  complain: { cn: '投诉', mn: words.report.mn },

  report: pasture.tipOff,
  reported: pasture.whistleblower,
  nobody: { cn: '未选择被举报人', mn: 'ᠮᠡᠳᠡᠭᠦᠯᠦᠭᠳᠡᠭᠰᠡᠨ ᠬᠥᠮᠦᠨ ᠢ ᠰᠣᠩᠭᠣᠭ᠎ᠠ ᠦᠭᠡᠢ' },
  content: { cn: '举报内容', mn: 'ᠢᠯᠡᠷᠡᠭᠦᠯᠦᠨ ᠮᠡᠳᠡᠭᠦᠯᠬᠦ ᠠᠭᠤᠯᠭ᠎ᠠ' },
  contentHolder: { cn: '请填写内容...', mn: words.plsEnterContent.mn },
  contentMissing: { cn: '请输入举报描述', mn: words.plsEnterContent.mn },
  pictures: words.image,
  submit: words.submit,
  confirmSubmit: words.confirmSubmit,
  submitted: { cn: '提交成功', mn: tips.submitOk.mn },
}
