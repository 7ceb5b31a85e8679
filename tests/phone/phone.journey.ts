import { createRequire } from 'node:module'
import { setTimeout as pause } from 'node:timers/promises'
import { expect, keptBy, test } from '../journey'
import { areasWithOpenings, waysIn, type Openings } from '../openings'
import { startPhone } from './phone'

const load = createRequire(__filename)

test('every page opens where its script has no browser around it, as on phones', async ({ world }) => {
  test.slow()
  const faults: string[] = []
  let now = 'the start'
  const fault = (text: string) => void faults.push(`${now}: ${text}`)
  const phone = await startPhone('dist/test/phone', world.url, await keptBy(world, { as: '13800000001' }), fault)

  for (const area of areasWithOpenings) {
    const { openings } = load(`../${area}/openings`) as { openings: Openings }
    for (const [route, { query }] of waysIn(openings)) {
      if (route.startsWith('/pages/tabBar/')) continue
      const values = Object.entries(query?.(world.local.world) ?? {}).map(([name, value]) => {
        const text = typeof value === 'object' ? JSON.stringify(value) : String(value)
        return `${name}=${encodeURIComponent(text).replace(/%/g, '~')}`
      })
      now = `${route}?${values.join('&')}`
      const opens = phone.open(now).then(() => true)
      if (!(await Promise.race([opens, pause(10_000, false, { ref: false })]))) fault('it does not open')
      // Its first answers come.
      await pause(30)
      phone.back()
    }
  }
  phone.turnOff()
  expect(faults).toEqual([])
})
