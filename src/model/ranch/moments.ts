/*
 * Reads, adds, edits and removes the moments of a pasture, and adds kinds of them. One paged
 * request serves the shared list, the search for a single moment and the look for one whose answer
 * was lost. What is written goes through `changes` under 'moments', the key that the list names in
 * `shows`. New and edited moments are sent in the same shape.
 */
import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { fileIdsIn } from '@/common/client/fileIds'
import { makeNew } from '@/common/client/makeNew'
import { $api, existing, type Page } from '@/common/client/request'
import { sameText } from '@/common/client/sameText'
import { readRowWithId } from '@/common/records/readRowWithId'
import { useList } from '@/common/records/useList'
import { asPictures, saysSame } from './traces'

/** What a pasture shows of its life. */
export interface Moment {
  id: number
  description?: string
  pictures: { fileId: number; pictureType?: number }[]
  createTime: number
}

const readMoments = (ranch_id: number, page: number, limit = 20) => $api.GET<Page<Moment>>('ranch/ranchmoment', { page, limit, ranch_id })

export const useMoments = (ranchId: number) => useList((page) => readMoments(ranchId, page), { shows: ['moments'], shared: true })

/**
 * A single moment is found by going through the pasture's list, so the pasture's id is needed
 * along with its own.
 */
const readMoment = (id: number, ranchId: number) => readRowWithId(id, (page, limit) => readMoments(ranchId, page, limit))

interface Written {
  description: string
  fileIds: number[]
}

/**
 * The position is sent as empty strings; the pictures keep the order of `fileIds`.
 */
const asSent = (ranchId: number, { description, fileIds }: Written) => ({
  description,
  lat: '',
  lng: '',
  pictures: asPictures(fileIds),
  ranchId,
})

/** Makes moments, each once: after a lost answer it is looked for. */
export const momentMaker = (ranchId: () => number) =>
  makeNew<Moment, Written>({
    make: (written) => changes('moments', $api.POST<Moment>('ranch/ranchmoment', asSent(ranchId(), written), 'JSON')),
    // An earlier moment is looked for among the first hundred rows only.
    rows: () => readMoments(ranchId(), 1, 100),
    isMadeFrom: saysSame,
    // When an earlier try did arrive but the text was edited since, that moment is changed instead
    // of a second one being made.
    correct: ({ id }, written) => changeMoment(id, ranchId(), written),
  })

/** The server takes the whole: what was edited goes over what it has now. */
export async function changeMoment(id: number, ranchId: number, edited: Partial<Written>) {
  // When the moment cannot be read, that answer goes back and nothing is sent, since a partial
  // write would lose the rest.
  const { result: now, ...answer } = await existing(readMoment(id, ranchId))
  if (!now) return answer
  // `edited` comes last so that it wins: with only a new description, the pictures stay those the
  // server has.
  const written = { description: now.description ?? '', fileIds: fileIdsIn(now.pictures), ...edited }
  return changes('moments', $api.PUT(`ranch/ranchmoment/${id}`, asSent(ranchId, written), 'JSON'))
}

export const deleteMoment = (id: number, ranchId: number) =>
  changes(
    'moments',
    ending($api.DELETE(`ranch/ranchmoment/${id}`), () => readMoment(id, ranchId)),
  )

/** Adds kinds of moments, each once. */
export const momentCategoryMaker = (ranchId: () => number, showEarlier?: () => unknown) =>
  makeNew<{ id: number; name: string }, string>({
    make: (name) => changes('moments', $api.POST('ranch/momentcategory', { name, ranchId: ranchId() }, 'JSON')),
    rows: () => $api.GET('ranch/momentcategory', { page: 1, limit: 100, ranch_id: ranchId() }),
    isMadeFrom: (category, name) => sameText(category.name, name),
    showEarlier,
  })
