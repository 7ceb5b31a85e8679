import { createPinia } from 'pinia'
import { createSSRApp } from 'vue'
import App from './App.vue'
import { prepare } from './store/lifecycle'
// #ifdef H5
import NotLoaded from './screens/NotLoaded.vue'
// #endif

export function createApp() {
  const app = createSSRApp(App)
  app.use(createPinia())
  // #ifdef H5
  // Under this name the framework shows it in place of a page that could not be fetched.
  app.component('AsyncError', NotLoaded)
  // #endif
  prepare()
  return { app }
}
