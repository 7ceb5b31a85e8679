import { run } from './run.mjs'

/** Builds the phone app into a folder, for tests/phone/phone.ts to run: it answers these addresses. */
export function buildPhone(outDir) {
  const env = { VITE_MAIN_URL: 'http://phone.test/api/', VITE_PURCHASING_URL: 'http://phone.test/purchasing' }
  return run('uni', ['build', '-p', 'app', '--outDir', outDir], { quiet: true, env })
}
