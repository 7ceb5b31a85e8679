import { Refused, refusesAlbum, refusesCamera } from './permissions'

export type MediaKind = 'image' | 'video'

export interface PickedFile {
  path: string
  size: number
}

export type Source = 'album' | 'camera'

const limits: Record<MediaKind, number> = { image: 10485760, video: 52428800 }

export const tooLarge = (kind: MediaKind, { size }: PickedFile) => size > limits[kind]

interface PictureChoice {
  count?: number
  sizeType?: ('original' | 'compressed')[]
  sourceType?: Source[]
}

let opened = 0

/** Of who closed the album: on Android, and on Apple's phones */
const wentBack = [12, -2]

type Choose = (ways: { cn: string; mn: string }[]) => Promise<number | undefined>
let choose: Choose

/** By this the user is asked, in the language of his page, whether he takes a picture or picks one. */
export const askForSourceBy = (asks: Choose) => void (choose = asks)

/** Which of them he wants. The phone's own picker asks the same, and does not tell the answer: it says what was refused. */
async function oneOf(sources: Source[]): Promise<Source[]> {
  // #ifdef H5
  return sources
  // #endif
  // #ifdef APP-PLUS
  if (sources.length === 1) return sources
  const chosen = await choose([
    { cn: '拍摄', mn: 'ᠵᠢᠷᠤᠭ ᠠᠪᠬᠤ' },
    { cn: '从相册选择', mn: 'ᠵᠢᠷᠤᠭ ᠤᠨ ᠳᠡᠪᠲᠡᠷ ᠡᠴᠡ ᠰᠣᠩᠭᠣᠬᠤ' },
  ])
  if (chosen === undefined) throw new Error('no source chosen')
  return [chosen ? 'album' : 'camera']
  // #endif
}

function whyNot(source: Source | undefined, error: { code?: number }) {
  if (source === 'camera') return refusesCamera() ? new Refused(source) : error
  return !wentBack.includes(error.code ?? 0) && refusesAlbum() ? new Refused('album') : error
}

/** Opens a picker of the phone's. The second tap of a double tap opens none. */
async function pickOnce(
  sources: Source[],
  open: (sourceType: Source[], picked: (files: PickedFile[]) => void, fail: (error: { code?: number }) => void) => void,
): Promise<PickedFile[]> {
  if (Date.now() - opened < 700) throw new Error('picking already')
  opened = Date.now()
  try {
    const source = await oneOf(sources)
    return await new Promise((picked, fail) => open(source, picked, (error) => fail(whyNot(source[0], error))))
  } finally {
    opened = 0
  }
}

/** Has the user pick or take pictures. Rejects when he does not. */
export function pickPictures({
  count = 1,
  sizeType = ['original', 'compressed'],
  sourceType = ['album', 'camera'],
}: PictureChoice): Promise<PickedFile[]> {
  return pickOnce(sourceType, (source, picked, fail) =>
    uni.chooseImage({
      count,
      sizeType,
      sourceType: source,
      success: ({ tempFiles }) => picked((tempFiles as PickedFile[]).map(({ path, size }) => ({ path, size }))),
      fail,
    }),
  )
}

/** Has the user pick or take a video. Rejects when he does not. */
export function pickVideo(sourceType: Source[] = ['album', 'camera']): Promise<PickedFile[]> {
  return pickOnce(sourceType, (source, picked, fail) =>
    uni.chooseVideo({ sourceType: source, success: ({ tempFilePath, size }) => picked([{ path: tempFilePath, size }]), fail }),
  )
}

/** Shows pictures over the whole screen, one of them first. */
export function previewPictures(urls: string[], first = urls[0]) {
  uni.previewImage({ urls, current: first, loop: true, indicator: 'number' })
}

/** Saves a picture, wherever it lies, to the phone's album; in a browser as a download. */
export async function saveToAlbum(picture: string): Promise<void> {
  const filePath = /^https?:/.test(picture) ? await download(picture) : picture
  // #ifdef H5
  const link = document.createElement('a')
  link.href = filePath
  link.download = 'lanxi'
  link.click()
  // #endif
  // #ifdef APP-PLUS
  await uni.saveImageToPhotosAlbum({ filePath }).catch((error) => {
    throw refusesAlbum() ? new Refused('album') : error
  })
  // #endif
}

/** Fetches a file onto the phone and gives its path. */
export function download(url: string): Promise<string> {
  return new Promise((done, fail) =>
    uni.downloadFile({
      url,
      success: ({ statusCode, tempFilePath }) => (statusCode === 200 ? done(tempFilePath) : fail(new Error(`${statusCode}`))),
      fail,
    }),
  )
}

/** Copies a picked or recorded file, which the phone deletes at the app's next start. In a browser there is no keeping it. */
export function saveFile(tempFilePath: string): Promise<string | undefined> {
  // #ifdef H5
  return Promise.resolve(undefined)
  // #endif
  // #ifdef APP-PLUS
  return new Promise((done) =>
    uni.saveFile({ tempFilePath, success: ({ savedFilePath }) => done(savedFilePath), fail: () => done(undefined) }),
  )
  // #endif
}

export const removeSavedFile = (filePath: string) => uni.removeSavedFile({ filePath, fail: () => {} })

/** Deletes what the app saved on the phone and no longer needs. A browser keeps no such files. */
export function removeSavedFiles(isNeeded: (name: string) => boolean) {
  // #ifdef APP-PLUS
  uni.getSavedFileList({
    success: ({ fileList }) => {
      for (const { filePath } of fileList) if (!isNeeded(filePath.split('/').pop()!)) removeSavedFile(filePath)
    },
  })
  // #endif
}
