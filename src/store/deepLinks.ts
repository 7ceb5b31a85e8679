import { $api, expected, reported } from '@/common/client/request'
import { sayRefusal } from '@/common/forms/useSending'
import type { Lang } from '@/common/language'
import { nothingAsked } from '@/common/page/messages'
import { openIn } from '@/common/page/pages'
import { langOf } from '@/common/page/routes'
import { launchArguments } from '@/platform/system'
import { storedLogin } from './session'
import { useUserinfoStore } from './userinfoStore'

const start = 'lanxi://qrcode/'

/** The person whose QR code this is. */
export const readPersonWithCode = (code: string) => expected($api.GET<{ id: number }>('user/qrcode/user/code', { code }))

async function openPerson(code: string, lang: Lang) {
  const answer = await readPersonWithCode(code).catch(reported)
  await nothingAsked()
  if (answer?.result) {
    openIn(lang, '/pages/herdsman/cn/home/businessInformation', { userId: answer.result.id })
  } else if (answer) sayRefusal(answer)
}

/** Opens what a link from outside names: a post, or a person. */
async function follow(path: string) {
  const [what, value, langText, ...more] = path.split('/')
  const lang = langOf(langText)
  if (!value || !lang || more.length) return
  if (what === 'herdsman') return openPerson(value, lang)
  await nothingAsked()
  if (what === 'release' && /^\d+$/.test(value)) openIn(lang, '/pages/herdsman/cn/home/detail', { id: value })
}

/** Acts once on the link that opened the app. Without a login, at the login page, it waits for one. */
export function openLaunchLink() {
  const users = useUserinfoStore()
  const link = launchArguments()
  const path = link.replace(start, '')
  if (!link || path === users.argsUrl) return
  users.setArgsUrl(path)
  if (storedLogin()) void follow(path)
  else users.setArgsStatus(true)
}

/** The home acts on a link that had to wait for the login. */
export function openWaitingLink() {
  const users = useUserinfoStore()
  if (!users.argsStatus) return
  users.setArgsStatus(false)
  void follow(users.argsUrl)
}
