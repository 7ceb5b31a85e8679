import type { Call } from '../call'

/** What a notice or an announcement says in one language. Only announcements name somebody whom to turn to. */
export interface Part {
  title: string
  content: string
  /** The file of a clip */
  voiceId: number | null
  contactPerson?: string
  contactMobile?: string
}

/** One of the two languages may be missing. */
export interface Parts {
  cn?: Part
  mn?: Part
}

const fields = ['title', 'content', 'voiceId', 'contactPerson', 'contactMobile'] as const

/** Reads `cnTitle` or `mnVoiceId`. What a request leaves out stays as it was; a part without words is none. */
function writtenIn(call: Call, lang: keyof Parts, before?: Part): Part | undefined {
  const part = { title: '', content: '', voiceId: null, ...before }
  for (const name of fields) {
    const field = lang + name.charAt(0).toUpperCase() + name.slice(1)
    if (field in call.fields) Object.assign(part, { [name]: name === 'voiceId' ? (call.number(field) ?? null) : call.text(field) })
  }
  if (part.voiceId !== null) storedFile(call, part.voiceId)
  return part.title || part.content ? part : undefined
}

export function writtenParts(call: Call, before: Parts = {}): Parts {
  const parts = { cn: writtenIn(call, 'cn', before.cn), mn: writtenIn(call, 'mn', before.mn) }
  if (!parts.cn?.title && !parts.mn?.title) throw call.refusal('请填写标题', 'ᠭᠠᠷᠴᠠᠭ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ')
  return parts
}

/** Nobody is told of a picture or a clip that is not there. */
export function storedFile(call: Call, id: number): number {
  if (!call.world.files.get(id)) throw call.refusal('文件不存在', 'ᠹᠠᠢᠯ ᠦᠭᠡᠢ')
  return id
}

/** Whether one of the parts has these words. */
export const says = ({ cn, mn }: Parts, words: string) =>
  [cn, mn].some((part) => part && (part.title + part.content.replace(/<[^<>]*>/g, '')).includes(words))
