// Starts the app with its servers on one port, for work on it.
import { installPackages } from './install.mjs'

installPackages()
const port = process.env.PORT ?? '5173'
console.log(`The app starts on http://localhost:${port}/`)
process.argv.push('--port', port, '--strictPort')
await import('../node_modules/@dcloudio/vite-plugin-uni/bin/uni.js')
