import { defineAsyncComponent, h, type Component } from 'vue'
import LoadState from '@/components/list/LoadState.vue'
import NotLoaded from './NotLoaded.vue'

const loadingComponent = () => h(LoadState, { state: 'loading' })

/** A content that is fetched when it first shows. A browser on a bad network takes its time, or may fail to. */
export const late = (loader: () => Promise<Component>) => defineAsyncComponent({ loader, loadingComponent, errorComponent: NotLoaded })
