import type { Component } from 'vue'

// A relative path: the phone build finds no other.
const found = import.meta.glob<{ default: Component }>('../../components/*/Sample.vue', { eager: true })

/** What each folder of widgets shows of itself. */
export const samples = Object.entries(found).map(([path, { default: sample }]) => ({
  folder: path.split('/').slice(-2)[0]!,
  sample,
}))
export type Samples = typeof samples
