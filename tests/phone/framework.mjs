// What a phone runs under the app: the framework's own script, put together from its packages.
import { initApp } from '@dcloudio/uni-app-plus/dist/uni.vue.js'
import framework from '@dcloudio/uni-app-plus/dist/uni.runtime.esm.js'
import * as vue from 'vue'

function createVueApp(...how) {
  const app = vue.createApp(...how)
  initApp(app)
  const { mount } = app
  app.mount = (place) => framework.__registerApp(mount(place))
  return app
}

Object.assign(globalThis, framework, { Vue: { ...vue, createVueApp } })
