/*
 * Keeps values in nested maps, first by owner id and then by type, which are read from storage at
 * setup and written back whole as JSON after each change.
 */
import { defineStore } from 'pinia'
import { ref } from 'vue'
import { keep, keptRecord } from '@/common/storage'

type Values = Map<string, string>

function read(): Map<string, Values> {
  const kept = keptRecord<Record<string, Record<string, string>>>('lifedata') ?? {}
  // A null in place of an owner's values becomes an empty map, as Object.entries would throw on
  // it.
  return new Map(Object.entries(kept).map(([owner, values]) => [owner, new Map(Object.entries(values ?? {}))]))
}

/** What was last entered for each data type of a pasture's life archives, offered again the next time. */
export const useLivestockLifedataStore = defineStore('livestockLifedataStore', () => {
  const lifedataMap = ref(read())

  function setLifedata({ id, type, value }: { id: number | string; type: string; value: string }) {
    // Keys read back from JSON are strings, so 12 and "12" must meet here.
    const values = lifedataMap.value.get(String(id)) ?? new Map()
    lifedataMap.value.set(String(id), values.set(type, value))
    const owners = [...lifedataMap.value].map(([owner, entered]) => [owner, Object.fromEntries(entered)])
    keep('lifedata', JSON.stringify(Object.fromEntries(owners)))
  }

  const getLifedata = (id: number | string, type: string) => lifedataMap.value.get(String(id))?.get(type)

  return { lifedataMap, setLifedata, getLifedata }
})
