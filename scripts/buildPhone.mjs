import { noSettings } from './buildWeb.mjs'
import { run } from './run.mjs'

const server = 'http://phone.test'

/** Builds the phone app into a folder, for the phone in tests/phone to run: it answers these addresses. */
export function buildPhone(outDir) {
  const env = {
    ...noSettings,
    VITE_MAIN_URL: `${server}/api/`,
    VITE_CHAT_URL: 'ws://phone.test/chat?',
    VITE_FILES_URL: `${server}/files`,
    VITE_EMOJI_URL: `${server}/static/img/emoji/`,
    VITE_PURCHASING_URL: `${server}/purchasing`,
    VITE_AMAP_URL: `${server}/amap`,
    VITE_AMAP_KEY: 'local',
    VITE_WEB_URL: `${server}/web/`,
    VITE_GRASS_CARD: 'local',
    VITE_RAIN_URL: `${server}/web/rain#/`,
    VITE_SUPPORT_PHONE: '400-000-0000',
  }
  return run('uni', ['build', '-p', 'app', '--outDir', outDir], { quiet: true, env })
}
