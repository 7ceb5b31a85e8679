// Brings what a fresh clone lacks: the packages and, for the browser journeys, Chromium.
import { execFileSync, spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'

const read = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {})

export function installPackages() {
  const installed = read('node_modules/.package-lock.json')
  const missing = Object.entries(read('package-lock.json')).some(
    ([path, { version, optional }]) => path && !optional && installed[path]?.version !== version,
  )
  if (!missing) return
  console.log('Installing packages …')
  execFileSync('npm', ['install', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    env: { ...process.env, PLAYWRIGHT_SKIP_BROWSER_DOWNLOAD: '1' },
  })
}

const browsers = ['chromium', 'chromium-browser', 'google-chrome']

function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  for (const name of browsers) {
    const found = spawnSync('which', [name], { encoding: 'utf8' }).stdout?.trim()
    if (found) return found
  }
}

export function installChromium() {
  if (!findBrowser() && process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium …')
    execFileSync('apt-get', ['update', '-qq'], { stdio: 'inherit' })
    execFileSync('apt-get', ['install', '-y', '-qq', 'chromium', 'fonts-noto-cjk'], { stdio: 'inherit' })
  }
  const path = findBrowser()
  if (!path) throw new Error('The journeys need Chromium: install it, or name its path in CHROMIUM.')
  return path
}
