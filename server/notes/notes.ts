import type { Files } from '../files/files'

/** One entry of somebody's diary. */
export interface Note {
  id: number
  userId: number
  /** 0 Chinese, 1 Mongolian */
  language: 0 | 1
  title: string
  content: string
  /** File id, 0 = none */
  voiceFileId: number
  noteFileEntityList: { fileId: number }[]
  createTime: number
}

/** What two people of the little world have written. */
export function makeNotes(files: Files): Note[] {
  const picture = files.picture('people/man-1.svg')
  const rows: [userId: number, language: 0 | 1, content: string, pictures?: number[]][] = [
    [1, 0, '今天给羊打了疫苗，下午去修了东边的围栏。', [picture]],
    [1, 0, '西门塔尔母牛产犊，母子平安。'],
    [1, 1, 'ᠥᠨᠥᠳᠦᠷ ᠬᠣᠨᠢ ᠪᠠᠨ ᠤᠰᠤᠯᠠᠪᠠ᠃', [picture]],
    [4, 0, '给三户牧民的牛看了病。'],
  ]
  return rows.map(([userId, language, content, pictures = []], at) => ({
    id: at + 1,
    userId,
    language,
    title: '',
    content,
    voiceFileId: 0,
    noteFileEntityList: pictures.map((fileId) => ({ fileId })),
    createTime: Date.now() - (rows.length - at) * 86400000,
  }))
}
