// Builds the app: for the web, with `-p app` for phones.
import { installPackages } from './install.mjs'

installPackages()
process.argv.splice(2, 0, 'build')
await import('../node_modules/@dcloudio/vite-plugin-uni/bin/uni.js')
