import { resultAs } from '@/common/records/readAs'
import { sameId } from '@/common/records/sameId'
import { makeOnce } from './makeOnce'
import type { ApiResponse } from './request'

/** Adds an uploaded photo to an album. When the answer is lost, the album tells whether it is there. */
export const addOnce = (fileId: number, add: () => Promise<ApiResponse>, album: () => Promise<ApiResponse<{ fileId: number }[]>>) =>
  makeOnce<unknown>({ make: add, find: () => resultAs(album(), (photos) => photos.find((photo) => sameId(photo.fileId, fileId))) })()
