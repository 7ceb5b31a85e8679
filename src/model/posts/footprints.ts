import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { $api, type Page } from '@/common/client/request'
import { languageNumber, type Lang } from '@/common/language'
import { readRowWithId } from '@/common/records/readRowWithId'

/** What a publisher tells of his goods later on. */
export interface Footprint {
  id: number
  /** In the language asked for */
  content: string
  createTime: number
  images?: { fileId: number }[]
}

const path = 'release/releaseinfotrack'
/** For readers, who get what the server gives at once. */
export const readFootprints = (partId: number, lang: Lang) =>
  $api.GET<Page<Footprint>>(path, { releaseInfoId: partId, language: languageNumber(lang) })

/** How many the publisher gets at once. */
export const footprintsPage = 10

export const readOwnFootprints = (partId: number, lang: Lang, page: number, limit = footprintsPage) =>
  $api.GET<Page<Footprint>>(path, { page, limit, releaseInfoId: partId, language: languageNumber(lang) })

export interface NewFootprint {
  contentCn: string
  contentMn: string
  /** File ids */
  images: number[]
}

export const addFootprint = (partId: number, { images, ...contents }: NewFootprint) =>
  changes('footprints', $api.POST(path, { releaseInfoId: partId, ...contents, images: JSON.stringify(images) }))

export const deleteFootprint = (id: number, partId: number, lang: Lang) =>
  changes(
    'footprints',
    ending($api.DELETE(`${path}/${id}`), () => readRowWithId(id, (page, limit) => readOwnFootprints(partId, lang, page, limit))),
  )
