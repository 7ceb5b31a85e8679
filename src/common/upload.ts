import { pickPictures, pickVideo, tooLarge, type MediaKind, type PickedFile, type PictureChoice } from '@/platform/files'
import { $url } from './config'
import { rememberFile } from './files'
import { sysLang } from './language'
import { say } from './messages'
import { refuseToken, type ApiResponse } from './request'
import { noNetwork, serverError } from './texts/failures'
import { fillBoth } from './texts/fill'
import { fileTooLarge, notUploaded } from './texts/uploads'

/** A file on the main server. Other records keep only its id. */
export interface FileRecord {
  id: number
  url: string
  /** Address of a reduced picture, or empty */
  thumbnailUrl?: string
  networkUrl?: string
  path?: MediaKind | 'audio'
}

/** The code of an upload that the server did not answer */
export const noAnswer = -1

/** What happened to files that were picked together. `failed` counts those that did not arrive. */
export interface Uploaded<T> extends ApiResponse<T> {
  failed: number
}

interface UploadHow {
  /** The language version that the file belongs to, where it is not that of the screen */
  language?: 0 | 1
  /** Give up after so many milliseconds in which nothing moved */
  patience?: number
  progress?: (percent: number) => void
}

const inLang = (language?: 0 | 1) => (sysLang(language) === 'mn' ? 'mn' : 'cn')

function envelope(text: string): ApiResponse<FileRecord> | undefined {
  try {
    const answer = JSON.parse(text) as ApiResponse<FileRecord>
    return typeof answer?.code === 'number' ? answer : undefined
  } catch {
    return undefined
  }
}

/** Sends a file of this phone to the main server. Every outcome is an answer; one with a result has the record. */
export function uploadFile(kind: MediaKind | 'audio', filePath: string, how: UploadHow = {}) {
  const { language, patience, progress } = how
  const failure = { code: noAnswer, msg: noNetwork[inLang(language)] }
  const token = $url.adminToken
  return new Promise<ApiResponse<FileRecord>>((resolve) => {
    let waiting: ReturnType<typeof setTimeout> | undefined
    const task = uni.uploadFile({
      url: `${$url.url_config}file/file/${kind}`,
      filePath,
      name: 'file',
      header: { token },
      formData: { sys_lang: sysLang(language), filename: filePath.split('/').pop() },
      // A large picture on a bad network takes its time.
      timeout: patience && 600000,
      success({ data, statusCode }) {
        if (statusCode === 401) refuseToken(token)
        const answer = envelope(data)
        if (answer?.result) rememberFile(answer.result)
        resolve(answer ?? { ...failure, msg: serverError[inLang(language)] })
      },
      fail: () => resolve(failure),
      complete: () => clearTimeout(waiting),
    })
    function giveUp() {
      resolve(failure)
      task.abort()
    }
    function wait() {
      clearTimeout(waiting)
      if (patience) waiting = setTimeout(giveUp, patience)
    }
    wait()
    task.onProgressUpdate((sent) => {
      wait()
      progress?.(sent.progress)
    })
  })
}

/** Why the picked files cannot be sent, if one of them is too large. */
export function sizeRefusal(kind: MediaKind, files: PickedFile[], language?: 0 | 1) {
  return files.some((file) => tooLarge(kind, file)) ? { code: 10106, msg: fileTooLarge[inLang(language)] } : undefined
}

/** For pictures, which the user waits for. */
export const patience = 20000

type Choice = PictureChoice & { type?: MediaKind | 'multi'; language?: 0 | 1 }

/**
 * Has the user pick pictures or a video and uploads them all at once: several with `type` "multi", else one.
 * Gives nothing when he picks none.
 */
export function chooseAnduploadFile(choice: Choice & { type: 'multi' }): Promise<Uploaded<FileRecord[]> | undefined>
export function chooseAnduploadFile(
  choice?: Omit<Choice, 'count'> & { type?: MediaKind },
): Promise<Uploaded<FileRecord> | undefined>
export async function chooseAnduploadFile({ type = 'image', language, ...choice }: Choice = {}): Promise<
  Uploaded<FileRecord | FileRecord[]> | undefined
> {
  const kind = type === 'video' ? 'video' : 'image'
  const files = await (kind === 'video' ? pickVideo() : pickPictures(choice)).catch(() => undefined)
  if (!files) return undefined

  const refusal = sizeRefusal(kind, files, language)
  if (refusal) return { ...refusal, failed: files.length }

  const records: FileRecord[] = []
  const failures: ApiResponse<FileRecord>[] = []
  await Promise.all(
    files.map(async ({ path }) => {
      const answer = await uploadFile(kind, path, { language, patience })
      if (answer.code === 0 && answer.result) records.push(answer.result)
      else failures.push(answer)
    }),
  )
  const failed = failures.length
  if (!records.length) return { ...failures[0]!, failed }
  // Said after the screen has had its say about the others.
  if (failed) setTimeout(() => sayNotUploaded(failed))
  return { code: 0, msg: 'ok', result: type === 'multi' ? records : records[0], failed }
}

export const sayNotUploaded = (count: number) => say(fillBoth(notUploaded, count), 2000)
