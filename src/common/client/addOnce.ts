import { makeOnce } from './makeOnce'
import { resultAs } from './readAs'
import type { ApiResponse } from './request'
import { sameId } from './sameId'

/** Adds an uploaded photo to an album. When the answer is lost, the album tells whether it is there. */
export const addOnce = (fileId: number, add: () => Promise<ApiResponse>, album: () => Promise<ApiResponse<{ fileId: number }[]>>) =>
  makeOnce<unknown>({ make: add, find: () => resultAs(album(), (photos) => photos.find((photo) => sameId(photo.fileId, fileId))) })()
