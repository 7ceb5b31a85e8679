/*
 * Checks that entered values survive a restart, kept apart by pasture and type, and that broken
 * storage yields an empty store.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it } from 'vitest'
import { storage } from '../../tests/uni'
import { useLivestockLifedataStore } from './livestockLifedataStore'

/**
 * A new Pinia makes the store's setup run again and read the storage, which stands for a restart.
 */
const start = () => {
  setActivePinia(createPinia())
  return useLivestockLifedataStore()
}

beforeEach(() => storage.clear())

it('remembers the last value of each type for each pasture, over a restart', () => {
  const store = start()
  store.setLifedata({ id: 12, type: 'WEIGHT', value: '310' })
  store.setLifedata({ id: 12, type: 'WEIGHT', value: '320' })
  store.setLifedata({ id: 13, type: 'WEIGHT', value: '45' })
  expect(JSON.parse(storage.get('lifedata') as string)).toEqual({ 12: { WEIGHT: '320' }, 13: { WEIGHT: '45' } })
  expect(start().getLifedata('12', 'WEIGHT')).toBe('320')
  expect(start().getLifedata(14, 'WEIGHT')).toBeUndefined()
  // A plain object would find an inherited member under this name; the inner map must not.
  expect(start().getLifedata(12, 'constructor')).toBeUndefined()
})

it.each(['{"12":', '[]', '{"12":null}', '"text"'])('starts empty over the broken storage %s', (text) => {
  storage.set('lifedata', text)
  expect(start().getLifedata(12, 'WEIGHT')).toBeUndefined()
})
