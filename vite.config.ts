import uni from '@dcloudio/vite-plugin-uni'
import { defineConfig } from 'vite'
import { compactRoutes } from './scripts/build/compactRoutes'
import { compileAhead } from './scripts/build/compileAhead'
import { endFading } from './scripts/build/endFading'
import { keepAtHome } from './scripts/build/keepAtHome'
import { leaveCanvas } from './scripts/build/leaveCanvas'
import { licences } from './scripts/build/licences'
import { oldEngines } from './scripts/build/oldEngines'
import { oldWebViews } from './scripts/build/oldWebViews'
import { ownPagesOnly } from './scripts/build/ownPagesOnly'
import { ownWords } from './scripts/build/ownWords'
import { plainQuery } from './scripts/build/plainQuery'
import { privacyLinks } from './scripts/build/privacyLinks'
import { retryStyles } from './scripts/build/retryStyles'
import { runWhenNeeded } from './scripts/build/runWhenNeeded'
import { splitFramework } from './scripts/build/splitFramework'
import { widgetPage } from './scripts/build/widgetPage'
import { localServers } from './server/vite'

export default defineConfig({
  plugins: [
    ownPagesOnly(),
    splitFramework(),
    plainQuery(),
    uni(),
    compactRoutes(),
    keepAtHome(),
    endFading(),
    leaveCanvas(),
    oldEngines(),
    retryStyles(),
    runWhenNeeded(),
    privacyLinks(),
    ownWords(),
    compileAhead(),
    licences(),
    widgetPage(),
    localServers(),
  ],
  // Found late, they would load the page anew, and a voice message that is being spoken would be lost.
  optimizeDeps: { include: ['@breezystack/lamejs', 'js-pinyin', 'jsqr', 'solarlunar', 'uqr'] },
  // On Apple's phones the system's own engine runs the script, and old systems know no newer syntax.
  build: { target: process.env.UNI_PLATFORM === 'app' ? 'es2018' : 'modules', modulePreload: { polyfill: false } },
  css: { postcss: { plugins: [oldWebViews] } },
})
