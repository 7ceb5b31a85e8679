import { createPinia } from 'pinia'
import { createSSRApp } from 'vue'
import App from './App.vue'
import { prepare } from './store/lifecycle'

export function createApp() {
  const app = createSSRApp(App)
  app.use(createPinia())
  prepare()
  return { app }
}
