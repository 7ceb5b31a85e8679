import { pasture } from '@/common/texts/pasture'

export const texts = {
  chosen: { cn: '已选择%1头', mn: '%1 ᠮᠠᠯ ᠰᠣᠩᠭᠣᠭᠰᠠᠨ' },
  all: { cn: '全选', mn: 'ᠪᠦᠬᠦᠨ ᠢ ᠰᠣᠩᠭᠣᠬᠤ' },
  ungrouped: { cn: '未分组', mn: pasture.unGroupedLivestocks.mn },
}
