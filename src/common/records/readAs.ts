import type { ApiResponse, Page } from '@/common/client/request'

/** A page of a list, its rows put into our words. */
export async function rowsAs<K, T>(asked: Promise<ApiResponse<Page<K>>>, read: (kept: K) => T): Promise<ApiResponse<Page<T>>> {
  const { result, ...answer } = await asked
  return { ...answer, result: result && { ...result, list: (result.list ?? []).map(read) } }
}

/** One record, put into our words. */
export async function recordAs<K, T>(asked: Promise<ApiResponse<K>>, read: (kept: K) => T): Promise<ApiResponse<T>> {
  const { result, ...answer } = await asked
  return { ...answer, result: result ? read(result) : undefined }
}
