/*
 * Collects the language that `useLang` gives outside a component, in a screen that hands in its
 * own, in a widget within it, and in that widget mounted alone.
 */
import { expect, it } from 'vitest'
import { h } from 'vue'
import { createApp } from '../../tests/uni'
import { systemLanguage, useLang } from './language'

it('speaks the language of the screen in its widgets and in all that it calls, whatever its reader has chosen', () => {
  systemLanguage.value = 'mn'
  const heard: string[] = []
  const hear = () => heard.push(useLang().lang)
  const widget = { setup: () => (hear(), () => null) }
  hear()
  // `hear` must follow `useLang('cn')`; before it, it would get 'mn'.
  createApp({ setup: () => (useLang('cn'), hear(), () => h(widget)) }).mount({})
  createApp(widget).mount({})
  expect(heard).toEqual(['mn', 'cn', 'cn', 'mn'])
})
