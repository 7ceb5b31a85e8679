import { useQuery } from '@/common/page/routes'

/** The note that the page was opened for; none for a new one. */
export function useNoteId(): number | undefined {
  const query = useQuery()
  return query.number('id') ?? query.record<{ id: number }>('item')?.id
}
