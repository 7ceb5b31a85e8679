import type { Bilingual } from '@/common/texts/dictionary'
import { villageAdmin } from '@/common/texts/villageAdmin'
import { words } from '@/common/texts/words'
import { texts as receivers } from '../receivers/texts'

const { tips } = villageAdmin
const named = (cn: string, { mn }: { mn: string }): Bilingual => ({ cn, mn })

/** What the administrator of a village writes to its people. */
export const texts = {
  pictures: { cn: '上传内容图片', mn: 'ᠠᠭᠤᠯᠭ᠎ᠠ ᠶᠢᠨ ᠵᠢᠷᠤᠭ ᠳᠠᠮᠵᠢᠭᠤᠯᠬᠤ' },
  content: { cn: villageAdmin.chineseContent, mn: villageAdmin.mongolContent },
  notWritten: words.unEntered,
  receivers: villageAdmin.noticePeoples,
  unread: words.unreadPerson,
  people: receivers.people,
  type: villageAdmin.publicType,
  chooseType: named('请选择发布类型', villageAdmin.publicType),
  disclosure: villageAdmin.public,
  announcement: villageAdmin.notice,
  period: villageAdmin.publicRange,
  choosePeriod: { cn: '请选择开始结束日期', mn: villageAdmin.selectHolder.mn },
  remove: villageAdmin.delete,

  noTitle: tips.noTitle,
  noContent: tips.noContent,
  noReceivers: words.plsSelectTheReceiver,
  noPeriod: named('请填写公示期', tips.noDate),
  noPicture: tips.noImage,
  noContact: words.plsEnterContacts,
  noMobile: words.plsEnterContactNumber,
}

/** How a text is called while it is new, and while it is changed: the question before it is sent, and what is said after. */
export const noticeTexts = {
  add: {
    title: villageAdmin.newNotice,
    send: { cn: '发送通知', mn: 'ᠮᠡᠳᠡᠭᠳᠡᠯ ᠢᠯᠡᠭᠡᠬᠦ' },
    ask: { cn: '您确定要发送通知吗？（%1人）', mn: `${villageAdmin.confirmPublish.mn} (%1 ᠬᠥᠮᠦᠨ)` },
    sent: named('发送通知成功', words.publishSuccess),
  },
  change: {
    title: villageAdmin.managerNotice,
    send: named('重新发送', words.republish),
    ask: { cn: '您确定要发布吗？（%1人）', mn: `${words.askResend.mn} (%1 ᠬᠥᠮᠦᠨ)` },
    sent: named('发送成功', tips.submitOk),
  },
}

export const announcementTexts = {
  add: { title: villageAdmin.newPublic, send: words.post, ask: villageAdmin.confirmPublish, sent: words.publishSuccess },
  change: {
    title: { cn: '公示公告管理', mn: 'ᠵᠠᠷᠯᠠᠯ ᠬᠢᠭᠡᠳ ᠢᠯᠡ ᠵᠠᠷᠯᠠᠯ ᠤᠨ ᠬᠠᠮᠢᠶᠠᠷᠤᠯᠲᠠ' },
    send: words.republish,
    ask: words.askRepublish,
    sent: named('重新发布成功', words.publishSuccess),
  },
}

export const removing = {
  ask: named('您确定要删除此条发布吗？', tips.confirmDelete),
  removed: named('删除成功', tips.deleteOk),
}

/** The page on which one language is written. */
export const partTexts = {
  edit: { cn: '编辑', mn: 'ᠨᠠᠢᠷᠠᠭᠤᠯᠬᠤ' },
  title: named('标题：', villageAdmin.title),
  enterTitle: tips.noTitle,
  noTitle: named('请输入标题', tips.noTitle),
  voice: named('语音：', villageAdmin.voice),
  mobile: named('举报电话：', words.contactNumber),
  enterMobile: named('请填写举报电话', words.plsEnterContactNumber),
  person: named('联系人：', words.contacts),
  enterPerson: words.plsEnterContacts,
  enterContent: tips.noContent,
  noContent: words.plsEnterContent,
  ask: named('确定提交吗？', villageAdmin.confrimPulicContent),
  submit: words.submit,
}

/** What he has written so far. */
export const listTexts = {
  notices: named('通知', villageAdmin.villageNotify),
  announcements: named('公示公告', villageAdmin.publicAndNotice),
  search: { cn: '请输入搜索关键词', mn: villageAdmin.searchInputHolder.mn },
  /** What the lists are called in Mongolian once it is known how much there is */
  countedNotices: villageAdmin.villageNotify.mn + villageAdmin.totalCount.mn,
  countedAnnouncements: `${villageAdmin.publicAndNotice.mn}%1 ${words.tiaoshu.mn}`,
  /** Between the first and the last day of a disclosure */
  from: villageAdmin.from,
  counts: { cn: '通知%1人,%2人未读', mn: villageAdmin.readStatus.mn },
  languages: { cn: { cn: '汉', mn: villageAdmin.china.mn }, mn: { cn: '蒙', mn: villageAdmin.mongol.mn } },
  views: { cn: '看：', mn: `${villageAdmin.views.mn}᠄ ` },
}
