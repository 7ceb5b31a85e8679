import uni from '@dcloudio/vite-plugin-uni'
import { defineConfig } from 'vite'
import { compactRoutes } from './scripts/compactRoutes'
import { compileAhead } from './scripts/compileAhead'
import { keepAtHome } from './scripts/keepAtHome'
import { oldWebViews } from './scripts/oldWebViews'
import { splitFramework } from './scripts/splitFramework'
import { staticImports } from './scripts/staticImports'
import { localServers } from './server/vite'

export default defineConfig({
  plugins: [splitFramework(), uni(), compactRoutes(), keepAtHome(), staticImports(), compileAhead(), localServers()],
  css: { postcss: { plugins: [oldWebViews] } },
})
