import { computed } from 'vue'
import { useLang, type Lang } from '@/common/language'
import { useRecord } from '@/common/records/useRecord'
import { readTwins } from '@/model/posts/marketDetail'

/** The other language of a post, by the id of this one. Its id is missing until the server has told it. */
export function useTwin(id: number) {
  const { lang } = useLang()
  const { record } = useRecord(() => readTwins(id), { beside: true })
  const other: Lang = lang === 'cn' ? 'mn' : 'cn'
  return { lang: other, id: computed(() => (other === 'mn' ? record.value?.releaseInfoMnId : record.value?.releaseInfoCnId)) }
}
