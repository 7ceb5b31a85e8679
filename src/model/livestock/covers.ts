import { fileOf } from '@/common/client/files'
import { lookup, together } from '@/common/client/lookup'
import { coverOf, type Animal } from './animal'
import { readAnimalsWith } from './many'

const animalOf = lookup<Animal>(together(readAnimalsWith))

/** The picture of an animal of which a record tells the id alone, for templates: see `lookup`. */
export function pictureOfAnimal(id: unknown) {
  const animal = animalOf(id)
  return animal && fileOf(coverOf(animal))?.url
}
