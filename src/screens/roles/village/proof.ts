import { fill } from '@/common/texts/fill'
import { isMongolian } from '@/common/texts/script'
import type { Size } from '@/components/avatar/placing'
import type { Brush } from '@/components/drawn/brush'
import type { RegionNames } from '@/model/regions/region'

/** An A4 sheet at 150 dots an inch. */
export const sheet: Size = { width: 1240, height: 1754 }
const rim = 130

/** The name, the mobile, the user's number, the identity number and the village are filled in. */
const words = {
  cn: {
    title: '证明',
    statement: '\u3000\u3000兹有%1,电话号为%2,用户编号为%3,身份证号码为%4,为%5的管理员。',
    closing: '\u3000\u3000特此证明',
    stamp: '盖章',
  },
  mn: {
    title: 'ᠭᠡᠷᠡᠴᠢᠯᠡᠬᠦ ᠪᠢᠴᠢᠭ',
    statement: '%1 ᠪᠣᠯ %5 ᠨᠤᠲᠤᠭ ᠤᠨ ᠬᠠᠮᠢᠶᠠᠷᠤᠭᠴᠢ ᠮᠥᠨ᠃ ᠤᠲᠠᠰᠤᠨ ᠤ ᠨᠣᠮᠧᠷ %2᠂ ᠬᠡᠷᠡᠭᠯᠡᠭᠴᠢ ᠶᠢᠨ ᠳ᠋ᠤᠭᠠᠷ %3᠂ ᠪᠡᠶ᠎ᠡ ᠶᠢᠨ ᠦᠨᠡᠮᠯᠡᠬᠦ ᠶᠢᠨ ᠨᠣᠮᠧᠷ %4᠃',
    closing: 'ᠲᠤᠰᠬᠠᠢᠯᠠᠨ ᠭᠡᠷᠡᠴᠢᠯᠡᠪᠡ',
    stamp: 'ᠲᠠᠮᠠᠭ᠎ᠠ ᠳᠠᠷᠤᠬᠤ',
  },
}

interface Proof {
  name: string
  mobile: string
  userId: number
  idNumber: string
  region: RegionNames
}

/** Draws the paper that the village stamps, in the script of the applicant's name. What is long moves the rest on. */
export function drawProof(brush: Brush, { name, mobile, userId, idNumber, region }: Proof) {
  const lang = isMongolian(name) ? 'mn' : 'cn'
  const { title, statement, closing, stamp } = words[lang]
  const place = lang === 'mn' ? region.regionNameMn.trim() : region.regionName
  const text = fill(statement, [name, mobile, userId, idNumber, place])
  brush.fill('#fff', 0, 0, sheet.width, sheet.height)

  if (lang === 'mn') {
    const long = sheet.height - 2 * rim
    let x = rim
    x += brush.write(title, { x, y: rim + 400, size: 72, long, bold: true }) + 40
    x += brush.write(text, { x, y: rim, size: 44, long }) + 40
    x += brush.write(closing, { x, y: rim, size: 44, long }) + 60
    brush.write(stamp, { x, y: sheet.height - 700, size: 44, long: 600 })
    return
  }
  const long = sheet.width - 2 * rim
  let y = rim
  y += brush.write(title, { x: sheet.width / 2 - 80, y, size: 80, long, bold: true }) + 60
  y += brush.write(text, { x: rim, y, size: 44, long }) + 30
  y += brush.write(closing, { x: rim, y, size: 44, long }) + 160
  brush.write(stamp, { x: sheet.width - 420, y, size: 44, long: 300 })
}
