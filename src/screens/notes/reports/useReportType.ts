import { useQuery } from '@/common/page/routes'
import { reportTypes, type ReportType } from '@/model/notes/reports'

/** What the page's reports are about, as the page before it says. */
export function useReportType(): ReportType {
  const named = useQuery<'/pages/herdsman/cn/my/governmentServices/governmentList'>().text('type')
  return reportTypes.find((type) => type === named) ?? 'case'
}
