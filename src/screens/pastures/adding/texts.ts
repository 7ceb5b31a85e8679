/*
 * Wording for adding a pasture by name, joining one by scanning its code and inviting a member.
 * The two lists of notes at the end are step-by-step instructions, one for each way of scanning.
 */
import { pasture } from '@/common/texts/pasture'

const { tips } = pasture
const { scanNotices: notes } = tips

/**
 * Where cn ends in a comma or a space, as in notAsked, a reason can be put straight behind it.
 */
export const texts = {
  title: { cn: '添加牧场', mn: pasture.newPasture.mn },
  create: pasture.createPasture,
  join: { cn: '扫码加入', mn: pasture.scanQrcodeEnter.mn },

  name: pasture.pastureName,
  adding: { cn: '添加中...', mn: '' },
  enterName: { cn: '请输入牧场名称', mn: pasture.inputHolder.mn },
  noName: { cn: '请输入牧场名称!', mn: tips.noName.mn },
  askCreate: pasture.confrimCreatePastrue,
  submit: pasture.submit,
  created: { cn: '添加成功! ', mn: tips.submitOk.mn },
  notCreated: { cn: '添加失败,', mn: '' },

  invite: { cn: '扫码添加', mn: pasture.scanQrcodeEnter.mn },
  inviteTitle: { cn: '添加成员', mn: pasture.scanQrcodeEnter.mn },
  notACode: { cn: '二维码解析失败!', mn: tips.qrIllegal.mn },
  asked: { cn: '申请成功!', mn: tips.applyOk.mn },
  notAsked: { cn: '申请失败! ', mn: `${tips.applyFail.mn} ` },
  notInvited: { cn: '添加失败! ', mn: `${tips.applyFail.mn}！ ` },
}

/** How to join a pasture, and how to invite somebody. */
export const joinNotes = [
  { cn: '操作说明：', mn: notes.title.mn },
  { cn: '1，打开对方【我的牧场】->【牧场的】->【牧场二维码】', mn: notes[1].mn },
  { cn: '2，点击上面【扫码加入】扫描对方二维码，点击【申请加入】', mn: notes[2].mn },
  { cn: '3，打开对方【信息】->【新信息】，点击【同意加入】', mn: notes[3].mn },
]
/**
 * In Mongolian these notes share the title and steps 2 and 3 with joinNotes. Only step 1 differs,
 * so a change to a shared step shows in both lists.
 */
export const inviteNotes = [
  { cn: '操作说明:', mn: notes.title.mn },
  { cn: '1.打开对方[我的]->[我的二维码]', mn: notes['1_1'].mn },
  { cn: '2.点击上面[扫码添加],扫描对方二维码,点击[申请添加]', mn: notes[2].mn },
  { cn: '3.打开对方[信息]->[新信息],点击[同意加入]', mn: notes[3].mn },
]
