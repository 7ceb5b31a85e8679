/*
 * Tells for each page address how it is to be opened: as whom, and with which query. An entry is
 * one opening or a list of them, and `{}` adds nothing of its own.
 */
import type { Openings } from '../openings'

const settings = '/pages/herdsman/cn/my/systemSettings'
const nobody = { as: '' }

/**
 * A list opens the same page several times: the Chinese user agreement comes up once with `type` 0
 * and once with `type` 1. Keys with `settings` are joined to full addresses, such as
 * `/pages/herdsman/cn/my/systemSettings/feedback`.
 */
export const openings: Openings = {
  '/pages/login/cn/login': nobody,
  '/pages/login/cn/accountLogin': nobody,
  '/pages/login/cn/signInAgain': {},
  '/pages/login/cn/forget': nobody,
  '/pages/login/cn/bindMobile': nobody,
  '/pages/login/cn/privacyPolicy': nobody,
  '/pages/login/cn/userAgreement': [
    { ...nobody, query: () => ({ type: 0 }) },
    { ...nobody, query: () => ({ type: 1 }) },
  ],
  '/pages/login/mn/userAgreement': nobody,
  '/pages/herdsman/cn/my/Password/password': {},
  '/pages/herdsman/mn/my/Password/password': { query: () => ({ type: 'change' }) },
  '/pages/herdsman/cn/my/address/address': {},
  '/pages/herdsman/cn/my/address/newadd': {},
  '/pages/herdsman/cn/my/myCollection/mycollection': {},
  '/pages/herdsman/cn/my/myIntroduction/myIntroduction': {},
  '/pages/herdsman/mn/my/myProfile/detail': {},
  [`${settings}/systemSettings`]: {},
  [`${settings}/personalInformation`]: {},
  [`${settings}/changeMobile`]: {},
  [`${settings}/changeMoileTo`]: { query: () => ({ mobile: '13900000000' }) },
  [`${settings}/MessageNotification`]: {},
  [`${settings}/SetLanguage`]: {},
  [`${settings}/feedback`]: {},
  [`${settings}/feedback1`]: {},
  [`${settings}/connectUs`]: {},
}
