/*
 * Wording for the pasture's information form and for the settings page around it, with leaving the
 * pasture and signing out. usePastureForm takes its messages on uploads and saving from here.
 */
import { herdsman } from '@/common/texts/herdsman'
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

const { settings, tips } = herdsman

/**
 * uploaded and saved are separate messages, because a new picture is sent ahead and belongs to the
 * pasture only after saving.
 */
export const texts = {
  title: pasture.pastureInformation,
  picture: pasture.headImg,
  name: pasture.pastureName,
  introduction: pasture.introduction,
  holder: pasture.inputHolder,
  submit: pasture.submit,
  uploaded: tips.uploadOk,
  notUploaded: { cn: '上传失败! ', mn: `${tips.uploadFail.mn} ` },
  saved: { cn: '修改成功!', mn: pasture.tips.editOk.mn },
  notSaved: { cn: '修改失败,', mn: '' },
  leave: pasture.signOut,
  askLeave: pasture.tips.askExitPasture,

  settings: { cn: '牧场设置', mn: 'ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠶᠢᠨ ᠲᠣᠬᠢᠷᠠᠭᠤᠯᠭ᠎ᠠ' },
  information: pasture.pastureInformation,
  accounts: { cn: '直付通二级商户入驻', mn: words.ranch.farmCollectionAccount.mn },
  cleanCache: settings.cleanCache,
  signOut: settings.logout,
  askSignOut: { cn: '确认退出？', mn: tips.confirmLogout.mn },
  signedOut: { cn: '', mn: tips.logoutOk.mn },
}
