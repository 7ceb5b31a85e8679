import type { Lang } from '@/common/language'
import { systemLanguage } from '@/common/language'
import type { Bilingual } from '@/common/texts/dictionary'
import { general } from '@/common/texts/general'
import { closeQuestion } from '@/platform/backButton'
import { since } from '@/common/util'
import { leavingAnswered, settle } from './layers'

export type Message = string | Bilingual

/** What the buttons of a question say. Without a way to say no it only tells something. */
export interface Answers {
  yes?: Bilingual
  no?: Bilingual | false
  /** Yes destroys something: it looks that way. */
  danger?: boolean
  /** Once this has ended there is nothing left to ask: a vertical question goes. On phones no code can close a Chinese one. */
  until?: Promise<unknown>
}

/** A page that shows messages: in its own language, and the Mongolian ones in vertical script. */
export interface MessageHost {
  lang: Lang
  /** An empty one only ends the one before. */
  toast(text: string, duration: number): void
  ask(text: string, answers: Required<Answers>): Promise<boolean | undefined>
  choose(texts: string[]): Promise<number | undefined>
  /** Ends with the page: what it asks then is answered by nobody. */
  gone: Promise<unknown>
}

const hosts: MessageHost[] = []

/** Vertical messages that came while one page had gone and the next was still being built. */
const waiting: (() => void)[] = []

/** The host speaks from now on, until it retires or a page above it takes over. It goes on with what the page before was telling. */
export function speakHere(host: MessageHost) {
  retire(host)
  hosts.push(host)
  for (const tell of waiting.splice(0)) setTimeout(tell)
  const left = timeLeft('mn')
  if (left > 0) host.toast(told.text, Math.max(left, 1000))
}

export function retire(host: MessageHost) {
  const at = hosts.indexOf(host)
  if (at >= 0) hosts.splice(at, 1)
}

const host = (): MessageHost | undefined => hosts[hosts.length - 1]

const inLang = (message: Message, lang: Lang) => (typeof message === 'string' ? message : message[lang])

/** The message that was told last, when, and how long it stands: a vertical one, or a long Chinese one */
let told = { text: '', lang: 'mn' as Lang, at: 0, time: 0 }
const timeLeft = (lang: Lang) => (told.lang === lang ? told.time - since(told.at) : 0)

/** How long a page has to stay for its last message: on phones a Chinese one ends with the page. */
export const timeToRead = () => timeLeft('cn')

/** The next page does not go on with it: its user has begun something new. */
export const endTelling = () => void (told.time = 0)

/** Takes away the message that stands, for a box that says the same itself. */
export function hush() {
  endTelling()
  uni.hideToast()
  host()?.toast('', 0)
}

let lasting = 0

/** How many messages there were: one that waited is told only while it is the newest. */
let said = 0

/** Tells the user something, in the script of the page he looks at. */
export function say(message: Message, duration = 1500, icon: 'none' | 'success' = 'none') {
  const page = host()
  const lang = page?.lang ?? systemLanguage.value
  const text = inLang(message, lang)
  if (!text) return
  const turn = (said += 1)
  endTelling()
  if (lang === 'cn') {
    const isLong = icon === 'success' && text.length > 7
    const time = isLong ? Math.max(duration, 110 * text.length) : duration
    if (isLong) told = { text, lang, at: Date.now(), time }
    // A browser gives a message no time of its own when the one that it replaces was to last exactly as long.
    lasting = lasting === time ? time + 1 : time
    uni.showToast({ title: text, icon: isLong ? 'none' : icon, duration: lasting })
  } else if (page) {
    // A long one stands as long as reading it takes.
    const time = Math.max(duration, 60 * text.length)
    told = { text, lang, at: Date.now(), time }
    page.toast(text, time)
  } else waiting.push(() => turn === said && say(message, duration, icon))
}

/**
 * Tells the user that something is done: in Chinese under a tick, which leaves room for seven signs. What is longer goes
 * without it, and stands as long as reading it takes.
 */
export const sayDone = (message: Message) => say(message, 1500, 'success')

/** Ends the Chinese question that stands open without an answer. */
let withdraw = () => {}

/** How many logins have ended: what one of them was still to be asked is not asked any more. */
let endings = 0

/** For when the login ends: whatever its user is being asked ends without an answer, and a late yes leads nowhere. */
export function endAsking() {
  endings += 1
  withdraw()
  closeQuestion()
}

/** The questions and choices that stand open: a Mongolian one lies over its own page, a Chinese one over all. */
const standing = new Map<MessageHost | 'all', Promise<unknown>>()

function stands<T>(over: MessageHost | 'all', answer: Promise<T>) {
  const ends = over === 'all' ? answer : Promise.race([answer, over.gone])
  const end: Promise<unknown> = ends.then(() => standing.get(over) === end && standing.delete(over))
  standing.set(over, end)
  return answer
}

/** Ends when a page speaks next. */
const nextPage = () => new Promise<void>((speaks) => waiting.push(speaks))

/** What the user has to answer first, where he looks; ends also when he looks at another page. */
function askedHere() {
  const page = host()
  const open = standing.get('all') ?? (page && standing.get(page)) ?? leavingAnswered()
  return open && Promise.race([open, nextPage()])
}

/**
 * Ends when the user has answered what stands open, for what comes unasked: a new question would answer it with no, and over a
 * new page its yes would seem to be about what is there.
 */
export async function nothingAsked() {
  for (let open = askedHere(); open; open = askedHere()) await open
}

/**
 * As `ask`, for what comes unasked: one after the other, when nothing else is asked, and anew when a Mongolian question has gone
 * with its page or made room for another one.
 */
export async function askInTurn(...question: Parameters<typeof ask>): Promise<boolean | undefined> {
  const login = endings
  let answer: boolean | undefined
  while (answer === undefined && login === endings) {
    const page = host()
    const before = askedHere() ?? (page || systemLanguage.value === 'cn' ? undefined : nextPage())
    if (before) await before
    else if (page?.lang === 'mn') answer = await Promise.race([ask(...question), page.gone.then(() => void retire(page))])
    else return ask(...question)
  }
  return answer
}

/** Asks for a yes. A question takes the place of the one before it, which then ends without an answer. */
export function ask(message: Message, title: Message = general.tips, answers: Answers = {}): Promise<boolean | undefined> {
  const page = host()
  const lang = page?.lang ?? systemLanguage.value
  const { yes = general.confirm, no = general.cancel, danger = false, until = new Promise(() => {}) } = answers
  endTelling()
  if (page && lang === 'mn') return stands(page, page.ask(inLang(message, lang), { yes, no, danger, until }))
  if (lang === 'mn') return new Promise((resolve) => waiting.push(() => resolve(ask(message, title, answers))))
  withdraw()
  // It would lie over the question.
  uni.hideToast()
  const answer = new Promise<boolean | undefined>((resolve) => {
    withdraw = () => resolve(undefined)
    uni.showModal({
      title: inLang(title, lang),
      content: inLang(message, lang),
      confirmText: yes[lang],
      cancelText: no ? no[lang] : undefined,
      showCancel: Boolean(no),
      ...(danger && { confirmColor: '#d0312a' }),
      success: ({ confirm }) => resolve(confirm),
      fail: () => resolve(false),
      complete: settle,
    })
  })
  return stands('all', answer)
}

/** Has the user choose one of a few ways to go on; tells its place, or nothing when he wants none. A title stands only over Chinese ones. */
export function choose(options: Message[], title?: Message): Promise<number | undefined> {
  const page = host()
  const lang = page?.lang ?? systemLanguage.value
  const itemList = options.map((option) => inLang(option, lang))
  if (page && lang === 'mn') return stands(page, page.choose(itemList))
  // No first page asks this way, so uni-app's sheet is loaded with the first question.
  const choice = import('./choices')
    .then(({ chooseBelow }) => chooseBelow(itemList, title && inLang(title, lang)))
    .catch(() => undefined)
    .finally(settle)
  return stands('all', choice)
}
