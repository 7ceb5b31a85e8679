import { $url } from '@/common/config'
import { sysLang, systemLanguage } from '@/common/language'
import { say } from '@/common/page/messages'
import { loginEnded, noNetwork, serverError } from '@/common/texts/failures'
import { fillBoth } from '@/common/texts/fill'
import { fileTooLarge, notUploaded } from '@/common/texts/uploads'
import { tooLarge, type MediaKind, type PickedFile } from '@/platform/files'
import { rememberFile } from './files'
import { noAnswer, refuseToken, type ApiResponse } from './request'

/** A file on the main server. Other records keep only its id. */
export interface FileRecord {
  id: number
  url: string
  /** Address of a reduced picture, or empty */
  thumbnailUrl?: string
  networkUrl?: string
  path?: MediaKind | 'audio'
}

/** It is given up after so many milliseconds in which nothing moved. */
const patience = 20000

function envelope(text: string): ApiResponse<FileRecord> | undefined {
  try {
    const answer = JSON.parse(text) as ApiResponse<FileRecord>
    return typeof answer?.code === 'number' ? answer : undefined
  } catch {
    return undefined
  }
}

/** Sends a file of this phone to the main server. Every outcome is an answer; one with a result has the record. */
export function uploadFile(kind: MediaKind | 'audio', filePath: string, progress?: (percent: number) => void) {
  const failure = { code: noAnswer, msg: noNetwork[systemLanguage.value] }
  const token = $url.adminToken
  return new Promise<ApiResponse<FileRecord>>((resolve) => {
    let waiting: ReturnType<typeof setTimeout> | undefined
    const task = uni.uploadFile({
      url: `${$url.url_config}file/file/${kind}`,
      filePath,
      name: 'file',
      header: { token },
      formData: { sys_lang: sysLang(), filename: filePath.split('/').pop() },
      // A large file on a bad network takes its time.
      timeout: 600000,
      success({ data, statusCode }) {
        if (statusCode === 401) refuseToken(token)
        const answer = envelope(data)
        if (answer?.result) rememberFile(answer.result)
        // Without a record of it the file is not there.
        const isWhole = answer && (answer.code !== 0 || answer.result)
        resolve(isWhole ? answer : { ...failure, msg: (statusCode === 401 ? loginEnded : serverError)[systemLanguage.value] })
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
      waiting = setTimeout(giveUp, patience)
    }
    wait()
    task.onProgressUpdate((sent) => {
      wait()
      progress?.(sent.progress)
    })
  })
}

/** Why the picked files cannot be sent, if one of them is too large. */
export function sizeRefusal(kind: MediaKind, files: PickedFile[]) {
  return files.some((file) => tooLarge(kind, file)) ? { code: 10106, msg: fileTooLarge[systemLanguage.value] } : undefined
}

export const sayNotUploaded = (count: number) => say(fillBoth(notUploaded, count), 2000)
