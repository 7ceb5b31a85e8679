import { existsSync, readdirSync } from 'node:fs'
import type { Area } from './area'

interface AreaFolder {
  areas: Area[]
}

/** Loads the folder of an area. Who runs the servers as CommonJS, as the journeys do, has to load them by `require`. */
export type LoadArea = (name: string) => AreaFolder | Promise<AreaFolder>

const importArea: LoadArea = (name) => import(`./${name}/index.ts`) as Promise<AreaFolder>

/** The areas of the servers: every folder here that has an `index.ts`. */
export async function findAreas(load = importArea): Promise<Area[]> {
  const names = readdirSync('server').filter((name) => existsSync(`server/${name}/index.ts`))
  const found = await Promise.all(names.map(load))
  return found.flatMap(({ areas }) => areas)
}
