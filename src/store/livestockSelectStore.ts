import { defineStore } from 'pinia'
import { ref } from 'vue'

/** The animals picked in one herd; "unGroup" stands for the animals in no herd. */
export interface Selection {
  groupId: number | 'unGroup'
  ids: number[]
  livestockTypeId: number
  lifeDataId?: number
}

/** Animals picked on the selection pages, carried back to the page that asked for them. */
export const useLivestockSelectStore = defineStore('livestockSelectStore', () => {
  const selected = ref<Selection[]>([])

  function save(entry: Selection) {
    const at = selected.value.findIndex(({ groupId }) => String(groupId) === String(entry.groupId))
    if (at < 0) selected.value.push(entry)
    else selected.value[at] = entry
  }

  function clear() {
    selected.value = []
  }

  const getIdsByGroupId = (groupId: Selection['groupId']) =>
    selected.value.find((entry) => entry.groupId === groupId)?.ids ?? []

  const getAllIds = () => [...new Set(selected.value.flatMap(({ ids }) => ids))]

  return { selected, save, clear, getIdsByGroupId, getAllIds }
})
