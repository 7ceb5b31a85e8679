import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

/** The pasture as visitors see it. */
export const texts = {
  moments: words.ranch.ranchMoments,
  sales: { cn: '出售信息', mn: 'ᠬᠤᠳᠠᠯᠳᠤᠬᠤ ᠮᠡᠳᠡᠭᠡ' },
  orders: pasture.orderMessages,
  write: { cn: '发信息', mn: pasture.sendMsg.mn },
  call: { cn: '打电话', mn: pasture.call.mn },
  report: pasture.tipOff,
}
