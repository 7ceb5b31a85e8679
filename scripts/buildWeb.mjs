import { readFileSync } from 'node:fs'
import { run } from './run.mjs'

/** Every setting, left empty: tests and measurements ask no servers of a deployment, whatever is set for builds. */
export const noSettings = Object.fromEntries(
  readFileSync('src/env.d.ts', 'utf8')
    .match(/VITE_\w+/g)
    .map((name) => [name, '']),
)

/** Builds the web app for tests and measurements, beside what `npm run build` has made. */
export const buildWeb = () => run('uni', ['build', '--outDir', 'dist/test/h5'], { quiet: true, env: noSettings })
