// Starts the app with its servers on one port, for work on it.
import { spawn } from 'node:child_process'
import { installPackages } from './install.mjs'

installPackages()
const port = process.env.PORT ?? '5173'
console.log(`The app starts on http://localhost:${port}/`)
const child = spawn('npx', ['--no-install', 'uni', '--port', port, '--strictPort'], { stdio: 'inherit' })
child.on('exit', (code) => process.exit(code ?? 0))
