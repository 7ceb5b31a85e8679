import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { makeNew } from '@/common/client/makeNew'
import { $api, existing, type ApiResponse, type Page } from '@/common/client/request'
import { sameText } from '@/common/client/sameText'
import { languageNumber, type Lang } from '@/common/language'
import { readRowWithId } from '@/common/records/readRowWithId'

/** One entry of the user's diary, which he keeps in each language apart. */
export interface Note {
  id: number
  title: string
  content: string
  /** A clip; 0 is none */
  voiceFileId?: number
  /** Pictures and videos, in the user's order */
  noteFileEntityList: { fileId: number }[]
  createTime: number
}

export type WrittenNote = Omit<Note, 'id' | 'createTime'>

/** How many notes a page holds. */
export const notesPage: Record<Lang, number> = { cn: 30, mn: 10 }

const path = 'note/note'

export const readNotes = (lang: Lang, page: number, limit = notesPage[lang]) =>
  $api.GET<Page<Note>>(path, { language: languageNumber(lang), page, limit })

export const readNote = (id: number) => $api.GET<Note>(`${path}/${id}`)

const written = (lang: Lang, note: WrittenNote) => ({ language: languageNumber(lang), ...note })

/** Keeps notes, each once: after a lost answer it is looked for among those that were kept. */
export const noteMaker = (lang: Lang) =>
  makeNew<Note, WrittenNote>({
    make: (note) => changes('notes', $api.POST<Note>(path, written(lang, note), 'JSON')),
    rows: () => readNotes(lang, 1),
    isMadeFrom: (note, { content }) => sameText(note.content, content),
    correct: ({ id }, note) => changeNote(lang, note, id),
  })

/** The server takes the whole: what is changed goes over what it has now. */
export async function changeNote(lang: Lang, changed: Partial<WrittenNote>, id: number): Promise<ApiResponse<Note>> {
  const { result, ...answer } = await existing(readNote(id))
  if (!result) return answer
  const { title = '', content, voiceFileId, noteFileEntityList = [] } = { ...result, ...changed }
  const note = { title, content, voiceFileId, noteFileEntityList }
  return changes('notes', $api.PUT<Note>(`${path}/${id}`, written(lang, note), 'JSON'))
}

export const deleteNote = (lang: Lang, id: number) =>
  changes(
    'notes',
    ending($api.DELETE(`${path}/${id}`), () => readRowWithId(id, (page, limit) => readNotes(lang, page, limit))),
  )
