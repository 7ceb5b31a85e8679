import { shallowReactive } from 'vue'
import { $url, odooConfig } from '@/common/config'

/**
 * A quotation mark, a backslash or a control sign. The framework writes the address of a picture into a style as it is:
 * behind such a sign a stranger's own styles could follow, and cover the app.
 */
const breaksOut = /[^ !#-[\]-~\u00a0-\uffff]/

export const isAddress = (text: string) => !breaksOut.test(text)

/** On which hosts the server keeps files, as far as it has told of them */
const hosts = shallowReactive(new Set<string | undefined>())
const hostOf = (address: string) => /^https?:\/\/[^/]+\//i.exec(address)?.[0]

export function trustHostOf(address: string) {
  const host = hostOf(address)
  if (host) hosts.add(host)
}

const liesIn = (folder: string, address: string) => folder !== '' && address.startsWith(`${folder.replace(/\/$/, '')}/`)

/** Whether a file lies with those of this app. */
export const isOwnFile = (address: string) =>
  isAddress(address) && (liesIn($url.nginxUrl, address) || liesIn(odooConfig.url_config, address) || hosts.has(hostOf(address)))

export const isEmoji = (address: string) =>
  liesIn($url.emojiUrl, address) && /^\/?[a-z\d]+\.(gif|png)$/i.test(address.slice($url.emojiUrl.length))

/** A picture from elsewhere would tell its owner who reads the text, and when. */
export const isOwnPicture = (address: string) =>
  /^data:image\/(png|jpe?g|gif|webp);base64,[a-z\d+/=]*$/i.test(address) ||
  (/^\/\w/.test(address) && isAddress(address)) ||
  isOwnFile(address) ||
  isEmoji(address)
