import uni from '@dcloudio/vite-plugin-uni'
import { defineConfig } from 'vite'
import { compactRoutes } from './scripts/compactRoutes'
import { compileAhead } from './scripts/compileAhead'
import { keepAtHome } from './scripts/keepAtHome'
import { oldWebViews } from './scripts/oldWebViews'
import { ownWords } from './scripts/ownWords'
import { retryStyles } from './scripts/retryStyles'
import { splitFramework } from './scripts/splitFramework'
import { staticImports } from './scripts/staticImports'
import { widgetPage } from './scripts/widgetPage'
import { localServers } from './server/vite'

export default defineConfig({
  plugins: [
    splitFramework(),
    uni(),
    compactRoutes(),
    keepAtHome(),
    staticImports(),
    retryStyles(),
    ownWords(),
    compileAhead(),
    widgetPage(),
    localServers(),
  ],
  // On Apple's phones the system's own engine runs the script, and old systems know no newer syntax.
  build: { target: process.env.UNI_PLATFORM === 'app' ? 'es2018' : 'modules' },
  css: { postcss: { plugins: [oldWebViews] } },
})
