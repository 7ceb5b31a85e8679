import type { Call } from '../call'
import type { StoredFile } from '../files/files'
import { idNumber } from '../people/idNumber'

/** What stands on one side of an identity card. */
type CardSide = Record<string, string>

/** What was read on each side of a user's card, with the photograph's file; 0 has the portrait, 1 the emblem. */
export type ReadCards = Map<number, Partial<Record<0 | 1, { read: CardSide; fileId: number }>>>

/** Behind the drawn cards in pictures/cards stand their fields: <text id="name">. */
async function drawnTexts(call: Call, file: StoredFile): Promise<CardSide> {
  const drawing = new TextDecoder().decode(await call.world.files.read(file))
  return Object.fromEntries([...drawing.matchAll(/<text id="(\w+)"[^>]*>([^<]*)</g)].map(([, name, text]) => [name!, text!]))
}

/** Any other picture passes for the user's own card. */
function ownCard({ user }: Call, side: 0 | 1): CardSide {
  if (side === 1) return { organization: '东乌珠穆沁旗公安局', validity: '2019.06.12-2039.06.12' }
  const year = 1970 + (user.id % 30)
  const address = user.regionName || '内蒙古自治区锡林郭勒盟'
  return {
    name: user.nickname,
    gender: '男',
    nation: '蒙古',
    birthday: `${year}年3月15日`,
    address,
    addressFull: address,
    idCard: idNumber(152525, `${year}-03-15`, (user.id % 400) * 2 + 1),
  }
}

export async function readCard(call: Call, side: 0 | 1): Promise<CardSide> {
  const file = call.world.files.get(call.needNumber('file_id'))
  if (file?.kind !== 'image') throw call.missing('图片不存在', 'ᠲᠤᠰ ᠵᠢᠷᠤᠭ ᠦᠭᠡᠢ')
  const drawn = await drawnTexts(call, file)
  const [wanted, other] = side ? ['organization', 'idCard'] : ['idCard', 'organization']
  if (drawn[other!])
    throw call.refusal('身份证解析失败，请重新上传身份证', 'ᠪᠡᠶ᠎ᠡ ᠶᠢᠨ ᠦᠨᠡᠮᠯᠡᠬᠦ ᠶᠢ ᠲᠠᠨᠢᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ᠂ ᠳᠠᠬᠢᠨ ᠳᠠᠮᠵᠢᠭᠤᠯᠤᠭᠠᠷᠠᠢ')
  return drawn[wanted!] ? { ...drawn, ...(drawn.address && { addressFull: drawn.address }) } : ownCard(call, side)
}
