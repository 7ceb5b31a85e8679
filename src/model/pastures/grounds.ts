import { addOnce } from '@/common/client/addOnce'
import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { makeNew } from '@/common/client/makeNew'
import { resultAs } from '@/common/client/readAs'
import { $api, type ApiResponse, type Page } from '@/common/client/request'
import { sameText } from '@/common/client/sameText'
import { readRowWithId } from '@/common/records/readRowWithId'

export interface Photo {
  id: number
  fileId: number
  /** Milliseconds */
  createTime: number
}

/** A named part of a pasture's grounds, with photos of it. */
export interface BreedingArea {
  id: number
  ranchId: number
  name: string
  breedingAreaPictures?: Photo[]
}

export const readAreas = (ranchId: number, page: number, limit = 20) =>
  $api.GET<Page<BreedingArea>>('ranch/breedingarea', { ranchId, page, limit })

/** Makes parts of a pasture, each once: when the answer to its making is lost, it is looked for. */
export const areaMaker = (ranchId: () => number) =>
  makeNew<BreedingArea, string>({
    make: (name) => changes('pastures', $api.POST<BreedingArea>('ranch/breedingarea', { ranchId: ranchId(), name }, 'JSON')),
    rows: () => readAreas(ranchId(), 1, 999),
    isMadeFrom: (area, name) => sameText(area.name, name),
  })

export const deleteArea = (id: number, ranchId: number) =>
  changes(
    'pastures',
    ending($api.DELETE(`ranch/breedingarea/${id}`), () => readRowWithId(id, (page, limit) => readAreas(ranchId, page, limit))),
  )

/** Dated photos that the server keeps for something. */
export interface Album {
  read(): Promise<ApiResponse<Photo[]>>
  add(fileId: number): Promise<ApiResponse>
  remove(id: number): Promise<ApiResponse>
}

const areaPicture = 'ranch/breedingareapicture/'

/** Takes a photo out of an album. */
const removing = (read: Album['read'], id: number, sending: Promise<ApiResponse>) =>
  changes(
    'pastures',
    ending(sending, () => resultAs(read(), (photos) => photos.find((photo) => photo.id === id))),
  )

/** How a breeding area looks. */
export function albumOfArea(breedingAreaId: number): Album {
  const read = () => $api.GET<Photo[]>(areaPicture, { breedingAreaId })
  return {
    read,
    add: (fileId) => addOnce(fileId, () => $api.POST(areaPicture, { fileId, breedingAreaId }, 'JSON'), read),
    remove: (id) => removing(read, id, $api.DELETE(areaPicture + id)),
  }
}

/** How the grass of a pasture grows. */
export function albumOfGrass(ranchId: number): Album {
  const read = () => resultAs($api.GET<Page<Photo>>('ranch/ranchpicture', { ranchId, page: 1, limit: 999 }), ({ list }) => list)
  return {
    read,
    add: (fileId) => addOnce(fileId, () => $api.POST('ranch/ranchpicture', { ranchId, fileId }, 'JSON'), read),
    remove: (id) => removing(read, id, $api.DELETE(`ranch/ranchpicture/${id}`)),
  }
}
