import type { ApiResponse, Page } from './request'

/** An answer with what is read out of its result, such as one row of a list. */
export async function resultAs<K, T>(asked: Promise<ApiResponse<K>>, read: (result: K) => T | undefined): Promise<ApiResponse<T>> {
  const { result, ...answer } = await asked
  return { ...answer, result: result ? read(result) : undefined }
}

/** A page of a list, its rows put into our words. */
export const rowsAs = <K, T>(asked: Promise<ApiResponse<Page<K>>>, read: (kept: K) => T) =>
  resultAs(asked, (page): Page<T> => ({ ...page, list: (page.list ?? []).map(read) }))
