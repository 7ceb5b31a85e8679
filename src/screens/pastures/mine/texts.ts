/*
 * Wording for the owner's own page: the labels before founder and founding date, and the preview.
 */
import { pasture } from '@/common/texts/pasture'

const { colon } = pasture

export const texts = {
  title: { cn: '我的', mn: 'ᠮᠢᠨᠦᠬᠢ' },
  builder: { cn: '创建人：', mn: `${pasture.builder.mn} ${colon.mn} ` },
  since: { cn: '创建时间：', mn: `${pasture.buildTime.mn} ${colon.mn} ` },
  preview: { cn: pasture.views.cn, mn: 'ᠦᠵᠡᠬᠦ' },
}
