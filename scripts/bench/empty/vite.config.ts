/*
 * Builds a bare uni app, with the framework's plugin alone.
 */
import uni from '@dcloudio/vite-plugin-uni'
import { defineConfig } from 'vite'

export default defineConfig({ plugins: [uni()] })
