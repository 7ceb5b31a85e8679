import uni from '@dcloudio/vite-plugin-uni'
import { defineConfig } from 'vite'
import { compactRoutes } from './scripts/compactRoutes'

export default defineConfig({
  plugins: [uni(), compactRoutes()],
})
