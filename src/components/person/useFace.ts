import { computed } from 'vue'
import { fileOf } from '@/common/client/files'

/** The picture of a person, or one that stands for everybody. */
export const useFace = (person: () => { headimage?: unknown } | undefined) =>
  computed(() => fileOf(person()?.headimage)?.url || '/static/myRole/touxiang.png')
