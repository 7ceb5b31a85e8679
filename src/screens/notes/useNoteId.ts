import { useQuery } from '@/common/page/routes'

/** The note that the page was opened for; none for a new one. */
export function useNoteId(): number | undefined {
  const query = useQuery<'/pages/herdsman/cn/my/myDiary/DiaryInformation'>()
  return query.number('id') ?? query.record<{ id: number }>('item')?.id
}
