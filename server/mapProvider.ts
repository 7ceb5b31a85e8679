/*
 * Answers reverse geocoding from the world's own regions. A position leads to a region, its chain
 * of parents gives a name for each level, and these fill the address. Refusals are JSON with
 * status 0, not an HTTP error.
 */
import { Hono } from 'hono'
import type { World } from './world'

/** The map provider's reverse geocoding, for positions in Inner Mongolia. */
export function mapProvider(world: World): Hono {
  return new Hono().get('/v3/geocode/regeo', (context) => {
    const { key, location = '' } = context.req.query()
    if (!key) return context.json({ status: '0', infocode: '10001', info: 'INVALID_USER_KEY' })
    const [lng, lat] = location.split(',').map(Number)
    // Missing and unreadable numbers are refused, and so is a coordinate of exactly 0.
    if (!lng || !lat) return context.json({ status: '0', infocode: '20000', info: 'INVALID_PARAMS' })

    const chain = world.regions.parents(world.regions.near(lng, lat).id)
    // A level that the chain lacks gives empty text, so the address gets shorter; the street then
    // takes the name of level 4.
    const name = (level: number) => chain.find((region) => region.level === level)?.name ?? ''
    const place = chain[0]!.name
    return context.json({
      status: '1',
      infocode: '10000',
      info: 'OK',
      regeocode: {
        formatted_address: [1, 2, 3, 4, 5].map(name).join(''),
        addressComponent: {
          country: '中国',
          province: name(1),
          city: name(2),
          district: name(3),
          citycode: '',
          township: name(4),
          streetNumber: { street: name(5) || name(4), number: '' },
        },
        roads: [{ name: `${place}牧道` }],
        pois: [{ name: place, location: `${lng},${lat}` }],
      },
    })
  })
}
