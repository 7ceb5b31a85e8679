import { isEmoji, isOwnPicture } from '@/common/client/ownFiles'
import { blanks } from './script'

export type RichNode = { type: 'text'; text: string } | { name: string; attrs: Record<string, string>; children: RichNode[] }

/** What may stand in other people's texts, with the attributes that may come along. Anything else leaves its text behind. */
const kept: Record<string, string[]> = {
  img: ['src', 'alt', 'width', 'height'],
  td: ['colspan', 'rowspan'],
  th: ['colspan', 'rowspan'],
  ol: ['start', 'type'],
}
for (const name of (
  'b big blockquote br center code del div em font h1 h2 h3 h4 h5 h6 hr i ins li mark p pre q s section small span ' +
  'strong sub sup table tbody tfoot thead tr u ul'
).split(' ')) {
  kept[name] = []
}

/** These go with all that is in them. */
const dropped = /<(script|style|head|title|iframe|object|noscript|template|svg|math|textarea|select)\b[\s\S]*?(<\/\1\s*>|$)/gi
/**
 * Strangers write these texts, so each pattern runs in a time that grows with the length: a tag ends before the next "<",
 * and a name is taken whole or not at all.
 */
const token = /<!--[\s\S]*?(?:-->|$)|<![^<>]*>|<(\/?)([a-z][a-z0-9]{0,15})(?![a-z0-9])((?:"[^"]*"|'[^']*'|[^"'<>])*)>|[^<]+|</gi
const attribute = /([^\s"'<>/=]+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+)))?/g
/** Phones draw nodes by recursion; nobody writes deeper than this in earnest. */
const deepest = 40

const single = /^(br|hr|img)$/
const looks = /^(color|background-color|font-(size|weight|style)|text-(align|decoration|indent)|line-height)$/
const plainValue = /^[\w\s#%.,()-]+$/

const entities: Record<string, string> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: '\u00a0',
  ldquo: '“',
  rdquo: '”',
  lsquo: '‘',
  rsquo: '’',
  hellip: '…',
  mdash: '—',
  ndash: '–',
  middot: '·',
  times: '×',
  yen: '¥',
  copy: '©',
  emsp: '\u2003',
  ensp: '\u2002',
}

/** Puts the signs in place of what HTML writes for them, such as "&lt;" and "&#39;". */
export function decode(text: string): string {
  return text.replace(/&(?:#(\d{1,7})|#x([\da-f]{1,6})|([a-z]{2,8}));/gi, (all, decimal, hex, name) => {
    if (name) return entities[name as string] ?? all
    const code = decimal ? Number(decimal) : parseInt(hex as string, 16)
    return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : ''
  })
}

function style(text: string): string {
  return text
    .split(';')
    .map((rule) => rule.split(':').map((part) => part.trim()))
    .filter(([name, value, more]) => looks.test(name ?? '') && plainValue.test(value ?? '') && more === undefined)
    .map((rule) => rule.join(':'))
    .join(';')
}

function attributes(name: string, text: string): Record<string, string> {
  const attrs: Record<string, string> = {}
  for (const [, key = '', ...values] of text.matchAll(attribute)) {
    const value = decode(values.find((one) => one !== undefined) ?? '')
    const lower = key.toLowerCase()
    if (lower === 'style') attrs.style = style(value)
    else if (kept[name]?.includes(lower) && (lower !== 'src' || isOwnPicture(value))) attrs[lower] = value
  }
  return attrs
}

function addText(children: RichNode[], text: string) {
  const last = children[children.length - 1]
  if (last && 'text' in last) last.text += text
  else children.push({ type: 'text', text })
}

/** Turns other people's HTML into nodes that can only be looked at: formatting and pictures, nothing that runs or leads away. */
export function richNodes(html: string): RichNode[] {
  const root: RichNode[] = []
  const open: { name: string; children: RichNode[] }[] = [{ name: '', children: root }]
  // A text without paragraphs of its own keeps its lines.
  const whole = /<(p|div|br|li|td|h\d)\b/i.test(html) ? html : html.trim().replace(/\r?\n/g, '<br>')

  for (const [all, end, tag, rest = ''] of whole.replace(dropped, '').matchAll(token)) {
    const { children } = open[open.length - 1]!
    const name = tag?.toLowerCase() ?? ''
    if (!name) {
      // The view decodes once more.
      if (!all.startsWith('<!')) addText(children, decode(all).replace(/&/g, '&amp;'))
    } else if (!kept[name]) {
      continue
    } else if (end) {
      const at = open.map((node) => node.name).lastIndexOf(name)
      if (at > 0) open.splice(at)
    } else {
      const node = { name, attrs: attributes(name, rest), children: [] }
      children.push(node)
      if (!single.test(name) && open.length < deepest) open.push(node)
    }
  }
  return root
}

/** What stands within a line. Anything else begins a new one. */
const inline = /^(b|big|code|del|em|font|i|ins|mark|q|s|small|span|strong|sub|sup|u)$/

const textOf = (nodes: RichNode[]): string =>
  nodes
    .map((node) => {
      if ('text' in node) return node.text
      return inline.test(node.name) ? textOf(node.children) : ` ${textOf(node.children)} `
    })
    .join('')

/** What a text begins with, without its formatting: a tag that is cut off at the end goes too. */
export function richStart(html: string): string {
  const start = html.length > 1000 ? html.slice(0, 1000).replace(/<\/?[a-z][^<>]*$/i, '') : html
  return textOf(richNodes(start)).replace(blanks, ' ').trim()
}

const pictureInChat = /<img src="([^"<>]*)" ?\/?>/g

/** A chat message: its text, and its emoji pictures. Whatever else a stranger puts in it is text, however it looks. */
export function chatNodes(message: string): RichNode[] {
  const nodes: RichNode[] = []
  const add = (text: string) => text && nodes.push({ type: 'text', text: decode(text).replace(/&/g, '&amp;') })
  let read = 0
  for (const match of message.matchAll(pictureInChat)) {
    if (!isEmoji(match[1]!)) continue
    add(message.slice(read, match.index))
    nodes.push({ name: 'img', attrs: { src: match[1]! }, children: [] })
    read = match.index + match[0].length
  }
  add(message.slice(read))
  return nodes
}

/** The beginning of a chat message, without half a picture at its end. */
export const chatStart = (message: string, length: number) =>
  message.length > length ? message.slice(0, length).replace(/<(i|im|img( [^<>]*)?)?$/, '') : message

/** The beginning of a chat message, on one line. There is room for the addresses of its emoji pictures. */
export const previewNodes = (message: string) => chatNodes(chatStart(message, 1000).replace(blanks, ' '))
