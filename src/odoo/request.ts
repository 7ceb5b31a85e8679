import { dropEmpty } from '@/common/client/dropEmpty'
import { resultAs } from '@/common/client/readAs'
import { given, knownAgain, loadsInSilence, loginsEnded, noAnswer, Reported, type ApiResponse, type Page } from '@/common/client/request'
import { answerWithin, odooConfig } from '@/common/config'
import { systemLanguage } from '@/common/language'
import { say } from '@/common/page/messages'
import type { Bilingual } from '@/common/texts/dictionary'
import { loginEnded, noNetwork, serverError } from '@/common/texts/failures'
import { isOnline } from '@/platform/network'

/** What the purchasing platform answers. Code 200 is success; otherwise `error` is for the user. */
interface OdooResponse<T = unknown> {
  code: number
  data?: T
  error?: string
  msg?: string
  unsure?: boolean
  again?: boolean
}

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'
type Data = Record<string, unknown>

let endLogin = (_isSilent: boolean) => {}

/** Says what to do when the purchasing platform does not know the login. */
export function onPurchasingLoginEnded(handler: typeof endLogin) {
  endLogin = handler
}

function request<T>(method: Method, path: string, fields: Data = {}) {
  const sends = method === 'POST' || method === 'PUT'
  if (!odooConfig.token) {
    uni.getStorage({ key: 'odooToken', success: ({ data: token }) => (odooConfig.token = String(token)) })
  }
  const sentToken = odooConfig.token
  const logins = loginsEnded()
  const isHis = () => !sentToken || logins === loginsEnded()
  const loadsByItself = method === 'GET' && loadsInSilence()
  const mayArrive = method !== 'GET' && isOnline()
  const failure = async ({ [systemLanguage.value]: error }: Bilingual) => ({ code: noAnswer, msg: error, error, unsure: await mayArrive })
  const asked = new Promise<OdooResponse<T>>((resolve, reject) => {
    uni.request({
      url: odooConfig.url_config + path,
      method,
      data: given(fields),
      header: { token: odooConfig.token, 'Content-Type': sends ? 'application/json' : 'text/html' },
      timeout: answerWithin,
      success(response) {
        const { statusCode, data: answer } = response
        dropEmpty(answer, [null, false])
        if (!isHis()) return reject(new Reported('the login has ended'))
        if (statusCode !== 200)
          return resolve(failure(serverError).then((told) => ({ ...response, ...told }) as unknown as OdooResponse<T>))
        if (typeof answer !== 'object' || !answer) {
          if (!sends) return resolve(failure(serverError))
          say(serverError)
          return reject(new Reported(serverError[systemLanguage.value]))
        }
        const body = answer as OdooResponse<T> & { result?: OdooResponse<T> }
        if (body.code === 401) {
          // An answer to a token that has been replaced since says nothing about the login of now.
          if (sentToken === odooConfig.token) endLogin(loadsByItself)
          return reject(new Reported(loginEnded[systemLanguage.value], !loadsByItself, false, true))
        }
        const own = sends ? body.result : body
        resolve(own?.code === undefined ? failure(serverError) : own)
      },
      fail: () => (isHis() ? resolve(failure(noNetwork)) : reject(new Reported('the login has ended'))),
    })
  })
  return method === 'GET' ? asked : knownAgain([method, path, fields], asked)
}

/** The purchasing platform's client. A failed call has already been reported; every other outcome is an answer. */
export const $odooApi = {
  GET: <T>(path: string, data?: Data) => request<T>('GET', path, data),
  POST: <T>(path: string, data?: Data) => request<T>('POST', path, data),
  PUT: <T>(path: string, data?: Data) => request<T>('PUT', path, data),
  DELETE: <T>(path: string, data?: Data) => request<T>('DELETE', path, data),
  SETTOKEN(token: string) {
    odooConfig.token = token
  },
}

/** An answer of the purchasing platform in the main server's shape, for records and for sending. */
export async function asRecord<T>(request: Promise<OdooResponse<T>>): Promise<ApiResponse<T>> {
  const { code, data, error, msg, unsure, again } = await request
  return code === 200 ? { code: 0, msg: '', result: data } : { code: code || 500, msg: error || msg || '', unsure, again }
}

/** The same for a page of a list. */
export const asPage = <T>(request: Promise<OdooResponse<{ items: T[]; total_count: number }>>) =>
  resultAs(asRecord(request), ({ items, total_count }): Page<T> => ({ list: items, totalCount: total_count }))
