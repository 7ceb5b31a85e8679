import { shallowRef, watch } from 'vue'
import { storedPictures } from '@/model/posts/marketPictures'

/** The picture of a person, or one that stands for everybody. */
export function useFace(person: () => { headimage?: unknown } | undefined) {
  const face = shallowRef('/static/myRole/touxiang.png')
  watch(
    person,
    async (found) => {
      const id = Number(found?.headimage)
      if (id) face.value = (await storedPictures([id])).get(id)?.url ?? face.value
    },
    { immediate: true },
  )
  return face
}
