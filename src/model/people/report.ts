import { $api } from '@/common/client/request'

export interface Report {
  /** What kind of thing is reported; `user` from every page */
  type: string
  targetId: string
  content: string
  /** File ids */
  pictures: number[]
}

/** Tells the operators of somebody. */
export const sendReport = ({ pictures, ...report }: Report) =>
  $api.POST('complaint/complaint', { ...report, language: 0, complaintImageEntities: pictures.map((fileId) => ({ fileId })) }, 'JSON')
