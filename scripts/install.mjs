// Brings what a fresh clone lacks: the packages and, for the browser journeys, Chromium. Only Node.js itself has to be there.
import { execFileSync, execSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { delimiter, join } from 'node:path'

const needed = parseInt(JSON.parse(readFileSync('package.json', 'utf8')).engines.node.slice(2))
if (parseInt(process.versions.node) < needed) {
  console.error(`Node.js ${needed} or newer is needed, and this is ${process.versions.node}.`)
  process.exit(1)
}

const read = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {})

export function installPackages() {
  const installed = read('node_modules/.package-lock.json')
  const missing = Object.entries(read('package-lock.json')).some(
    ([path, { version, optional }]) => path && !optional && installed[path]?.version !== version,
  )
  if (!missing) return
  console.log('Installing packages …')
  execSync('npm install --no-audit --no-fund --loglevel=error', {
    stdio: 'inherit',
    env: { ...process.env, PLAYWRIGHT_SKIP_BROWSER_DOWNLOAD: '1' },
  })
}

const browsers = ['chromium', 'chromium-browser', 'google-chrome', 'chrome.exe', 'msedge.exe']
/** Every Windows has its own browser here, which is made from Chromium. */
const windowsBrowser = 'C:\\Program Files (x86)\\Microsoft\\Edge\\Application'

function findBrowser() {
  const folders = [...process.env.PATH.split(delimiter), windowsBrowser]
  const places = browsers.flatMap((name) => folders.map((folder) => join(folder, name)))
  return process.env.CHROMIUM || places.find(existsSync)
}

/** Whatever needs Chromium finds its path in CHROMIUM afterwards. */
export function installChromium() {
  if (!findBrowser() && process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium …')
    execFileSync('apt-get', ['update', '-qq'], { stdio: 'inherit' })
    execFileSync('apt-get', ['install', '-y', '-qq', 'chromium', 'fonts-noto-cjk'], { stdio: 'inherit' })
  }
  const path = findBrowser()
  if (!path) throw new Error('Chromium is missing: install it, or name its path in CHROMIUM.')
  process.env.CHROMIUM = path
}
