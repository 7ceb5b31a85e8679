import { $url, answerWithin } from '@/common/config'
import { useLang } from '@/common/language'
import { askInTurn } from '@/common/page/messages'
import { usePage } from '@/common/page/usePage'
import type { Bilingual } from '@/common/texts/dictionary'
import { fillBoth } from '@/common/texts/fill'
import {
  downloadPackage,
  installedVersion,
  installPackage,
  NotStarted,
  updatesItself,
  waitingSign,
  type DownloadState,
} from '@/platform/update'
import { texts } from './texts'

interface Version {
  androidVersion: number
  updateContent: string
  fileId: number
}

/** Asks the main server without a login, as an app must be able to that is too old to sign in. */
function plainly<T>(path: string): Promise<T | undefined> {
  return new Promise((resolve) =>
    uni.request({
      url: $url.url_config + path,
      timeout: answerWithin,
      success: ({ data }) => resolve((data as { result?: T } | undefined)?.result),
      fail: () => resolve(undefined),
    }),
  )
}

/** The offer outlives a home: the next one makes none beside it. */
let isOffered = false

/** Looks for a newer version, and installs it when the user wants it. */
export function useAppUpdate() {
  const { here, say, tellAnywhere } = usePage()
  const { t } = useLang()

  const titleOf = (state: DownloadState) =>
    state === 'started' ? t(texts.downloading) : state === 'connected' ? t(texts.connected) : t(texts.received, state)

  /** He may have been asked on another page. */
  const fail = (why: Bilingual) => tellAnywhere(() => say(why))

  async function update(fileId: number) {
    const file = await plainly<{ url: string }>(`file/file/${fileId}`)
    if (!file) return
    const sign = waitingSign()
    const tell = (state: DownloadState) => sign.tell(titleOf(state))
    tell('started')
    let path: string
    try {
      path = await downloadPackage(file.url, tell).finally(sign.close)
    } catch (error) {
      return fail(error instanceof NotStarted ? texts.updateFailed : texts.downloadFailed)
    }
    await installPackage(path).catch(() => fail(texts.installFailed))
  }

  async function AndroidCheckUpdate() {
    if (!updatesItself || isOffered) return
    const version = await plainly<Version>('config/appversion/lanxi/last')
    if (!version || !(Number(version.androidVersion) > installedVersion())) return
    // A home that only passes by, on the way to the login page, offers nothing.
    await here()
    const offer = fillBoth(texts.updateOffer, version.updateContent)
    const answers = { yes: texts.updateNow, no: texts.updateLater }
    isOffered = true
    const isWanted = await askInTurn(offer, texts.updateTitle, answers)
    isOffered = false
    if (isWanted) await update(version.fileId)
  }

  return { AndroidCheckUpdate }
}
