// Everything that must hold: types, lint, unit tests, and journeys through the built app in a real browser and on
// a played phone. With the names of areas, such as `npm test posts`, the tests of these alone.
import { existsSync, readdirSync, readFileSync, rmSync } from 'node:fs'
import { dirname, sep } from 'node:path'
import { buildPhone } from './buildPhone.mjs'
import { buildWeb } from './buildWeb.mjs'
import { installChromium, installPackages } from './install.mjs'
import { run } from './run.mjs'

const areas = process.argv.slice(2)
const folders = new Set(
  ['src', 'server', 'tests'].flatMap((place) => readdirSync(place, { recursive: true }).flatMap((path) => dirname(path).split(sep))),
)
const unknown = areas.filter((name) => !folders.has(name))
if (unknown.length) {
  console.error(`There is no area ${unknown.join(', ')}.`)
  process.exit(1)
}
/** The tests in the folders of these names, and those of their pages. Without a name all are run. */
const of = (place, ...ofPages) => (areas.length ? [...areas.map((area) => `${place}/${area}/`), ...ofPages] : [])
const unitTests = of('', 'tests/openings.test.ts', 'src/common/page/routes.test.ts')
const journeys = of('tests', 'tests/openings.journey.ts')

installPackages()
installChromium()
const reports = { unit: 'test-results/unit.json', journeys: 'test-results/journeys.json' }
for (const report of Object.values(reports)) rmSync(report, { force: true })

const steps = [
  run('vue-tsc', ['--noEmit', '-p', 'tsconfig.json']),
  run('vue-tsc', ['--noEmit', '-p', 'tsconfig.node.json']),
  run('eslint', ['--max-warnings', '0', '.']),
  run('prettier', ['--check', '--log-level', 'warn', '.']),
  buildWeb(),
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

/** Tests that could not even begin leave no report. */
const read = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {})
const { numPassedTests = 0, numFailedTests = 0 } = read(reports.unit)
const { suites = [], stats = {} } = read(reports.journeys)
const { expected = 0, flaky = 0, unexpected = 0 } = stats
console.log(`${numPassedTests + expected + flaky} passed, ${numFailedTests + unexpected} failed`)
const flakyIn = ({ specs = [], suites = [] }) => [
  ...specs.filter(({ tests }) => tests.some(({ status }) => status === 'flaky')).map(({ title }) => title),
  ...suites.flatMap(flakyIn),
]
if (flaky) console.log(`Passed only at a second try: ${suites.flatMap(flakyIn).join('; ')}`)
process.exit(good ? 0 : 1)
