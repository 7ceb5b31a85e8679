import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { makeNew } from '@/common/client/makeNew'
import { $api, type Page } from '@/common/client/request'
import { sameText } from '@/common/client/sameText'
import { readRowWithId } from '@/common/records/readRowWithId'

/** What can be reported to the government. The server writes one of them so. */
export const reportTypes = ['case', 'disaster', 'epidemik', 'charitable'] as const
export type ReportType = (typeof reportTypes)[number]

/** What the user fills into a report; none of it has to be. */
interface ReportFields {
  title: string
  name: string
  phone: string
  /** 0 is none */
  regionId: number
  address: string
  /** "(<latitude>, <longitude>)" */
  coordinate: string
  content: string
  /** A clip; 0 is none */
  voiceFileId: number
  /** Pictures and videos */
  images: number[]
  /** The kind of a case, and who is to look into it: items of dictionaries */
  caseId?: number
  departmentId?: number
}

export interface Report extends ReportFields {
  id: number
  /** When it happened */
  date?: number
  createTime: number
}

/** A report as it is written. The time is a text to the minute, or empty. */
export interface ReportDraft extends ReportFields {
  date: string
}

const path = 'report/situationreport'

export const readOwnReports = (type: ReportType, page = 1, limit = 10) =>
  $api.GET<Page<Report>>(`${path}/${type}/mine`, { page, limit, language: 0 })

export const readReport = (type: ReportType, id: number) => readRowWithId(id, (page, limit) => readOwnReports(type, page, limit))

const written = (type: ReportType, { regionId, date, caseId, departmentId, ...fields }: ReportDraft) => ({
  ...fields,
  regionId: regionId || '',
  date: date && `${date.replace(/\//g, '-')}:00`,
  // What was not chosen is an empty list.
  ...(type === 'case' && { caseId: caseId ?? [], departmentId: departmentId ?? [] }),
})

/** Files reports, each once: after a lost answer it is looked for among those that were filed. */
export const reportMaker = (type: ReportType) =>
  makeNew<Report, ReportDraft>({
    make: (draft) => changes('notes', $api.POST<Report>(`${path}/${type}`, written(type, draft), 'JSON')),
    rows: () => readOwnReports(type),
    isMadeFrom: (report, { title, content, images }) =>
      sameText(report.title, title) && sameText(report.content, content) && report.images.join() === images.join(),
    correct: ({ id }, draft) => changeReport(type, id, draft),
  })

export const changeReport = (type: ReportType, id: number, draft: ReportDraft) =>
  changes('notes', $api.PUT(`${path}/${type}`, { id, ...written(type, draft) }, 'JSON'))

export const deleteReport = (type: ReportType, id: number) =>
  changes(
    'notes',
    ending($api.DELETE(`${path}/${id}`), () => readReport(type, id)),
  )
