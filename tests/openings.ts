import { readdirSync, readFileSync } from 'node:fs'
import type { World } from '../server/world'
import { twinOf } from '../src/common/page/mongolianTwins'
import type { Route } from '../src/common/page/route'
import { pages } from '../src/pages.json'

/** How a page is opened by the one before it. */
export interface Opening {
  /** The mobile number of the account; a verified herdsman's unless told, nobody's when it is empty. */
  as?: string
  /** The id of the pasture that the user has entered, for the pages that belong to one. */
  pasture?: number
  query?: (world: World) => Record<string, string | number | boolean | object | undefined>
}

/** Chinese pages stand for their Mongolian twins as well, unless these have a row of their own. */
export type Openings = Partial<Record<Route, Opening | Opening[]>>

/** Each page with the area that its screen belongs to. */
export function pagesWithArea(): Map<Route, string> {
  const areas = new Map<Route, string>()
  for (const { path } of pages) {
    const screens = readFileSync(`src/${path}.vue`, 'utf8').match(/(?<=@\/screens\/)\w+/g)
    if (screens) areas.set(`/${path}` as Route, screens[screens.length - 1]!)
  }
  return areas
}

export const areasWithOpenings = readdirSync('tests').filter(
  (area) => !area.includes('.') && readdirSync(`tests/${area}`).includes('openings.ts'),
)

/** Every way in which an area’s pages are opened. */
export function waysIn(openings: Openings): [Route, Opening][] {
  const areas = pagesWithArea()
  const rows = Object.entries(openings) as [Route, Opening | Opening[]][]
  return rows.flatMap(([route, ways]) => {
    const twin = twinOf(route) as Route
    const routes = twin === route || openings[twin] ? [route] : [route, twin]
    return routes.filter((one) => areas.has(one)).flatMap((one) => [ways].flat().map((way): [Route, Opening] => [one, way]))
  })
}

/** In which languages a page is read: one without a twin serves both, unless it is a Mongolian one. */
export function languagesOf(route: Route): ('cn' | 'mn')[] {
  if (route.includes('/mn/')) return ['mn']
  const twin = twinOf(route)
  return twin !== route && pages.some(({ path }) => `/${path}` === twin) ? ['cn'] : ['cn', 'mn']
}
