import { $url, answerWithin } from '@/common/config'
import { sysLang, systemLanguage } from '@/common/language'
import { say } from '@/common/page/messages'
import type { Bilingual } from '@/common/texts/dictionary'
import { loginEnded, noNetwork, serverError } from '@/common/texts/failures'
import { general } from '@/common/texts/general'
import { isOnline } from '@/platform/network'
import { dropEmpty } from './dropEmpty'
import { readServerTime } from './serverTime'

/** What the main server answers. Code 0 is success; otherwise `msg` is for the user. */
export interface ApiResponse<T = unknown> {
  code: number
  msg: string
  result?: T
  /** Without an answer: whether the server may have done it all the same */
  unsure?: boolean
  /** Refused, when the answer to the same request had been lost before: the server may have done it then. */
  again?: boolean
  /** The server no longer knows the login, and has done nothing. Its user signs in again, and reads there why. */
  isSignedOut?: boolean
}

/** The code of a request that the server did not answer */
export const noAnswer = -1

/** Whether no answer came to what the server may have done all the same. */
export const isLost = ({ code, unsure }: ApiResponse<unknown>) => code === noAnswer && unsure !== false

/** The server's code for a record that is not there, or no longer. */
export const noSuchRecord = 404

export interface Page<T> {
  list: T[]
  totalCount: number
  /** Some lists come without */
  totalPage?: number
  /** How many rows the server sent, where not all of them are shown */
  sent?: number
}

/** The error of a call that the client has told the user about already, or that is no longer his. */
export class Reported extends Error {
  constructor(
    message?: string,
    /** False for one that failed in silence */
    readonly isTold = true,
    /** Whether the server may have done it all the same */
    public unsure = true,
    /** See `ApiResponse` */
    readonly isSignedOut = false,
  ) {
    super(message)
  }
}

/** For `catch`: what was said already is an answer like none; any other error is one of the app. */
export function reported(error: unknown): undefined {
  if (!(error instanceof Reported)) console.error(error)
}

/** For `catch` around what is sent: an answer with the reason, as "has failed" may be told before it. */
export function serverFailed(error: unknown): ApiResponse<never> {
  reported(error)
  if (error instanceof Reported && error.isSignedOut) return { code: noAnswer, msg: error.message, unsure: false, isSignedOut: true }
  return { code: noAnswer, msg: serverError[systemLanguage.value] }
}

async function withResult<T>(asked: Promise<ApiResponse<T>>, code: number, without: Bilingual): Promise<ApiResponse<T>> {
  const answer = await asked
  return answer.code === 0 && !answer.result ? { code, msg: without[systemLanguage.value] } : answer
}

/** For a request that is for nothing without its result: a success that brings none has failed. */
export const expected = <T>(asked: Promise<ApiResponse<T>>) => withResult(asked, noAnswer, serverError)

/** For a record that is changed as it stands now: a success without it says that it is gone. */
export const existing = <T>(asked: Promise<ApiResponse<T>>) => withResult(asked, noSuchRecord, general.gone)

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'
type Data = Record<string, unknown>

let endLogin = (_isSilent: boolean) => {}

/** Says what to do when the server no longer knows the login; of what loads by itself nobody is to be told. */
export function onLoginEnded(handler: typeof endLogin) {
  endLogin = handler
}

let refused = ''

/** For a login that has ended while its user goes on writing: he signs in again before anything else can load. */
export const refuseLogin = () => void (refused = $url.adminToken)
export const isLoginRefused = () => Boolean(refused) && refused === $url.adminToken
/** For a deed that has come to nothing, as it may only have asked in silence. */
export const signInAgain = () => isLoginRefused() && endLogin(false)

let ended = 0

/** How often a login ended on this phone since the app began. */
export const loginsEnded = () => ended

/** What a deed waits for before it sends. It fails once its login has ended: whoever signs in next must not go on with it. */
export async function whileSignedIn<T>(wait: Promise<T>): Promise<T> {
  const logins = ended
  const found = await wait
  if (logins !== ended) throw new Reported('the login has ended')
  return found
}

/** Requests whose answer was lost, and nothing has been heard of since. Only their hashes are kept: some hold a password. */
const unanswered = new Set<number>()
const hashOf = (text: string) => Array.from(text).reduce((hash, sign) => (Math.imul(hash, 31) + sign.codePointAt(0)!) | 0, 0)

/** Marks the refusal that follows a lost answer to the same request. */
export async function knownAgain<T extends { code: number; unsure?: boolean }>(request: unknown[], asked: Promise<T>): Promise<T> {
  const key = hashOf(JSON.stringify([ended, ...request]))
  const again = unanswered.delete(key)
  const answer = await asked.catch((error) => {
    if (again || !error.isSignedOut) unanswered.add(key)
    throw error
  })
  if (answer.code === noAnswer && (again || answer.unsure !== false)) unanswered.add(key)
  return again && answer.code > 0 ? { ...answer, again } : answer
}

let silent = 0
export const loadsInSilence = () => silent > 0

/** For a single request of which nobody is to be told, as it is made at once. */
export function askSilently<T>(ask: () => T) {
  silent += 1
  try {
    return ask()
  } finally {
    silent -= 1
  }
}

/** For what loads again by itself: a server that fails meanwhile says nothing over what the user is being told. */
export async function silently<T>(load: () => T) {
  silent += 1
  try {
    return await load()
  } finally {
    silent -= 1
  }
}

export function setToken(token: string) {
  if (!token && $url.adminToken) ended += 1
  refused = ''
  $url.adminToken = token
}

/** The server does not know the token that came with a call. One that has been replaced since says nothing about the login of now. */
export function refuseToken(sent: string, isSilent = false) {
  if (sent !== $url.adminToken) return
  uni.removeStorage({ key: 'userInfo' })
  uni.removeStorage({ key: 'token' })
  if (sent) endLogin(isSilent)
}

function headers(method: Method, json: boolean, token: string): Record<string, string> {
  const header: Record<string, string> = { token }
  if (method === 'POST') header['Content-Type'] = 'application/x-www-form-urlencoded'
  if (json) header['Content-Type'] = 'application/json'
  return header
}

/** The framework sends a field without a value as an empty one. A bare list goes out as it is. */
export const given = (fields: Data): Data =>
  Array.isArray(fields) ? fields : Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined))

function globalRequest<T>(method: Method, path: string, fields: Data | 'JSON' = {}, type?: 'JSON', ownToken?: string, nobodyWaits = false) {
  const json = fields === 'JSON' || type === 'JSON'
  const data = given(fields === 'JSON' ? {} : fields)
  data.sys_lang = sysLang(data.language)
  if (!$url.adminToken) {
    uni.getStorage({ key: 'token', success: ({ data: token }) => setToken(String(token)) })
  }
  const isSilent = nobodyWaits || (silent > 0 && method === 'GET')
  const sentToken = ownToken ?? $url.adminToken
  const logins = ended
  // Whoever signs in next on this phone has nothing to do with the answers to the one before him.
  const isHis = () => !sentToken || logins === ended
  // What was asked for is asked again; what changes something can only have arrived if there was a network right before.
  const mayArrive = method !== 'GET' && isOnline()
  const failure = async (text: Bilingual) => ({ code: noAnswer, msg: text[systemLanguage.value], unsure: await mayArrive })
  const asked = new Promise<ApiResponse<T>>((resolve, reject) => {
    uni.request({
      url: $url.url_config + path,
      method,
      data,
      header: headers(method, json, sentToken),
      timeout: answerWithin,
      success(response) {
        const { statusCode, data: answer, header } = response
        readServerTime(header as Record<string, string>)
        dropEmpty(answer)
        if (!isHis()) return reject(new Reported('the login has ended'))
        // What is no record did not come from the main server, but from something on the way to it.
        const isOwn = typeof answer === 'object' && answer && 'code' in answer
        if (statusCode === 200) return resolve(isOwn ? (answer as ApiResponse<T>) : failure(serverError))
        if (statusCode !== 500 && statusCode !== 401) return resolve(failure(serverError).then((told) => ({ ...response, ...told })))
        // The login's token was renewed while this was under way.
        if (statusCode === 401 && sentToken && !ownToken && sentToken !== $url.adminToken)
          return resolve(globalRequest(method, path, fields, type, undefined, isSilent))
        if (!isSilent && (statusCode === 500 || !sentToken || ownToken)) say(serverError)
        if (statusCode === 500) return reject(new Reported(serverError[systemLanguage.value], !isSilent, method !== 'GET'))
        refuseToken(sentToken, isSilent)
        reject(new Reported(loginEnded[systemLanguage.value], !isSilent, false, true))
      },
      fail: () => (isHis() ? resolve(failure(noNetwork)) : reject(new Reported('the login has ended'))),
    })
  })
  return method === 'GET' ? asked : knownAgain([method, path, data], asked)
}

/**
 * The main server's client. A failed call has already been reported; every other outcome is an answer. With 'JSON' the data
 * goes out as a record; a POST without it as a form, which holds no lists.
 */
export const $api = {
  GET: <T>(path: string, data?: Data | 'JSON', type?: 'JSON') => globalRequest<T>('GET', path, data, type),
  POST: <T>(path: string, data?: Data | 'JSON', type?: 'JSON') => globalRequest<T>('POST', path, data, type),
  PUT: <T>(path: string, data?: Data | 'JSON', type?: 'JSON') => globalRequest<T>('PUT', path, data, type),
  DELETE: <T>(path: string, data?: Data | 'JSON', type?: 'JSON') => globalRequest<T>('DELETE', path, data, type),
  SETTOKEN: setToken,
}

/** Asks in the name of a login that is not yet the app's: its token goes with this request only. */
export const postAs = <T>(token: string, path: string, data: Data) => globalRequest<T>('POST', path, data, 'JSON', token)

/** Sends what was kept for a better time: of a server that fails then its user is told nothing, as it is tried again. */
export const putKept = (path: string, data: Data) => globalRequest('PUT', path, data, 'JSON', undefined, true)
export const postKept = (path: string, data: Data) => globalRequest('POST', path, data, 'JSON', undefined, true)
