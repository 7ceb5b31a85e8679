/*
 * Gathers the Chinese and Mongolian texts for the reports that users send in: the menu, the page
 * titles by report type, the list and the form. Wording that exists elsewhere is taken from the
 * shared dictionaries or from the diary, sometimes for one language only, so a change there shows
 * here too. The titles reuse the menu entries as list headings, except for `case`, which has its
 * own. They are typed by `ReportType`, so a new type does not compile until it has all four
 * titles.
 */
import { general } from '@/common/texts/general'
import { herdsman } from '@/common/texts/herdsman'
import { pasture } from '@/common/texts/pasture'
import { villageAdmin } from '@/common/texts/villageAdmin'
import { words } from '@/common/texts/words'
import type { ReportType } from '@/model/notes/reports'
import { texts as diary } from '../texts'

const { herdsmanMineMn } = herdsman

/**
 * Must stand before `titles`, which reads three of these entries while the module loads. Rewording
 * one of those three also renames the list page of that type.
 */
export const menu = {
  title: herdsmanMineMn.govermentService,
  case: herdsmanMineMn.reportCase,
  disaster: herdsmanMineMn.reportDisaster,
  epidemik: herdsmanMineMn.reportEpidemic,
  charitable: herdsmanMineMn.reportCharity,
  others: { cn: '其他政府服务', mn: 'ᠵᠠᠰᠠᠭ ᠤᠨ ᠭᠠᠵᠠᠷ ᠤᠨ ᠪᠤᠰᠤᠳ ᠦᠢᠯᠡᠴᠢᠯᠡᠭᠡ' },
}

/** How the pages of each type are called: its list, a new report, a changed one, and one to read. */
export const titles: Record<ReportType, Record<'list' | 'add' | 'change' | 'show', { cn: string; mn: string }>> = {
  case: {
    list: { cn: '案件上报', mn: 'ᠬᠡᠷᠡᠭ ᠦᠨ ᠮᠡᠳᠡᠭᠦᠯᠡᠯᠲᠡ' },
    add: { cn: '新增案件上报', mn: 'ᠬᠡᠷᠡᠭ ᠦᠨ ᠰᠢᠨ᠎ᠡ ᠮᠡᠳᠡᠭᠦᠯᠡᠯᠲᠡ ᠨᠡᠮᠡᠬᠦ' },
    change: { cn: '修改案件上报', mn: 'ᠬᠡᠷᠡᠭ ᠦᠨ ᠮᠡᠳᠡᠭᠦᠯᠡᠯᠲᠡ ᠵᠠᠰᠠᠬᠤ' },
    show: { cn: '查看案件上报', mn: 'ᠬᠡᠷᠡᠭ ᠦᠨ ᠮᠡᠳᠡᠭᠦᠯᠡᠯᠲᠡ ᠦᠵᠡᠬᠦ' },
  },
  disaster: {
    list: menu.disaster,
    add: { cn: '新增灾情上报', mn: 'ᠭᠠᠮᠰᠢᠭ ᠤᠨ ᠰᠢᠨ᠎ᠡ ᠮᠡᠳᠡᠭᠦᠯᠡᠯᠲᠡ ᠨᠡᠮᠡᠬᠦ' },
    change: { cn: '修改灾情上报', mn: 'ᠭᠠᠮᠰᠢᠭ ᠤᠨ ᠮᠡᠳᠡᠭᠦᠯᠡᠯᠲᠡ ᠵᠠᠰᠠᠬᠤ' },
    show: { cn: '查看灾情上报', mn: 'ᠭᠠᠮᠰᠢᠭ ᠤᠨ ᠮᠡᠳᠡᠭᠦᠯᠡᠯᠲᠡ ᠦᠵᠡᠬᠦ' },
  },
  epidemik: {
    list: menu.epidemik,
    add: { cn: '新增疫情上报', mn: 'ᠲᠠᠬᠤᠯ ᠤᠨ ᠰᠢᠨ᠎ᠡ ᠮᠡᠳᠡᠭᠦᠯᠡᠯᠲᠡ ᠨᠡᠮᠡᠬᠦ' },
    change: { cn: '修改疫情上报', mn: 'ᠲᠠᠬᠤᠯ ᠤᠨ ᠮᠡᠳᠡᠭᠦᠯᠡᠯᠲᠡ ᠵᠠᠰᠠᠬᠤ' },
    show: { cn: '查看疫情上报', mn: 'ᠲᠠᠬᠤᠯ ᠤᠨ ᠮᠡᠳᠡᠭᠦᠯᠡᠯᠲᠡ ᠦᠵᠡᠬᠦ' },
  },
  charitable: {
    list: menu.charitable,
    add: { cn: '新增慈善上报', mn: 'ᠪᠤᠶᠠᠨ ᠤ ᠦᠢᠯᠡᠰ ᠦᠨ ᠰᠢᠨ᠎ᠡ ᠮᠡᠳᠡᠭᠦᠯᠡᠯᠲᠡ ᠨᠡᠮᠡᠬᠦ' },
    change: { cn: '修改慈善上报', mn: 'ᠪᠤᠶᠠᠨ ᠤ ᠦᠢᠯᠡᠰ ᠦᠨ ᠮᠡᠳᠡᠭᠦᠯᠡᠯᠲᠡ ᠵᠠᠰᠠᠬᠤ' },
    show: { cn: '查看慈善上报', mn: 'ᠪᠤᠶᠠᠨ ᠤ ᠦᠢᠯᠡᠰ ᠦᠨ ᠮᠡᠳᠡᠭᠦᠯᠡᠯᠲᠡ ᠦᠵᠡᠬᠦ' },
  },
}

/**
 * `askRemove` needs its `%1` in both languages, as that is the place for what is to be removed. In
 * Mongolian the quotation marks around it belong to the text, so the value should come without
 * any.
 */
export const listTexts = {
  add: { cn: '新增', mn: 'ᠰᠢᠨ᠎ᠡ ᠪᠡᠷ ᠨᠡᠮᠡᠬᠦ' },
  waiting: { cn: '未审核', mn: 'ᠬᠢᠨᠠᠨ ᠰᠢᠯᠭᠠᠭ᠎ᠠ ᠦᠭᠡᠢ' },
  remove: words.delete,
  warning: general.warning,
  askRemove: { cn: '确定要删除上报%1吗?', mn: '《%1》 ᠮᠡᠳᠡᠭᠦᠯᠡᠯᠲᠡ ᠶᠢ ᠯᠠᠪᠲᠠᠢ ᠬᠠᠰᠤᠬᠤ ᠤᠤ？' },
  removed: { cn: '删除成功!', mn: villageAdmin.tips.deleteOk.mn },
}

/**
 * Some Chinese labels end in a colon and others do not, so a form that adds its own would double
 * it on some. `locate` depends on the layout: the Chinese speaks of the button on the right, the
 * Mongolian names a button by its label. Two of the success texts are for a report that was sent
 * although its address or location was not found. `notSent` ends in a space in both languages to
 * keep the reason apart.
 */
export const fields = {
  title: { cn: '标题：', mn: 'ᠭᠠᠷᠴᠠᠭ' },
  enterTitle: { cn: '上报标题', mn: 'ᠮᠡᠳᠡᠭᠦᠯᠡᠯᠲᠡ ᠶᠢᠨ ᠭᠠᠷᠴᠠᠭ' },
  case: { cn: '案件类型', mn: 'ᠬᠡᠷᠡᠭ ᠦᠨ ᠲᠥᠷᠥᠯ' },
  department: { cn: '举报部门', mn: 'ᠢᠯᠡᠷᠡᠭᠦᠯᠦᠨ ᠮᠡᠳᠡᠭᠦᠯᠬᠦ ᠰᠠᠯᠪᠤᠷᠢ' },
  name: { cn: '上报人：', mn: 'ᠮᠡᠳᠡᠭᠦᠯᠦᠭᠴᠢ' },
  enterName: { cn: '请输入您的姓名', mn: 'ᠣᠪᠣᠭ ᠨᠡᠷ᠎ᠡ ᠪᠡᠨ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ' },
  phone: { cn: '联系电话：', mn: words.contactNumber.mn },
  enterPhone: { cn: '请输入您的手机号码', mn: words.plsEnterYourMobilePhoneNumber.mn },
  region: { cn: '单位所在地区', mn: 'ᠠᠩᠭᠢ ᠶᠢᠨ ᠪᠠᠢᠭ᠎ᠠ ᠣᠷᠣᠨ ᠨᠤᠲᠤᠭ' },
  coordinate: { cn: '坐标位置：', mn: 'ᠪᠠᠢᠷᠢ ᠶᠢᠨ ᠰᠣᠯᠪᠢᠴᠠᠯ᠄' },
  locate: { cn: '点击右侧按钮获取位置', mn: '[ᠪᠠᠢᠷᠢ ᠲᠣᠭᠲᠠᠭᠠᠬᠤ] ᠲᠣᠪᠴᠢ ᠶᠢ ᠳᠠᠷᠤᠭᠠᠷᠠᠢ' },
  address: { cn: '地点：', mn: 'ᠭᠠᠵᠠᠷ᠄' },
  enterAddress: { cn: '旗县,苏木镇,嘎查村', mn: 'ᠬᠣᠰᠢᠭᠤ ᠰᠢᠶᠠᠨ᠂ ᠰᠤᠮᠤ ᠪᠠᠯᠭᠠᠰᠤ᠂ ᠭᠠᠴᠠᠭ᠎ᠠ ᠲᠣᠰᠬᠣᠨ' },
  date: { cn: '时间：', mn: 'ᠴᠠᠭ᠄' },
  voice: { cn: '语音说明：', mn: 'ᠳᠠᠭᠤᠨ ᠲᠠᠢᠯᠪᠤᠷᠢ᠄' },
  content: { cn: '文字说明：', mn: 'ᠪᠢᠴᠢᠮᠡᠯ ᠲᠠᠢᠯᠪᠤᠷᠢ᠄' },
  enterContent: { cn: '请填写详细说明', mn: 'ᠳᠡᠯᠭᠡᠷᠡᠩᠭᠦᠢ ᠲᠠᠢᠯᠪᠤᠷᠢ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ' },
  files: { cn: '图片和视频', mn: 'ᠵᠢᠷᠤᠭ ᠪᠠ ᠸᠢᠳ᠋ᠧᠣ᠋' },

  none: { cn: '暂无', mn: 'ᠣᠳᠣᠬᠠᠨ ᠳᠤ ᠦᠭᠡᠢ' },
  noVoice: diary.noVoice,
  noDate: { cn: '暂无时间', mn: 'ᠴᠠᠭ ᠣᠷᠣᠭᠤᠯᠭ᠎ᠠ ᠦᠭᠡᠢ' },
  noCoordinate: { cn: '暂无坐标', mn: 'ᠣᠳᠣᠬᠠᠨ ᠳᠤ ᠰᠣᠯᠪᠢᠴᠠᠯ ᠦᠭᠡᠢ' },

  submit: words.submit,
  save: words.save,
  sent: { cn: '提交成功!', mn: words.submitSuccess.mn },
  sentWithPoint: { cn: '提交成功，没有找到地址', mn: `${words.submitSuccess.mn}᠂ ᠬᠠᠶᠢᠭ ᠣᠯᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ` },
  sentWithoutPlace: { cn: `提交成功，${pasture.locationFail.cn}`, mn: `${words.submitSuccess.mn}᠂ ${pasture.locationFail.mn}` },
  /** Followed by the reason */
  notSent: { cn: '提交失败! ', mn: `${words.submitFail.mn} ` },
}
