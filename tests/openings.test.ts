/*
 * Fails when a page that belongs to an area has no way in, and names the row to add.
 */
import { expect, it } from 'vitest'
import { twinOf } from '../src/common/page/mongolianTwins'
import { areasWithOpenings, pagesWithArea, waysIn, type Openings } from './openings'

it('knows how each page is opened', async () => {
  const known = new Set<string>()
  for (const area of areasWithOpenings) {
    const { openings } = (await import(`./${area}/openings.ts`)) as { openings: Openings }
    for (const [route] of waysIn(openings)) known.add(route)
  }
  const unknown = [...pagesWithArea()].filter(([route]) => !known.has(route))
  // The twin of another unknown page gets no hint of its own, as one row for that other page
  // serves both.
  const missing = unknown.filter(([route]) => !unknown.some(([other]) => other !== route && twinOf(other) === route))
  const hints = missing.map(
    ([route, area]) => `Add '${route}' to tests/${area}/openings.ts, with the account and the query that its opener gives.`,
  )
  expect(hints).toEqual([])
})
