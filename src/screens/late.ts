import { defineAsyncComponent, h, type Component } from 'vue'
import { systemLanguage, useLang } from '@/common/language'
import LoadState from '@/components/list/LoadState.vue'
import Sheet from '@/components/sheet/Sheet.vue'
import NotLoaded from './NotLoaded.vue'

/** Stands as the content will: upright on a Mongolian page. */
const loadingComponent: Component = {
  setup() {
    useLang(systemLanguage.value)
    return () => h(Sheet, { bare: true }, () => h(LoadState, { state: 'loading' }))
  },
}

/** A content that is fetched when it first shows. A browser on a bad network takes its time, or may fail to. */
export const late = (loader: () => Promise<Component>) => defineAsyncComponent({ loader, loadingComponent, errorComponent: NotLoaded })
