import { createPinia } from 'pinia'
import { createSSRApp, h } from 'vue'
import App from './App.vue'
import { prepare } from './store/lifecycle'
// #ifdef H5
import { useWindowHistory } from './platform/browser/frame'
import { buildPagesInSight } from './platform/browser/latePages'
import NotLoaded from './screens/NotLoaded.vue'
// #endif

export function createApp() {
  const app = createSSRApp(App)
  app.use(createPinia())
  // #ifdef H5
  useWindowHistory()
  buildPagesInSight()
  if (!navigator.maxTouchPoints) void import('./platform/browser/mouse').then(({ useMouse }) => useMouse())
  // Under this name the framework shows it in place of a page that could not be fetched.
  app.component('AsyncError', () => h(NotLoaded, { page: true }))
  // #endif
  prepare()
  return { app }
}
