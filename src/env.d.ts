/// <reference types="vite/client" />

interface ImportMetaEnv {
  /**
   * Vite writes variables with this prefix into the built code, so a changed value needs a new
   * build. Where one is not set, its reader gets `undefined`.
   */
  readonly VITE_MAIN_URL?: string
  readonly VITE_CHAT_URL?: string
  readonly VITE_FILES_URL?: string
  readonly VITE_EMOJI_URL?: string
  readonly VITE_PURCHASING_URL?: string
  readonly VITE_AMAP_URL?: string
  readonly VITE_AMAP_KEY?: string
  readonly VITE_WEB_URL?: string
  readonly VITE_WEB_PAGE?: string
  readonly VITE_STORE_PAGE?: string
  readonly VITE_GRASS_CARD?: string
  readonly VITE_RAIN_URL?: string
  readonly VITE_SUPPORT_PHONE?: string
  readonly VITE_SUPPORT_COMPANY?: string
}
