/*
 * Keeps the photo records of the pastures' grounds: named areas that own their photos, and one
 * flat list of grass photos for all pastures. Requests first resolve the pasture, directly or
 * through the area or photo they name, and pass pastureAtWork before anything is changed. Both
 * lists live in the world's grounds record and are changed in place, so the lookups must return
 * the stored objects and not copies.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { day } from '../common/time'
import type { Files } from '../files/files'
import { pastureAtWork } from './rights'

export interface Photo {
  id: number
  /**
   * Refers to the image in the file store. Deletions go by id, not by this, and drop only the
   * entry kept here.
   */
  fileId: number
  createTime: number
}

/** A named part of a pasture's grounds. */
export interface BreedingArea {
  id: number
  ranchId: number
  name: string
  photos: Photo[]
}

/** The grounds of the pastures: their pens, and how their grass grows. */
export interface Grounds {
  areas: BreedingArea[]
  /**
   * Grass photos have no area to belong to, so each carries the id of its pasture.
   */
  grass: (Photo & { ranchId: number })[]
}

/**
 * Builds the starting grounds. Photo ages count back in days from now: the four grass photos get
 * 160 - at * 45, so they are 160, 115, 70 and 25 days old. Photos are made before the area that
 * holds them, so they draw the lower ids.
 */
export function makeGrounds(nextId: () => number, files: Files): Grounds {
  const photo = (name: string, days: number): Photo => ({
    id: nextId(),
    fileId: files.picture(`photos/${name}.webp`),
    createTime: Date.now() - days * day,
  })
  const area = (ranchId: number, name: string, photos: Photo[]) => ({ id: nextId(), ranchId, name, photos })
  return {
    areas: [
      area(1, '冬季棚圈', [photo('pen-1', 12), photo('pen-2', 9), photo('winter-1', 3)]),
      area(1, '羔羊圈', [photo('pen-3', 20)]),
      area(1, '打草场', [photo('hay-1', 95), photo('hay-2', 94)]),
      area(1, '新建牛棚', []),
      area(3, '羊圈', [photo('pen-2', 40)]),
    ],
    grass: ['summer-1', 'pasture-2', 'steppe-1', 'winter-2'].map((name, at) => ({ ranchId: 1, ...photo(name, 160 - at * 45) })),
  }
}

/**
 * Finds an area by id and lets through only people of its pasture. The right can be checked only
 * after the lookup, because the area is what tells the pasture. Callers change the returned object
 * directly.
 */
function areaAtWork(call: Call, id: number): BreedingArea {
  const area = call.world.grounds.areas.find((one) => one.id === id)
  if (!area) throw call.missing('养殖区不存在', 'ᠲᠤᠰ ᠲᠡᠵᠢᠭᠡᠬᠦ ᠣᠷᠣᠨ ᠦᠭᠡᠢ')
  pastureAtWork(call, area.ranchId)
  return area
}

/**
 * Makes the entry but does not store it; the caller puts it into an area or the grass list. A file
 * that is not an image is answered like one that does not exist.
 */
function newPhoto(call: Call): Photo {
  const file = call.world.files.get(call.needNumber('fileId'))
  if (file?.kind !== 'image') throw call.missing('文件不存在', 'ᠲᠤᠰ ᠹᠠᠢᠯ ᠦᠭᠡᠢ')
  return { id: call.world.nextId(), fileId: file.id, createTime: Date.now() }
}

const noPhoto = (call: Call) => call.missing('图片不存在', 'ᠲᠤᠰ ᠵᠢᠷᠤᠭ ᠦᠭᠡᠢ')

/**
 * Adds the area's id to copies of the photos, so the stored ones stay without it.
 */
const picturesOf = ({ id, photos }: BreedingArea) => photos.map((photo) => ({ ...photo, breedingAreaId: id }))

export const grounds: Area = {
  main(routes, { grounds, nextId }) {
    routes.get('ranch/breedingarea', (call) => {
      const pasture = pastureAtWork(call, call.needNumber('ranchId'))
      const own = grounds.areas.filter(({ ranchId }) => ranchId === pasture.id)
      return pageOf(
        own.map((area) => ({ id: area.id, ranchId: area.ranchId, name: area.name, breedingAreaPictures: picturesOf(area) })),
        call,
      )
    })
    routes.post('ranch/breedingarea', (call) => {
      const { id: ranchId } = pastureAtWork(call, call.needNumber('ranchId'))
      grounds.areas.push({ id: nextId(), ranchId, name: call.need('name'), photos: [] })
    })
    routes.delete('ranch/breedingarea/:id', (call) => {
      // areaAtWork throws before splice runs if the area is missing or the caller has no right.
      // Otherwise it returns an element of this very array, so indexOf cannot give -1, which would
      // remove the last area.
      grounds.areas.splice(grounds.areas.indexOf(areaAtWork(call, call.needNumber('id'))), 1)
    })

    routes.get('ranch/breedingareapicture/', (call) => picturesOf(areaAtWork(call, call.needNumber('breedingAreaId'))))
    routes.post('ranch/breedingareapicture/', (call) => {
      areaAtWork(call, call.needNumber('breedingAreaId')).photos.push(newPhoto(call))
    })
    routes.delete('ranch/breedingareapicture/:id', (call) => {
      const id = call.needNumber('id')
      // The request names only the photo, so the areas of all pastures are searched, and the right
      // is checked once the area is known.
      const area = grounds.areas.find(({ photos }) => photos.some((photo) => photo.id === id))
      if (!area) throw noPhoto(call)
      const { photos } = areaAtWork(call, area.id)
      photos.splice(
        photos.findIndex((photo) => photo.id === id),
        1,
      )
    })

    routes.get('ranch/ranchpicture', (call) => {
      const pasture = pastureAtWork(call, call.needNumber('ranchId'))
      return pageOf(
        grounds.grass.filter(({ ranchId }) => ranchId === pasture.id),
        call,
      )
    })
    routes.post('ranch/ranchpicture', (call) => {
      const { id: ranchId } = pastureAtWork(call, call.needNumber('ranchId'))
      grounds.grass.push({ ranchId, ...newPhoto(call) })
    })
    routes.delete('ranch/ranchpicture/:id', (call) => {
      const photo = grounds.grass.find(({ id }) => id === call.number('id'))
      if (!photo) throw noPhoto(call)
      // Has to come before the splice: the photo was found among those of all pastures.
      pastureAtWork(call, photo.ranchId)
      grounds.grass.splice(grounds.grass.indexOf(photo), 1)
    })
  },
}
