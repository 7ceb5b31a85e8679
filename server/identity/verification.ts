/*
 * Gives a user a verification record in one of four ways, each of which ends in write(). Card with
 * portrait, and a phone's face check that succeeds, give status 1 at once. The outside page and
 * the firm's form give status 0, which waits for the review trigger. Both ways by card take their
 * data from world.cards, so the card must have been read before.
 */
import { refuse } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import type { User, Verification } from '../people/people'
import type { World } from '../world'
import { readCard } from './cards'

/** A face check that a user began. It has an outcome once it ended. */
export interface FaceCheck {
  certifyId: string
  user: User
  name: string
  idCard: string
  /**
   * Absent while the check runs. Status 1 comes with remark 100, status 2 with the number that
   * tells why it failed.
   */
  outcome?: { status: 1 | 2; remark: number }
}

const companyFields = [
  'typeId',
  'companyName',
  'legalName',
  'dutyParagraph',
  'idCard',
  'registeredCapital',
  'incorporationDate',
  'residence',
  'cardFrontFileId',
  'cardBackFileId',
  'businessLicense',
]

/** Writes the user's one record, in place of a refused one. */
function write({ nextId }: World, user: User, record: Omit<Verification, 'id'>) {
  // The whole record is replaced under a new id, so an id that the app kept from the former record
  // no longer fits the delete route.
  user.verification = { id: nextId(), ...record }
}

/** A number proves one person only. */
const isTaken = ({ people }: World, user: User, idCard: unknown) =>
  people.list.some((other) => other !== user && other.verification?.personalAuthEntity?.idCard === idCard)

/** The card as it was read, with both photographs. */
function cardOf(call: Call): Record<string, unknown> {
  // Key 0 is the front and 1 the back. For a user without a card the empty object leaves both
  // undefined, which ends in the refusal.
  const { 0: front, 1: back } = call.world.cards.get(call.user.id) ?? {}
  if (!front || !back) throw call.refusal('请上传身份证', 'ᠪᠡᠶ᠎ᠡ ᠶᠢᠨ ᠦᠨᠡᠮᠯᠡᠬᠦ ᠳᠠᠮᠵᠢᠭᠤᠯᠤᠭᠠᠷᠠᠢ')
  // Should both sides have read a field of the same name, the back's value stays, as it is spread
  // later.
  return { ...front.read, ...back.read, cardFrontFileId: front.fileId, cardBackFileId: back.fileId }
}

/** Real-name verification. */
export const verification: Area = {
  main(routes, world) {
    routes.get('user/realauthentication/user', (call) => {
      if (!call.user.verification) throw call.refusal('未实名认证', 'ᠦᠨᠡᠨ ᠨᠡᠷ᠎ᠡ ᠶᠢᠨ ᠭᠡᠷᠡᠴᠢᠯᠡᠯᠲᠡ ᠦᠭᠡᠢ')
      return call.user.verification
    })
    routes.delete('user/realauthentication/delete/:id', (call) => {
      // A user without a record has an undefined id here, which equals no number, so he gets the
      // same refusal as with a wrong id.
      if (call.user.verification?.id !== call.needNumber('id')) throw call.refusal('未实名认证', 'ᠦᠨᠡᠨ ᠨᠡᠷ᠎ᠡ ᠶᠢᠨ ᠭᠡᠷᠡᠴᠢᠯᠡᠯᠲᠡ ᠦᠭᠡᠢ')
      delete call.user.verification
    })

    // By card and portrait.
    routes.get('user/realauthentication/idcard/ocr', async (call) => {
      // Type 1 is the back; everything else, a missing type too, is the front.
      const side = call.number('type') === 1 ? 1 : 0
      const read = await readCard(call, side)
      // The side sent earlier is spread in first and survives, so the two may come in either
      // order, and a repeated side replaces only itself. A reading that throws never gets here and
      // leaves the card as it was.
      world.cards.set(call.user.id, { ...world.cards.get(call.user.id), [side]: { read, fileId: call.needNumber('file_id') } })
      return read
    })
    routes.get('user/realauthentication/idcard/validity', (call) => {
      const portrait = world.files.get(call.needNumber('file_id'))
      if (portrait?.kind !== 'image') throw call.refusal('请上传个人照片', 'ᠥᠪᠡᠷ ᠦᠨ ᠭᠡᠷᠡᠯ ᠵᠢᠷᠤᠭ ᠢᠶᠠᠨ ᠳᠠᠮᠵᠢᠭᠤᠯᠤᠭᠠᠷᠠᠢ')
      const card = cardOf(call)
      if (isTaken(world, call.user, card.idCard))
        throw call.refusal('该身份证已被其他用户认证', 'ᠡᠨᠡ ᠪᠡᠶ᠎ᠡ ᠶᠢᠨ ᠦᠨᠡᠮᠯᠡᠬᠦ ᠶᠢ ᠨᠢᠭᠡᠨᠲᠡ ᠭᠡᠷᠡᠴᠢᠯᠡᠭᠰᠡᠨ')
      write(world, call.user, { type: 0, status: 1, personalAuthEntity: card })
    })

    // By the phone's face check.
    routes.post('user/realauthentication/third', (call) => {
      const [name, idCard] = [call.need('certName'), call.need('certNo')]
      call.need('metaInfo')
      const certifyId = `face-${world.nextId()}`
      // Nothing is written to the user yet; the trigger faceCheck finds this entry by its
      // certifyId and ends it.
      world.faceChecks.push({ certifyId, user: call.user, name, idCard })
      return certifyId
    })
    routes.get('user/realauthentication/third', (call) => {
      // Only the newest check is reported. Once the user begins another, the status is 0 again, as
      // it is for one who began none.
      const last = world.faceChecks.filter(({ user }) => user === call.user).pop()
      return last?.outcome ?? { status: 0, remark: '' }
    })

    // By card and an outside page that checks the face. It goes on twice of its own; a reviewer has the last word.
    routes.post('user/realauthentication/personal/face', (call) => {
      const front = world.cards.get(call.user.id)?.[0]
      if (!front) throw call.refusal('请上传身份证', 'ᠪᠡᠶ᠎ᠡ ᠶᠢᠨ ᠦᠨᠡᠮᠯᠡᠬᠦ ᠳᠠᠮᠵᠢᠭᠤᠯᠤᠭᠠᠷᠠᠢ')
      const certifyId = `web-${world.nextId()}`
      // The back is not read here; only its file id comes with the request. The entity is fixed
      // now, so a card read later does not change what the page will write.
      const entity = { ...front.read, cardFrontFileId: front.fileId, cardBackFileId: call.needNumber('idcardBackFileId') }
      world.webChecks.set(certifyId, () => write(world, call.user, { type: 0, status: 0, personalAuthEntity: entity }))
      return { originalUrl: `${call.origin}/api/user/realauthentication/face/${certifyId}/1` }
    })
    // The page asks nothing of call.user: whom it concerns is held by the function stored under
    // the check's id.
    routes.open.get('user/realauthentication/face/:check/:step', (call) => {
      // Opened at 1, the page moves to 2 and then to 3 after two seconds each, as the relative url
      // replaces the last part of the address. Step 3 runs the stored function and goes no
      // further. An unknown check shows the same texts but writes nothing.
      const step = call.needNumber('step')
      if (step === 3) world.webChecks.get(call.text('check'))?.()
      const next = step < 3 ? `<meta http-equiv="refresh" content="2;url=${step + 1}">` : ''
      const text = ['请正对屏幕', '正在识别人脸', '识别完成'][step - 1] ?? ''
      return call.context.html(`<!doctype html><meta charset="utf-8">${next}<p style="margin:40vh 0;text-align:center">${text}</p>`)
    })

    // As a firm.
    routes.post('user/realauthentication/save', (call) => {
      const company = (call.fields.companyAuthEntity ?? {}) as Record<string, unknown>
      if (call.number('type') !== 1 || companyFields.some((name) => !company[name])) throw call.refusal('请填写完整', 'ᠪᠦᠷᠢᠨ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ！')
      const known = call.user.verification
      // Only a refused record (2) may be written over; one that waits (0) or holds (1) has to be
      // deleted first.
      if (known && known.status !== 2) throw call.refusal('您已提交认证，请先撤销', 'ᠤᠷᠢᠳᠠ ᠶᠢᠨ ᠭᠡᠷᠡᠴᠢᠯᠡᠯᠲᠡ ᠪᠡᠨ ᠦᠭᠡᠢᠰᠬᠡᠭᠡᠷᠡᠢ')
      write(world, call.user, { type: 1, status: 0, companyAuthEntity: company })
    })
  },
  triggers: [
    {
      name: 'faceCheck',
      does: 'holds a face before the camera, which ends a check that the app began',
      fields: { certifyId: 'the check' },
      run: ({ certifyId }, world) => {
        const check = world.faceChecks.find((one) => one.certifyId === certifyId) ?? refuse('no such check')
        const { user, name, idCard } = check
        // splice(0) empties the whole queue, yet only its first number counts: with 204 and 205
        // queued, this check fails with 204 and the next one is free again. With none queued, a
        // number that another user has proved gives 201.
        const remark = world.nextFace.splice(0)[0] ?? (isTaken(world, user, idCard) ? 201 : undefined)
        check.outcome = remark ? { status: 2, remark } : { status: 1, remark: 100 }
        if (!remark) write(world, user, { type: 0, status: 1, personalAuthEntity: { name, idCard } })
      },
    },
    {
      name: 'nextFace',
      does: 'makes the next face check fail',
      fields: { remark: 'why: 201 name and number differ, 204 another face, 205 no living face, up to 210' },
      run: ({ remark }, { nextFace }) => void nextFace.push(Number(remark ?? 204)),
    },
    {
      name: 'reviewVerification',
      does: 'has a reviewer decide on the verification of a user',
      fields: { mobile: 'the user', refused: 'true: he refuses it' },
      run: ({ mobile, refused }, { people }) => {
        const { verification: record } = people.withMobile(String(mobile)) ?? refuse('no such user')
        if (!record) return refuse('this user has asked for none')
        // The record is changed in place and keeps its id. Here 1 is accepted and 2 refused,
        // unlike qualifications, where 2 is granted. Without the field he accepts.
        record.status = String(refused) === 'true' ? 2 : 1
      },
    },
  ],
}
