import { defineStore } from 'pinia'
import { ref, shallowRef } from 'vue'
import { setToken } from '@/common/client/request'
import { $url, odooConfig } from '@/common/config'
import { systemLanguage, type Lang } from '@/common/language'
import { langOf } from '@/common/page/routes'
import { keep, keptRecord, keptText } from '@/common/storage'
import { $odooApi } from '@/odoo/request'

/** The signed-in user as the sign-in answers give him. Empty while nobody is signed in. */
export interface LoginRecord {
  id?: number
  nickname?: string
  mobile?: string
  headimage?: number
  city?: string | number
  regionName?: string
  regionNameMn?: string
  address?: string
  addressMn?: string
  coordinate?: string
  profile?: string
  profileMn?: string
  token?: string
  odooToken?: string
}

export type UserType = 'herdsman' | 'herdsmanHelp' | 'villageAdmin'

export interface Role {
  userId?: number
  roleId?: number
  roleName?: string
  roleNameMn?: string
  userType?: UserType
}

export interface Region {
  id: number
  level: number
  name: string
  nameMn: string
  path: string
  status?: string
  createTime?: number
  updateTime?: number
}

/** The pasture that is worked in. Screens read its id and owner and hand the rest on. */
export interface CurrentPasture {
  id?: number
  createUid?: number
  name?: string
  headimage?: number
  [field: string]: unknown
}

/** Who is signed in, in which language, as what, and where. What must survive a restart is kept on the phone. */
export const useUserinfoStore = defineStore('userinfoStore', () => {
  const hasLogin = ref(false)
  const userInfo = shallowRef<LoginRecord>({})
  const userCurrentRole = shallowRef<Role>({})
  const currentUseType = ref('')
  const pasture = shallowRef<CurrentPasture>({})
  const homeLocation = shallowRef<Region>()
  const argsUrl = ref('')
  /** The link that waits for its reader, if any. `openedUnder` tells how many logins had ended when it was opened. */
  const argsStatus = shallowRef<{ open(): unknown; openedUnder?: number } | false>(false)
  /** Who signed in last on this phone, also after he has signed out. */
  let lastUser = keptText('lastUserId')

  function setLogin(record: LoginRecord) {
    if (record.id && String(record.id) !== lastUser) {
      forgetUser()
      lastUser = String(record.id)
      keep('lastUserId', lastUser)
    }
    hasLogin.value = true
    userInfo.value = record
    keep('userInfo', JSON.stringify(record))
    if (record.token) keep('token', record.token)
    if (record.odooToken) keep('odooToken', record.odooToken)
  }

  /** Drops what belongs to the person and not to the phone. */
  function forgetUser() {
    userCurrentRole.value = {}
    currentUseType.value = ''
    pasture.value = {}
    for (const key of ['userCurrentRole', 'pasture', 'search_cache_cn', 'search_cache_mn', 'untickedAnimals']) uni.removeStorageSync(key)
  }

  /** Takes a user record from the server, which comes without the tokens of the login. */
  function updateUserInfo(record: LoginRecord) {
    const { token, odooToken } = userInfo.value
    userInfo.value = { ...record, token: record.token || token, odooToken: record.odooToken || odooToken }
    keep('userInfo', JSON.stringify(userInfo.value))
  }

  /** A refreshed token is the login's from now on, at this start and at the next. */
  function setRefreshedToken(token: string) {
    if (!token) return
    setToken(token)
    // Where the storage is full the old one, which has ended, would be taken up again.
    uni.removeStorageSync('token')
    keep('token', token)
    updateUserInfo({ ...userInfo.value, token })
  }

  function logout() {
    hasLogin.value = false
    userInfo.value = {}
    for (const key of ['userInfo', 'token', 'odooToken']) uni.removeStorageSync(key)
  }

  function getStorageUserInfoAndToken() {
    hasLogin.value = true
    const record = keptRecord<LoginRecord>('userInfo')
    if (record) userInfo.value = record
    // A login that found the storage full lasts as long as the app runs.
    setToken(keptText('token') || $url.adminToken)
    $odooApi.SETTOKEN(keptText('odooToken') || odooConfig.token)
  }

  function setSystemLanguage(lang: Lang) {
    systemLanguage.value = lang
    keep('systemLanguage', lang)
  }

  function getSystemLanguage() {
    systemLanguage.value = langOf(keptText('systemLanguage')) ?? systemLanguage.value
  }

  function setUserCurrentRole(role: Role) {
    userCurrentRole.value = role
    keep('userCurrentRole', role)
  }

  function getUserCurrentRole() {
    userCurrentRole.value = keptRecord<Role>('userCurrentRole') ?? userCurrentRole.value
  }

  function setCurrentUseType(type: string) {
    currentUseType.value = type
  }

  function setPasture(record: CurrentPasture) {
    pasture.value = record
    keep('pasture', JSON.stringify(record))
  }

  function getPasture() {
    pasture.value = keptRecord<CurrentPasture>('pasture') ?? pasture.value
  }

  function setHomeLocation(region: Region) {
    homeLocation.value = region
    keep('homeLocation', JSON.stringify(region))
  }

  function getHomeLocation() {
    const kept = keptRecord<Region>('homeLocation')
    if (kept?.id) homeLocation.value = kept
  }

  function setArgsUrl(url: string) {
    argsUrl.value = url
  }

  function setArgsStatus(link: typeof argsStatus.value) {
    argsStatus.value = link
  }

  return {
    hasLogin,
    userInfo,
    systemLanguage,
    userCurrentRole,
    currentUseType,
    pasture,
    homeLocation,
    argsUrl,
    argsStatus,
    setLogin,
    updateUserInfo,
    setRefreshedToken,
    logout,
    getStorageUserInfoAndToken,
    setSystemLanguage,
    getSystemLanguage,
    setUserCurrentRole,
    getUserCurrentRole,
    setCurrentUseType,
    setPasture,
    getPasture,
    setHomeLocation,
    getHomeLocation,
    setArgsUrl,
    setArgsStatus,
  }
})
