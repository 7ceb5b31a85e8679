import type { Plugin } from 'vite'

/** For plugins of phone builds alone. The framework builds a second time, for native pages, which this app has none of. */
export const onlyPhones: Plugin['apply'] = (_config, { command }) =>
  command === 'build' && process.env.UNI_PLATFORM === 'app' && process.env.UNI_COMPILER !== 'nvue'
