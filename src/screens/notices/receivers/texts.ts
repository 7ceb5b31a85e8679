/*
 * Holds the wording for choosing the receivers of a notice, for those who have not read it and for
 * the details of one person. The form that writes notices takes `people` from here, so a change to
 * it shows there as well.
 */
import type { Bilingual } from '@/common/texts/dictionary'
import { villageAdmin } from '@/common/texts/villageAdmin'
import { words } from '@/common/texts/words'

/**
 * Keeps the Mongolian of a shared entry and puts this page's own Chinese beside it.
 */
const named = (cn: string, { mn }: { mn: string }): Bilingual => ({ cn, mn })

/**
 * `%1` is the place of a number and has to stay in both languages: with 3 people, `%1人` becomes
 * `3人`.
 */
export const texts = {
  /** Followed by their number */
  list: words.receiverList,
  people: { cn: '%1人', mn: '%1 ᠬᠥᠮᠦᠨ' },
  add: words.addPeople,
  removeAll: words.deleteAll,
  remove: words.delete,
  choose: villageAdmin.noticePeoples,
  chosen: { cn: '已选择%1人', mn: '%1 ᠬᠥᠮᠦᠨ ᠰᠣᠩᠭᠣᠭᠰᠠᠨ' },
  confirm: words.confirm,
  notVerified: named('牧民未认证', words.unauthorized),
  notVerifiedOf: { cn: '%1人未认证', mn: '%1 ᠬᠥᠮᠦᠨ ᠭᠡᠷᠡᠴᠢᠯᠡᠭᠡ ᠦᠭᠡᠢ' },

  unread: words.unreadPerson,
  call: named('打电话', villageAdmin.call),
  askCall: words.confirmCall,
  yesCall: villageAdmin.call,

  person: villageAdmin.herdsManInfo,
  name: named('姓名：', villageAdmin.realName),
  idNumber: named('身份证号：', villageAdmin.certNumber),
  mobile: named('手机号：', villageAdmin.phone),
  remarks: named('备注：', villageAdmin.mark),
  standing: named('认证情况：', words.authenticationType),
  verified: words.certified,
  unverified: words.unauthorized,
  chat: words.onlineContact,
  noChat: named('此牧民尚未认证，无法在线联系', villageAdmin.tips.herdsmanNotValid),
}
