import { defineAsyncComponent, type Component } from 'vue'
import NotLoaded from './NotLoaded.vue'

/** A content that is fetched when it first shows. A browser on a bad network may fail to. */
export const late = (loader: () => Promise<Component>) => defineAsyncComponent({ loader, errorComponent: NotLoaded })
