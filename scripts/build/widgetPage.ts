import type { Plugin } from 'vite'

const lastRoute = '].map(uniRoute=>'

/** Adds the page that shows every widget, `/#/widgets`, to the dev server's routes. Builds know nothing of it. */
export function widgetPage(): Plugin {
  return {
    name: 'widget-page',
    apply: 'serve',
    transform(code, id) {
      if (!id.endsWith('pages-json-js')) return
      if (!code.includes(lastRoute)) this.error('the framework writes its routes in another way now')
      return { code: code.replace(lastRoute, () => `,${route}${lastRoute}`), map: null }
    },
  }
}

const route = `(() => {
  const loader = () => import('/src/screens/widgets/Widgets.vue').then((page) => setupPage(page.default, 'widgets.vue'))
  const page = defineAsyncComponent(extend({ loader }, AsyncComponentOptions))
  const component = { setup: () => () => renderPage(page, {}) }
  return { path: '/widgets', component, loader, meta: { navigationBar: { titleText: 'Widgets', type: 'default' }, isNVue: false } }
})()`
