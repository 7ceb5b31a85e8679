import { odooConfig } from '@/common/config'
import { systemLanguage } from '@/common/language'
import { noNetwork } from '@/common/texts/failures'

/** What the purchasing platform answers. Code 200 is success; otherwise `error` is for the user. */
export interface OdooResponse<T = unknown> {
  code: number
  data?: T
  error?: string
  msg?: string
}

export interface OdooPage<T> {
  items: T[]
  total_count: number
}

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'

let endLogin = () => {}

/** Says what to do when the platform does not know the login. */
export function onPlatformLoginEnded(handler: () => void) {
  endLogin = handler
}

function request<T>(method: Method, path: string, data: Record<string, unknown> = {}) {
  const sends = method === 'POST' || method === 'PUT'
  if (!odooConfig.token) {
    uni.getStorage({ key: 'odooToken', success: ({ data: token }) => (odooConfig.token = String(token)) })
  }
  const sentToken = odooConfig.token
  return new Promise<OdooResponse<T>>((resolve, reject) => {
    uni.request({
      url: odooConfig.url_config + path,
      method,
      data,
      header: { token: odooConfig.token, 'Content-Type': sends ? 'application/json' : 'text/html' },
      success(response) {
        if (response.statusCode !== 200) return resolve(response as unknown as OdooResponse<T>)
        const body = response.data as OdooResponse<T> & { result?: OdooResponse<T> }
        // An answer to a token that has been replaced since says nothing about the login of now.
        if (body?.code === 401 && sentToken === odooConfig.token) endLogin()
        if (!sends) return resolve(body)
        if (typeof body !== 'object' || !body) return reject(new Error('not JSON'))
        resolve(body.result as OdooResponse<T>)
      },
      fail: () => resolve({ code: -1, msg: noNetwork[systemLanguage.value] }),
    })
  })
}

/** The purchasing platform's client. */
export const $odooApi = {
  GET: <T>(path: string, data?: Record<string, unknown>) => request<T>('GET', path, data),
  POST: <T>(path: string, data?: Record<string, unknown>) => request<T>('POST', path, data),
  PUT: <T>(path: string, data?: Record<string, unknown>) => request<T>('PUT', path, data),
  DELETE: <T>(path: string, data?: Record<string, unknown>) => request<T>('DELETE', path, data),
  SETTOKEN(token: string) {
    odooConfig.token = token
  },
}
