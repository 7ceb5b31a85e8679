import { readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin, ResolvedConfig } from 'vite'
import { onlyPhones } from './phone'

/**
 * Before anything of the app runs, an Android phone asks whether the user agrees: src/androidPrivacy.json, which the
 * framework copies. Here its links learn where the operator has the agreement and the policy.
 */
export function privacyLinks(): Plugin {
  let config: ResolvedConfig
  return {
    name: 'privacy-links',
    apply: onlyPhones,
    configResolved: (resolved) => void (config = resolved),
    writeBundle: {
      // After the framework's own, which copies.
      order: 'post',
      sequential: true,
      handler() {
        const file = join(config.build.outDir, 'androidPrivacy.json')
        const { VITE_WEB_URL: pages = '' } = config.env as Record<string, string | undefined>
        writeFileSync(file, readFileSync(file, 'utf8').replaceAll('VITE_WEB_URL', pages))
      },
    },
  }
}
