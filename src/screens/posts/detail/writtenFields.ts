import type { Lang } from '@/common/language'
import type { Filled } from '@/components/list/filled'
import type { FilledProp } from '@/model/posts/marketCards'

/** What the author filled in, to be read: without what stands at the head of the post. */
export const writtenFields = (props: readonly FilledProp[], lang: Lang): Filled[] =>
  props
    .filter(({ isTitle, value }) => Number(isTitle) !== 1 && value)
    .map(({ nameCn, nameMn, type = '', value }) => {
      const name = (lang === 'cn' ? nameCn : nameMn) ?? ''
      if (type === 'voice') return { name, clip: value }
      return type.startsWith('picture') ? { name, files: value } : { name, text: String(value) }
    })
