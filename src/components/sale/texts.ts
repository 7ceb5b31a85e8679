import { label } from '@/common/texts/fill'
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

/** What a buying point looks for. */
export const texts = {
  noLimit: pasture.noLimit,
  heads: { cn: '%1只', mn: `%1${pasture.a.mn}` },
  variety: label('品种', pasture.variety),
  deposit: label('订金', pasture.deposit),
  aHead: { cn: '%1元/只', mn: '%1 ᠲᠥᠭᠥᠷᠢᠭ/ᠮᠠᠯ' },
  price: { cn: '单价：%1元/kg', mn: `${pasture.unitPrice.mn}᠄ %1 ᠲᠥᠭᠥᠷᠢᠭ/kg` },
  collected: label('收栏时间', words.closingTime),
  point: label('松格', words.songge),
  lack: label('缺', pasture.lack),
  views: label('浏览', words.views),
  created: label('创建时间', pasture.createdTime),
}
