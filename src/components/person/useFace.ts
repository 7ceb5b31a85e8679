import { computed } from 'vue'
import { thumbnailOf } from '@/common/client/files'

/** The picture of a person, or one that stands for everybody. */
export const useFace = (person: () => { headimage?: unknown } | undefined) =>
  computed(() => thumbnailOf(person()?.headimage) || '/static/myRole/touxiang.png')
