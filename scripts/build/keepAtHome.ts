import type { Plugin } from 'vite'

const outsidePicture = /url\((['"]?)https?:\/\/[^)]+\)/g

/** The framework's title bar takes its shadow from an outside address. The app asks nobody but its own servers. */
export function keepAtHome(): Plugin {
  return {
    name: 'keep-at-home',
    apply: 'build',
    generateBundle(_options, bundle) {
      for (const file of Object.values(bundle)) {
        if (file.type === 'asset' && file.fileName.endsWith('.css') && typeof file.source === 'string') {
          file.source = file.source.replace(outsidePicture, 'none')
        }
      }
    },
  }
}
