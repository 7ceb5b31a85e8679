/*
 * Gives `faceOf` messages whose cards are JSON text and checks what would be drawn and opened.
 * Posts are tried in both languages, animals in both shapes they are sent in, and broken contents
 * must give no face instead of an error.
 */
import { expect, it } from 'vitest'
import { lighten } from '@/store/chat/lighten'
import type { MsgItem } from '@/store/chat/records'
import { faceOf } from './cardFaces'

/**
 * Place 1 holds the title and place 4 the price; the postfix of the shown language follows the
 * value, so `羊` becomes `羊元`.
 */
const prop = (titleSort: number, value: string) => ({ isTitle: 1, titleSort, value, titlePostfixCn: '元', titlePostfixMn: ' t' })
const cn = { id: 5, props: [prop(1, '羊'), prop(4, '900')], coverImg: '/files/a.png' }
const mn = { id: 6, props: [prop(1, 'honi'), prop(4, '900')], coverImg: 'http://elsewhere/a.png' }
const message = (type: string, card: unknown): MsgItem => ({ type, message: typeof card === 'string' ? card : JSON.stringify(card) })

// A Mongolian reader gets the Chinese version when the Mongolian one is missing, has no usable
// props or has the id 0, and `way.lang` then says `cn`. In the last row a prefix that cannot
// become text must not stop the card from opening.
it.each([
  [
    'cn',
    { releaseInfoCn: cn, releaseInfoMn: mn },
    { title: '羊元', price: '900元', picture: '/files/a.png', way: { query: { id: 5 }, lang: 'cn' } },
  ],
  [
    'mn',
    { releaseInfoCn: cn, releaseInfoMn: mn },
    { title: 'honi t', picture: '/static/post/dont_have_image.png', way: { query: { id: 6 } } },
  ],
  ['mn', { releaseInfoCn: cn }, { title: '羊元', way: { query: { id: 5 }, lang: 'cn' } }],
  ['mn', { releaseInfoCn: cn, releaseInfoMn: { id: 6, props: [] } }, { title: '羊元', way: { query: { id: 5 }, lang: 'cn' } }],
  ['mn', { releaseInfoCn: cn, releaseInfoMn: { id: 6, props: { length: 1 } } }, { title: '羊元', way: { query: { id: 5 }, lang: 'cn' } }],
  ['mn', { releaseInfoCn: cn, releaseInfoMn: { id: 0 } }, { title: '羊元', way: { query: { id: 5 }, lang: 'cn' } }],
  ['cn', { releaseInfoCn: { id: 5, props: [{ ...prop(1, '羊'), titlePrefixCn: { toString: 1 } }] } }, { way: { query: { id: 5 } } }],
] as const)('shows a post in %s as far as it is written, also once the cache was cleared', (lang, card, face) => {
  const msgList = ['RELEASE', 'RELEASE_BACK', 'SCORE'].map((type) => message(type, card))
  for (const sent of msgList) expect(faceOf(sent, lang)).toMatchObject(face)
  // The same message objects go in, so the second round sees whatever `lighten` did to them.
  lighten({ '1ranch0': { unread: 0, messagesList: [{ storeId: 2, storeName: '', storeImg: '', unread: 0, msgList }] } })
  for (const sent of msgList) expect(faceOf(sent, lang)).toMatchObject(face)
})

it('shows an animal alike, whichever fields it was sent with', () => {
  // The same animal as `registered`, but with flat `child_` fields and a null entity.
  const found = {
    livestockEntity: null,
    child_livestock_id: 3,
    child_livestock_code: 'LX1',
    child_livestock_weight: 50,
    child_unit_price: 30,
    child_unit_deposit: 100,
  }
  const registered = { livestockEntity: { id: 3, code: 'LX1', weight: 50 }, unitPrice: 30, unitDeposit: 100 }
  const face = faceOf(message('LIVESTOCK', found), 'cn')
  // `way` carries the card as it was sent, so it differs between the two shapes and is left out of
  // the comparison.
  expect(face).toEqual({ ...faceOf(message('LIVESTOCK', registered), 'cn'), way: face?.way })
  // The price is worked out: 30 a kilogram times 50 kg is 1500.
  expect(face).toMatchObject({ facts: expect.arrayContaining([{ name: '当前价格：', value: '￥1500', strong: true }]) })
  const bred = { livestockEntity: { id: 3, livestockVarietyName: '乌珠穆沁羊', livestockVarietyNameMn: 'ᠦᠵᠦᠮᠦᠴᠢᠨ ᠬᠣᠨᠢ' } }
  expect(faceOf(message('LIVESTOCK', bred), 'mn')).toMatchObject({
    facts: expect.arrayContaining([expect.objectContaining({ value: 'ᠦᠵᠦᠮᠦᠴᠢᠨ ᠬᠣᠨᠢ' })]),
  })
})

// Valid JSON is not enough: `null`, `5` and a post without props are no cards. The type counts as
// well, since a `TEXT` with an id and a title has no face.
it.each([
  ['RELEASE', '{'],
  ['RELEASE', 'null'],
  ['RELEASE', {}],
  ['RELEASE', { releaseInfoCn: { id: 1 } }],
  ['PURCHASE', { id: 1 }],
  ['ORDER', { id: 0, songgeName: '' }],
  ['LIVESTOCK', { livestockEntity: null }],
  ['SCORE', '5'],
  ['TEXT', { id: 1, title: 'a' }],
  ['SOMETHING', 'x'],
])('finds no card in %s %j', (type, card) => expect(faceOf(message(type, card), 'cn')).toBeUndefined())
