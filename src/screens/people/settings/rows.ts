/*
 * Builds the rows of the settings menu for the current language, each with its text, picture and
 * what a tap does. Rows that lead to a page or only say something carry a function, while the rest
 * carry the name of an action for the menu's owner to carry out. Language is read once per call,
 * so the result is a plain list that does not change afterwards.
 */
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import type { Bilingual } from '@/common/texts/dictionary'
import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'
import { legalTypes, type LegalText } from '../legal/legalTypes'

const { settings, login } = herdsman

/**
 * Chinese is written here where the wording differs from the dictionary's, and the Mongolian is
 * still taken from there.
 */
export const settingsTitle = { cn: '设置', mn: settings.systemSetting.mn }

const updateElsewhere = { cn: '请到应用市场更新', mn: 'ᠬᠡᠷᠡᠭᠯᠡᠭᠡᠨ ᠦ ᠵᠠᠬ᠎ᠠ ᠵᠡᠭᠡᠯᠢ ᠡᠴᠡ ᠰᠢᠨᠡᠳᠬᠡᠭᠡᠷᠡᠢ' }

/**
 * A new name here also needs handling where the rows are shown, since nothing in this module
 * performs it.
 */
type SettingsAction = 'push' | 'cleanCache' | 'cancelAccount' | 'logout'

interface SettingsRow {
  text: Bilingual
  picture: string
  /**
   * Tell the two apart by type: a string is an action's name, a function is called as it is.
   */
  does: SettingsAction | (() => void)
}

/** The menu holds other rows, in another order, in each language. `type` is handed on to the language page. */
export function useSettingsRows(type: string): SettingsRow[] {
  const { lang } = useLang()
  const { open, say } = usePage()
  // Returns a function, so the page opens at the tap and not while the rows are being built.
  const legal = (text: LegalText) => () => open('/pages/login/cn/userAgreement', { type: legalTypes[text] })
  const row = (text: Bilingual, picture: string, does: SettingsRow['does']) => ({
    text,
    picture: `/static/systemSetting/${picture}.png`,
    does,
  })

  const profile = row(settings.myProfile, 'myInfo', () => open('/pages/herdsman/cn/my/systemSettings/personalInformation'))
  const password = row(settings.changePassword, 'changePassword', () =>
    open('/pages/herdsman/cn/my/Password/password', lang === 'mn' ? { type: 'change' } : {}),
  )
  const push = row(words.set.openPush, 'push', 'push')
  const cache = row(settings.cleanCache, 'clearCache', 'cleanCache')
  // `type` goes along only for Mongolian with 'pasture'; Chinese, or another type, opens the page
  // with no parameters.
  const language = row({ cn: '系统语言', mn: settings.changeLanguage.mn }, 'language', () =>
    open('/pages/herdsman/cn/my/systemSettings/SetLanguage', lang === 'mn' && type === 'pasture' ? { type } : {}),
  )
  const update = row({ cn: '系统更新', mn: settings.updateSystem.mn }, 'systemUpdate', () => say(updateElsewhere))
  const protocol = row({ cn: '岚溪畜牧用户协议', mn: words.lanxiProtocol.mn }, 'about', legal('agreement'))
  const privacy = row({ cn: '隐私政策', mn: login.PromptPrivacyPolicy4.mn }, 'systemHelp', legal('policy'))
  const about = row(settings.aboutApp, 'systemHelp', legal('agreement'))
  const feedback = row(settings.feedback, 'feedback', () => open('/pages/herdsman/cn/my/systemSettings/feedback1'))
  const contact = row(words.set.connnetUs, 'systemHelp', () => open('/pages/herdsman/cn/my/systemSettings/connectUs'))
  const cancel = row(words.set.cancelAccount, 'cancelAccount', 'cancelAccount')
  const leave = row(settings.logout, 'logout', 'logout')

  // Chinese has `privacy` and no `about`, Mongolian the reverse, so each list holds twelve of the
  // thirteen rows. A new row must be added to both lists to appear in both languages.
  return lang === 'cn'
    ? [profile, password, push, cache, language, update, protocol, privacy, feedback, contact, cancel, leave]
    : [profile, password, push, protocol, feedback, language, update, about, cache, contact, cancel, leave]
}
