// Everything that must hold: types, lint, unit tests, and journeys through the built app in a real browser.
import { readFileSync } from 'node:fs'
import { installChromium, installPackages } from './install.mjs'
import { run } from './run.mjs'

installPackages()
const CHROMIUM = installChromium()
const reports = { unit: 'test-results/unit.json', journeys: 'test-results/journeys.json' }

const steps = [
  run('vue-tsc', ['--noEmit', '-p', 'tsconfig.json']),
  run('vue-tsc', ['--noEmit', '-p', 'tsconfig.node.json']),
  run('eslint', ['--max-warnings', '0', '.']),
  run('uni', ['build'], { quiet: true }),
]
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
await run('vitest', ['run', '--reporter=default', '--reporter=json', `--outputFile=${reports.unit}`]).catch(tell)
await run('playwright', ['test'], { env: { CHROMIUM, JOURNEYS_REPORT: reports.journeys } }).catch(tell)

const read = (file) => JSON.parse(readFileSync(file, 'utf8'))
const unit = read(reports.unit)
const { stats } = read(reports.journeys)
console.log(
  `${unit.numPassedTests + stats.expected + stats.flaky} passed, ${unit.numFailedTests + stats.unexpected} failed`,
)
process.exit(good ? 0 : 1)
