import { sameText } from '@/common/client/sameText'
import type { Lang } from '@/common/language'

/** What a notice or an announcement says in one language. */
export interface Part {
  title: string
  content: string
  /** A clip; 0 is none */
  voiceId: number
  /** Whom to turn to, where people may object to what is announced */
  contactPerson: string
  contactMobile: string
}

/** One text in two languages. One of them may be missing. */
export type Parts = Partial<Record<Lang, Part>>

/** Both languages, the reader's first */
export const bothFrom = (lang: Lang): Lang[] => (lang === 'cn' ? ['cn', 'mn'] : ['mn', 'cn'])

export const noPart: Part = { title: '', content: '', voiceId: 0, contactPerson: '', contactMobile: '' }

/** What the text says, in the other language where it has none of this one. */
export const saidIn = ({ cn, mn }: Parts, lang: Lang): Part => (lang === 'cn' ? (cn ?? mn) : (mn ?? cn)) ?? noPart

/** A part as the server keeps it: any of it may be empty, and empty texts are no part. */
export type KeptPart = Partial<Part>

export function partOf(kept: KeptPart | undefined): Part | undefined {
  if (!kept?.title && !kept?.content) return undefined
  const { title = '', content = '', voiceId, contactPerson = '', contactMobile = '' } = kept
  return { title, content, voiceId: Number(voiceId) || 0, contactPerson, contactMobile }
}

/** Whether a language is written: it needs both a title and a text. */
export const isWritten = ({ title, content }: Part) => Boolean(title.trim() && content.trim())

/** The texts of both languages as requests carry them: `cnTitle`, `mnContent`. No clip is null. */
export const flat = (parts: Record<Lang, Part>) =>
  Object.fromEntries(
    (['cn', 'mn'] as const).flatMap((lang) => {
      const { title, content, voiceId } = parts[lang]
      return Object.entries({ Title: title, Content: content, VoiceId: voiceId || null }).map(([name, value]) => [lang + name, value])
    }),
  )

/** Whom to turn to, in the same way. */
export const flatContacts = ({ cn, mn }: Record<Lang, Part>) => ({
  cnContactPerson: cn.contactPerson,
  cnContactMobile: cn.contactMobile,
  mnContactPerson: mn.contactPerson,
  mnContactMobile: mn.contactMobile,
})

/** Whether both say the same in both languages. */
export const sameWords = (one: Parts, other: Parts) =>
  (['cn', 'mn'] as const).every((lang) =>
    (['title', 'content'] as const).every((field) => sameText(one[lang]?.[field], other[lang]?.[field])),
  )
