// The work of a phone's script until the first page is handed to the view, for several builds.
import { run } from '../run.mjs'
import { keptOf, login, median } from './frames.mjs'

const runs = 7

export async function measurePhones(url, builds) {
  const user = await login(url, '13800000001')
  const kept = JSON.stringify(keptOf(user))
  const times = Object.fromEntries(Object.keys(builds).map((name) => [name, []]))
  // By turns, so that whatever else the machine does meets both.
  for (let round = 0; round < runs; round += 1) {
    for (const [name, build] of Object.entries(builds)) {
      const said = await run('vite-node', ['-c', 'vitest.config.ts', 'scripts/bench/phoneStart.ts', build, url, kept], { quiet: true })
      times[name].push(Number(/[\d.]+$/.exec(said)))
    }
  }
  return Object.fromEntries(Object.entries(times).map(([name, found]) => [name, median(found)]))
}
