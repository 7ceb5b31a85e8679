import type { Plugin } from 'vite'

/** The framework puts the phone build's pages before everything else in main.ts. What old engines lack has to come before them. */
export function oldEngines(): Plugin {
  return {
    name: 'old-engines',
    transform(code, id) {
      if (process.env.UNI_PLATFORM !== 'app' || !id.endsWith('/src/main.ts')) return
      return { code: `import './platform/oldEngines'\n${code}`, map: null }
    },
  }
}
