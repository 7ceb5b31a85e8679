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
