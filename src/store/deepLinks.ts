import { $api, expected, isLoginRefused, loginsEnded, reported, whileSignedIn } from '@/common/client/request'
import { $url } from '@/common/config'
import { sayRefusal } from '@/common/forms/useSending'
import type { Lang } from '@/common/language'
import { holdsUnsaved } from '@/common/page/layers'
import { nothingAsked } from '@/common/page/messages'
import { arrived, openIn } from '@/common/page/pages'
import { langOf } from '@/common/page/routes'
import { launchArguments } from '@/platform/system'
import { attempt, isLoginTaken, refreshLogin } from './session'
import { useUserinfoStore } from './userinfoStore'

const start = 'lanxi://qrcode/'

/** The person whose QR code this is. */
export const readPersonWithCode = (code: string) => expected($api.GET<{ id: number }>('user/qrcode/user/code', { code }))

async function openPerson(code: string, lang: Lang) {
  const answer = await readPersonWithCode(code).catch(reported)
  await whileSignedIn(nothingAsked())
  if (answer?.result) {
    openIn(lang, '/pages/herdsman/cn/home/businessInformation', { userId: answer.result.id })
  } else if (answer) sayRefusal(answer)
}

/** Opens what a link from outside names: a post, or a person. */
function follow(path: string) {
  const [what, value, langText, ...more] = path.split('/')
  const lang = langOf(langText)
  if (!value || !lang || more.length) return
  if (what === 'herdsman') return openPerson(value, lang)
  if (what === 'release' && /^\d+$/.test(value)) openIn(lang, '/pages/herdsman/cn/home/detail', { id: value })
}

/** Acts once on the link that opened the app. */
export function openLaunchLink() {
  const users = useUserinfoStore()
  const link = launchArguments()
  const path = link.replace(start, '')
  if (!link || path === users.argsUrl) return
  users.setArgsUrl(path)
  leadOn(() => follow(path))
}

/** For what opens a page from outside. Where the login has ended, or there is none, it waits for the next one. */
export function leadOn(open: () => unknown) {
  useUserinfoStore().setArgsStatus({ open })
  void attempt(openWaiting)
}

const someSeconds = 4000

/** Leads on once the server has taken the login, or has not answered for some seconds. The home does so for who has just signed in. */
export async function openWaiting() {
  const users = useUserinfoStore()
  const link = users.argsStatus
  if (!link || !$url.adminToken) return
  // Whoever signs in over what he writes keeps his pages: nothing opens there that the old login could not load.
  const patience = new Promise((passed) => setTimeout(passed, isLoginTaken() && !holdsUnsaved() ? 0 : someSeconds))
  const taken = refreshLogin()
  await whileSignedIn(Promise.race([taken, patience]).then(arrived).then(nothingAsked))
  if (link !== users.argsStatus || link.openedUnder === loginsEnded() || isLoginRefused()) return
  link.openedUnder = loginsEnded()
  void attempt(link.open)
  // That the login has ended may show only now: then the next one opens it again.
  await whileSignedIn(taken)
  await whileSignedIn(new Promise((passed) => setTimeout(passed, someSeconds)))
  if (link === users.argsStatus) users.setArgsStatus(false)
}
