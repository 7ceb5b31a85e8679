import type { ApiResponse, Page } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'

/** One row of a list, where the server has no request for it alone: it is looked for page by page. */
export async function readRowWithId<T extends { id: number }>(
  id: number,
  rows: (page: number, limit: number) => Promise<ApiResponse<Page<T>>>,
): Promise<ApiResponse<T>> {
  const limit = 100
  for (let page = 1, read = 0; ; page += 1) {
    const { result, ...answer } = await rows(page, limit)
    read += result?.list.length ?? 0
    const found = result?.list.find((one) => sameId(one.id, id))
    if (found || answer.code !== 0 || !result?.list.length || read >= result.totalCount) return { ...answer, result: found }
  }
}
