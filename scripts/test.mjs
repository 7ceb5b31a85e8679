// Everything that must hold: types, lint, unit tests, and journeys through the built app in a real browser. With the
// names of areas, such as `npm test posts`, the tests of these alone.
import { existsSync, readFileSync } from 'node:fs'
import { buildPhone } from './buildPhone.mjs'
import { installChromium, installPackages } from './install.mjs'
import { run } from './run.mjs'

const areas = process.argv.slice(2)
/** The folders of the areas that hold tests of this kind, and the test that their pages open. Without an area all do. */
const of = (places, openings) =>
  areas.length ? [...areas.flatMap((area) => places.map((place) => `${place}/${area}/`)).filter(existsSync), openings] : []
const unitTests = of(['src/model', 'src/components', 'src/screens', 'src/store', 'server'], 'tests/openings.test.ts')
const journeys = of(['tests'], 'tests/openings.journey.ts')

installPackages()
installChromium()
const reports = { unit: 'test-results/unit.json', journeys: 'test-results/journeys.json' }

const steps = [
  run('vue-tsc', ['--noEmit', '-p', 'tsconfig.json']),
  run('vue-tsc', ['--noEmit', '-p', 'tsconfig.node.json']),
  run('eslint', ['--max-warnings', '0', '.']),
  run('prettier', ['--check', '--log-level', 'warn', '.']),
  run('uni', ['build'], { quiet: true }),
]
if (!areas.length || areas.includes('phone')) steps.push(buildPhone('dist/test/phone'))
const results = await Promise.allSettled(steps)
const failed = results.filter(({ status }) => status === 'rejected')
if (failed.length) {
  for (const { reason } of failed) console.error(reason.message)
  process.exit(1)
}

let good = true
const tell = (error) => {
  console.error(error.message)
  good = false
}
await run('vitest', [
  'run',
  '--reporter=default',
  '--reporter=json',
  `--outputFile=${reports.unit}`,
  '--passWithNoTests',
  ...unitTests,
]).catch(tell)
await run('playwright', ['test', '--pass-with-no-tests', ...journeys], {
  env: { JOURNEYS_REPORT: reports.journeys, AREAS: areas.join(' ') },
}).catch(tell)

const read = (file) => JSON.parse(readFileSync(file, 'utf8'))
const unit = read(reports.unit)
const { stats } = read(reports.journeys)
console.log(`${unit.numPassedTests + stats.expected + stats.flaky} passed, ${unit.numFailedTests + stats.unexpected} failed`)
process.exit(good ? 0 : 1)
