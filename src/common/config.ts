/** Addresses and keys of a deployment. The browser build finds its servers on its own origin unless told otherwise. */
function setting(value: string | undefined, ownServer: string): string {
  if (value) return value
  // #ifdef H5
  return ownServer
  // #endif
  return ''
}

const origin = typeof location === 'undefined' ? '' : location.origin

export const $url = {
  url_config: setting(import.meta.env.VITE_MAIN_URL, `${origin}/api/`),
  websocketUrl: setting(import.meta.env.VITE_CHAT_URL, `${origin.replace(/^http/, 'ws')}/chat?`),
  adminToken: '',
  nginxUrl: setting(import.meta.env.VITE_FILES_URL, `${origin}/files`),
  /** The folder of the emoji pictures that stand in chat messages */
  emojiUrl: setting(import.meta.env.VITE_EMOJI_URL, `${origin}/static/img/emoji/`),
  amapUrl: setting(import.meta.env.VITE_AMAP_URL, `${origin}/amap`),
  amapApiKey: setting(import.meta.env.VITE_AMAP_KEY, 'local'),
}

export const odooConfig = {
  url_config: setting(import.meta.env.VITE_PURCHASING_URL, `${origin}/purchasing`),
  token: '',
}

/** How many milliseconds a server has to answer. Phones do not take this from the manifest, and would wait ten minutes. */
export const answerWithin = 60000

/** The operator's web front end, which holds the legal texts of today. */
export const webFrontEnd = setting(import.meta.env.VITE_WEB_URL, `${origin}/web/`)

/** Where Apple's store offers the app; the web build leads there who does not have it. */
export const storePage = import.meta.env.VITE_STORE_PAGE ?? ''

const grassCard = setting(import.meta.env.VITE_GRASS_CARD, 'local')

/** Outside pages on the grassland: how it is managed, as the card with this id tells, and how much it rains. */
export const grassPages = {
  management: webFrontEnd && grassCard && `${webFrontEnd}opcard?lang=cn&card_id=${grassCard}`,
  rainfall: setting(import.meta.env.VITE_RAIN_URL, `${origin}/web/rain#/`),
}

/** Whom users turn to. */
export const support = {
  phone: setting(import.meta.env.VITE_SUPPORT_PHONE, '400-000-0000'),
  company: setting(import.meta.env.VITE_SUPPORT_COMPANY, '岚溪畜牧'),
}

/** The settings that a phone build cannot do without, and that this one lacks. */
export function missingSettings(): string[] {
  const needed = {
    VITE_MAIN_URL: $url.url_config,
    VITE_CHAT_URL: $url.websocketUrl,
    VITE_FILES_URL: $url.nginxUrl,
    VITE_PURCHASING_URL: odooConfig.url_config,
    VITE_AMAP_URL: $url.amapUrl,
    VITE_AMAP_KEY: $url.amapApiKey,
    VITE_WEB_URL: webFrontEnd,
    VITE_SUPPORT_PHONE: support.phone,
  }
  return Object.entries(needed).flatMap(([name, value]) => (value ? [] : [name]))
}
