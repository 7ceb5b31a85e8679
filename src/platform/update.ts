import { callAndroid } from './native'
import { systemName } from './system'

/** 'connected' until the first byte has come, then the percentage received. */
export type DownloadState = 'started' | 'connected' | number

/** The download could not even be asked for. */
export class NotStarted extends Error {}

/** Apple's phones are updated by their store alone. */
export const updatesItself = systemName() !== 'ios'

/** Keeps the user waiting under a title that can change. */
export function waitingSign() {
  // #ifdef H5
  return { tell: (title: string) => uni.showLoading({ title, mask: true }), close: () => uni.hideLoading() }
  // #endif
  // #ifdef APP-PLUS
  // The framework's own would vanish and come again with every new title.
  const sign = plus.nativeUI.showWaiting()
  return { tell: (title: string) => sign.setTitle(title), close: () => sign.close() }
  // #endif
}

/** The version code of the installed app. */
export function installedVersion(): number {
  // #ifdef H5
  return Number(uni.getAppBaseInfo().appVersionCode)
  // #endif
  // #ifdef APP-PLUS
  return Number(plus.runtime.versionCode)
  // #endif
}

const percent = (part = 0, whole = 0) => (whole ? Math.floor((part / whole) * 100) : 0)

/** Downloads a package and gives its path. */
export async function downloadPackage(address: string, tell: (state: DownloadState) => void): Promise<string> {
  // #ifdef H5
  return new Promise((done, failed) => {
    const task = uni.downloadFile({
      url: address,
      success: ({ statusCode, tempFilePath }) => (statusCode === 200 ? done(tempFilePath) : failed(new Error(`${statusCode}`))),
      fail: failed,
    })
    tell('started')
    task.onProgressUpdate(({ progress }) => tell(progress))
  })
  // #endif
  // #ifdef APP-PLUS
  if (!address.startsWith('https://')) throw new NotStarted('packages come over HTTPS only')
  return new Promise((done, failed) => {
    const task = plus.downloader.createDownload(address, {}, ({ filename = '' }, status) =>
      status === 200 ? done(filename) : failed(new Error(`${status}`)),
    )
    if (!task) throw new NotStarted()
    task.addEventListener('statechanged', ({ state, downloadedSize, totalSize }) => {
      if (state === 1) tell('started')
      if (state === 2) tell('connected')
      if (state === 3) tell(percent(downloadedSize, totalSize))
    })
    task.start()
  })
  // #endif
}

/** The package's name and the certificates that signed it. */
function originOf(info: PlusAndroidInstanceObject | undefined): string {
  if (!info) return ''
  const signatures = plus.android.getAttribute(info, 'signatures') as PlusAndroidInstanceObject[] | undefined
  if (!signatures?.length) return ''
  const certificates = signatures.map((signature) => callAndroid<string>(signature, 'toCharsString')).sort()
  return [plus.android.getAttribute(info, 'packageName'), ...certificates].join()
}

/** Whether a downloaded package is this very app, signed by the same people. */
function isThisApp(path: string): boolean {
  const withSignatures = 64
  const activity = plus.android.runtimeMainActivity()
  const packages = callAndroid(activity, 'getPackageManager')
  const file = plus.io.convertLocalFileSystemURL(path)
  const given = callAndroid<PlusAndroidInstanceObject>(packages, 'getPackageArchiveInfo', file, withSignatures)
  const name = callAndroid<string>(activity, 'getPackageName')
  const own = callAndroid<PlusAndroidInstanceObject>(packages, 'getPackageInfo', name, withSignatures)
  return originOf(own) !== '' && originOf(given) === originOf(own)
}

/** Hands a downloaded package to the system's installer. A browser gets the newest app by loading it again. */
export async function installPackage(path: string): Promise<void> {
  // #ifdef H5
  location.reload()
  // #endif
  // #ifdef APP-PLUS
  if (!isThisApp(path)) throw new Error('the package is not an update of this app')
  await new Promise<unknown>((done, failed) => plus.runtime.install(path, {}, done, failed))
  // #endif
}
