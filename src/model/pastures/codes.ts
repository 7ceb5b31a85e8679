import { changes } from '@/common/client/changes'
import { $api } from '@/common/client/request'
import { languageNumber, type Lang } from '@/common/language'
import { applicationType } from './applications'

/** Whom a code stands for: a pasture that can be joined, or a user who can be invited. */
export type CodeKind = 'ranch' | 'user'

/** The text in a scanned code, which is written in hexadecimal digit pairs; nothing when it is no code of this kind. */
export function scannedCode(scanned: string, kind: CodeKind): string | undefined {
  const pairs = scanned.match(/..?/gs) ?? []
  const text = pairs.map((pair) => String.fromCharCode(parseInt(pair, 16) || 0)).join('')
  return text.startsWith(`${kind}-`) ? text : undefined
}

/** Asks a user to work in a pasture of the caller's. */
export const invite = (ranchId: number, userQrCode: string) =>
  $api.POST('ranch/ranchapplication', { type: applicationType.fromPasture, userQrCode, ranchId }, 'JSON')

/** The text to draw as the code with which others ask to join. */
export const readPastureCode = (ranchId: number) => $api.GET<string>(`ranch/qrcode/ranch?ranch_id=${ranchId}`)

/** Makes a new code; the old one lets nobody in any more. */
export const renewPastureCode = (ranchId: number) => changes('pastures', $api.POST(`ranch/qrcode/ranch/refresh?ranch_id=${ranchId}`))

/** The text to draw as the code by which pastures invite the user. */
export const readPersonalCode = (lang: Lang) => $api.GET<string>(`user/qrcode/herdsman?language=${languageNumber(lang)}`)
